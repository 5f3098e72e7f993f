/*
 * Lights the red points of casting and the souls by asking canRaise about the growths in
 * casting.ts.
 */
import { canRaise } from '#core/growth/raiseState';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { SLOTS } from '../core/slots.ts';
import { castings, luckyCastings, souls } from './casting.ts';

/**
 * Souls count from 1, as the names of their limits do.
 */
const SOULS = [1, 2, 3] as const;

/** Whether a slot can be cast, with whichever stone there is. */
export const canCast = (slot: number): boolean =>
  [...castings, ...luckyCastings].some((row) => canRaise(row, slot));

export const castingRules: Partial<RedPointRules> = {
  checkCastSoulRedPoint: () => SOULS.some((soul) => canRaise(souls, soul)) || SLOTS.some(canCast),
  checkSoulRedPoint: (soul) => canRaise(souls, soul),
};
