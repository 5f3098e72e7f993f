import { neighbour } from '../neighbours.ts';
import { Language } from '../text/Language.ts';
import { StringUtil } from '../text/StringUtil.ts';

const hijacking = neighbour('hijacking', {
  gradeName: [] as string[],
  getGradeIndex: (_index: number): number[] => [0, 0],
  getLevelAndIndex: (level: number): number[] => [level],
});

const tiers = [
  [20, 'hj_39'],
  [10, 'hj_40'],
  [0, 'hj_41'],
] as const;

export function levelIndex(level: number): number {
  return hijacking.getLevelAndIndex(level)[0] ?? 0;
}

/** A hijacking level as the name of its tier and the step within. */
export function tierText(level: number): string {
  const index = levelIndex(level);
  const tier = tiers.find(([from]) => index > from);
  if (!tier) return '';
  return Language.getString('hj_42', Language.getString(tier[1]), StringUtil.getNumString(index - tier[0]));
}

/** The same as the name of its grade and the step. */
export function gradeAndStep(level: number): [grade: string, step: number] {
  const [grade, step] = hijacking.getGradeIndex(levelIndex(level));
  return [hijacking.gradeName[grade] ?? '', step];
}
