import { LINES } from '#core/companions/lines';
import { defineWorld } from '#server/defineWorld';
import { followers } from '../core/sample/companions.ts';

/** So many chapters after the first of its companions, bosses begin to leave the pills of a line. */
const LATER = 5;

export default defineWorld({
  drops: Object.entries(followers).flatMap(([type, [first]]) => {
    const pill = LINES[Number(type)]?.pctPill?.tid();
    return pill ? [{ goods: [pill], from: first.from + LATER, boss: 15 }] : [];
  }),
});
