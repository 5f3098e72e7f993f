/*
 * Gathers the texts in both languages, the pictures, the talent rows and the German phrases into
 * one contribution. The declaration merges the text keys into `TextKeys`, so that the compiler
 * knows them.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { phrases, pictures, talents } from './sample.ts';

const texts = defineTexts({
  en_us: {
    bonds_held: 'Activated',
    bonds_needs: 'After:',
    bonds_talent: 'Talent',
    immevo11: 'Next',
  },
  de_de: {
    bonds_held: 'Aktiviert',
    bonds_needs: 'Nach:',
    bonds_talent: 'Begabung',
    immevo11: 'Weiter',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  pictures,
  templates: { attrtemp: talents },
  phrases: { de_de: phrases },
});
