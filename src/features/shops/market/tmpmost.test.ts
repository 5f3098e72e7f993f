/*
 * Sorts the market rows by fixed price and logs their number, with the dearest, middle and
 * cheapest as samples.
 */
import { it } from 'vitest';
import { vendueRows } from './sample/wares.ts';
it('x', () => {
  const rows = vendueRows as any[];
  const top = [...rows].sort((a, b) => b.onePrice - a.onePrice);
  console.log(rows.length, JSON.stringify(top.slice(0, 2)), rows.filter((r) => r.onePrice > 1e6).length, JSON.stringify(top[Math.floor(top.length/2)]), JSON.stringify(top.at(-1)));
});
