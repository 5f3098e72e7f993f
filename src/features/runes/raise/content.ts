/*
 * Supplies the runes' texts in English and German and merges their keys into `TextKeys`, so that
 * `Language.getString` accepts them; a new key belongs in both languages.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    runes_first: 'First rune',
    runes_second: 'Second rune',
    runes_mixed: 'What two runes make stands here',
    runes_stars_first: 'More stars let it rise further',
  },
  de_de: {
    runes_first: 'Erste Rune',
    runes_second: 'Zweite Rune',
    runes_mixed: 'Hier steht, was aus zwei Runen wird',
    runes_stars_first: 'Mit mehr Sternen steigt sie weiter',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
