/*
 * Decides from the current state whether a soul, a crystal place or a part of its force deserves a
 * dot. Callers count souls from 0, but the growths and betterAt from 1, hence the added 1. Pill
 * kinds and PLACES start at 1 already and are passed on as they are.
 */
import { enough } from '#core/goods/enough';
import { partsOf } from '#core/growth/attributes';
import { costToNext } from '#core/growth/pointsProgress';
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { force, forcePills, forceSkills, fusing, pillPart, skillSoul } from '../core/growth/force.ts';
import { betterAt, PLACES } from './choice.ts';

const KINDS = [1, 2, 3];

/** Dots of the souls, their crystals and their force. Souls and places count from 0 here. */
export const soulRules: Partial<RedPointRules> = {
  checkCurrSoulAndCurrSoulRingRedPoint: (soul, slot) => !!betterAt(soul + 1, slot + 1),
  checkCurrSoulAndAllSoulRingRedPoint: (soul) => PLACES.some((place) => betterAt(soul + 1, place)),
  checkCurrSoulFuseRedPoint: (soul) => canRaise(fusing, soul + 1),
  // The goods must cover the whole way to the next grade: where that takes 5, holding 4 gives no
  // dot.
  checkCurrSoulForceUpgradeRedPoint: (soul) =>
    canRaise(force, soul + 1) && enough(costToNext(force, soul + 1)),
  checkCurrSoulForceAndCurrPillRedPoint: (soul, kind) => canRaise(forcePills, pillPart(soul + 1, kind)),
  checkCurrSoulForceAndAllPillRedPoint: (soul) =>
    KINDS.some((kind) => canRaise(forcePills, pillPart(soul + 1, kind))),
  checkCurrSoulForceAndAllSkillRedPoint: (soul) =>
    partsOf(forceSkills).some((part) => skillSoul(part) === soul + 1 && canRaise(forceSkills, part)),
};
