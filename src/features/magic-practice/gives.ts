/*
 * Adds up the attributes that a record of practice gives its owner, for the main path, for one
 * branch stage or for everything together. Each source is first written as a part, a growth with
 * its part number and grade, and `sum` then folds the list into one fresh object. The record is
 * passed in, so the sums work for any player's record.
 */
import { addAttributes, attributesAt, partsOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import {
  layerGrades,
  layerPart,
  layersOf,
  mainPath,
  practicePills,
  practiceSkills,
  stageLayers,
  WHOLE,
} from './growth.ts';
import { branchStages, type PracticeRecord } from './MagicPracticeManager.ts';

type Numbers = Record<string, number>;
type Part = readonly [growth: Growth<PracticeRecord>, part: number, grade: number];

/**
 * `cap` starts at 0 and gains the `p1` of each part; a part without attributes, or without a
 * usable number, adds 0.
 */
function sum(parts: readonly Part[]): Numbers {
  const given: Numbers = { cap: 0 };
  for (const part of parts) {
    const attributes = attributesAt(...(part as readonly [Growth, number, number]));
    given.cap += Number(attributes?.p1) || 0;
    addAttributes(given, attributes);
  }
  return given;
}

// What practice gives to somebody. The fighting power stands in `cap`.

const mainParts = ({ info }: PracticeRecord): Part[] => [
  [mainPath, WHOLE, info.g_1],
  [practicePills, WHOLE, info.gat2_1],
];

/** The skills of the active layers, and what the layers have gathered since. */
const stageParts = (record: PracticeRecord, stage: number): Part[] =>
  layersOf(stage)
    .filter((layer) => layer <= stageLayers.grade(record, stage))
    .flatMap((layer): Part[] => [
      [stageLayers, stage, layer],
      [layerGrades, layerPart(stage, layer), layerGrades.grade(record, layerPart(stage, layer))],
    ]);

export const mainGives = (record: PracticeRecord): Numbers => sum(mainParts(record));
/**
 * An active layer counts twice, for its activation and for its grade: two active layers make four
 * parts.
 */
export const stageGives = (record: PracticeRecord, stage: number): Numbers => sum(stageParts(record, stage));

export const practiceGives = (record: PracticeRecord): Numbers =>
  sum([
    ...mainParts(record),
    ...branchStages().flatMap((stage) => stageParts(record, stage)),
    ...partsOf(practiceSkills).map(
      (skill): Part => [practiceSkills, skill, practiceSkills.grade(record, skill)],
    ),
  ]);
