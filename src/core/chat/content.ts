/*
 * Contributes the chat's notices, its own texts in English and German, and the German phrases. The
 * module declaration adds the text keys to `TextKeys`, so that the type checker knows them.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { notices } from './sample/news.ts';
import { phrases_de } from './sample/phrases_de.ts';

const texts = defineTexts({
  en_us: { chat_sealed: '{} can no longer chat', chat_silenced: 'You may chat again tomorrow' },
  de_de: { chat_sealed: '{} darf nicht mehr chatten', chat_silenced: 'Du darfst erst morgen wieder chatten' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  templates: { noticetemp: notices },
  texts,
  phrases: { de_de: phrases_de },
});
