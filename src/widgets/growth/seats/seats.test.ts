/*
 * Runs `strongerOnes` over a table of seats, powers and expected placements. Ids count from 1 in
 * the order of the powers, so in [10, 20] the stronger fighter is 2.
 */
import { expect, it } from 'vitest';
import { type Seat, type Seats, strongerOnes } from './seats.ts';

const closed = { test: () => false };

// In the second case 3 and 2 are the best pair: 3 keeps seat 1, and 2 replaces 1 in seat 2.
it.each<[string, Seat[], number[], [seat: number, who: number][]]>([
  [
    'fills free places',
    [{ who: 0 }, { who: 0 }],
    [10, 20],
    [
      [1, 2],
      [2, 1],
    ],
  ],
  ['leaves whoever is strong enough', [{ who: 3 }, { who: 1 }], [10, 20, 30], [[2, 2]]],
  ['keeps away from closed places', [{ who: 0, gate: closed }, { who: 0 }], [10, 20], [[2, 2]]],
  ['has nothing to do', [{ who: 1 }, { who: 0 }], [10], []],
])('%s', (_what, seats, powers, expected) => {
  const row: Seats = {
    sign: '',
    seats: () => seats,
    fighters: () => powers.map((power, index) => ({ id: index + 1, power, look: { name: '' } })),
    place: () => {},
    event: '',
  };
  expect(strongerOnes(row).map(({ seat, who }) => [seat, who])).toEqual(expected);
});
