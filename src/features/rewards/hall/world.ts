/*
 * Keeps the server's side of the reward hall: how far a player has come, which rewards are taken
 * and what is paid out. Ladder claims, from boxes or from requests of the reduced hall, run
 * through `claim`, which judges a step on a fresh `standing`, notes it and then gives the goods.
 * Days in a row and the week card have handlers of their own. The state lies in `hall`, `stone`,
 * `visits` and the role's `award`. At a new day, what is still unclaimed in a finished round is
 * mailed before its mask is cleared.
 */
import { amountsOf } from '#core/goods/enough';
import { grownGoods } from '#core/goods/grownGoods';
import { hasBit, withBits } from '#core/hasBit';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give, pay } from '#server/core/bag';
import { isBossDeed } from '#server/core/deed';
import { sendLeft } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { switches } from '#server/core/switches';
import { templates } from '#server/core/templates';
import { defineWorld, mirror, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { disciple } from '../../sect/state/sample/sects.ts';
import { parcels, takeParcel } from '../daily/parcels.ts';
import {
  BUY_PLAN,
  type LadderName,
  ladders,
  PLANS,
  SIGN_DAYS,
  type Standing,
  stepsOf,
  termsOf,
} from './ladders.ts';
import { RewardHallInfo } from './RewardHallInfo.ts';
import { WEEK_CARD, WEEK_CARD_DAYS, WEEK_CARD_PRICE } from './weekCard.ts';

/** Rewards for days in a row, in `previewtemp`. */
const IN_A_ROW = 534;

/** A client counts from the moment it connects, a little before the log-in. */
const SLACK = 15;

/**
 * A player starts on day 1 of both counts. `newDay` moves them on by one or puts them back to 1,
 * never to 0.
 */
const hall = mirror('rewardHall', Incoming.RewardHallMsgProxy.continueLandUpdate, () =>
  Object.assign(new RewardHallInfo(), { cldays: 1, logindays: 1 }),
);
const stone = mirror('wealthStone', Incoming.PlayerMsgProxy.exorcismUpdate, () => ({
  bosses: 0,
  stones: 0,
  /** The same bosses, as the map tells of them. */
  exorcismKillBOSS: 0,
  /** Nobody has to pay for it first. */
  exorcismOpen: true,
}));
/** The last day with a log-in, and the second of this one. */
const visits = slice('rewardHallVisits', () => ({ day: 1, since: 0 }));

/**
 * Both names are seen from the client: what is incoming there is sent from here, and what is
 * outgoing there arrives here as a request.
 */
const { RewardHallQevMsgProxy: Reduced } = Incoming;
const { RewardHallQevMsgProxy: Ask } = Outgoing;
/** This world is one for reduced clients. */
const isReduced = 6012 in switches;

const config = (name: string) => String(templates.configtemp?.[name]?.value ?? '');
const second = (player: Player) => player.game.clock.second();

/**
 * Worked out anew on each call, so a claim sees the marks of the claims before it. While a session
 * exists the time online is the stored part plus the seconds since `since`: 300 stored and 60
 * since the log-in give 375 with the slack.
 */
function standing(player: Player): Standing {
  const { days, award, grade, onlinedaytime } = role(player);
  const info = hall(player);
  // The time of whoever has left was counted then.
  const online = player.session
    ? info.onlinetime + second(player) - visits(player).since + SLACK
    : onlinedaytime;
  const { feats } = disciple(player);
  return { info, stone: stone(player), days, award, grade, feats, online, config };
}

/** How a taken reward is noted. */
const marks: Record<LadderName, (player: Player, index: number) => void> = {
  login: (player, index) => hall.change(player, { loginaward: withBits(hall(player).loginaward, [index]) }),
  online: (player, index) =>
    hall.change(player, { onlineaward: withBits(hall(player).onlineaward, [index]) }),
  // A count and not a mask, unlike the others: index 4 leaves `signCount` at 5, and `todaySign`
  // tells that this day has had its signature.
  sign: (player, index) => hall.change(player, { signCount: index + 1, todaySign: 1 }),
  // This mask belongs to the role's record, so `newDay` leaves it alone when it resets the hall.
  landing: (player, index) => role.change(player, { award: withBits(role(player).award, [index]) }),
  wealth: (player, index) => stone.change(player, { stones: withBits(stone(player).stones, [index]) }),
  bankgold: (player, index) => hall.change(player, { bankgold: withBits(hall(player).bankgold, [index]) }),
  bankgrow: (player, index) => hall.change(player, { bankgrow: withBits(hall(player).bankgrow, [index]) }),
  bankgrow1: (player, index) => hall.change(player, { bankgrow1: withBits(hall(player).bankgrow1, [index]) }),
};

/** Both halls give the same rewards once: the reduced one only hears of them in messages of its own. */
function tellReduced(player: Player): void {
  // Sends the whole state each time, not just what changed, so it may be repeated after any
  // request.
  const { signCount, todaySign, loginaward, logindays, onlinetime, onlineaward } = hall(player);
  const { award, days } = role(player);
  player.send(Reduced.daySignUpdate, { sc: signCount, sd: todaySign, bq: 0 });
  player.send(Reduced.awardGetUpdate, { award, days });
  // A mask of 0 would say nothing, so the bit behind the seventh day is always set.
  player.send(Reduced.sevenLoginGetUpdate, { award: withBits(loginaward, [7]), days: logindays });
  player.send(Reduced.onlineTimeGetUpdate, { hi: onlinetime, award: onlineaward });
  player.send(Reduced.sentTreasure, { get: parcels(player).get });
}

/** A request of the reduced hall: the place of its reward follows `at` empty positions, counted from 1. */
const reducedClaim =
  (name: LadderName, at: 0 | 1) =>
  (player: Player, ...values: unknown[]) => {
    // Places count from 1 and steps from 0, so place 3 claims index 2. The state is sent
    // afterwards even if the claim was refused.
    claim(player, name, whole(values[at], 1) - 1);
    tellReduced(player);
  };

function claim(player: Player, name: LadderName, index: number): void {
  // The index comes from the client. One outside the ladder finds no step and is refused with
  // '406', like a step that is not reached yet.
  const step = stepsOf(name, standing(player)).steps[index];
  if (step?.state !== 'claimable') {
    player.notice(step?.state === 'claimed' ? 'public127' : '406');
    return;
  }
  // Noted before the goods are given, so that the same step is no longer open once they are in the
  // bag. Gift rows count from 1: index 0 takes the row that ends in `_1`.
  marks[name](player, index);
  give(player, giftOf(player, ladders[name].box, index + 1), { show: true });
}

function buyPlan(player: Player, plan: number): void {
  const { bankbuy } = hall(player);
  const { vip, price } = termsOf(plan, config);
  // Payment is the last condition, so an unknown plan, one already bought or a VIP grade that is
  // too low costs no jade. The plan's number is also its bit in `bankbuy`.
  if (!PLANS[plan] || hasBit(bankbuy, plan)) player.notice('406');
  else if (role(player).vipGrade < vip) player.notice('bankview003');
  else if (pay(player, [{ tid: StaticData.TID_JADE_ID, count: price }]))
    hall.change(player, { bankbuy: withBits(bankbuy, [plan]) });
  else player.notice('406');
}

/** What each day begins anew. */
function claimDay(player: Player): void {
  // The list of open steps is fixed before the first claim of a ladder, and `claim` then judges
  // each of them again by itself.
  for (const name of ['online', 'wealth'] as const)
    for (const index of stepsOf(name, standing(player)).claimable) claim(player, name, index);
}

/** What a step brings by now. */
const giftOf = (player: Player, key: string | number, step: number) =>
  amountsOf(grownGoods(templates.previewtemp?.[`${key}_${step}`], role(player).chapter));

/** Of the round of seven visits. */
const unclaimedVisits = (player: Player) =>
  stepsOf('login', standing(player)).claimable.flatMap((step) => giftOf(player, ladders.login.box, step + 1));

/** Of the days in a row. */
function unclaimedDays(player: Player) {
  // With `cldays` 3 and only bit 0 set in `claward`, indexes 1 and 2 are left, which are the gifts
  // of days 2 and 3.
  const { cldays, claward } = hall(player);
  const days = Array.from({ length: cldays }, (_, index) => index);
  return days.flatMap((index) => (hasBit(claward, index) ? [] : giftOf(player, IN_A_ROW, index + 1)));
}

/** Two orders may be paid one after the other: the second card pays out what is left of the first. */
function payOutCard(player: Player): void {
  const { isWeeklyCard, weekDay, receive } = hall(player);
  if (!isWeeklyCard) return;
  // Starts at the current day, or one later if that day's gift is taken. On day 3 with `receive`
  // set it gives days 4 to 7; on day 7 with `receive` set it gives nothing.
  for (let day = weekDay + Number(receive); day <= WEEK_CARD_DAYS; day++)
    give(player, giftOf(player, WEEK_CARD, day), { show: true });
}

export default defineWorld({
  boxes: {
    [BUY_PLAN]: buyPlan,
    ...Object.fromEntries(
      (Object.keys(ladders) as LadderName[]).map((name) => [
        ladders[name].box,
        (player: Player, index: number) => claim(player, name, index),
      ]),
    ),
  },

  requests: {
    [Ask.sendDaySign]: reducedClaim('sign', 0),
    [Ask.sendReceiveSevenDayReward]: reducedClaim('landing', 0),
    [Ask.sendgetSevenLoginReward]: reducedClaim('login', 1),
    [Ask.sendGetOnlineTimeAward]: reducedClaim('online', 1),
    [Ask.sendRequest]: (player) => {
      // The parcel is taken first, so that the `get` sent afterwards is read after the taking.
      takeParcel(player);
      tellReduced(player);
    },
    [Outgoing.RewardHallMsgProxy.receiveWeeklyCardReward]: (player) => {
      const { isWeeklyCard, weekDay, receive } = hall(player);
      if (!isWeeklyCard || receive) {
        player.notice(receive ? 'public127' : '406');
        return;
      }
      // `receive` covers the current card day only; `newDay` clears it when it moves the card on.
      hall.change(player, { receive: true });
      give(player, giftOf(player, WEEK_CARD, weekDay), { show: true });
    },
    [Outgoing.RewardHallMsgProxy.sendContinueLandReward]: (player, day) => {
      const { cldays, claward } = hall(player);
      const index = whole(day, 1, 7) - 1;
      // `cldays` is the number of days reached: at 3, indexes 0 to 2 can be claimed and index 3 is
      // still to come.
      if (index >= cldays || hasBit(claward, index)) {
        player.notice(index >= cldays ? 'rewardhall1' : 'public127');
        return;
      }
      hall.change(player, { claward: withBits(claward, [index]) });
      give(player, giftOf(player, IN_A_ROW, index + 1), { show: true });
    },
  },

  sales: {
    [WEEK_CARD]: {
      name: 'Week card',
      // While a card runs there is no price for another one.
      price: (player) => (hall(player).isWeeklyCard ? undefined : WEEK_CARD_PRICE),
      deliver: (player) => {
        // Has to come before the change, which overwrites the `weekDay` and `receive` that the
        // rest of the old card is worked out from.
        payOutCard(player);
        hall.change(player, { isWeeklyCard: true, weekDay: 1, receive: false });
      },
    },
  },

  login: {
    counters: (player) => {
      // `standing` adds the seconds since this moment to `onlinetime`, so both are set together.
      // If only one of them were renewed, time would be counted twice or lost.
      visits(player).since = second(player);
      hall(player).onlinetime = role(player).onlinedaytime;
      hall.tell(player);
      stone.tell(player);
      if (isReduced) tellReduced(player);
    },
  },

  deeds: (player, kind, count) => {
    if (!isBossDeed(kind)) return;
    const bosses = stone(player).bosses + count;
    stone.change(player, { bosses, exorcismKillBOSS: bosses });
  },

  lapses: { packsOfTheDay: { name: 'hall_title', claim: claimDay } },
  newDay: (player) => {
    stone.change(player, { bosses: 0, stones: 0, exorcismKillBOSS: 0 });
    const info = hall(player);
    const visit = visits(player);
    // A missed day ends the row and starts `cldays` again at 1. The round of seven visits does not
    // mind gaps: `logindays` just counts on.
    const isNext = player.day === visit.day + 1;
    visit.day = player.day;
    // After its seventh day the card ends and `weekDay` falls to 0. From day 6 it goes on to day
    // 7.
    const card = info.isWeeklyCard && info.weekDay < WEEK_CARD_DAYS;
    const isRoundOver = info.logindays >= 7;
    const isRowOver = !isNext || info.cldays >= 7;
    const waiting = [
      ...(isRoundOver ? unclaimedVisits(player) : []),
      ...(isRowOver ? unclaimedDays(player) : []),
      ...(info.isWeeklyCard && !info.receive ? giftOf(player, WEEK_CARD, info.weekDay) : []),
    ];
    // `waiting` is read from the old masks and the old card day, so it must be gathered before the
    // change below; afterwards nobody could tell what was left unclaimed.
    sendLeft(player, waiting, 'hall_title');
    // After a log-in 600 seconds before midnight `onlinetime` becomes -600. At 100 seconds past
    // midnight `standing` adds 700 and the slack and gets 115, so the evening before does not
    // count for the new day.
    hall.change(player, {
      // The client's count goes on through midnight.
      onlinetime: Math.min(visit.since - player.game.clock.today(), 0),
      onlineaward: 0,
      todaySign: 0,
      signCount: info.signCount % SIGN_DAYS,
      logindays: isRoundOver ? 1 : info.logindays + 1,
      loginaward: isRoundOver ? 0 : info.loginaward,
      cldays: isRowOver ? 1 : info.cldays + 1,
      claward: isRowOver ? 0 : info.claward,
      isWeeklyCard: card,
      weekDay: card ? info.weekDay + 1 : 0,
      receive: false,
    });
    if (isReduced) tellReduced(player);
  },

  /** All days before this one were taken. */
  grown: (player) => {
    const { days } = role(player);
    const before = (count: number) => Array.from({ length: count }, (_, index) => index);
    // For `days` 10 this is 2: `logindays` and `cldays` become 3 with bits 0 and 1 set, while
    // `award` gets bits 0 to 5, since its ladder is not begun again after seven days.
    const day = (days - 1) % 7;
    role.change(player, { award: withBits(0, before(Math.min(days, 7) - 1)) });
    // Without this the next `newDay` would see a gap and break the row.
    visits(player).day = player.day;
    // The first stone of the day is ready to break.
    Object.assign(stone(player), { bosses: 3, exorcismKillBOSS: 3 });
    hall.change(player, {
      signCount: (days - 1) % SIGN_DAYS,
      logindays: day + 1,
      loginaward: withBits(0, before(day)),
      cldays: day + 1,
      claward: withBits(0, before(day)),
    });
  },
});
