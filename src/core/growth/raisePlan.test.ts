/*
 * Checks which parts raisePlan picks, their summed price and the first shortage it reports, over a
 * made-up growth paid in stones. A row gives grades by slot, the stones held and the rules; smith
 * turns the first two into the Raiser that the plan reads.
 */
import { expect, test } from 'vitest';
import type { Growth, Raiser } from './Growth.ts';
import { type PlanRules, raisePlan } from './raisePlan.ts';

const STONES = 301;
type Grades = Record<number, number>;

/** Each grade costs one stone more. */
const slots: Growth<Grades> = {
  master: 4,
  state: () => ({}),
  grade: (grades, slot) => grades[slot] ?? 0,
  top: () => 9,
  // Slot 4 has a flat price of 50, so at grade 0 it is tried first and, with 10 stones held, lacks
  // 40.
  cost: (slot, grade) => ({ tid: STONES, count: slot === 4 ? 50 : grade + 1 }),
  send: 1,
  event: 'SLOTS',
};

function smith(grades: Grades, stones: number): Raiser {
  const nothing = () => 0;
  return {
    chapter: nothing,
    level: nothing,
    realm: nothing,
    hijacking: nothing,
    tower: nothing,
    greatPrizes: nothing,
    petTower: nothing,
    vows: nothing,
    rebirth: nothing,
    vip: nothing,
    held: () => stones,
    raised: () => 0,
    stateOf: (<State>() => grades as State) as Raiser['stateOf'],
  };
}

test.each<[string, Grades, number, PlanRules, number[], number, number?]>([
  ['each part once, the lowest first', { 1: 3, 2: 1, 3: 1 }, 50, {}, [2, 3, 1], 2 + 2 + 4],
  ['it ends where the purse does', { 1: 3, 2: 1, 3: 1 }, 7, {}, [2, 3], 4, 1],
  ['a dear one ends it', { 1: 2, 4: 0 }, 10, {}, [], 0, 40],
  ['unless the others go on', { 1: 2, 4: 0 }, 10, { past: true }, [1], 3, 40],
  ['again and again', { 1: 1, 2: 0 }, 7, { each: 9 }, [2, 1, 2], 1 + 2 + 2, 1],
  ['what is at the top stays', { 1: 9, 2: 0 }, 7, {}, [2], 1],
])('%s', (_what, grades, stones, rules, parts, cost, lack) => {
  // Integer keys come out ascending, so the lower slot wins a tie: from grades 1 and 0, the raises
  // run 2, 1, 2.
  const plan = raisePlan(slots, Object.keys(grades).map(Number), { ...rules, who: smith(grades, stones) });
  expect(plan.parts).toEqual(parts);
  expect(plan.cost).toEqual(cost ? [{ tid: STONES, count: cost }] : []);
  expect(plan.lack?.count).toBe(lack);
});
