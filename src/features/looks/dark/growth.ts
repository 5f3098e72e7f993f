import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import { type Growth, type Raiser, thePart } from '#core/growth/Growth';
import type { GreatLook } from '#core/growth/Look';
import { player } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { ComConst } from '#core/tables/ComConst';
import { DarkOp } from '#core/tables/DarkOp';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StringConst } from '#core/tables/StringConst';
import { Language } from '#core/text/Language';
import { fashions } from '../../character/fashion/fashions.ts';
import { weapons, wings } from '../../companions/core/companions.ts';
import { greatLook } from '../core/greatLooks.ts';

type Numbers = Record<string, number>;

/** What is kept of the dark series beside the grades of its looks. */
export interface DarkState {
  /** Levels of the parts of all cloths, of the suits and of their skills. */
  parts: Numbers;
  suits: Numbers;
  skills: Numbers;
  /** By place in the fight the suit that stands there. */
  places: Numbers;
}

export const freshDark = (): DarkState => ({ parts: {}, suits: {}, skills: {}, places: {} });

const { PlayerMsgProxy: Ask } = Outgoing;
const { DARK_EQUIP_RETURN, DARK_SKILL_RETURN, DARK_SUIT_RETURN, FASHION_UPDATE, IMM_INFO_UPDATE } = GEvent;

const HIDDEN = 'imm168';
const state = (): DarkState => App.darkSeries;
const numbersIn = (text: string | number | undefined): number[] =>
  String(text ?? '')
    .split(ComConst.SPL1)
    .flatMap((one) => Number(one) || []);

// Cloths

/** The parts of the cloths. They are raised one by one, with their own goods. */
export const darkParts: Growth<DarkState> = {
  master: MasterType.DARK_CLOTH_PART,
  state,
  grade: ({ parts }, part) => parts[part] ?? 0,
  top: (part) => templateOf(darkParts, part)?.maxgrade ?? 0,
  cost: (part, level) => ({
    tid: Number(templateOf(darkParts, part)?.cost),
    count: 1 + Math.floor(level / 3),
  }),
  send: [Ask.sendDarkSuitUp, DarkOp.PART, thePart],
  event: DARK_EQUIP_RETURN,
  texts: { top: 'store111' },
};

/** The parts of a cloth in their order. */
export function partsOfCloth(cloth: number): number[] {
  const { p8 } = templateOf(fashions.raise, cloth) ?? {};
  return numbersIn(String(p8 ?? '').split(StringConst.STR_SPL2)[0]);
}

/** Each grade of a cloth asks for one more level of all its parts. */
export const levelFor = (grade: number): number => grade + 1;

export function lowestPart(own: DarkState, cloth: number): number {
  const levels = partsOfCloth(cloth).map((part) => own.parts[part] ?? 0);
  return levels.length ? Math.min(...levels) : 0;
}

export const darkCloths: GreatLook<Numbers> = greatLook(fashions, {
  step: 1,
  warOrder: 13,
  hidden: HIDDEN,
  /** That of its parts, too. One that sleeps is worth what it will give, and then all its parts are there. */
  power(grades, cloth) {
    const { [cloth]: grade = 0 } = grades;
    const ofParts = partsOfCloth(cloth).map(
      (part) => attributesAt(darkParts, part, darkParts.grade(state(), part) || 1)?.p1 ?? 0,
    );
    const own = attributesAt(darkCloths.raise, cloth, grade || 1)?.p1 ?? 0;
    return ofParts.reduce((sum, power) => sum + power, own);
  },
  raise: {
    cost: () => undefined,
    gates: (who, cloth, grade) => [
      gate(() => lowestPart(who.stateOf(darkParts), cloth) >= levelFor(grade), 'darkSeries_14'),
    ],
    event: [FASHION_UPDATE, DARK_EQUIP_RETURN],
    texts: { top: 'fashion2' },
  },
});

// Suits

