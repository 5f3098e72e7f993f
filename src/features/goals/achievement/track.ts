import { ConfigManager } from '#core/data/ConfigManager';
import { growthCurve } from '#core/data/growthCurve';
import { TemplateManager } from '#core/data/TemplateManager';
import type { StepState } from '#core/growth/StepState';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { AchievementVo } from './AchievementVo.ts';

/** The rewards of a grade: one for everybody, one for those who have bought the advanced track. */
export const Line = { NORMAL: 0, ADVANCED: 1 } as const;

export interface Reward {
  grade: number;
  /** Of `Line`. */
  line: number;
}

/** What a player claims: one reward, or all that there are. */
export const Claim = { ONE: 1, ALL: 2 } as const;

/** The last grade of both tracks: of the advanced one at 0, of the normal one at 4. */
export const achievementConfig = (): readonly number[] =>
  ConfigManager.instance.getDataByName(ConfigConst.ACHIEVEMENT_CONFIG) ?? [];

/** Honour grades follow this one. Only the advanced track has them. */
export const lastNormalGrade = (): number => achievementConfig()[4] ?? 0;

export const lastGrade = ({ sa }: AchievementVo): number =>
  sa ? (achievementConfig()[0] ?? 0) : lastNormalGrade();

/** All points that lead up to a grade. */
export const getAchievementExp = (grade: number): number => growthCurve('experience', grade);

export const keyOf = ({ grade, line }: Reward): string => `${grade}_${line}`;

export function rewardState(own: AchievementVo, reward: Reward): StepState {
  const isReached = reward.grade <= Math.min(own.g, lastGrade(own));
  if (!isReached || (reward.line === Line.ADVANCED && !own.sa)) return 'open';
  return own.as[keyOf(reward)] ? 'claimed' : 'claimable';
}

/** What can be claimed now: screens, red dots and the server ask here. */
export function claimableRewards(own: AchievementVo): Reward[] {
  const grades = Array.from({ length: own.g }, (_, index) => index + 1);
  return grades
    .flatMap((grade) => Object.values(Line).map((line) => ({ grade, line })))
    .filter((reward) => rewardState(own, reward) === 'claimable');
}

/** The goods of a grade, a text for each line. */
export function rewardTexts({ sc }: AchievementVo, grade: number): readonly string[] {
  return (TemplateManager.getPreviewByKey(`532_${sc}_${grade}`) ?? '').split('_');
}
