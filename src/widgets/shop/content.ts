import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: { shop_sold_out: 'Sold out', shop_free: 'Free', shop_left: '{} left' },
  de_de: { shop_sold_out: 'Ausverkauft', shop_free: 'Gratis', shop_left: 'noch {}' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
