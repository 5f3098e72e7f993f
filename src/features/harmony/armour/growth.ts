import { App } from '#core/App';
import { gate } from '#core/gates/passes';
import { attributesAt, grownAttributes, partsOf, templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { sum, times } from '#core/growth/gives';
import { membersAbove } from '#core/growth/membersAbove';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';

const { HarmonyMsgProxy: Ask } = Outgoing;

type Grades = Record<number, number>;

/** How far the armour is: its pieces by their numbers, and both suits under `SUIT`. */
export interface ArmourRecord {
  readonly stepInfo: Grades;
  readonly gradeInfo: Grades;
  readonly stepSuitInfo: Grades;
  readonly gradeSuitInfo: Grades;
}

export const PIECES = 10;
export const SUIT = 1;
/** A level of the grade suit takes so many grades of each piece. */
export const GRADES_A_LEVEL = 10;

/** What the step suit adds to what the steps give, in hundredths of a percent. */
export const getArmorStepSuitAttrByGrade = (level: number): number => 200 * level;

const state = (): ArmourRecord => App.harmony;

const piece = {
  state,
  top: (part: number) => templateOf(armourSteps, part)?.maxgrade ?? 0,
  texts: { top: 'ssuit42' },
} as const;

/** Forges the pieces, and makes them finer step by step. */
export const armourSteps: Growth<ArmourRecord> = {
  ...piece,
  master: MasterType.HARMONY_ARMOUR_STEP,
  grade: ({ stepInfo }, part) => stepInfo[part] ?? 0,
  cost: (part, step) => ({ tid: Number(templateOf(armourSteps, part)?.cost), count: 2 * (step + 1) }),
  attributes: (part, step) => grownAttributes(templateOf(armourSteps, part)?.attrid, (value) => value * step),
  evenly: true,
  send: [Ask.sendArmorStep, thePart],
  event: GEvent.HARMONY_ARMOR_STEP_INFO,
};

/** Tunes them, grade by grade. */
export const armourGrades: Growth<ArmourRecord> = {
  ...piece,
  master: MasterType.HARMONY_ARMOUR_GRADE,
  grade: ({ gradeInfo }, part) => gradeInfo[part] ?? 0,
  top: (part) => templateOf(armourGrades, part)?.maxgrade ?? 0,
  cost: (part, grade) => ({
    tid: Number(templateOf(armourGrades, part)?.cost),
    count: 1 + Math.floor(grade / GRADES_A_LEVEL),
  }),
  gates: (who, part) => [gate(() => who.stateOf(armourGrades).stepInfo[part] > 0, 'harmony_forge_first')],
  attributes: (part, grade) =>
    grownAttributes(templateOf(armourGrades, part)?.attrid, (value) => value * grade),
  evenly: true,
  send: [Ask.sendArmorGrade, thePart],
  event: [GEvent.HARMONY_ARMOR_GRADE_INFO, GEvent.HARMONY_ARMOR_STEP_INFO],
};

const suit = {
  state,
  cost: () => undefined,
  // A suit gives nothing by itself: it makes the pieces worth more.
  attributes: () => undefined,
  texts: { top: 'ssuit42', sent: 'public089' },
} as const;

const areAll = (grades: Grades, grade: number) => membersAbove(Object.values(grades), grade).have >= PIECES;

/** Rises with the step that all pieces have. */
export const stepSuit: Growth<ArmourRecord> = {
  ...suit,
  master: MasterType.HARMONY_ARMOUR_STEP_SUIT,
  grade: ({ stepSuitInfo }) => stepSuitInfo[SUIT] ?? 0,
  top: () => templateOf(stepSuit, SUIT)?.maxgrade ?? 0,
  gates: (who, _suit, level) => [
    gate(() => areAll(who.stateOf(stepSuit).stepInfo, level + 1), 'armor6', level + 1),
  ],
  send: [Ask.armorStepSuitUpgrade],
  event: [GEvent.HARMONY_ARMOR_STEP_SUIT_INFO, GEvent.HARMONY_ARMOR_STEP_INFO],
};

/** The same with their grades, ten at a time. */
export const gradeSuit: Growth<ArmourRecord> = {
  ...suit,
  master: MasterType.HARMONY_ARMOUR_GRADE_SUIT,
  grade: ({ gradeSuitInfo }) => gradeSuitInfo[SUIT] ?? 0,
  top: () => templateOf(gradeSuit, SUIT)?.maxgrade ?? 0,
  gates: (who, _suit, level) => {
    const grade = GRADES_A_LEVEL * (level + 1);
    return [gate(() => areAll(who.stateOf(gradeSuit).gradeInfo, grade), 'armor7', grade)];
  },
  send: [Ask.armorGradeSuitUpgrade],
  event: [GEvent.HARMONY_ARMOR_GRADE_SUIT_INFO, GEvent.HARMONY_ARMOR_GRADE_INFO],
};

const given = (growth: Growth<ArmourRecord>, record: ArmourRecord) =>
  sum(...partsOf(growth).map((part) => attributesAt(growth, part, growth.grade(record, part))));

/** All that the armour gives, with its suits. The fighting power stands in `p1`. */
export function armourGives(record: ArmourRecord): Record<string, number> {
  const finer = 1 + getArmorStepSuitAttrByGrade(stepSuit.grade(record, SUIT)) / 10_000;
  const all = sum(times(given(armourSteps, record), finer), given(armourGrades, record));
  return times(all, 1 + gradeSuit.grade(record, SUIT) / 100);
}
