/*
 * Plays the server's part of the bean event: two activity books, the draws from the stalk, a purse
 * for beans, and answers to the requests of the client. Seeds come from a first present, from
 * recharging and from tasks, and a draw uses one up. Beans come from tasks and pods and go to the
 * stall or the red packet. The seed steps are reckoned by the same function as on the client, so
 * both agree on what can be claimed.
 */
import { withBits } from '#core/hasBit';
import { ShopType } from '#core/shop/rules';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { ActivityBook, activityBook } from '#server/core/activityBook';
import { give, held, pay } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { drawBook } from '#server/core/drawBook';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { beansFor, beanstalk, goldBean, seedSteps } from './activities.ts';
import { PACKET_BEANS, SEED } from './goods.ts';
import { packet, pods, seedNeeds } from './sample.ts';

const { GOLD_BEAN } = StaticData;
const { goldBeanCode, drawInfo } = Incoming.FunnyMsgProxy;

const OVER = 's4';
const UNREACHED = 'funny2';
const LACKING = 'public015';

/**
 * Shared by both books, so that stall and stalk begin on the same day; only the length differs.
 */
const runs = { days: 7, every: 21, first: 5 };

/** The stall is there a day longer: what nobody has claimed comes by mail, and that are beans. */
const event = activityBook(goldBean, {
  name: 'goldBean',
  runs: { ...runs, days: runs.days + 1 },
  describe: 'bean_title',
  bags: [],
});

/** `act`: p1 recharge, p2 seeds claimed for it, p3 whether the first one was found. */
const stalk: ActivityBook = activityBook(beanstalk, {
  name: 'beanstalk',
  runs,
  describe: 'bean_stalk_name',
  detail: 'bean_stalk_rules',
  backbanner: 'plant-seed',
  p1: SEED,
  p4: seedNeeds.join(),
  bags: pods.map(({ goods }) => ({ goods, need: Number.MAX_SAFE_INTEGER })),
  // Counts the seeds that were earned by recharging but not claimed.
  owes: (player) => ({ tid: SEED, count: dueSeeds(player).length }),
  // They are only drawn.
  claim: ({ player }) => player.notice(OVER),
});

const draws = drawBook({
  name: 'beanstalk',
  // A picked pod has nothing left and can't be drawn again until the stalk is renewed.
  prizes: (player) => {
    const { taken } = stalk.state(player);
    return pods.map((pod, place) => ({ ...pod, left: taken[place] ? 0 : 1 }));
  },
  // One seed a draw, written as item and count.
  price: () => `${SEED},1`,
  taken: (player, places) =>
    stalk.change(player, (state) => {
      // The last pod makes room for new ones.
      if (Object.keys(state.taken).length + places.length >= pods.length) state.taken = {};
      else for (const place of places) state.taken[place] = 1;
    }),
  // The client is told ids of bags, not places. This works because the bags were made from `pods`
  // in the same order, so a place is also an index into `bagList`.
  won: (player, places) => {
    const { bagList = [] } = stalk.record(player);
    player.send(drawInfo, { type: beanstalk.type, levels: places.map((place) => bagList[place].id) });
  },
});

const purse = slice('goldBeans', () => ({ count: 0, traded: 0 }));
const tellBeans = (player: Player) => {
  const { count: value, traded: withdrawalTimes } = purse(player);
  player.send(goldBeanCode, { type: goldBean.type, value, withdrawalTimes });
};

/**
 * Gives rows counted from 0. With 40 recharged and nothing claimed, the needs of 6 and 30 are met,
 * which makes rows 0 and 1.
 */
const dueSeeds = (player: Player) =>
  seedSteps({ p4: seedNeeds.join(), actData: stalk.state(player).act }).claimable;

function claimSeed(player: Player, row: number): void {
  if (!dueSeeds(player).includes(row)) {
    player.notice(UNREACHED);
    return;
  }
  // Marks the row as claimed, so a second request for it fails the check above.
  stalk.change(player, (state) => {
    state.act.p2 = withBits(state.act.p2 ?? 0, [row]);
  });
  give(player, `${SEED},1`, { show: true });
}

/** The first seed lies under the window. */
function begin(player: Player): void {
  // Both login and a new day lead here, so `p3` keeps the present to one for each run of the
  // stalk.
  if (!stalk.isRunning(player) || stalk.state(player).act.p3) return;
  stalk.change(player, ({ act }) => {
    act.p3 = 1;
  });
  give(player, `${SEED},1`);
}

export default defineWorld({
  activities: [event, stalk],
  purses: {
    [GOLD_BEAN]: {
      held: (player) => purse(player).count,
      add: (player, amount) => {
        // Whatever changes the count here is told at once, or the client would go on showing the
        // old number.
        purse(player).count += amount;
        tellBeans(player);
      },
    },
  },
  newDay: begin,
  login: {
    counters: (player) => {
      // The present comes first; the beans are told even if there are none.
      begin(player);
      tellBeans(player);
    },
  },
  requests: {
    // One request serves two purposes. `op` 0 draws a pod, and 1 to 4 claim the seed of that step:
    // 2 means row 1, which needs 30. A request for some other activity is passed over without a
    // notice.
    [Outgoing.PlayerMsgProxy.sendArchery]: (player, bag, op) => {
      if (!ActivityBook.of([stalk], whole(bag))) return;
      const row = whole(op, 0, seedNeeds.length);
      if (row) claimSeed(player, row - 1);
      else if (!stalk.isRunning(player)) player.notice(OVER);
      else if (held(player, SEED) < 1) player.notice(LACKING);
      else draws.draw(player);
    },
    [Outgoing.ShopMsgProxy.sendGoldBeanShop]: (player) => {
      // Asks the book of the stall, not that of the stalk, so the trade still works on the extra
      // day.
      if (!event.isShown(player)) player.notice(OVER);
      else if (!pay(player, { tid: GOLD_BEAN, count: PACKET_BEANS })) player.notice('shop47');
      else {
        // Raised before the message goes out, so that `withdrawalTimes` already includes this
        // trade.
        purse(player).traded++;
        tellBeans(player);
        give(player, packet, { show: true });
      }
    },
  },
  shopHours: { [ShopType.GOLD_BEAN]: (player) => event.isShown(player) },
  claimed: {
    // Tasks pay only while the stalk runs. A `p1` of 200 gives 2 beans, and the seed comes on top
    // whatever the task is worth.
    goldBean: (player, { p1 }) => {
      if (!stalk.isRunning(player)) return;
      give(player, [
        { tid: GOLD_BEAN, count: beansFor(p1) },
        { tid: SEED, count: 1 },
      ]);
    },
  },
  // Of all deeds, only recharging counts towards the seed steps.
  deeds: (player, kind, count) => {
    if (kind === Deed.CHARGE) stalk.earn(player, count);
  },
});
