/*
 * Checks, for each listed growth, that no part with a higher `qua` has less `p1` at level 1 than a
 * part with a lower one. Parts are sorted by rarity and then by power, and a single pass over
 * neighbours finds the offenders.
 */
import { expect, test } from 'vitest';
import { attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { startGame } from '#test/startGame';
import { weaponGroups, wingGroups } from '../companions/treasures/groups.ts';
import { controlSoul } from './control-soul/growth.ts';
import { hallowLights, hallows } from './hallows/growth.ts';
import { bookCards } from './handbook/growth.ts';
import { collLevels, diffLevels, knightLevels } from './knights/growth.ts';
import { monsterLevels, monsterStars } from './monsters/growth.ts';
import { mythicalAnimals, mythicalParts } from './mythical/growth.ts';
import { eightTrigrams } from './trigrams/growth.ts';

const growths = {
  knightLevels,
  collLevels,
  diffLevels,
  monsterLevels,
  monsterStars,
  kiteLevels: controlSoul.levels,
  kiteStars: controlSoul.stars,
  kites: controlSoul.groups,
  hallows,
  hallowLights,
  bookCards,
  mythicalAnimals,
  mythicalParts,
  pieceStars: eightTrigrams.stars,
  weaponGroups,
  wingGroups,
};

test('what is rarer gives more', async () => {
  await startGame();
  for (const [name, growth] of Object.entries<Growth>(growths)) {
    // A missing template or attribute counts as 0 here, so such a part is still compared.
    const parts = partsOf(growth)
      .map((part) => ({
        rare: templateOf(growth, part)?.qua ?? 0,
        power: attributesAt(growth, part, 1)?.p1 ?? 0,
      }))
      .sort((a, b) => a.rare - b.rare || a.power - b.power);
    // Neighbours are enough: within a rarity the strongest part comes last and meets the weakest
    // of the next rarity. With powers 10 and 30 at rarity 1, and 20 and 40 at rarity 2, the 20
    // follows the 30 and is reported. Equal power passes.
    const worse = parts.filter(
      ({ rare, power }, at) => at > 0 && rare > parts[at - 1].rare && power < parts[at - 1].power,
    );
    expect(worse, name).toEqual([]);
  }
});
