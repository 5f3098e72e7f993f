/*
 * Texts for the rune bags in English and German: defineTexts collects them, TextKeys gains their
 * names as types, and defineContent exports them as this module's content.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    runes_gold_bag: 'Gold Runes',
    runes_for_composing: 'Runes to Compose',
    runes_none: 'No rune in the bag fits here',
  },
  de_de: {
    runes_gold_bag: 'Goldrunen',
    runes_for_composing: 'Runen zum Zusammensetzen',
    runes_none: 'Keine Rune in der Tasche passt hierher',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
