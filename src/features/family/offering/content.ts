/*
 * Contributes the offering's texts in two languages and the price rows for the item table.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { prices } from './sample.ts';

/**
 * Both languages need the same keys. The braces take the one value handed to getString: a member's
 * name in the lines of gifts, a number in offer_worth.
 */
const texts = defineTexts({
  en_us: {
    offer_first: 'Be the first today!',
    offer_incense: '{} has lit incense',
    offer_lines: 'Brought today',
    offer_members: 'Family',
    offer_peaches: '{} has brought peaches',
    offer_rice: '{} has laid down rice',
    offer_tea: '{} has poured tea',
    offer_title: 'Offerings',
    offer_today: 'First at the altar',
    offer_worth: 'Your offering: {} tribute',
  },
  de_de: {
    offer_first: 'Sei heute der Erste!',
    offer_incense: '{} hat Räucherwerk entzündet',
    offer_lines: 'Heute gebracht',
    offer_members: 'Familie',
    offer_peaches: '{} hat Pfirsiche gebracht',
    offer_rice: '{} hat Reis hingelegt',
    offer_tea: '{} hat Tee eingeschenkt',
    offer_title: 'Opfergaben',
    offer_today: 'Zuerst am Altar',
    offer_worth: 'Dein Opfer: {} Tribut',
  },
});

/**
 * Adds the keys to the shared type, so that getString accepts them elsewhere.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ templates: { itemtemp: prices }, texts });
