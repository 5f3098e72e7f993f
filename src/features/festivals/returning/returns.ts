import { type RewardSteps, rewardSteps } from '#core/growth/rewardSteps';
import { hasBit } from '#core/hasBit';

// What a returning player gets, as screens, red dots and the server reckon it.

/** Types of previews, each with the numbers that follow it. */
export const Preview = {
  /** Level and day. */
  DAY: 537,
  /** The number of an amount to recharge. */
  CHARGE: 538,
  /** The number of a pack. */
  PACK: 1225,
} as const;

/** Where the fox has buried something. */
export const TRAIL_PREVIEW = '543_1';

/** In an order for real money the kind of the pack, before its number. */
export const packOrder = (index: number): string => `3,${index}`;

/** Days count from 1. */
export const daySteps = (days: number, vo: { days: number; days_award: number }): RewardSteps =>
  rewardSteps(
    Array.from({ length: days }, (_, day) => day + 1),
    vo.days,
    vo.days_award,
  );

type Row = readonly number[];

export const chargeSteps = (
  rows: readonly Row[],
  vo: { charge: number; charge_award: number },
): RewardSteps =>
  rewardSteps(
    rows.map(([amount]) => amount),
    vo.charge,
    vo.charge_award,
  );

export const boxSteps = (rows: readonly Row[], vo: { tasks: number; task_award: number }): RewardSteps =>
  rewardSteps(
    rows.map(([, need]) => need),
    vo.tasks,
    vo.task_award,
  );

/** Packs count from 1. */
export const hasPack = (bought: number, pack: number): boolean => hasBit(bought, pack - 1);
