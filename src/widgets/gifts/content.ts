/*
 * Holds the text `gift_taken` in two languages and adds its key to `TextKeys` for type checks.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: { gift_taken: 'You have this gift' },
  de_de: { gift_taken: 'Dieses Geschenk hast du schon' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
