import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gearsOf, giftEdition } from '#core/gates/giftGears';
import { hasBit } from '#core/hasBit';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';

// The gifts for recharging, as client and sample server reckon them

export const TierState = { CLAIMABLE: 0, AHEAD: 1, CLAIMED: 2 } as const;
export type TierState = (typeof TierState)[keyof typeof TierState];

/** A gift for so much that was recharged. */
export interface Tier {
  index: number;
  value: number;
  /** What its goods are worth, where that is known. */
  worth: number;
  /** Where its goods stand. */
  preview: string;
  state: TierState;
  /** Its bag, where it has one. */
  id?: number;
}

export function stateOf(value: number, recharged: number, isClaimed: boolean): TierState {
  if (value > recharged) return TierState.AHEAD;
  return isClaimed ? TierState.CLAIMED : TierState.CLAIMABLE;
}

/** What waits comes first, then what is ahead. */
export const inOrder = (tiers: readonly Tier[]): Tier[] =>
  [...tiers].sort((a, b) => a.state - b.state || a.index - b.index);

interface Standing {
  rechargeGetState: number;
  rechargeState: number;
  rechargeValue: number;
}

/** The gifts of a stage. */
export function giftTiers(
  { rechargeGetState, rechargeState, rechargeValue }: Standing,
  edition = giftEdition(),
): Tier[] {
  const { list, goods } = gearsOf(rechargeGetState, edition) ?? {};
  if (!list) return [];
  return parseNotation(TemplateManager.getConfigValue(list), 'rows').map(([value, worth = 0], index) => ({
    index,
    value,
    worth,
    preview: `${goods}_${index + 1}`,
    state: stateOf(value, rechargeValue, hasBit(rechargeState, index)),
  }));
}

/** The last day of a stage. */
export function lastDay(stage: number): number {
  const isNew = giftEdition() >= 10 + Math.max(stage, 1);
  if (stage <= 1) return isNew ? StaticData.NEWRECHARGEGIFT_DAY : StaticData.RECHARGEGIFT_DAY;
  if (stage === 2) return isNew ? StaticData.NEWRECHARGEGIFT_DAY1 : StaticData.RECHARGEGIFT_DAY1;
  return isNew ? StaticData.NEWRECHARGEGIFT_DAY2 : StaticData.RECHARGEGIFT_DAY2;
}

/** The packs for jade. */
export function valuePacks(
  jade: number,
  claimed: number,
  setting: string = ConfigConst.VALUE_PACK_PREVIEW,
): Tier[] {
  return parseNotation(TemplateManager.getConfigValue(setting), 'numbers').map((value, index) => ({
    index,
    value,
    worth: 0,
    preview: `521_${index + 1}`,
    state: hasBit(claimed, index) ? TierState.CLAIMED : value <= jade ? TierState.CLAIMABLE : TierState.AHEAD,
  }));
}
