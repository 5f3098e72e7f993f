/*
 * Answers red-point checks by asking `canRaise` about one part of a growth. The checks for all
 * parts go through the known guides or suits and stop at the first that can be raised, so a hidden
 * one lights nothing there.
 */
import { templateOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { guideSuits, soulGuides, soulUps, suitEvolutions } from '../core/growth/guides.ts';
import { knownGuides, knownSuits, lineOf } from './guides.ts';

/** Dots of the souls' guides, of their suits, and of how both go on. */
export const guideRules: Partial<RedPointRules> = {
  checkSoulGuideUpResPoint: () => knownGuides().some((guide) => canRaise(soulGuides, guide)),
  checkSoulSuitRedPoint: () => knownSuits().some((suit) => canRaise(guideSuits, suit)),
  checkSoulEvoOneRedPoint: (type) => canRaise(suitEvolutions, type),
  // An evolution is looked up by the `p3` of the suit's template, not by the suit's own number.
  checkSoulEvoAllRedPoint: () =>
    knownSuits().some((suit) => canRaise(suitEvolutions, Number(templateOf(guideSuits, suit)?.p3))),
  checkSoulUpOneRedPoint: (line) => canRaise(soulUps, line),
  checkSoulUpAllRedPoint: () => knownGuides().some((guide) => canRaise(soulUps, lineOf(guide))),
};
