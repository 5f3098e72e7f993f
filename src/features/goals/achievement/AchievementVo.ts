import { ConfigManager } from '#core/data/ConfigManager';
import { growthCurve } from '#core/data/growthCurve';
import { TemplateManager } from '#core/data/TemplateManager';
import type { StepState } from '#core/growth/StepState';
import { ConfigConst } from '#core/tables/ConfigConst';

// What follows from the record is asked here by screens, red dots and the sample server alike.

/** How far a player is with the running series of achievements. */
export class AchievementVo {
  /** The grade, and the points gathered towards the next one. */
  g = 0;
  cgp = 0;
  /** Claimed rewards by grade and line: `12_0`. */
  as: Record<string, number> = {};
  /** Set once the player has bought the advanced track. */
  sa = 0;
  /** The number of the series, and the second at which it ends. */
  sc = 0;
  et = 0;
}

/** The rewards of a grade: one for everybody, one for those with the advanced track. */
export const Line = { NORMAL: 0, ADVANCED: 1 } as const;

export interface Reward {
  grade: number;
  /** Of `Line`. */
  line: number;
}

/** What a request claims: one reward, or all that there are. */
export const Claim = { ONE: 1, ALL: 2 } as const;

/** The last grades: of the advanced track at 0, of the normal one at 4. */
export const achievementConfig = (): readonly number[] =>
  ConfigManager.instance.getDataByName(ConfigConst.ACHIEVEMENT_CONFIG) ?? [];

/** The grades beyond this one are grades of honour, which the advanced track adds. */
export const lastNormalGrade = (): number => achievementConfig()[4] ?? 0;

export const lastHonourGrade = (): number => achievementConfig()[0] ?? 0;

/** The last grade of the player's track. */
export const lastGrade = ({ sa }: AchievementVo): number => (sa ? lastHonourGrade() : lastNormalGrade());

/** All points that lead up to a grade. */
export const getAchievementExp = (grade: number): number => growthCurve('experience', grade);

export const rewardKey = ({ grade, line }: Reward): string => `${grade}_${line}`;

export function rewardState(own: AchievementVo, reward: Reward): StepState {
  const isReached = reward.grade <= Math.min(own.g, lastGrade(own));
  const isOwn = reward.line === Line.NORMAL || !!own.sa;
  if (!isReached || !isOwn) return 'open';
  return own.as[rewardKey(reward)] ? 'claimed' : 'claimable';
}

export function claimableRewards(own: AchievementVo): Reward[] {
  const grades = Array.from({ length: own.g }, (_, index) => index + 1);
  const rewards = grades.flatMap((grade) => Object.values(Line).map((line) => ({ grade, line })));
  return rewards.filter((reward) => rewardState(own, reward) === 'claimable');
}

/** The goods of a grade, as a text for each line. */
export function rewardTexts({ sc }: AchievementVo, grade: number): readonly string[] {
  return (TemplateManager.getPreviewByKey(`532_${sc}_${grade}`) ?? '').split('_');
}

/** Everybody behind the tenth place gets the same. */
const LAST_PRIZE = 11;

/** Names the goods that a place in the ranking of a series brings. */
export const placeKey = (series: number, place: number): string =>
  `533_${series}_${Math.min(place, LAST_PRIZE)}`;
