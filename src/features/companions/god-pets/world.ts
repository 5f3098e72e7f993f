import { addAttributes, attributesAt } from '#core/growth/attributes';
import { MasterType } from '#core/tables/MasterType';
import { defineWorld } from '#server/defineWorld';
import { pets } from '../core/companions.ts';
import { lineOf } from '../core/sample/lineBooks.ts';
import { mergedGod } from '../core/sample/work.ts';

export default defineWorld({
  /** A god pet that is merged with the pet in use gives once more what it gives by itself. */
  attributes(player) {
    const god = mergedGod(player);
    const given = attributesAt(pets.raise, god, lineOf(player, MasterType.PET).sgradeDict[god] ?? 0);
    const sum: Record<string, number> = { cap: given?.p1 ?? 0 };
    addAttributes(sum, given);
    return sum;
  },
});
