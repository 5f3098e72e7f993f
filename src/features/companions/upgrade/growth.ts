import { App } from '#core/App';
import { LINES } from '#core/companions/lines';
import { needSkillLevel } from '#core/companions/needs';
import { starsOf } from '#core/companions/stars';
import { type Curve, growthCurve } from '#core/data/growthCurve';
import { gate } from '#core/gates/passes';
import { templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { type Master, masterGrowth } from '#core/growth/masterGrowth';
import { reached } from '#core/growth/membersAbove';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import { SoundIds } from '#core/tables/SoundIds';
import type { UpgradeTemp } from '#core/tables/templates';
import type { ImmortalVO } from '../core/ImmortalVO.ts';

const { ImmortalMsgProxy: Ask } = Outgoing;

/** What skills and fetters read of a companion type. */
export type Line = Pick<ImmortalVO, 'grade' | 'fereSkill' | 'fetter' | 'sgradeDict'>;

const NOBODY: Line = { grade: 0, fereSkill: {}, fetter: 0, sgradeDict: {} };
const lineOf = (type: number) => (): Line => App.imm.getImmInfoByType(type) ?? NOBODY;

/** Companions who are bound by fetters, and learn skills. Spirits only learn. */
export const TYPES = [MasterType.PARTNER, MasterType.PET, MasterType.FIRE, MasterType.ZEDLING] as const;
export const LEARNERS = [...TYPES, MasterType.SPIRIT] as const;

const books: Curve = (level, base) => base * (level + 1);
const FIRST_BOOKS = 2;

/** The goods that raise a skill from a level. */
const getImmUpSkillCount = (_template: UpgradeTemp, level: number): number =>
  growthCurve(books, level, FIRST_BOOKS);

/** A special skill has no levels to raise: it comes by itself once all others are learnt. */
export const isSpecial = ({ needgrade = 0 }: UpgradeTemp): boolean => needgrade <= 0;

/** The skills of a companion type, by their places. Each level of theirs asks for a level of the companion. */
function skillsOf(type: number): Growth<Line> {
  const master = LINES[type]?.skills ?? 0;
  const skills: Growth<Line> = {
    master,
    state: lineOf(type),
    grade: ({ fereSkill }, slot) => fereSkill[slot] ?? 0,
    top(slot) {
      const template = templateOf(skills, slot);
      if (!template || isSpecial(template)) return 1;
      return Math.min(template.maxgrade ?? 1, MaxLevel.IMM_SKILL_MAX_LEVEL);
    },
    cost(slot, level) {
      const template = templateOf(skills, slot);
      if (!template || isSpecial(template)) return undefined;
      return { tid: Number(template.cost), count: getImmUpSkillCount(template, level) };
    },
    gates(who, slot, level) {
      const template = templateOf(skills, slot);
      if (!template || isSpecial(template)) return [gate(() => false, 'companions_learn_others')];
      const need = needSkillLevel(level + 1, template);
      return [gate(() => who.stateOf(skills).grade >= need, 'companions_need_level', need)];
    },
    send: [Ask.sendImmSkill, type, thePart],
    event: GEvent.IMM_INFO_UPDATE,
    sound: SoundIds.CULTURE,
    texts: { top: 'imm8' },
  };
  return skills;
}

/** The stars of all skins of a companion type bind them to the player, grade by grade. */
function fettersOf(type: number): Master<Line> {
  return masterGrowth<Line>({
    master: LINES[type]?.fetters ?? 0,
    state: lineOf(type),
    grade: ({ fetter }) => fetter,
    field: 'p1',
    reach: ({ sgradeDict }, _part, stars) => reached(starsOf(type, sgradeDict), stars),
    behind: 'companions_need_stars',
    send: [Ask.sendImmFetter, type],
    event: [GEvent.IMM_FETTER_UPDATE, GEvent.IMM_INFO_UPDATE],
    sound: SoundIds.CULTURE,
  });
}

const byType = <Row>(types: readonly number[], make: (type: number) => Row) =>
  Object.fromEntries(types.map((type) => [type, make(type)])) as Record<number, Row>;

/** Both by companion type. */
export const companionSkills = byType(LEARNERS, skillsOf);
export const companionFetters = byType(TYPES, fettersOf);
