import { parseNotation } from '#core/data/notation';
import { type RewardSteps, rewardSteps } from '#core/growth/rewardSteps';
import { hasBit } from '#core/hasBit';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { RewardHallInfo } from './RewardHallInfo.ts';

/** Bosses beaten today, and which of the day's stones are broken. */
export interface WealthStone {
  bosses: number;
  stones: number;
}

/** How far a player is, as client and server each know it. */
export interface Standing {
  info: RewardHallInfo;
  stone: WealthStone;
  /** Days with a log-in, and which of the first seven have given their reward. */
  days: number;
  award: number;
  grade: number;
  /** What he has done for his sect. */
  feats: number;
  /** Seconds online today. */
  online: number;
  config: (name: string) => string;
}

export interface Ladder {
  /** The type of its boxes, and of their contents in `previewtemp`. */
  box: number;
  needs: (config: Standing['config']) => readonly number[];
  value: (standing: Standing) => number;
  taken: (standing: Standing) => number;
}

const upTo = (count: number) => Array.from({ length: count }, (_, index) => index + 1);
const WEEK = upTo(7);
/** Days that a calendar page has. */
export const SIGN_DAYS = 28;
const SIGNS = upTo(SIGN_DAYS);
const STONES = [3, 10, 25];
const ONLINE = [60, 300, 900, 1800, 3600];

const listed = (name: string) => (config: Standing['config']) => parseNotation(config(name), 'numbers');

/** The ways of the hall that have a reward at each step. */
export const ladders = {
  login: {
    box: 1216,
    needs: () => WEEK,
    value: ({ info }) => info.logindays,
    taken: ({ info }) => info.loginaward,
  },
  online: {
    box: 91201,
    needs: () => ONLINE,
    value: ({ online }) => online,
    taken: ({ info }) => info.onlineaward,
  },
  /** One more each day, whatever days were missed. */
  sign: {
    box: 91202,
    needs: () => SIGNS,
    value: ({ info }) => info.signCount + (info.todaySign ? 0 : 1),
    taken: ({ info }) => 2 ** info.signCount - 1,
  },
  landing: {
    box: 91203,
    needs: () => WEEK,
    value: ({ days }) => days,
    taken: ({ award }) => award,
  },
  /** Each boss cracks the stones a little. */
  wealth: {
    box: 91207,
    needs: () => STONES,
    value: ({ stone }) => stone.bosses,
    taken: ({ stone }) => stone.stones,
  },
  bankgold: {
    box: 91204,
    needs: listed(ConfigConst.BANK_POINT_BAG),
    value: ({ info, days }) => (hasBit(info.bankbuy, 0) ? days : 0),
    taken: ({ info }) => info.bankgold,
  },
  bankgrow: {
    box: 91205,
    needs: listed(ConfigConst.BANK_GROWING_BAG),
    value: ({ info, grade }) => (hasBit(info.bankbuy, 1) ? grade : 0),
    taken: ({ info }) => info.bankgrow,
  },
  bankgrow1: {
    box: 91208,
    needs: listed(ConfigConst.BANK_LEVEL_BAG),
    value: ({ info, feats }) => (hasBit(info.bankbuy, 2) ? feats : 0),
    taken: ({ info }) => info.bankgrow1,
  },
} satisfies Record<string, Ladder>;

export type LadderName = keyof typeof ladders;

export function stepsOf(name: LadderName, standing: Standing): RewardSteps {
  const { needs, value, taken }: Ladder = ladders[name];
  return rewardSteps(needs(standing.config), value(standing), taken(standing));
}

/** The plans of the bank, by the place of their terms in the configuration. */
export const PLANS = ['bankgold', 'bankgrow', 'bankgrow1'] as const;
/** The type of the box by which a plan is bought. */
export const BUY_PLAN = 91206;

/** What a plan asks for: a VIP grade, and its price in jade. */
export function termsOf(plan: number, config: Standing['config'], key: string = ConfigConst.INVEST) {
  const [vip = 0, price = 0] = parseNotation(config(key), 'rows')[plan] ?? [];
  return { vip: Number(vip), price: Number(price) };
}
