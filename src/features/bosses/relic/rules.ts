import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';

/** The two relics, by the activities that open them. */
export const COMMON = 20101;
export const HIGHER = 20213;
export type RelicKind = typeof COMMON | typeof HIGHER;

/** The types of their maps. */
export const RELIC_MAP = 43;
export const HIGHER_MAP = 62;

/** What relics leave behind, and their shop takes. */
export const STAR = 102_701_601;

/** What the first value of a request asks for. */
export const RelicOp = {
  STATE: 1,
  SUMMON: 2,
  HELP: 3,
  ASK_HELP: 4,
  BUY: 5,
  RANK: 6,
  FIGHT: 7,
  CLAIM: 9,
} as const;
export type RelicOp = (typeof RelicOp)[keyof typeof RelicOp];

/** The previews of what a boss leaves, by its level and the tier of somebody's damage. */
const SPOILS: Record<RelicKind, number> = { [COMMON]: 585, [HIGHER]: 586 };
/** The tier of the one who has summoned it; those of the places follow. */
export const OWNER = 1;

export const spoilsKey = (kind: RelicKind, level: number, tier: number): string =>
  `${SPOILS[kind]}_${level}_${tier}`;

/** The first and the last place of each tier. */
export const placesOfTiers = (): number[][] =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.SOUTH_RELIC_AWARD_RANK), 'rows');

/** 0 for a place that wins nothing. */
export function tierOf(place: number): number {
  const tier = placesOfTiers().findIndex(([first, last]) => first <= place && place <= last);
  return tier < 0 ? 0 : OWNER + 1 + tier;
}

/** What somebody finds who has this place among those who struck it. */
export function spoilsOf(kind: RelicKind, level: number, place: number, isOwner: boolean): Amount[] {
  const tiers = [tierOf(place), ...(isOwner ? [OWNER] : [])];
  const spoils = tiers.flatMap((tier) =>
    amountsOf(TemplateManager.getPreviewByKey(spoilsKey(kind, level, tier))),
  );
  return amountsOf(spoils).sort((a, b) => a.tid - b.tid);
}

/** What reached stars add to the stars found. */
export const bonusOn = (count: number, share: number): number => Math.ceil(count * share);
