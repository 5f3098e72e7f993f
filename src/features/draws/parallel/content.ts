/*
 * Registers the texts of both lotteries, the rows of the ranking's letter and the German wording
 * of that letter.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { letters } from './notices.ts';

/**
 * Both languages carry the same keys, and a new text belongs in each of them.
 */
const texts = defineTexts({
  en_us: {
    fairy_moon_entry: 'Fairies',
    fairy_moon: 'Moon of the Fairies',
    fairy_moon_full: 'A full moon brings the great prize. It keeps its light.',
    fairy_moon_gone: 'All great prizes are won. The others are still there.',
    fairy_moon_ranks: 'Moon Gazers',
    parallel_gate: 'Gate of Two Worlds',
    parallel_gate_rules: 'Where the worlds meet lies the great prize.',
  },
  de_de: {
    fairy_moon_entry: 'Feen',
    fairy_moon: 'Mond der Feen',
    fairy_moon_full: 'Der Vollmond bringt den großen Preis. Sein Licht bleibt.',
    fairy_moon_gone: 'Die großen Preise sind vergeben, die anderen nicht.',
    fairy_moon_ranks: 'Mondgucker',
    parallel_gate: 'Tor der zwei Welten',
    parallel_gate_rules: 'Wo die Welten sich treffen, liegt der große Preis.',
  },
});

/**
 * Merges the keys into the shared list of text keys, so the compiler knows them wherever that type
 * is used.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The phrases are found by their English wording, so a change to a sentence in `notices.ts` has to
 * be made here as well, or the two no longer match. `{0}` is filled with the place.
 */
export default defineContent({
  texts,
  templates: { noticetemp: letters },
  phrases: {
    de_de: {
      'The moon of the fairies': 'Der Mond der Feen',
      'The moon has set, and yours is place {0} among those who filled it. This comes with it.':
        'Der Mond ist untergegangen, und unter allen, die ihn gefüllt haben, gehört dir Platz {0}. Das hier kommt damit.',
    },
  },
});
