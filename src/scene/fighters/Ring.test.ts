/*
 * Sets nine attackers on one spot to show that a ring's eight places each go to one holder.
 */
import { expect, test } from 'vitest';
import { Ring } from './Ring.ts';

const attacker = (x: number, y: number, selectedFoe: object) => ({ x, y, selectedFoe, isDie: false });

test('gives each attacker the nearest free place, and those of the fallen to others', () => {
  const foe = { x: 500, y: 500 };
  const ring = Ring.around(foe);
  const pack = Array.from({ length: 9 }, () => attacker(900, 500, foe));
  const places = pack.map((one) => ring.take(one, foe, 100));
  // The seat at 0 degrees lies at 500 + 100 = 600, which is 300 from the attackers at 900.
  expect(places[0]).toMatchObject({ x: 600, y: 500 });
  expect(new Set(places.slice(0, 8).map((place) => `${place?.x},${place?.y}`)).size).toBe(8);
  expect([places[8], ring.has(pack[8]), Ring.around(foe).has(pack[0])]).toEqual([undefined, false, true]);
  pack[0].isDie = true;
  expect(ring.take(pack[8], foe, 100)).toMatchObject({ x: 600, y: 500 });
});
