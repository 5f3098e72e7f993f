/*
 * Hands the sample relics to the game's content: their rows go into three template tables, and the
 * wording of the popup comes in two languages.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { relicAttributes, relicGoods, relicTemplates } from './sample.ts';

/**
 * The braces take the name of the goods that wake the relic, which SpecialEquipPop passes in.
 */
const texts = defineTexts({
  en_us: {
    relics_title: 'Relic',
    relics_awakened_by: 'Needed to wake it: {}',
  },
  de_de: {
    relics_title: 'Reliquie',
    relics_awakened_by: 'Weckt sie: {}',
  },
});

/**
 * Makes the keys above part of TextKeys, so the type follows when a text is added or renamed.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The phrases are keyed by the English names and descriptions in sample.ts. Whoever rewords one
 * there must change the key here too, or the two no longer match.
 */
export default defineContent({
  templates: { upgradetemp: relicTemplates, attrtemp: relicAttributes, itemtemp: relicGoods },
  phrases: {
    de_de: {
      'Dawn Orb': 'Morgenkugel',
      'Sleeping Orb': 'Schlafende Kugel',
      'It dreams of being held.': 'Sie träumt davon, gehalten zu werden.',
      'Orb Dust': 'Kugelstaub',
      'What falls off an orb that spins too fast.': 'Was von einer Kugel abfällt, die sich zu schnell dreht.',
      'Dusk Mirror': 'Abendspiegel',
      'Blind Mirror': 'Blinder Spiegel',
      'It has not seen anybody for a long time.': 'Er hat lange niemanden gesehen.',
      'Mirror Splinter': 'Spiegelsplitter',
      'Seven of them bring no bad luck at all.': 'Sieben davon bringen überhaupt kein Unglück.',
    },
  },
  texts,
});
