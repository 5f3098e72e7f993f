/*
 * Runs the smithy on the server as five books that open and close together: log-ins, cauldron,
 * notice, forge and cart. Login and a new day both lead to `begin`, which counts the visit and
 * opens the cauldron's free draw. Recharging goes to `open`, which raises the sum and the number
 * of open draws. A request to draw goes through `draw` to the cauldron, which marks the prize as
 * taken and counts the draw in one change of the book's state. Draws left over at the end are
 * handed in through `owes`.
 */
import { Outgoing } from '#core/tables/messages';
import { StaticData as Known } from '#core/tables/StaticData';
import { type ActivityBook, activityBook } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { type DrawBook, drawBook, type Prize } from '#server/core/drawBook';
import { journey } from '#server/core/journey';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { directBuy, forge, luck, notice, signIn } from './activities.ts';
import { IRON } from './iron.ts';

const { TID_JADE_ID, TID_GOLD_ID, TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO } = Known;
const { IMM_43, IMM_47, FENG_HUANG_HUO } = Known;

/**
 * Open on days 9 to 15, then again from day 30. All five books share this object, so they cannot
 * drift apart.
 */
const runs = { days: 7, every: 21, first: 9 };
const backname = 'compose_title';
const iron = (count: number) => ({ tid: IRON, count });

// Log-ins

const signBook = activityBook(signIn, {
  name: 'compose',
  runs,
  backname,
  describe: 'compose_sign',
  backbanner: 'minerals',
  sort: 1,
  bags: [
    ...[3, 3, 4, 4, 5, 5, 8].map((count, day) => ({
      need: day + 1,
      goods: [iron(count), { tid: TID_GOODS_2, count: 5 + 2 * day }],
    })),
    // The smithy stays open for those who have fetched everything.
    { goods: [iron(1)], cost: `${IMM_43},8`, times: 30, p4: 'compose_tea' },
  ],
});

/**
 * Keeps the last day that was counted. Login and the new day both call `visit`, and without this a
 * second login on the same day would count as another visit.
 */
const visits = slice('composeVisits', () => ({ last: 0 }));

function visit(player: Player): void {
  if (!signBook.isRunning(player) || visits(player).last === player.day) return;
  visits(player).last = player.day;
  signBook.earn(player, 1);
}

// The cauldron: `act.p1` is what was recharged, `p2` the draws made, `p3` those that are opened

/** What has to be recharged for each draw. The first one is a present. */
const NEEDS = [0, 6, 30, 68, 98, 148, 198, 268, 328, 388];
const OVER = 's4';
const NO_DRAWS = 'onetwelfth_2';

/**
 * The order matters: an index here is the place in `taken`, in the bags and on the client's ring,
 * where 8 and 9 are shown as great.
 */
const prizes: Prize[] = [
  { goods: [iron(6)], weight: 14 },
  { goods: `${TID_GOODS_2},25`, weight: 14 },
  { goods: `${IMM_43},6`, weight: 10 },
  { goods: `${TID_GOLD_ID},30000`, weight: 10 },
  { goods: `${TID_JADE_ID},188`, weight: 5 },
  { goods: `${IMM_47},6`, weight: 10 },
  { goods: `${TID_GOODS_1},25`, weight: 14 },
  { goods: `${ENCHANT_STONE},6`, weight: 8 },
  { goods: `${TID_STAR_1},6`, weight: 1, great: true },
  { goods: `${EUQIP_EVO},6`, weight: 1, great: true },
];

/**
 * Counts the sums already reached: 0 gives 1, 29 gives 2, 30 gives 3, and from 388 on it stays at
 * 10, as many draws as there are prizes.
 */
const openedBy = (money: number) => NEEDS.filter((need) => need <= money).length;

const luckBook: ActivityBook = activityBook(luck, {
  name: 'compose_luck',
  runs,
  backname,
  describe: 'compose_luck',
  backbanner: 'small-fire',
  sort: 2,
  p4: NEEDS.join(),
  // The goal is set so high that no recharging reaches it, so a bag is not completed by progress
  // but only marked by `p1` once it is drawn.
  bags: (player) => {
    const { taken } = luckBook.state(player);
    return prizes.map(({ goods }, place) => ({
      goods,
      need: Number.MAX_SAFE_INTEGER,
      p1: taken[place] ? 1 : 0,
    }));
  },
  // The smith makes the draws that nobody has made.
  owes: (player) => cauldron.unmade(player, drawsLeft(player)),
  claim: ({ player }) => player.notice(OVER),
});

