import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { rewardSteps } from '#core/growth/rewardSteps';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';

// What client and server reckon alike.

/** The VIP privilege of more challenges, and the VIP grade that spares the fights. */
export const MORE_CHALLENGES = 21;
export const SWEEP_VIP = 23;

/** Previews: for a place in the arena, a victory there, a box of the ladder, its stages, and the finals. */
export const PLACE_BOX = 40;
export const WIN_BOX = 73;
export const STAGE_BOX = 72;
export const stagePreview = (stage: number): number => 90 + stage;
export const stageIcon = (stage: number): string => `icons/arena/stage_${stage}.png`;
export const FINALS_BOX = 75;
export const fightPreview = (won: boolean): string => `74_${won ? 1 : 2}`;

/** Points that a defeat on the ladder costs. */
export const LOSS = 10;

/** The ranking of the arena, by place. */
export const ARENA_RANK = 'arena_rank';

/** The counter whose bits are the boxes taken. */
export const WIN_STEPS = 8;

export const STAGES = 5;
export const GROUPS = 3;
/** Finalists in each group, of whom half are left after each round. */
export const GROUP_SIZE = 16;
export const ROUNDS = 4;
/** Seconds before the end of a round in which no fight begins any more: it might be decided before it is fought. */
export const LAST_CALL = 60;

export const numberOf = (name: string): number => Number(TemplateManager.getConfigValue(name)) || 0;
export const numbersOf = (name: string): number[] =>
  parseNotation(TemplateManager.getConfigValue(name), 'numbers');

/** The stage that a score reaches, from 1 on. */
export function stageAt(score: number, thresholds = numbersOf(ConfigConst.CROSS_ARENA_SCORE)): number {
  return (
    Math.max(
      0,
      thresholds.findLastIndex((need) => need <= score),
    ) + 1
  );
}

/** The boxes for victories of a day. */
export const winSteps = (victories: number, claimed: number) =>
  rewardSteps(numbersOf(ConfigConst.CROSS_ARENA_TOTAL_WIN), victories, claimed);

/** The places that are rewarded alike, by the number of their band from 1 on. */
export function bandAt(band: number): { first: number; last: number } {
  const from = Math.max(0, band - 1);
  return { first: StaticData.ARENA_BOX_LIST[from], last: StaticData.ARENA_BOX_LIST[from + 1] - 1 };
}

/** The first place of the band that a place belongs to; 0 where nothing is paid. */
export const firstOfBand = (place: number): number =>
  place < StaticData.ARENA_BOX_LIST[StaticData.ARENA_BOX_LIST.length - 1]
    ? (StaticData.ARENA_BOX_LIST.findLast((first) => first <= place) ?? 0)
    : 0;

/** The pairs of a round among those who have reached it: the best meets the last. */
export function pairsOf<T>(reached: readonly T[]): [T, T][] {
  return reached.slice(0, reached.length / 2).map((one, index) => [one, reached[reached.length - 1 - index]]);
}

/** Which of six players a choice of support names: those of the first fight of each group. */
export const choiceOf = (group: number, side: 0 | 1): number => 2 * (group - 1) + side + 1;
/** The choice of a round, of which each is a digit. */
export const supportAt = (support: number, round: number): number =>
  Math.floor(support / 10 ** (Math.max(round, 1) - 1)) % 10;
