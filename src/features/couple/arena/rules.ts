import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { day, godScript, switchOn, waivable } from '#core/gates/gates';
import type { Gate } from '#core/gates/passes';
import { ConfigConst } from '#core/tables/ConfigConst';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { refill } from '#core/time/refill';
import { WEEK_SECONDS, type WindowState, windowState } from '#core/time/windowState';

const SWITCH = 1140;

/** What a request asks for. */
export const Op = { ENTER: 1, STATE: 2, REFRESH: 3, PAY_REFRESH: 4, BUY: 5, CLAIM: 6, FIRST_HIT: 7 } as const;
export type Op = (typeof Op)[keyof typeof Op];

/** Jade for other rivals before their time. */
export const REFRESH_PRICE = 20;

/** Reward boxes of both rankings, and of the dans. */
export const PERSONAL_BOX = 600;
export const COUPLE_BOX = 601;
export const DAN_BOX = 602;

/** The last places of the bands that the rankings reward alike. */
const BANDS = [1, 2, 3, 10, 20];

/** Who may see the arena at all. */
export const arenaGates = (): Gate[] => [
  switchOn(SWITCH),
  day(StaticData.CP_ARENA_OPEN),
  waivable('getSpouseFightAct', godScript(StaticData.GODSCRIPT_SON_LV)),
];

const numbers = (name: string): number[] => parseNotation(TemplateManager.getConfigValue(name), 'numbers');

export function readParams() {
  const params = numbers(ConfigConst.COUPLES_SPORT_PARAMS);
  const [freeTime = 1800, , maxCount = 5, maxBuy = 5, countTime = 7200, money = 50] = params;
  const [solo = 250, couple = 500] = numbers(ConfigConst.COUPLES_SPORT_POINT_PARAM);
  return {
    /** Seconds between two free looks for other rivals. */
    freeTime,
    /** Challenges that somebody can hold, and buy in a day; seconds until one is back, and the price of one more. */
    maxCount,
    maxBuy,
    countTime,
    money,
    /** What a victory brings of the rivals' score: for the player alone, and for the two together. */
    solo: Math.trunc(solo) / 1000,
    couple: Math.trunc(couple) / 1000,
  };
}

/** The scores with which the dans begin. */
export const danScores = (): number[] => numbers(ConfigConst.COUPLES_SPORT_LEVEL);

/** How many dans a score has reached. */
export const danOf = (score: number): number => danScores().filter((least) => least <= score).length;

/** How the arena stands in the week that began at a second. */
export function arenaWindow(week: number, now: number): WindowState {
  const [opens = 0, closes = 0] = numbers(ConfigConst.COUPLES_SPORT_TIME);
  return windowState(now, [{ st: opens, ct: closes - opens }], { since: week, period: WEEK_SECONDS });
}

/** Seconds until the arena opens. It counts on below 0 while the arena is open. */
export function untilOpening(week: number, now: number): number {
  const { state, left, window } = arenaWindow(week, now);
  return state === 'open' ? left - window!.ct : left;
}

/** Challenges left by now, and when the next one is back. */
export function triesNow({ nc, ls }: { nc: number; ls: number }, now: number): ReturnType<typeof refill> {
  const { maxCount, countTime } = readParams();
  return refill({ count: nc, most: maxCount, since: ls, period: countTime }, now);
}

/** The kind of reward that a place brings; 0 for none. */
export function rewardOf(rankType: string, place: number): number {
  const bands = rankType === RankType.COUPLES_SPORT_RANK ? BANDS.slice(0, 4) : BANDS;
  return bands.findIndex((last) => place <= last) + 1;
}

/** Why the arena refuses, by the codes of its answers. */
export const Refuse = {
  CLOSED: 1,
  ALONE: 2,
  NO_TRIES: 3,
  POOR: 4,
  GONE: 5,
  FULL: 6,
  SOLD_OUT: 7,
  EARLY: 8,
} as const;
export type Refusal = (typeof Refuse)[keyof typeof Refuse];

export const refusals = {
  [Refuse.CLOSED]: 'CpArena30',
  [Refuse.ALONE]: 'cp_arena_alone',
  [Refuse.NO_TRIES]: 'arena9',
  [Refuse.POOR]: 'moneyType6',
  [Refuse.GONE]: 'cp_arena_gone',
  [Refuse.FULL]: 'arena7',
  [Refuse.SOLD_OUT]: 'arena8',
  [Refuse.EARLY]: 'cp_arena_early',
} as const;
