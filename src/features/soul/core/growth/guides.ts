import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { gate } from '#core/gates/passes';
import { grownAttributes } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { SoulRecord } from '../SoulVo.ts';
import { evolutionGuides, soulTemplate, suitGuides, suitOfEvolution } from '../souls.ts';

const { SoulMsgProxy: Ask } = Outgoing;
const { SOUL_GUIDE, SOUL_GUIDE_SUIT, SOUL_GUIDE_SUIT_EVOLUTION, SOUL_UP } = MasterType;

const state = (): SoulRecord => App.soul;

/** Those who accompany the souls. */
export const soulGuides: Growth<SoulRecord> = {
  master: SOUL_GUIDE,
  state,
  grade: ({ soulGuideInfo }, guide) => soulGuideInfo.gradeDic[guide] ?? 0,
  top: (guide) => Math.min(soulTemplate(SOUL_GUIDE, guide)?.maxgrade ?? 0, StaticData.SOULGUIDE_MAX_LEVEL),
  cost: (guide) => ({ tid: Number.parseInt(String(soulTemplate(SOUL_GUIDE, guide)?.cost), 10), count: 1 }),
  send: [Ask.sendSoulGuideUpgrade, 1, thePart],
  event: GEvent.SOUL_GUIDE_INFO_UPDATE,
  texts: { sent: 'public089' },
};

/** A suit rises once all of its guides stand above it. */
export const guideSuits: Growth<SoulRecord> = {
  master: SOUL_GUIDE_SUIT,
  state,
  grade: ({ soulGuideInfo }, suit) => soulGuideInfo.suitGradeDic[suit] ?? 0,
  top: (suit) =>
    Math.min(soulTemplate(SOUL_GUIDE_SUIT, suit)?.maxgrade ?? 0, StaticData.SOULGUIDE_SUIT_MAX_LEVEL),
  cost: () => undefined,
  gates: (who, suit, grade) => [
    gate(() => suitGuides(who.stateOf(guideSuits), soulTemplate(SOUL_GUIDE_SUIT, suit), grade).all, 'soul65'),
  ],
  // Each grade has a record of its own.
  attributes: (suit, grade) =>
    TemplateManager.getAttriTempsById((soulTemplate(SOUL_GUIDE_SUIT, suit)?.attrid ?? 0) + grade),
  send: Ask.sendSoulGuideSuitUpGrade,
  event: [GEvent.SOUL_GUIDE_SUIT_UPDATE, GEvent.SOUL_GUIDE_INFO_UPDATE],
  texts: { top: 'soul68', sent: 'public089' },
};

/** An active suit evolves, which multiplies what it gives. A part is the type of the evolution. */
export const suitEvolutions: Growth<SoulRecord> = {
  master: SOUL_GUIDE_SUIT_EVOLUTION,
  state,
  grade: ({ soulEvolutDic }, type) => soulEvolutDic[type] ?? 0,
  top: (type) => soulTemplate(SOUL_GUIDE_SUIT_EVOLUTION, type)?.maxgrade ?? 0,
  cost: () => undefined,
  gates: (who, type, grade) => {
    const record = who.stateOf(suitEvolutions);
    const suit = suitOfEvolution(type);
    return [
      gate(() => !!suit && guideSuits.grade(record, UpgradeTemplate.getSubTypeByTid(suit.tid)) > 0, 'soul79'),
      gate(() => evolutionGuides(record, type, grade).all, 'soul65'),
    ];
  },
  attributes: () => undefined,
  send: Ask.sendSoulEvolutLv,
  event: [GEvent.SOULUPSUIT_UPDATE, GEvent.SOUL_GUIDE_SUIT_UPDATE, GEvent.SOUL_GUIDE_INFO_UPDATE],
  texts: { top: 'soul68', sent: 'soularmour12' },
};

/** What the evolution of a suit multiplies its attributes by. */
export function evolutionFactor(type: number, level: number): number {
  const { p1 } = soulTemplate(SOUL_GUIDE_SUIT_EVOLUTION, type, level) ?? {};
  return 1 + (Number(p1) || 0) / 1000;
}

/** Guides rise with the souls: each line makes one of them grow. */
export const soulUps: Growth<SoulRecord> = {
  master: SOUL_UP,
  state,
  grade: ({ soulUpDic }, line) => soulUpDic[line] ?? 0,
  top: (line) => {
    const levels = TemplateManager.upgradeTempCate?.getGradeTempByMasTypeAndSubType(SOUL_UP, line);
    return Math.max(0, ...Object.keys(levels ?? {}).map(Number));
  },
  // Each level has its own price.
  cost: (line, level) => {
    const [tid = 0, count = 1] = parseNotation(soulTemplate(SOUL_UP, line, level + 1)?.cost, 'numbers');
    return { tid, count };
  },
  gates: (who, line) => {
    const guide = Number(soulTemplate(SOUL_UP, line)?.p3);
    return [gate(() => soulGuides.grade(who.stateOf(soulUps), guide) > 0, 'souls_guide_first')];
  },
  attributes: () => undefined,
  send: Ask.sendSoulUp,
  event: [GEvent.SOULUP_UPDATE, GEvent.SOUL_GUIDE_INFO_UPDATE],
  texts: { top: 'soul74', sent: 'public089' },
};

/** How much more a guide gives with its line: 1.5 is half as much again. */
export function soulUpFactor(line: number, level: number): number {
  const { p1 } = soulTemplate(SOUL_UP, line, level) ?? {};
  return 1 + (Number(p1) || 0) / 1000;
}

/** What the skill of a guide gives: its attribute grows with the soul years, up to a limit. */
export function guideSkill(guide: number, soulYear: number) {
  const [attrid = 0, rate = 0, limit = 0] = parseNotation(soulTemplate(SOUL_GUIDE, guide)?.p5, 'numbers');
  const years = Math.min(soulYear, limit);
  return { attrid, rate, years, isFull: years >= limit, gives: grownBy(attrid, (years * rate) / 1000) };
}

const grownBy = (attrid: number, factor: number) => grownAttributes(attrid, (value) => value * factor);
