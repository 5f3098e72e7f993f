/*
 * Holds the texts of the rune screens in English and German and hands them on as content. Both
 * languages carry the same keys, and each {} takes a value given with the key.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    runes_title: 'Runes',
    runes_slot_chapter: 'Ch. {}',
    runes_bag_full: 'Full',
    runes_synthesise: 'Shape Runes',
    runes_chips: '{} {chip|chips}',
    runes_not_shaped: 'Which runes they become, the chips decide',
  },
  de_de: {
    runes_title: 'Runen',
    runes_slot_chapter: 'Kap. {}',
    runes_bag_full: 'Voll',
    runes_synthesise: 'Runen formen',
    runes_chips: '{} Splitter',
    runes_not_shaped: 'Welche Runen sie werden, entscheiden die Splitter',
  },
});

/**
 * Adds these keys to the known ones, so that the compiler accepts them in getString.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