/**
 * Opened minus made, never below 0. A player without a record has 0 of both.
 */
function drawsLeft(player: Player): number {
  const { p2 = 0, p3 = 0 } = luckBook.state(player).act;
  return Math.max(0, p3 - p2);
}

const cauldron: DrawBook = drawBook({
  name: 'compose',
  // A prize that is taken has 0 left and the others have 1, which is how each is won only once.
  prizes: (player) => {
    const { taken } = luckBook.state(player);
    return prizes.map((prize, place) => ({ ...prize, left: taken[place] ? 0 : 1 }));
  },
  // A draw has no price of its own: it was earned by recharging, and `draw` checks the number left
  // before it comes here.
  price: () => undefined,
  // Marks and count are written in the same change, so that the number of draws made and the
  // prizes taken stay equal.
  taken: (player, places) => {
    luckBook.change(player, ({ act, taken }) => {
      for (const place of places) taken[place] = 1;
      act.p2 = (act.p2 ?? 0) + places.length;
    });
  },
  // The change has told the client.
  won: () => {},
});

/** Follows what was recharged. */
function open(player: Player, money = 0): void {
  if (!luckBook.isRunning(player)) return;
  const { p1 = 0, p2 = 0, p3 = 0 } = luckBook.state(player).act;
  const opened = openedBy(p1 + money);
  // Without new money there is something to write only if the number of open draws differs, as at
  // the first login of a run, when it goes from 0 to 1. New money is always written, even if it
  // opens nothing, because the client shows what is still missing.
  if (!money && opened === p3) return;
  // `p2` is written along with the others, so that it is a number from the start and not absent.
  luckBook.change(player, ({ act }) => Object.assign(act, { p1: p1 + money, p2, p3: opened }));
}

function draw(player: Player): void {
  // The client's view may be out of date, so both conditions are checked again here, the end of
  // the run first.
  if (!luckBook.isRunning(player)) player.notice(OVER);
  else if (!drawsLeft(player)) player.notice(NO_DRAWS);
  else cauldron.draw(player);
}

function begin(player: Player): void {
  visit(player);
  open(player);
}

export default defineWorld({
  activities: [
    signBook,
    luckBook,
    activityBook(notice, {
      name: 'compose_notice',
      runs,
      describe: 'compose_title',
      detail: 'compose_says',
      bags: [],
    }),
    activityBook(forge, {
      name: 'compose_forge',
      runs,
      backname,
      describe: 'compose_forge',
      backbanner: 'anvil',
      sort: 3,
      bags: [
        { goods: `${TID_GOODS_2},20`, cost: iron(3), times: 5 },
        { goods: `${ENCHANT_STONE},3`, cost: iron(6), times: 3 },
        { goods: `${FENG_HUANG_HUO},1`, cost: iron(12), times: 2 },
        { goods: `${TID_STAR_1},4`, cost: iron(20) },
        { goods: '390304601,1|501400001,2', cost: iron(45) },
      ],
    }),
    activityBook(directBuy, {
      name: 'compose_cart',
      runs,
      backname,
      describe: 'compose_cart',
      backbanner: 'ore',
      sort: 4,
      bags: [
        { price: 6, goods: [iron(6), { tid: TID_JADE_ID, count: 60 }] },
        { price: 30, goods: [iron(25), { tid: TID_JADE_ID, count: 300 }] },
        { price: 68, goods: [iron(50), { tid: TID_JADE_ID, count: 680 }] },
      ],
    }),
  ],
  login: { counters: begin },
  newDay: begin,
  deeds: (player, kind, count) => {
    if (kind === Deed.CHARGE) open(player, count);
  },
  requests: {
    [Outgoing.FunnyMsgProxy.sendComposeLuck]: (player) => luckBook.ask(player),
    [Outgoing.FunnyMsgProxy.sendComposeFunnyLuck]: draw,
  },
  // Growth brings iron only while the smithy is open: 8 times the value of `journey`, rounded.
  grown: (player) => {
    if (signBook.isRunning(player)) give(player, iron(Math.round(8 * journey(player))));
  },
});
