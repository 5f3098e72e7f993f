import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import type { Amount } from '#core/goods/enough';
import { grownAttributes, partsOf } from '#core/growth/attributes';
import { type Argument, type Growth, type Raiser, thePart } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { darkFiveUpgradeAttr } from '#scene/formulas/growth';

type Grades = Record<string, number>;

const { sendDarkFiveAct, sendDarkFiveSkillAct } = Outgoing.DarkFiveMsgProxy;

/** What the first value of both requests says. */
const ElementOp = { LEVEL: 1, STEP: 2 } as const;
const LEARN = 1;

/** The levels of a step. Each step has its own template. */
const STEP = 100;

/** The step that a grade belongs to. */
export const stepOf = (grade: number): number => Math.floor((Math.max(grade, 1) - 1) / STEP) + 1;

/** The level within its step, the last of which is a full hundred. */
export const levelOf = (grade: number): number => (grade > 0 ? ((grade - 1) % STEP) + 1 : 0);

export const stepTemplate = (element: number, step: number): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.DARK_FIVE, element, step);

/** Whether a grade is the last one of its step, and another step follows. */
export const isStepFull = (element: number, grade: number): boolean =>
  grade >= (stepTemplate(element, stepOf(grade))?.maxgrade ?? 0) &&
  !!stepTemplate(element, stepOf(grade) + 1);

/** What leads on from a grade: the goods of the element, or at the end of a step those that open the next one. */
export function priceOf(element: number, grade: number): Amount | undefined {
  const { cost, p5 } = stepTemplate(element, stepOf(grade)) ?? {};
  const [tid, count = 1] = parseNotation(isStepFull(element, grade) ? p5 : cost, 'numbers');
  return tid ? { tid, count } : undefined;
}

function lastGrade(element: number): number {
  const steps = Object.values(
    TemplateManager.upgradeTempCate?.getGradeTempByMasTypeAndSubType(MasterType.DARK_FIVE, element) ?? {},
  );
  return Math.max(0, ...steps.map(({ maxgrade = 0 }) => maxgrade));
}

const reborn = (who: Raiser) => [gate(() => who.rebirth() >= StaticData.DARK_FIVE_LV, 'anima28')];

const opAt: Argument = (element, grade) => (isStepFull(element, grade) ? ElementOp.STEP : ElementOp.LEVEL);

/** The five elements, each of them raised with goods of its own. */
export const elements: Growth<Grades> = {
  master: MasterType.DARK_FIVE,
  state: () => App.darkFive.grades,
  grade: (grades, element) => grades[element] ?? 0,
  top: lastGrade,
  cost: priceOf,
  gates: reborn,
  attributes: (element, grade) =>
    grownAttributes(stepTemplate(element, stepOf(grade))?.attrid, (value) =>
      darkFiveUpgradeAttr(value, grade),
    ),
  send: [sendDarkFiveAct, opAt, thePart],
  event: GEvent.DARK_FIVE_UPDATE,
};

/** How many elements have come to a step. Those that sleep are at none. */
export const elementsAt = (grades: Grades, step: number): number =>
  partsOf(elements).filter((element) => grades[element] > 0 && stepOf(grades[element]) >= step).length;

/** The skill that binds the elements: there is one. */
export const WHEEL = 1;

export interface WheelState {
  grades: Grades;
  skillLv: number;
}

/** Each level waits until all five elements have come to the step of its number. */
export const wheel: Growth<WheelState> = {
  master: MasterType.DARK_FIVE,
  parts: [WHEEL],
  state: () => App.darkFive,
  grade: ({ skillLv }) => skillLv,
  top: () => Math.max(0, ...partsOf(elements).map((element) => stepOf(lastGrade(element)))),
  cost: () => undefined,
  gates: (who, _part, level) => [
    ...reborn(who),
    gate(
      () => elementsAt(who.stateOf(wheel).grades, level + 1) >= partsOf(elements).length,
      'dark_five_behind',
      level + 1,
    ),
  ],
  attributes: () => undefined,
  send: [sendDarkFiveSkillAct, LEARN, WHEEL],
  event: GEvent.DARK_FIVE_UPDATE,
};

/** What a level of the skill adds to all that the elements give, in percent. */
export const wheelBonus = (level: number): number => 5 * level;
