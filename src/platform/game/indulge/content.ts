/*
 * Holds one text, in English and in German, and merges its key into the type that lists the game's
 * text keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: { indulge_verify: 'Only players who have verified their identity can make payments.' },
  de_de: { indulge_verify: 'Bezahlen kann nur, wer sich ausgewiesen hat.' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});