/** The cloth, the weapon and the wings that belong together. */
export const membersOf = (suit: number): number[] => numbersIn(templateOf(darkSuits, suit)?.p5);

const clothOf = (one: number): number =>
  partsOf(darkSuits)
    .map(membersOf)
    .find((members) => members.includes(one))?.[0] ?? 0;

export const gradeIn = ({ raise }: GreatLook, one: number, who: Raiser = player): number =>
  raise.grade(who.stateOf(raise), one);

/** Weapons and wings never stand above the cloth of their suit: how far that is, and what the next grade needs. */
export function condition(one: number, grade: number, who: Raiser = player) {
  const cloth = clothOf(one);
  const [have, need] = [gradeIn(darkCloths as GreatLook, cloth, who), grade + 1];
  return { name: templateOf(darkCloths.raise, cloth)?.name ?? '', have, need, met: have >= need };
}

const ofSuit = (look: () => GreatLook): Parameters<typeof greatLook>[1] => ({
  step: 0,
  warOrder: 13,
  hidden: HIDDEN,
  upTexts: { top: 'imm21' },
  raiseNote(one) {
    const { name, have, need, met } = condition(one, gradeIn(look(), one));
    return Language.getString('darkSeries_19', name, need, met ? Color.B_S : Color.C_S, have, need);
  },
  raise: {
    gates(who, one, grade) {
      const { name, need, met } = condition(one, grade, who);
      return [gate(() => met, 'darkSeries_10', name, need)];
    },
    event: [IMM_INFO_UPDATE, FASHION_UPDATE],
  },
});

export const darkWeapons: GreatLook = greatLook(weapons, { ...ofSuit(() => darkWeapons), step: 3 });
export const darkWings: GreatLook = greatLook(wings, { ...ofSuit(() => darkWings), step: 2 });

/** In the order in which a suit names them. */
export const SUIT_LOOKS = [darkCloths as GreatLook, darkWeapons, darkWings] as const;

/** A suit rises with the lowest of its three. */
export const darkSuits: Growth<DarkState> = {
  master: MasterType.DARK_SUIT,
  state,
  grade: ({ suits }, suit) => suits[suit] ?? 0,
  top: (suit) => templateOf(darkSuits, suit)?.maxgrade ?? 0,
  cost: () => undefined,
  gates(who, suit, level) {
    const members = membersOf(suit);
    const isReady = () => SUIT_LOOKS.every((look, index) => gradeIn(look, members[index], who) > level);
    return [gate(isReady, 'dark_suit_waits', level + 1)];
  },
  send: [Ask.sendDarkSuitUp, DarkOp.SUIT, thePart],
  event: [DARK_SUIT_RETURN, IMM_INFO_UPDATE, FASHION_UPDATE],
  texts: { top: 'store111' },
};

export const levelOfSuits = ({ suits }: DarkState): number =>
  Object.values(suits).reduce((sum, level) => sum + level, 0);

/** What the levels of all suits together have to be for the next level of a skill. */
export const suitsFor = (skill: number, level: number): number =>
  numbersIn(templateOf(darkSkills, skill)?.p5)[level] ?? 0;

/** The skills that all suits have together. */
export const darkSkills: Growth<DarkState> = {
  master: MasterType.DARK_SUIT_SKILL,
  state,
  grade: ({ skills }, skill) => skills[skill] ?? 0,
  top: (skill) => templateOf(darkSkills, skill)?.maxgrade ?? 0,
  cost: () => undefined,
  gates(who, skill, level) {
    const need = suitsFor(skill, level);
    return [gate(() => levelOfSuits(who.stateOf(darkSuits)) >= need, 'darkSeries_9', need)];
  },
  // Each level has a template, and so has the time before the first.
  attributes: (skill, level) =>
    TemplateManager.getAttriTempsById((templateOf(darkSkills, skill)?.attrid ?? 0) + level),
  send: Ask.sendDarkSkill,
  event: [DARK_SKILL_RETURN, DARK_SUIT_RETURN],
  texts: { top: 'store111' },
};
