/*
 * Builds the sample pictures, talents and German phrases of bonds and evolution. Talent texts mark
 * their highlight with square brackets, which `shining` turns into a font tag both in the rows and
 * in the phrases, so that the two still match.
 */
import { type Row, upgradeId } from '#content/define';
import { wholeWorth } from '#content/worth';
import { LINES } from '#core/companions/lines';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { MasterType } from '#core/tables/MasterType';
import { petTalents } from '../core/sample/lines.ts';

const { PARTNER, PET } = MasterType;

/** As the templates of the talismans follow each other, and a sign for each tier. */
const TALISMANS = [
  'ringing-bell',
  'comb',
  'handheld-fan',
  'mirror-mirror',
  'flute',
  'ribbon',
  'lantern',
  'ring',
];
const TIERS = ['sprout', 'daisy', 'lotus-flower', 'sunrise'];

/**
 * Pairs of the path asked for and the picture that stands in for it. Partners and pets share the
 * signs, but each talisman's icon number is derived from its own template id, at grade 1, with sub
 * types counted from 1.
 */
export const pictures: Record<string, string> = Object.fromEntries([
  ...[PARTNER, PET].flatMap((type) => [
    ...TALISMANS.map((sign, index) => {
      const icon = UpgradeTemplate.getIconIdByTid(upgradeId(LINES[type]?.talismans ?? 0, index + 1, 1));
      return [`icons/immlife/${icon}.png`, `icons/skill/${sign}.png`];
    }),
    ...TIERS.map((sign, tier) => [
      `icons/immlife/left_sel_${type}_${tier + 1}.png`,
      `icons/sign/${sign}.png`,
    ]),
  ]),
]);

/** What pets that evolve are gifted with: 501 and those after it. */
const TALENTS = [
  ['Warm Heart', 'Nobody freezes beside it. You grow stronger with [each of its stars].'],
  ['Light Step', 'It walks on clouds, and [takes you along]. Each of its stars carries you further.'],
  ['Old Wisdom', 'It has read the sky to the end. [Each of its stars] teaches you a line.'],
] as const;
/**
 * Replaces just the first bracket of each kind, so a text can have one highlight; one without
 * brackets stays as it is.
 */
const shining = (text: string) => text.replace('[', '<font color="#7fe0bd">').replace(']', '</font>');

export const talents: Row[] = TALENTS.map(([p3, desc], index) => ({
  tid: petTalents + index + 1,
  p3,
  desc: shining(desc),
  ...wholeWorth(1 + index),
}));

/**
 * The keys are the raw English texts, brackets included, taken from `TALENTS` so that a changed
 * wording can't part from its translation.
 */
const inGerman: Readonly<Record<string, string>> = {
  'Warm Heart': 'Warmes Herz',
  'Light Step': 'Leichter Schritt',
  'Old Wisdom': 'Alte Weisheit',
  [TALENTS[0][1]]: 'Neben ihm friert niemand. Du wirst mit [jedem seiner Sterne] stärker.',
  [TALENTS[1][1]]: 'Es geht auf Wolken und [nimmt dich mit]. Jeder seiner Sterne trägt dich weiter.',
  [TALENTS[2][1]]: 'Sie hat den Himmel zu Ende gelesen. [Jeder ihrer Sterne] lehrt dich eine Zeile.',
};
/**
 * `shining` runs over key and value alike. The key has to become exactly the `desc` of the talent
 * row, or the German text would not be found under it.
 */
export const phrases: Record<string, string> = {
  ...Object.fromEntries(Object.entries(inGerman).map((pair) => pair.map(shining))),
  'Spirit Bond': 'Geistbund',
  'Soul Bond': 'Seelenbund',
  'Blood Bond': 'Blutbund',
  'Fate Bond': 'Schicksalsbund',
  'First Vow': 'Erster Schwur',
  'True Vow': 'Wahrer Schwur',
  'Jade Vow': 'Jadeschwur',
  'Eternal Vow': 'Ewiger Schwur',
};
