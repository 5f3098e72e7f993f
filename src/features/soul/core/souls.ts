import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { type Gate, gate } from '#core/gates/passes';
import { membersAbove, type Reached, reached } from '#core/growth/membersAbove';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import type { SoulRecord } from './SoulVo.ts';

// What both the client and the server work out from how far the souls are. Souls count from 1 here.

const { getSubTypeByTid } = UpgradeTemplate;

/** The template of a soul, a part or a suit; the first one unless a grade has its own. */
export const soulTemplate = (master: number, part: number, grade = 1): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(master, part, grade);

/** The years that activate a soul. */
export function yearsFor(soul: number): number {
  const years = parseNotation(TemplateManager.getConfigValue(ConfigConst.soul_condition), 'numbers');
  return years[soul - 1] ?? Number.POSITIVE_INFINITY;
}

export const isAwake = ({ info }: SoulRecord, soul: number): boolean => info.soulYear >= yearsFor(soul);

export const awake = (record: SoulRecord, soul: number): Gate => gate(() => isAwake(record, soul), 'soul31');

/** The oldest crystals that a soul wears, in years. */
export const yearLimit = (soul: number): number =>
  Number.parseInt(String(soulTemplate(MasterType.SOUL, soul)?.p5), 10) || 0;

// Armour

const PARTS = Array.from({ length: StaticData.SOUL_ARMOUR_MAXCOUNT }, (_, index) => index + 1);

/** How many parts have advanced as far as a part's next evolution asks. */
export function evolvers({ soulArwourInfo }: SoulRecord, grade: number, part: number): Reached {
  const needs = parseNotation(soulTemplate(MasterType.SOUL_ARMOUR_EVOLUTION, part)?.p6, 'numbers');
  const grades = PARTS.map((one) => soulArwourInfo.advanceGradeDic[one]);
  return membersAbove(grades, needs[grade] ?? 1);
}

/** How many parts have evolved beyond a grade of the suit. */
export function suitMembers({ soulArwourInfo }: SoulRecord, grade: number): Reached {
  return membersAbove(
    PARTS.map((part) => soulArwourInfo.evolveGradeDic[part]),
    grade + 1,
  );
}

/** What each grade of the ring suit adds to the attributes of all rings. */
const RING_SUIT_SHARE = 0.05;
export const ringBonus = (suitGrade: number): number => Math.max(suitGrade, 0) * RING_SUIT_SHARE;

// Guides

/** The guides of a suit, by their sub types. */
export const guidesOf = (suit: UpgradeTemp | undefined): number[] =>
  parseNotation(suit?.p5, 'numbers').map((tid) => getSubTypeByTid(tid));

const guideGrades = ({ soulGuideInfo }: SoulRecord, suit: UpgradeTemp | undefined) =>
  guidesOf(suit).map((guide) => soulGuideInfo.gradeDic[guide] ?? 0);

/** How many guides of a suit stand high enough for the next grade after its own, or after another one. */
export function suitGuides(record: SoulRecord, suit: UpgradeTemp | undefined, from?: number): Reached {
  const grades = guideGrades(record, suit);
  const grade = from ?? record.soulGuideInfo.suitGradeDic[getSubTypeByTid(suit?.tid ?? 0)] ?? 0;
  return grade < (suit?.maxgrade ?? 0) ? membersAbove(grades, grade + 1) : reached(0, grades.length);
}

export function lowestGuide(record: SoulRecord, suit: UpgradeTemp | undefined): number {
  const grades = guideGrades(record, suit);
  return grades.length ? Math.min(...grades) : 0;
}

/** The suit that evolves by a type. */
export function suitOfEvolution(type: number): UpgradeTemp | undefined {
  const suits = TemplateManager.upgradeTempCate?.getSubTempByMasType(MasterType.SOUL_GUIDE_SUIT) ?? {};
  return Object.values(suits).find(({ 1: suit }) => Number(suit?.p3) === type)?.[1];
}

/** How many guides of its suit are ready for the next level of an evolution. */
export function evolutionGuides(record: SoulRecord, type: number, level: number): Reached {
  const next = soulTemplate(MasterType.SOUL_GUIDE_SUIT_EVOLUTION, type, level + 1);
  const grades = guideGrades(record, suitOfEvolution(type));
  return next ? membersAbove(grades, Number(next.p4)) : reached(0, grades.length);
}
