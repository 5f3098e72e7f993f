/*
 * Runs the return on the server. `come` measures the absence, `welcome` opens a time of ten days
 * at a level, and `settle` closes it and mails what was left unclaimed. In between, requests,
 * sales, deeds and shares change `record`, which the client mirrors. Steps and packs already taken
 * are kept as bits, the first one in bit 0, and a bit is set before the goods are given, so a
 * repeated request finds it taken. No request pays out unless `isOn` holds.
 */
import { amountsOf } from '#core/goods/enough';
import type { RewardSteps } from '#core/growth/rewardSteps';
import { withBits } from '#core/hasBit';
import { Incoming, Outgoing } from '#core/tables/messages';
import { DAY_SECONDS } from '#core/time/dayStart';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { give } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { drawBook } from '#server/core/drawBook';
import { sendMail } from '#server/core/mailBook';
import { forgetTasks, keptTasks, offerTasks, tasksOf, taskTemplate, tellTasks } from '#server/core/taskBook';
import { templates } from '#server/core/templates';
import { defineWorld, mirror, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { giftLetter, letter } from './notices.ts';
import { boxSteps, chargeSteps, daySteps, hasPack, Preview, packOrder } from './returns.ts';
import {
  ABSENCES,
  amounts,
  boxes,
  buried,
  comebackGift,
  DAYS,
  LASTS,
  packs,
  previews,
  tasksOfLevel,
} from './sample.ts';

const In = Incoming.GoBackMsgProxy;
const Ask = Outgoing.GoBackMsgProxy;

/** What a returning player shares, and what that brings. */
const SHARE = 6;
const SHARE_PREVIEW = '557_1';

/** What the client has as `gobackVo`. */
const record = mirror('goback', In.gobakcInfo, () => ({
  open: 0 as 0 | 1,
  level: 0,
  end_time: 0,
  days: 0,
  days_award: 0,
  charge: 0,
  charge_award: 0,
  tasks: 0,
  task_award: 0,
  buy: 0,
  digs: 0,
  shared: 0 as 0 | 1,
  gifted: 0 as 0 | 1,
}));

/** The first seconds of the day on which the player was last there, and of the last one that counted. */
const visits = slice('gobackVisits', () => ({ last: 0, counted: 0 }));

const isOn = (player: Player) => {
  const { open, end_time } = record(player);
  // `end_time` is the last second that still counts, so the comparison includes it. `open` alone
  // isn't enough, as it stays 1 after that second until `settle` runs.
  return !!open && player.game.clock.second() <= end_time;
};

/**
 * Counts the thresholds reached: 21 days pass 7 and 15 and give level 2. Fewer than 7 give 0,
 * which is no return.
 */
const levelAfter = (days: number) => ABSENCES.filter((least) => days >= least).length;

/** The player was away for so many days, and is back. */
function welcome(player: Player, days: number): void {
  // An earlier return is paid out first, because the change below sets its counters back to 0.
  settle(player);
  const level = levelAfter(days);
  if (!level) return;
  // `today()` is the first second of the day, so ten days later less one second is the end of the
  // tenth day, with the day of the return as the first.
  record.change(player, {
    open: 1,
    level,
    end_time: player.game.clock.today() + LASTS * DAY_SECONDS - 1,
    days: 0,
    days_award: 0,
    charge: 0,
    charge_award: 0,
    tasks: 0,
    task_award: 0,
    buy: 0,
    digs: 0,
    shared: 0,
    gifted: 0,
  });
  // Without this, `countDay` would skip the first day of a return that begins on a day already
  // counted.
  visits(player).counted = 0;
  offerTasks(player, 'goback', tasksOfLevel(level));
  countDay(player);
}

/** Each day with a log-in counts, and the fox remembers a place. */
function countDay(player: Player): void {
  const today = player.game.clock.today();
  if (!isOn(player) || visits(player).counted === today) return;
  visits(player).counted = today;
  const { days, digs } = record(player);
  record.change(player, { days: days + 1, digs: digs + 1 });
}

function come(player: Player): void {
  const today = player.game.clock.today();
  // Read before the next line overwrites it. 0 stands for a player with no earlier day on record,
  // and counts as no absence.
  const { last } = visits(player);
  visits(player).last = today;
  const away = last ? Math.round((today - last) / DAY_SECONDS) : 0;
  if (levelAfter(away)) welcome(player, away);
  else if (!isOn(player)) settle(player);
  // After a `welcome` this changes nothing, as today is already marked; it counts the later days
  // of the same time.
  countDay(player);
}

/** Once the time is over, what was earned and not claimed comes by mail. */
function settle(player: Player): void {
  const own = record(player);
  // A closed record has been settled already, so nothing is mailed twice.
  if (!own.open) return;
  const { level } = own;
  const finished = keptTasks(player, 'goback');
  // Finished tasks count towards the boxes as if they had been turned in: one turned in and two
  // finished make 3, which reaches the first box. Only this copy is changed, not the record.
  const turnedIn = { ...own, tasks: own.tasks + finished.length };
  const waiting = [
    ...daySteps(DAYS, own).claimable.map((index) => `${Preview.DAY}_${level}_${index + 1}`),
    ...chargeSteps(amounts, own).claimable.map((index) => `${Preview.CHARGE}_${amounts[index][1]}`),
    ...boxSteps(boxes, turnedIn).claimable.map((index) => boxKey(level, index)),
    ...packs.filter(([index, price]) => !price && !hasPack(own.buy, index)).map(([index]) => packKey(index)),
    ...finished.map((tid) => String(taskTemplate(tid)?.p3)),
  ];
  record.change(player, { open: 0 });
  // `finished` had to be read above, before the tasks are forgotten here.
  forgetTasks(player, tasksOf(player, 'goback'));
  const goods = [
    ...amountsOf(waiting.map((key) => previews[key]).join('|')),
    ...trail.unmade(player, own.digs),
  ];
  if (goods.length) sendMail(player, { title: String(letter.title), text: String(letter.text), goods });
}

const packKey = (index: number) => `${Preview.PACK}_${index}`;
/**
 * Level 2 and the first box give `540_1`. Levels 1 to 4 thus use the types 539 to 542, which
 * feature.ts lists under `boxes`.
 */
const boxKey = (level: number, index: number) => `${538 + level}_${boxes[index][0]}`;

/** The gift for a return, once. */
function sendGift(player: Player): void {
  if (!isOn(player)) player.notice('public035');
  else if (record(player).gifted) player.notice('platform1');
  else {
    record.change(player, { gifted: 1 });
    const { title, text } = giftLetter;
    sendMail(player, { title: String(title), text: String(text), goods: comebackGift });
  }
}

type Masks = 'days_award' | 'charge_award' | 'task_award';

/** Pays a reward that was reached, once. */
function claim(player: Player, mask: Masks, { steps }: RewardSteps, index: number, key: string): void {
  // An index without a step has no state, and is answered like a reward not yet reached.
  const state = steps[index]?.state;
  if (!isOn(player)) player.notice('public035');
  else if (state !== 'claimable') player.notice(state === 'claimed' ? 'platform1' : 'funny2');
  else {
    // Adds one bit and keeps the others: with a `days_award` of 1, claiming day 3 sets bit 2 and
    // makes it 5.
    record.change(player, { [mask]: withBits(record(player)[mask], [index]) });
    give(player, previews[key], { show: true });
  }
}

function takePack(player: Player, index: number): void {
  // Nothing is checked here: the request does that for the free pack, and `price` for those that
  // are sold. With pack 1 taken, pack 3 makes `buy` 1 + 4 = 5.
  const buy = withBits(record(player).buy, [index - 1]);
  record(player).buy = buy;
  player.send(In.gobakBuyInfo, { directCount: buy });
  give(player, previews[packKey(index)], { show: true });
}

const trail = drawBook({
  name: 'goback',
  prizes: () => buried.map(([goods, weight], place) => ({ goods, weight, great: place === 0 })),
  price: () => undefined,
  // A dig is paid for with `digs`. Nothing stops at 0 here, so the request tests the number before
  // it draws.
  taken: (player) => record.change(player, { digs: record(player).digs - 1 }),
  won: (player, [place]) => player.send(In.gobackTreasure, { found: amountsOf(buried[place][0]) }),
});

/**
 * Ids are texts such as `3,2` for pack 2 and are compared strictly, so a number matches no pack.
 */
const packOf = (id: number | string) => packs.find(([index]) => packOrder(index) === id);

export default defineWorld({
  newDay: come,
  login: {
    counters: (player) => {
      // Sets the day only where there is none yet: `come` measures the absence from an existing
      // `last`, which a log-in must not move.
      visits(player).last ||= player.game.clock.today();
      if (record(player).open) record.tell(player);
    },
  },
  /** So many days lie behind the player in which he wasn't there. */
  starts: { returning: (player, days) => welcome(player, whole(Number(days), 0, 1000)) },

  requests: {
    [Ask.getLoginReward]: (player, _, day) => {
      const own = record(player);
      const index = whole(day, 1, DAYS) - 1;
      claim(player, 'days_award', daySteps(DAYS, own), index, `${Preview.DAY}_${own.level}_${index + 1}`);
    },
    [Ask.getChargeReward]: (player, _, row) => {
      const index = whole(row, 1, amounts.length) - 1;
      const steps = chargeSteps(amounts, record(player));
      claim(player, 'charge_award', steps, index, `${Preview.CHARGE}_${amounts[index][1]}`);
    },
    [Ask.getTaskReward]: (player, _, box) => {
      const own = record(player);
      // A box is sought by its number, not by its place; an unknown one is passed over without an
      // answer.
      const index = boxes.findIndex(([id]) => id === whole(box));
      if (index >= 0) claim(player, 'task_award', boxSteps(boxes, own), index, boxKey(own.level, index));
    },
    [Ask.getTreasureReward]: (player) => {
      if (!isOn(player)) player.notice('public035');
      else if (record(player).digs < 1) player.notice('returning_tomorrow');
      else trail.draw(player);
    },
    [Ask.getBuyReward]: (player, _, pack) => {
      const [index, price] = packs.find(([id]) => id === whole(pack)) ?? [];
      // An unknown pack leaves `index` undefined. One with a price is refused here, since it is
      // delivered through `sales`.
      if (!index || price || !isOn(player)) player.notice('public035');
      else if (hasPack(record(player).buy, index)) player.notice('platform1');
      else takePack(player, index);
    },
  },

  joins: { [Outgoing.ShareMsgProxy.sendGobackSharePlayerInfo]: sendGift },

  sales: {
    [ChargeSubject.OFFER]: {
      name: 'Pack for returning players',
      sells: (id) => !!packOf(id),
      price: (player, id) => {
        const [index, price] = packOf(id) ?? [];
        // Undefined for an unknown pack, for one already taken, and outside the player's time.
        return index && isOn(player) && !hasPack(record(player).buy, index) ? price : undefined;
      },
      // Two orders may have been open at once: whoever pays twice has it twice.
      deliver: (player, id) => takePack(player, packOf(id)?.[0] ?? 0),
    },
  },

  deeds: (player, kind, count) => {
    if (kind === Deed.CHARGE && isOn(player))
      record.change(player, { charge: record(player).charge + count });
  },
  shared: (player, { type }) => {
    // Once for each return, as `welcome` sets `shared` back to 0.
    if (type !== SHARE || !isOn(player) || record(player).shared) return;
    record.change(player, { shared: 1 });
    give(player, templates.previewtemp?.[SHARE_PREVIEW], { show: true });
  },
  claimed: {
    goback: (player, { tid, p3 }) => {
      give(player, previews[String(p3)], { show: true });
      // Besides its own reward, each task turned in moves the boxes on: the third one reaches the
      // box that needs 3.
      record.change(player, { tasks: record(player).tasks + 1 });
      tellTasks(player, [tid]);
    },
  },
});
