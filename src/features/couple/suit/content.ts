/*
 * Gathers what the couple suit adds to the game's content. The rows built in sample.ts go in under
 * four template tables and output_json, next to the texts in two languages. The German phrases are
 * keyed by the English names and descriptions of sample.ts, so a wording changed there must change
 * here too.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { suitAttributes, suitOffers, suitOutputs, suitTemplates, suitWares } from './sample.ts';

/**
 * Both languages fill the blanks of suit_off in the same order, first the sum and then the saving.
 */
const texts = defineTexts({
  en_us: {
    suit_promise: 'Made for two',
    suit_choose: 'Choose the pieces that you would like to have',
    suit_off: '{} in all, and you save {}',
    suit_incomplete: 'Complete the suit first',
  },
  de_de: {
    suit_promise: 'Für zwei gemacht',
    suit_choose: 'Wähle die Teile, die du haben möchtest',
    suit_off: 'Ab {} insgesamt sparst du {}',
    suit_incomplete: 'Mache das Gewand zuerst vollständig',
  },
});

declare module '#core/text/textKeys' {
  // Merging the keys into TextKeys lets typed code elsewhere name these texts, as the gate in
  // growth.ts does with suit_incomplete.
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  templates: {
    upgradetemp: suitTemplates,
    attrtemp: suitAttributes,
    itemtemp: suitWares,
    shoptemp: suitOffers,
  },
  json: { output_json: suitOutputs },
  phrases: {
    de_de: {
      'Mandarin Suit': 'Mandaringewand',
      'Mandarin Sword': 'Mandarinschwert',
      'Mandarin Robe': 'Mandarinrobe',
      'Mandarin Wings': 'Mandarinflügel',
      'One of a pair.': 'Eines von zweien.',
      'Embroidered by the other one.': 'Vom anderen bestickt.',
      'Fly side by side, or not at all.': 'Fliegt Seite an Seite oder gar nicht.',
    },
  },
  texts,
});
