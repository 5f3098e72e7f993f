/*
 * Runs 500 takes, with returns in between, on a strip of 100 cells and counts in an array how many
 * pieces hold each cell.
 */
import { expect, test } from 'vitest';
import { Strip } from './Strip.ts';

test('pieces never overlap, and what is given back can be taken whole again', () => {
  const strip = new Strip(100);
  const cells = new Array(100).fill(0);
  const pieces: [start: number, length: number][] = [];
  // Short and long pieces, given back out of order.
  for (let step = 0; step < 500; step++) {
    const length = 1 + ((step * 7) % 23);
    const start = strip.take(length);
    if (start >= 0) {
      pieces.push([start, length]);
      for (let i = 0; i < length; i++) cells[start + i]++;
    }
    expect(Math.max(...cells)).toBe(1);
    // Only every third step, or a failed take, goes on to give a piece back, so the strip fills
    // up.
    if (start >= 0 && step % 3) continue;
    const [[from, size]] = pieces.splice((step * 5) % pieces.length, 1);
    strip.give(from, size);
    for (let i = 0; i < size; i++) cells[from + i]--;
  }
  for (const [start, length] of pieces) strip.give(start, length);
  // The order counts: `unused` is read before take(100) uses up the one gap.
  expect([strip.unused, strip.take(100), strip.take(1)]).toEqual([true, 0, -1]);
});
