import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { growthCurve } from '#core/data/growthCurve';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { type Gate, gate } from '#core/gates/passes';
import { attributesAt, grownAttributes, partsOf, templateOf } from '#core/growth/attributes';
import { type Growth, type Raiser, thePart } from '#core/growth/Growth';
import { sum } from '#core/growth/gives';
import { firstOf, pairOf, secondOf } from '#core/growth/pairs';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { UpgradeTemp } from '#core/tables/templates';
import { StringUtil } from '#core/text/StringUtil';
import { getChildUpSkillNeedCost } from '#scene/formulas/growth';
import type { ChildInfo } from './ChildInfo.ts';

const { ChildMsgProxy: Ask } = Outgoing;

/** How far somebody's children are. */
export type Upbringing = Pick<
  ChildInfo,
  'skinUpGradeInfo' | 'upGradeInfo' | 'skillUpGradeInfo' | 'childGrowInfo'
>;

const state = (): Upbringing => App.child.childInfo;
const isActivated = (record: Upbringing, kind: number) => (record.skinUpGradeInfo[kind] ?? 0) > 0;
const activated = (who: Raiser, growth: Growth<Upbringing>, kind: number): Gate =>
  gate(() => isActivated(who.stateOf(growth), kind), 'childage13');

const TOP = 'childage18';
/** One card activates a child, and each further one raises its look. */
const ONE = 1;

/** What a child gives by itself is told above its own attributes. */
const above = (template: UpgradeTemp | undefined) => (template?.attrid ?? 0) + 1;

export const childLooks: Growth<Upbringing> = {
  master: MasterType.CHILD,
  state,
  grade: ({ skinUpGradeInfo }, kind) => skinUpGradeInfo[kind] ?? 0,
  top: (kind) => templateOf(childLooks, kind)?.maxgrade ?? 0,
  cost: (kind) => ({ tid: Number(templateOf(childLooks, kind)?.cost), count: ONE }),
  attributes: (kind, grade) => grownAttributes(above(templateOf(childLooks, kind)), (value) => value * grade),
  send: Ask.sendChildSkinUpGrade,
  event: GEvent.CHILD_SKIN_UPGRADE,
  texts: { top: TOP, sent: (grade) => (grade ? 'childage21' : 'childage27') },
};

// Ages

const ONCE = 1;
const ALL = 2;
export const MONTHS = 12;

/** Month by month. */
export const childAges: Growth<Upbringing> = {
  master: MasterType.CHILD_AGE,
  state,
  grade: ({ upGradeInfo }, kind) => upGradeInfo[kind] ?? 0,
  top: (kind) => templateOf(childAges, kind)?.maxgrade ?? 0,
  cost: (kind) => ({ tid: Number(templateOf(childAges, kind)?.cost), count: 1 }),
  gates: (who, kind) => [activated(who, childAges, kind)],
  attributes(kind, months) {
    const template = templateOf(childAges, kind);
    return grownAttributes(above(template), (value) =>
      growthCurve('childAge', months, value, Number(template?.p5)),
    );
  },
  send: [Ask.sendChildUpGrade, ONCE, thePart],
  event: [GEvent.CHILD_UPGRADE, GEvent.CHILD_SKIN_UPGRADE],
  texts: { top: TOP, sent: 'childage23' },
};

/** The same, as far as the goods go. */
export const childAgesAtOnce: Growth<Upbringing> = {
  ...childAges,
  atOnce: 999,
  fills: true,
  send: [Ask.sendChildUpGrade, ALL, thePart],
};

// Growth

/** What leads a line on from a grade. Whoever has none begins as the first one does. */
export const growTemplate = (line: number, grade: number): UpgradeTemp | undefined =>
  templateOf(childGrowth, line, grade || 1);

export const childGrowth: Growth<Upbringing> = {
  master: MasterType.CHILD_GROWTH,
  state,
  grade: ({ childGrowInfo }, line) => childGrowInfo[line] ?? 0,
  top: (line) => growTemplate(line, 1)?.maxgrade ?? 0,
  cost: (line, grade) => growTemplate(line, grade)?.cost,
  gates(who, line, grade) {
    const { p1, p7 } = growTemplate(line, grade) ?? {};
    const months = Number(p1) || 0;
    const age = () => childAges.grade(who.stateOf(childGrowth), Number(p7));
    return [
      activated(who, childGrowth, Number(p7)),
      gate(() => age() >= months, 'children_too_young', months / MONTHS),
    ];
  },
  send: Ask.sendChildGrow,
  event: [GEvent.CHILD_GROW_UPDATE, GEvent.CHILD_UPGRADE, GEvent.CHILD_SKIN_UPGRADE],
  texts: { top: TOP, sent: (grade) => (grade ? 'childage21' : 'childage27') },
};

