/*
 * Runs raiseState against two made-up growths: one priced by grade, with a gate and a limit, and
 * one that gathers points. The Raiser from somebody has its state and goods set by hand, so the
 * default player is not asked. Rows name just the fields they compare.
 */
import { expect, test } from 'vitest';
import { gate } from '../gates/passes.ts';
import type { Growth, Raiser } from './Growth.ts';
import { raiseState } from './raiseState.ts';

const STONES = 301;
const CORAL = 302;

/** Each grade costs one stone more; every fifth one a piece of coral, too. */
const wings: Growth<Record<number, number>> = {
  master: 45,
  state: () => ({}),
  grade: (grades, part) => grades[part] ?? 0,
  top: () => 20,
  // Ten without a rebirth, twenty with one, which is also the top. From grade 7, ten wanted raises
  // shrink to 3.
  limit: (who) => 10 * (1 + who.rebirth()),
  // Tested after the top but before the limit, so grade 20 at level 1 still reads as top.
  gates: (who) => [gate(() => who.level() >= 30, 'public062', 30)],
  // Coral falls due on leaving grades 4, 9, 14 and 19. From 7 to 10 that makes 27 stones and one
  // coral, taken at 9.
  cost: (_part, grade) => [
    { tid: STONES, count: grade + 1 },
    { tid: CORAL, count: grade % 5 === 4 ? 1 : 0 },
  ],
  send: 1,
  event: 'WINGS',
};

function somebody(grade: number, { level = 30, rebirth = 0, stones = 1000, coral = 10 } = {}): Raiser {
  return {
    chapter: () => 1,
    level: () => level,
    realm: () => 0,
    hijacking: () => 0,
    tower: () => 0,
    greatPrizes: () => 0,
    petTower: () => 0,
    vows: () => 0,
    rebirth: () => rebirth,
    vip: () => 0,
    held: (tid) => (tid === STONES ? stones : coral),
    raised: () => 0,
    stateOf: (<State>() => ({ 1: grade }) as State) as Raiser['stateOf'],
  };
}

test.each([
  ['ready', 'one grade', somebody(0), 1, { times: 1, cost: [{ tid: STONES, count: 1 }] }],
  [
    'ready',
    'fewer grades than asked for, up to the limit',
    somebody(7),
    10,
    {
      times: 3,
      cost: [
        { tid: STONES, count: 8 + 9 + 10 },
        { tid: CORAL, count: 1 },
      ],
    },
  ],
  ['short', 'what lacks first', somebody(3, { coral: 0 }), 2, { times: 2, lack: { tid: CORAL, count: 1 } }],
  ['closed', 'a gate', somebody(0, { level: 29 }), 1, { times: 0, cost: [] }],
  ['closed', 'the limit of the moment', somebody(10), 1, { times: 0 }],
  ['ready', 'a rebirth later', somebody(10, { rebirth: 1 }), 1, { times: 1 }],
  ['top', 'no higher grade, whatever else is closed', somebody(20, { level: 1 }), 1, { times: 0, cost: [] }],
])('%s: %s', (is, _what, who, times, state) => {
  expect(raiseState(wings, 1, times, who)).toMatchObject({ is, ...state });
});

/** A pearl brings 10 points, and each grade takes 100 more than the last one. */
const pearls: Growth<Record<number, number>> = {
  ...wings,
  gates: undefined,
  limit: undefined,
  cost: () => ({ tid: STONES, count: 1 }),
  points: {
    have: (points) => points[2] ?? 0,
    // Grade 3 stands at 600 points and grade 4 at 1000. With 645 points, 355 are missing, which
    // takes 36 pearls.
    total: (_part, grade) => 50 * grade * (grade + 1),
    gain: () => 10,
  },
  atOnce: 1000,
  fills: true,
};

test.each([
  ['as far as they are held', 3, 345, 12, { is: 'ready', times: 12, lack: undefined }],
  ['as many as one request covers', 0, 0, 5000, { is: 'ready', times: 1000 }],
  ['as many as lead to the next grade lack', 3, 645, 0, { is: 'short', lack: { tid: STONES, count: 36 } }],
])('one request takes pearls: %s', (_case, grade, points, stones, state) => {
  const who = somebody(grade, { stones });
  who.stateOf = (<State>() => ({ 1: grade, 2: points }) as State) as Raiser['stateOf'];
  // Passing undefined lets the default for times apply: atOnce, here 1000, because fills is set.
  expect(raiseState(pearls, 1, undefined, who)).toMatchObject(state);
});
