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
  limit: (who) => 10 * (1 + who.rebirth()),
  gates: (who) => [gate(() => who.level() >= 30, 'public062', 30)],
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
    rebirth: () => rebirth,
    vip: () => 0,
    held: (tid) => (tid === STONES ? stones : coral),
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