// Skills

/** The skills that a child or its growth brings, as the ids of their first templates. */
export const skillIds = (template: UpgradeTemp | undefined): string[] =>
  StringUtil.getBySplit(String(template?.p6 ?? ''));

const skillsIn = (template: UpgradeTemp | undefined): number[] =>
  skillIds(template).map((id) => UpgradeTemplate.getSubTypeByTid(Number(id)));

/** The skills that a child is born with. */
export const skillsOf = (kind: number): number[] => skillsIn(templateOf(childLooks, kind));

export const lineOf = (kind: number): number => Number(templateOf(childLooks, kind)?.p7) || 0;

/** Those that its growth has brought up to a grade. */
const grownSkills = (kind: number, grade: number): number[] => skillsIn(growTemplate(lineOf(kind), grade));

const isFixed = (skill: number) => templateOf(childSkills, skill)?.qua === GoodsQuality.QUALITY_8;

/** A skill of a child, as the one part that a growth has for it. */
export const childSkills: Growth<Upbringing> = {
  master: MasterType.CHILD_SKILL,
  get parts() {
    return partsOf(childLooks).flatMap((kind) =>
      [...skillsOf(kind), ...grownSkills(kind, childGrowth.top(lineOf(kind)))].map((skill) =>
        pairOf(kind, skill),
      ),
    );
  },
  subType: secondOf,
  state,
  grade: ({ skillUpGradeInfo }, part) =>
    skillUpGradeInfo[`cs_${firstOf(part)}`]?.[`actg_${secondOf(part)}`] ?? 0,
  top: (part) => templateOf(childSkills, part)?.maxgrade ?? 0,
  /** What growth has brought goes as far as that does, and no book changes a fixed one. */
  limit(who, part) {
    const [kind, skill] = [firstOf(part), secondOf(part)];
    if (isFixed(skill)) return 0;
    if (skillsOf(kind).includes(skill)) return childSkills.top(part);
    const growth = childGrowth.grade(who.stateOf(childSkills), lineOf(kind));
    return grownSkills(kind, growth).includes(skill) ? growth : 0;
  },
  cost: (part, grade) => ({
    tid: Number(templateOf(childSkills, part)?.cost),
    count: getChildUpSkillNeedCost(grade),
  }),
  gates: (who, part) => [activated(who, childSkills, firstOf(part))],
  attributes(part, grade) {
    const { attrid, qua = 0 } = templateOf(childSkills, part) ?? {};
    return grownAttributes(attrid, (value) =>
      isFixed(part) ? value : growthCurve('childSkill', grade, value, qua),
    );
  },
  send: [Ask.sendChildSkillUpGrade, firstOf, secondOf],
  event: [GEvent.CHILD_SKILL_UPGRADE, GEvent.CHILD_SKIN_UPGRADE, GEvent.CHILD_GROW_UPDATE],
  texts: { top: TOP, limit: 'childage32', sent: 'childage20' },
};

/** The skills that never change: they come with the child. */
export const fixedSkills = (kind: number): number[] => skillsOf(kind).filter(isFixed);

// Power

/** Of a skill of a child at its grade. */
export const skillPowerOf = (record: Upbringing, kind: number, skill: number): number => {
  const part = pairOf(kind, skill);
  return attributesAt(childSkills, part, childSkills.grade(record, part))?.p1 ?? 0;
};

/** What a child gives with all that it has learnt. */
export function givesOf(record: Upbringing, kind: number): Record<string, number> {
  const lines = [childLooks, childAges, childGrowth];
  const skills = childSkills.parts?.filter((part) => firstOf(part) === kind) ?? [];
  return sum(
    ...lines.map((growth) => attributesAt(growth, kind, growth.grade(record, kind))),
    ...skills.map((part) => attributesAt(childSkills, part, childSkills.grade(record, part))),
  );
}

export const powerOf = (record: Upbringing, kind: number): number => givesOf(record, kind).p1;

/** Percent of their power that the children lend to the couple's skill, once so much has been fed. */
export const shareOf = (fed: number): number => Math.min(10 + fed, 100);

/** What a spare card adds to it. */
export const mealOf = (quality: number): number => Math.max(quality - 3, 1);

/** The power that joins the couple's skill. */
export const lentPower = (record: Upbringing, fed: number): number =>
  Math.round(
    (partsOf(childLooks).reduce((all, kind) => all + powerOf(record, kind), 0) * shareOf(fed)) / 100,
  );
