import { addAttributes, attributesAt } from '#core/growth/attributes';
import { MasterType } from '#core/tables/MasterType';
import { defineWorld } from '#server/defineWorld';
import { pets } from '../core/companions.ts';
import { lineOf } from '../core/server/lines.ts';
import { mergedGod } from '../core/server/work.ts';

/** A god pet that is merged with the pet in use shares so much of its power. */
const SHARE = 0.5;

export default defineWorld({
  attributes(player) {
    const god = mergedGod(player);
    const given = attributesAt(pets.raise, god, lineOf(player, MasterType.PET).sgradeDict[god] ?? 0);
    const shared = Object.entries(given ?? {}).map(([name, value]) => [
      name,
      Math.round(Number(value) * SHARE),
    ]);
    const { p1 = 0, ...attributes } = Object.fromEntries(shared);
    const sum: Record<string, number> = { cap: p1 };
    addAttributes(sum, attributes);
    return sum;
  },
});
