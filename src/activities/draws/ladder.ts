import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { type RewardSteps, rewardSteps } from '#core/growth/rewardSteps';
import type { DrawRules } from './DrawRules.ts';

/** The rewards for points, as the screen, its dot and the server see them. */
export function ladderOf({ ladder }: DrawRules, score: number, claims: number): RewardSteps {
  const needs = ladder ? parseNotation(TemplateManager.getConfigValue(ladder.needs), 'numbers') : [];
  return rewardSteps(needs, score, claims);
}

/** What the player gets for so many points, by its key in `previewtemp`. */
export const ladderPrize = ({ ladder }: DrawRules, need: number): string => `${ladder?.preview}_${need}`;
