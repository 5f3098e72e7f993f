import type { GoodsInfo } from '#core/data/GoodsInfo';
import type { StepState } from '#core/growth/StepState';
import { ArrayCollection, type Label, type List } from '#engine';
import { shrinkToFit } from '../base/shrinkToFit.ts';
import { lineOf, TRACK } from './measures.ts';

/** Where a grade is written: the word for it, and which one. */
export interface GradeLabels {
  captionLab?: Label;
  gradeLab: Label;
}

/** Rewards along the grades, in two lines: what everybody gets, and what is paid for. */
export interface Track {
  /** How many grades it has. */
  length: number;
  /** The grade that the player has reached. */
  reached(): number;
  /** How many rewards a grade has in a line, at most. Without it one. */
  rewards?: number;
  /** Grades whose rewards are worth a look ahead, rising. */
  great: readonly number[];
  /** The goods of a grade, for each line. */
  goods(grade: number): readonly (readonly GoodsInfo[])[];
  state(grade: number, line: number): StepState;
  claim(grade: number, line: number): void;
  /** For grades that are more than a number. */
  writeGrade?(labels: GradeLabels, grade: number): void;
}

/** One of the goods of a grade. */
export interface TrackReward {
  info: GoodsInfo;
  track: Track;
  grade: number;
  line: number;
  /** Whether a tap claims it. */
  isClick: boolean;
}

/** What a grade leaves free of its room. */
const MARGIN = 20;

/** Shows a grade and its rewards, a list of cells for each line. */
export function showGrade(
  track: Track,
  grade: number,
  labels: GradeLabels,
  lines: readonly List[],
  isClick: boolean,
): void {
  labels.gradeLab.text = String(grade);
  track.writeGrade?.(labels, grade);
  shrinkToFit(labels.gradeLab, TRACK.stop - MARGIN);
  const goods = track.goods(grade);
  const { height, scale } = lineOf(track.rewards ?? 1, !isClick);
  for (const [line, list] of lines.entries()) {
    const rewards = (goods[line] ?? []).map((info): TrackReward => ({ info, track, grade, line, isClick }));
    list.scaleX = list.scaleY = scale;
    list.height = height / scale;
    list.dataProvider = new ArrayCollection(rewards);
  }
}
