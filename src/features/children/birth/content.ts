/*
 * Gathers what births add to the game's content: the seed, the previews with the odds and titles,
 * the price settings, and the texts in English and German. The numbers come from sample.ts, where
 * the previews are written in the form that bearing.ts and gifts.ts read back.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { birthConfig, birthPreviews, seed } from './sample.ts';

/**
 * Each pair of braces is a gap for a value, so children_percent with 15 reads 15%. Both languages
 * have the same keys with the same number of gaps; a text that changes in one has to keep that in
 * the other.
 */
const texts = defineTexts({
  en_us: {
    children_birth: 'Lotus',
    children_lotus: 'Cradle Lotus',
    children_births: 'Children found',
    children_born: 'has just woken up!',
    children_wake: 'Wake a Child',
    children_wake_now: 'Now ({} left)',
    children_titles: 'Titles',
    children_first: 'Wake the first child with seeds',
    children_tomorrow: 'The other blossoms sleep until tomorrow',
    children_odds: '{} {}%',
    children_gives: 'Help',
    children_gives_title: 'How They Help',
    children_dinner: 'Dinner Is Ready',
    children_dinner_note:
      'Letters that are no longer needed wrap fine dumplings. Well-fed children lend more strength to the skill of the couple.',
    children_percent: '{}%',
    children_lent: 'Now they lend {} power',
    children_get_letters: 'Get letters',
    children_no_letters: 'No letters in the bag',
    children_by: 'By you',
    children_choose: 'Choose some letters first',
    children_feed: 'Serve',
  },
  de_de: {
    children_birth: 'Lotus',
    children_lotus: 'Wiegenlotus',
    children_births: 'Gefundene Kinder',
    children_born: 'ist gerade aufgewacht!',
    children_wake: 'Kind wecken',
    children_wake_now: 'Jetzt (noch {})',
    children_titles: 'Titel',
    children_first: 'Wecke das erste Kind mit Samen',
    children_tomorrow: 'Die anderen Blüten schlafen bis morgen',
    children_odds: '{} {}%',
    children_gives: 'Hilfe',
    children_gives_title: 'Wie sie helfen',
    children_dinner: 'Das Essen ist fertig',
    children_dinner_note:
      'In Briefe, die niemand mehr braucht, wickelt man feine Klöße. Satte Kinder leihen der Kunst des Paares mehr Kraft.',
    children_percent: '{}%',
    children_lent: 'Jetzt leihen sie {} Kampfkraft',
    children_get_letters: 'Briefe holen',
    children_no_letters: 'Keine Briefe in der Tasche',
    children_by: 'Zur Seite',
    children_choose: 'Wähle erst einige Briefe',
    children_feed: 'Auftischen',
  },
});

/**
 * Adds the keys above to the known text keys, for the type checker only. They are derived from the
 * texts, so a new text needs no entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The phrases are found by the English wording itself. Their keys repeat the name and description
 * of the seed letter for letter, so a new wording there needs a new key here.
 */
export default defineContent({
  templates: { itemtemp: [seed], previewtemp: birthPreviews },
  config: birthConfig,
  phrases: {
    de_de: {
      'Cradle Seed': 'Wiegensamen',
      'Drop five of them into the pond, and one blossom yawns.':
        'Wirf fünf davon in den Teich, und eine Blüte gähnt.',
    },
  },
  texts,
});
