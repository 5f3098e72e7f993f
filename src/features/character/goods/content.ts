/*
 * Gathers the sample goods, their attributes, the box previews and the texts of the bag into one
 * contribution, and makes the text keys known to the type checker.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { boxGoods, boxPreviews } from './sample/boxes.ts';
import { gear, gearAttributes } from './sample/gear.ts';
import { items } from './sample/items.ts';

/**
 * Values passed to `Language.getString` fill the braces, as the count of pieces does in
 * `bag_smelted`. Both languages carry the same keys.
 */
const texts = defineTexts({
  en_us: {
    bag_cells: '{} / {} {cell|cells}',
    bag_equipment: 'Equipment',
    bag_items: 'Items',
    bag_smelt: 'Smelt All',
    bag_smelted: 'Pieces smelted: {}',
    bag_title: 'Bag',
    bag_treasures: 'Treasures',
    goods_kept: 'You have chosen to keep this',
    pickup_others: 'Other finds',
  },
  de_de: {
    bag_cells: '{} / {} {Platz|Plätze}',
    bag_equipment: 'Ausrüstung',
    bag_items: 'Gegenstände',
    bag_smelt: 'Alles schmelzen',
    bag_smelted: 'Geschmolzene Stücke: {}',
    bag_title: 'Tasche',
    bag_treasures: 'Kostbares',
    goods_kept: 'Das wolltest du behalten',
    pickup_others: 'Weitere Funde',
  },
});

/**
 * Merged into the shared interface, so a key removed above becomes a type error wherever it is
 * still used.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  templates: {
    itemtemp: [...gear, ...items, ...boxGoods],
    attrtemp: gearAttributes,
    previewtemp: boxPreviews,
  },
  texts,
});
