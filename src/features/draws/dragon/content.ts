/*
 * Gathers the dragon's texts in English and German, his letters as notice templates, and the
 * German wording of phrases. The texts are found by key, the phrases by their English sentence.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { letters } from './notices.ts';

const texts = defineTexts({
  en_us: {
    dragon_call: 'Call him!',
    dragon_entry: 'Dragon',
    dragon_rules:
      'Each ball that you light brings something. When all seven shine, one more calls the dragon, who leaves a piece of his hoard. Bosses guard the balls, and he takes his scales back in his shop.',
    dragon_shop: 'Dragon',
    dragon_title: 'Hoard of the Dragon',
    dragon_treasury: 'Treasury',
  },
  de_de: {
    dragon_call: 'Ruf ihn!',
    dragon_entry: 'Drache',
    dragon_rules:
      'Jede Kugel, die du entzündest, bringt etwas. Leuchten alle sieben, ruft eine weitere den Drachen, und der lässt ein Stück aus seinem Hort da. Bosse hüten die Kugeln, und in seinem Laden nimmt er seine Schuppen zurück.',
    dragon_shop: 'Drache',
    dragon_title: 'Hort des Drachen',
    dragon_treasury: 'Hortladen',
  },
});

/**
 * Adds the keys from above to TextKeys, so a new text needs no second entry for its type.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The English sentence is itself the key of a phrase: if its wording changes, the key here must
 * change with it. {0} is the place in the ranking.
 */
export default defineContent({
  texts,
  templates: { noticetemp: letters },
  phrases: {
    de_de: {
      'From the hoard': 'Aus dem Hort',
      'The dragon has counted who lit his balls, and you were number {0}. He parts with this, and sighs.':
        'Der Drache hat gezählt, wer seine Kugeln entzündet hat, und du warst Nummer {0}. Davon trennt er sich, mit einem Seufzer.',
    },
  },
});
