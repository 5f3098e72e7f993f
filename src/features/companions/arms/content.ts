/*
 * Holds two short texts in English and German and adds their keys to the type of known text keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    arms_refine: 'Refine',
    arms_groups: 'Groups',
  },
  de_de: {
    arms_refine: 'Veredeln',
    arms_groups: 'Gruppen',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
