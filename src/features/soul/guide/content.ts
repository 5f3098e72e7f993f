/*
 * Holds the feature's own texts in English and German, which its views and skins look up by key.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    guides_growth: 'Growth',
    guides_no_skill: 'Each rise brings a skill',
    guides_rise: 'Rise',
  },
  de_de: {
    guides_growth: 'Wachstum',
    guides_no_skill: 'Jeder Aufstieg bringt eine Kunst',
    guides_rise: 'Aufstieg',
  },
});

/**
 * Adds the keys to the shared type, so that they count as known text keys.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
