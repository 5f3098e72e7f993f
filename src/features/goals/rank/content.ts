/*
 * Supplies the English and German texts of the rank screen under the same keys in both languages.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    rank_title: 'Rankings',
    rank_level: 'Level {}',
    rank_floor: 'Floor {}',
    rank_fires: 'Flames',
    rank_swords: 'Swords',
    rank_children: 'Children',
    rank_talismans: 'Talismans',
    rank_gods: 'Gods',
  },
  de_de: {
    rank_title: 'Ranglisten',
    rank_level: 'Stufe {}',
    rank_floor: 'Stockwerk {}',
    rank_fires: 'Flammen',
    rank_swords: 'Schwerter',
    rank_children: 'Kinder',
    rank_talismans: 'Talismane',
    rank_gods: 'Götter',
  },
});

/**
 * Merges the keys into TextKeys, so that a key added above is known to the type checker.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });
