/*
 * Supplies the words for an empty list in two languages and makes their key known to the type
 * checker.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: { list_empty: 'Nothing here yet' },
  de_de: { list_empty: 'Hier ist noch nichts' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
