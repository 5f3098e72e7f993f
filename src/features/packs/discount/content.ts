/*
 * Holds the words of the discount sales in English and German, and merges their keys into the
 * global TextKeys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * The braces take the price that moneyOf returns. discount_robes and discount_wings are put
 * together from the sale's name in world.ts.
 */
const texts = defineTexts({
  en_us: {
    discount_one: 'Only this: {}',
    discount_all: 'All three: {}',
    discount_bought: 'Yours already',
    discount_all_bought: 'All of it is yours',
    discount_tip: 'All at Once?',
    discount_robes: 'Robe Sale',
    discount_wings: 'Wing Sale',
  },
  de_de: {
    discount_one: 'Nur das: {}',
    discount_all: 'Alle drei: {}',
    discount_bought: 'Schon deins',
    discount_all_bought: 'Alles davon ist deins',
    discount_tip: 'Alles auf einmal?',
    discount_robes: 'Gewänderverkauf',
    discount_wings: 'Flügelverkauf',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
