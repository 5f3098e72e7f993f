/*
 * Collects each nine-digit goods id that a preview text names but `itemtemp` lacks, and expects to
 * find none of them.
 */
import { expect, it } from 'vitest';
import { game } from './load.ts';

it('names only goods that exist as rewards', () => {
  const { previewtemp, itemtemp } = game.world.templates as Record<string, Record<string, unknown>>;
  const missing = Object.entries(previewtemp).flatMap(([key, text]) =>
    [...String(text).matchAll(/(?<!\d)(\d{9}),\d/g)].flatMap(([, tid]) =>
      itemtemp[tid] ? [] : `${key}: ${tid}`,
    ),
  );
  expect(missing).toEqual([]);
});
