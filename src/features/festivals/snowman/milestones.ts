/*
 * Reads recharge milestones from their notation and adds up the points of those reached.
 */
import { parseNotation } from '#core/data/notation';

/** So much recharged brings so many points. */
export interface Milestone {
  c: number;
  p: number;
}

/** "30,10|80,15": rising. */
export const milestonesOf = (text: number | string | undefined): Milestone[] =>
  parseNotation(String(text ?? ''), 'fields')
    .map(([c, p]) => ({ c: Number(c), p: Number(p) }))
    .sort((a, b) => a.c - b.c);

/**
 * Points add up: with `30,10|80,15`, 80 recharged bring 10 + 15 = 25.
 */
export const reachedPoints = (milestones: readonly Milestone[], charged: number): number =>
  milestones.reduce((sum, { c, p }) => (c <= charged ? sum + p : sum), 0);
