/*
 * Gathers what the furnace adds to the game's content: its table rows, its forge outputs, the
 * store icon and its words in English and German. The rows come from sample.ts, the words are
 * written here, and one default export hands them over together.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { forgeOutputs, furnaceAttributeRows, furnaceTemplates, recipes } from './sample.ts';

/**
 * Both languages carry the same keys, so a new text needs an entry in each. The {} takes the value
 * given to Language.getString: with 19 pieces, forge_smelt_count reads "Spare pieces: 19".
 */
const texts = defineTexts({
  en_us: {
    forge_furnace: 'Furnace',
    forge_resolve: 'Take Apart',
    forge_apart_useful: 'Some of this gear is better than what you wear. Take it apart?',
    forge_smelt_count: 'Spare pieces: {}',
    forge_gains: 'Brings',
    forge_sorted: 'All is sorted. What you outgrow gathers here.',
    forge_god_suit: 'To the God Suit',
    forge_make_piece: 'Make It',
    forge_quality_1: 'Worn',
    forge_quality_2: 'Plain',
    forge_quality_3: 'Fine',
    forge_quality_4: 'Superb',
    forge_quality_5: 'Heroic',
  },
  de_de: {
    forge_furnace: 'Schmelze',
    forge_resolve: 'Zerlegen',
    forge_apart_useful: 'Manches davon ist besser als das, was du trägst. Trotzdem zerlegen?',
    forge_smelt_count: 'Übrige Stücke: {}',
    forge_gains: 'Ergibt',
    forge_sorted: 'Alles ist sortiert. Hier sammelt sich, was du ablegst.',
    forge_god_suit: 'Zur Göttertracht',
    forge_make_piece: 'Fertigen',
    forge_quality_1: 'Abgenutzt',
    forge_quality_2: 'Schlicht',
    forge_quality_3: 'Fein',
    forge_quality_4: 'Prächtig',
    forge_quality_5: 'Heldenhaft',
  },
});

/**
 * Adds these keys to the shared text type, for the type checker alone; nothing of it remains at
 * run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Looked up by the English wording itself, not by a key. Whoever rewords an English name must
 * change it here too.
 */
const de_de = {
  'Clay Furnace': 'Lehmofen',
  'Stone Furnace': 'Steinofen',
  'Copper Furnace': 'Kupferofen',
  'Bronze Furnace': 'Bronzeofen',
  'Iron Furnace': 'Eisenofen',
  'Silver Furnace': 'Silberofen',
  'Jade Furnace': 'Jadeofen',
  'Golden Furnace': 'Goldofen',
  'Dragon Furnace': 'Drachenofen',
  'Furnace of Heaven': 'Himmelsofen',
  'Taking gear apart': 'Ausrüstung zerlegen',
  'Put together at the furnace': 'Am Schmelzofen gefertigt',
};

export default defineContent({
  templates: {
    upgradetemp: furnaceTemplates,
    attrtemp: furnaceAttributeRows,
    composetemp: recipes,
  },
  frames: ['store_json.store_icon_furnace_png'],
  json: { output_json: forgeOutputs },
  texts,
  phrases: { de_de },
});
