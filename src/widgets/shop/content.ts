/*
 * Defines the shop's texts in English and German and merges their keys into TextKeys. The {} takes
 * the number passed with the key.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    shop_sold_out: 'Sold out',
    shop_free: 'Free',
    shop_left: '{} left',
    shop_gone: 'No longer on sale',
  },
  de_de: {
    shop_sold_out: 'Ausverkauft',
    shop_free: 'Gratis',
    shop_left: 'noch {}',
    shop_gone: 'Nicht mehr im Angebot',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
