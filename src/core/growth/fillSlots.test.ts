/*
 * Checks whom fillSlots puts in which place, and whether that brings in anybody new.
 */
import { expect, test } from 'vitest';
import { fillSlots } from './fillSlots.ts';

/**
 * Ids 7 and 2 tie on power with the larger listed first, so keeping input order would fail.
 */
const pack = [
  { id: 7, power: 100 },
  { id: 2, power: 100 },
  { id: 5, power: 900 },
  { id: 9, power: 10 },
];

// The flag compares who stands, not where: 2 and 5 swapped still give false.
test.each([
  ['the strongest first, then the smaller number', [1, 2, 4], {}, { 1: 5, 2: 2, 4: 7 }, true],
  ['more places than companions', [1, 2, 3, 4, 5], {}, { 1: 5, 2: 2, 3: 7, 4: 9 }, true],
  ['a better one is free', [1, 2], { 1: 5, 2: 9 }, { 1: 5, 2: 2 }, true],
  ['the best stand there, if in another order', [1, 2], { 1: 2, 2: 5 }, { 1: 5, 2: 2 }, false],
  ['no place is open', [], {}, {}, false],
])('fills places: %s', (_case, open, now, slots, changes) => {
  expect(fillSlots(open, pack, now)).toEqual({ slots, changes });
});
