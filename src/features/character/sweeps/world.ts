/*
 * Answers the sweep requests of a player and keeps the count and figures of the day in one
 * mirrored record. A request passes through answer, which tells the state, hands an operation it
 * doesn't know to other contributions, or checks limit and price before sweep rolls the goods.
 * Sweep gives those goods and writes their sums into the same record. When a day ends, the free
 * sweeps left over are noted as missed, and a new day sets the count back.
 */
import { type Amount, amountsOf } from '#core/goods/enough';
import { seededRandom } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give, goodsTemplate, pay } from '#server/core/bag';
import { role } from '#server/core/records';
import { roadDrops } from '#server/core/roadDrops';
import { vipPrivilege } from '#server/core/vip';
import { defineWorld, mirror } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { GOLD_PIG } from '../daily/lines.ts';
import { Missed, missed } from '../retrieval/missed.ts';
import { freeSweeps, MORE_SWEEPS, priceAfter, Sweep } from './sweeps.ts';

/**
 * Declared on the shared interface, so that another feature can contribute sweeps under its own
 * operation numbers.
 */
declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Sweeps of other places, by the operation that asks for them. */
    sweeps?: Record<number, (player: Player) => void>;
  }
}

const { TID_GOLD_ID, TID_EXP_ID, TID_FAIRYISM_ID, TID_JADE_ID } = StaticData;

/** So many groups of foes stand in the way of a sweep. */
const FOES = 12;
const GEAR = 2;
const FINE = 4;

const raids = mirror('raids_of_today', Incoming.RaidMsgProxy.message99, () => ({
  count: 0,
  /** The first of a day is a purple one. */
  purpleSweep: 1,
  gp: 0,
  gold: 0,
  cul: 0,
  eq: 0,
  gwz: 0,
}));

/** What the foes of a sweep teach, beside what they leave. */
function lessonsOf(chapter: number): Amount[] {
  // At chapter 60 this makes 12 * (40 + 960) = 12000 experience and 12 * (6 + 20) = 312 of the
  // other.
  return [
    { tid: TID_EXP_ID, count: FOES * (40 + 16 * chapter) },
    { tid: TID_FAIRYISM_ID, count: FOES * (6 + Math.floor(chapter / 3)) },
  ];
}

function sweep(player: Player, isPurple: boolean): void {
  const { count, purpleSweep } = raids(player);
  const { chapter } = role(player);
  // The count goes into the seed, so two sweeps within the same second still get different seeds.
  const rolls = seededRandom(player.game.clock.second() + count);
  const found = Array.from({ length: FOES }, () => roadDrops(player, rolls)).flat();
  // A purple sweep leaves the plain pieces behind, and brings a pig.
  const kept = found.filter(({ tid }) => !isPurple || !isGear(tid) || (goodsTemplate(tid)?.qua ?? 0) >= FINE);
  // The same list is given and summed up below, so the figures match what the player gets.
  const goods = amountsOf([
    ...kept,
    ...lessonsOf(chapter),
    ...(isPurple ? [{ tid: GOLD_PIG, count: 1 }] : []),
  ]);
  give(player, goods);
  const sumOf = (test: (tid: number) => boolean) =>
    goods.reduce((sum, one) => sum + (test(one.tid) ? one.count : 0), 0);
  // The purple one is used up only by a purple sweep, and answer asks for that only while
  // purpleSweep is above 0, so it doesn't fall below 0.
  raids.change(player, {
    count: count + 1,
    purpleSweep: purpleSweep - Number(isPurple),
    gp: sumOf((tid) => tid === TID_EXP_ID),
    gold: sumOf((tid) => tid === TID_GOLD_ID),
    cul: sumOf((tid) => tid === TID_FAIRYISM_ID),
    eq: sumOf(isGear),
    gwz: sumOf((tid) => tid === GOLD_PIG),
  });
}

/**
 * The leading digit of a nine-digit tid tells gear apart: 200101010 / 100000000 rounds down to 2.
 */
const isGear = (tid: number) => Math.floor(tid / 100_000_000) === GEAR;

/**
 * The limit is tested before pay, so a player with no sweeps left loses no jade. A price of 0
 * skips pay altogether. A purple request without a purple sweep left still runs, as a usual one.
 */
function answer(player: Player, operation: number): void {
  const { count, purpleSweep } = raids(player);
  const price = { tid: TID_JADE_ID, count: priceAfter(count) };
  if (operation === Sweep.STATE) raids.tell(player);
  else if (operation !== Sweep.USUAL && operation !== Sweep.PURPLE)
    for (const table of player.game.contributions('sweeps')) table[operation]?.(player);
  else if (count >= freeSweeps() + vipPrivilege(player, MORE_SWEEPS)) player.notice('raid8');
  else if (price.count && !pay(player, price)) player.notice('moneyType6');
  else sweep(player, operation === Sweep.PURPLE && purpleSweep > 0);
}

export default defineWorld({
  requests: { [Outgoing.RaidMsgProxy.sendraid]: (player, operation) => answer(player, whole(operation)) },
  login: { counters: (player) => raids.tell(player) },
  dayEnds: (player) => {
    // Only free sweeps count as missed: with 3 free and 1 used, 2 are left, and after paid ones
    // the number is 0 or less and nothing is noted.
    const left = freeSweeps() - raids(player).count;
    const { chapter } = role(player);
    const coins = { tid: TID_GOLD_ID, count: FOES * (60 + 12 * chapter) };
    if (left > 0) missed(player, Missed.SWEEPS, left, amountsOf([...lessonsOf(chapter), coins], left));
  },
  newDay: (player) => raids.change(player, { count: 0, purpleSweep: 1 }),
});
