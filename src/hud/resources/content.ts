/*
 * Gives this folder's two texts in English and German, and adds their keys to the known text keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: { bar_preview: 'Preview', bar_rank: 'No. {}' },
  de_de: { bar_preview: 'Vorschau', bar_rank: 'Platz {}' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
