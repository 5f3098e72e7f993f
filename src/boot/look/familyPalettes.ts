/*
 * Registers a palette for each family, its seven colours in the order of the role numbers 0 to 6
 * in `familyColor`, so both lists must change together.
 */
import { addPalette } from '#engine';
import { families } from './families.ts';
import { mix } from './tokens.ts';

const names = Object.keys(families) as (keyof typeof families)[];
/** What lies in no frame looks like the realm. */
names.sort((a, b) => Number(b === 'realm') - Number(a === 'realm'));
for (const name of names) {
  const { accent, lacquer } = families[name];
  addPalette(name, [
    accent,
    mix(accent, 0xffffff, 0.2),
    mix(accent, 0x000000, 0.08),
    mix(lacquer[1], 0x000000, 0.25),
    mix(lacquer[0], accent, 0.22),
    ...lacquer,
  ]);
}
