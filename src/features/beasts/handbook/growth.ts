import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { gate } from '#core/gates/passes';
import { templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { type Reached, reached } from '#core/growth/membersAbove';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';

type Numbers = Record<string, number>;

/** What is kept of the handbook: by card its grades and awakenings together, and by skill its level. */
export interface HandbookRecord {
  totals: Numbers;
  bookSkillDict: Numbers;
}

const { sendCardGrade, sendCardSkill } = Outgoing.HandbookMsgProxy;
const CardOp = { GRADE: 1, AWAKEN: 2 } as const;
const RAISE = 1;

/** A card has so many grades, and then as many awakenings. */
export const TOP_GRADE = 10;

/** Awakenings take more of the goods each time. */
const costFactor = (total: number): number => Math.max(total - TOP_GRADE + 1, 1);

export const bookCards: Growth<HandbookRecord> = {
  master: MasterType.HANDBOOK_CARD,
  state: () => App.handbook,
  grade: ({ totals }, card) => totals[card] ?? 0,
  top: (card) => templateOf(bookCards, card)?.maxgrade ?? 0,
  cost(card, total) {
    const [tid = 0, count = 0] = parseNotation(templateOf(bookCards, card)?.cost, 'numbers');
    return { tid, count: (count || 1) * costFactor(total) };
  },
  send: { 0: [sendCardGrade, CardOp.GRADE, thePart], [TOP_GRADE]: [sendCardGrade, CardOp.AWAKEN, thePart] },
  event: GEvent.HANDBOOK_UPDATE,
};

/** The grades of its cards that each level of a skill asks for, from the first one on. */
const needsOf = (skill: number): number[] => {
  const needs = parseNotation(templateOf(bookSkills, skill)?.p6, 'numbers');
  const end = needs.findIndex((need) => !need);
  return end < 0 ? needs : needs.slice(0, end);
};

const cardsOfSkill = (skill: number): number[] => parseNotation(templateOf(bookSkills, skill)?.p5, 'numbers');

/** How many cards of a skill have the grade that its next level asks for; nothing at the top. */
export function towardsSkill(
  { totals, bookSkillDict }: HandbookRecord,
  skill: number,
): (Reached & { grade: number }) | undefined {
  const grade = needsOf(skill)[bookSkillDict[skill] ?? 0];
  if (!grade) return undefined;
  const ready = cardsOfSkill(skill).filter((card) => Math.min(totals[card] ?? 0, TOP_GRADE) >= grade);
  return { ...reached(ready.length, Number(templateOf(bookSkills, skill)?.p1) || 1), grade };
}

/** A skill rises with the grades of its cards, and makes them stronger. */
export const bookSkills: Growth<HandbookRecord> = {
  master: MasterType.HANDBOOK_SET_SKILL,
  state: () => App.handbook,
  grade: ({ bookSkillDict }, skill) => bookSkillDict[skill] ?? 0,
  top: (skill) => needsOf(skill).length,
  cost: () => undefined,
  gates: (who, skill) => [gate(() => !!towardsSkill(who.stateOf(bookSkills), skill)?.all, 'handbook_5')],
  attributes: () => undefined,
  send: [sendCardSkill, RAISE, thePart],
  event: GEvent.HANDBOOK_UPDATE,
};

/** What a skill adds to its cards at a level, in percent. */
export function skillBonus(skill: number, level: number): number {
  const { p2, p3 } = templateOf(bookSkills, skill) ?? {};
  return level > 0 ? (Number(p2) || 0) + (Number(p3) || 0) * (level - 1) : 0;
}

/** The skill that makes a card stronger. */
export const skillOfCard = (card: number): number => Number(templateOf(bookCards, card)?.p5) || 0;
