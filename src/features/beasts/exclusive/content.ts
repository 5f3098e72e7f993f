/*
 * Gathers what the cards bring to the game's content: texts in two languages, table rows, one
 * config value, pictures and phrases. The data itself comes from the sample module; only the texts
 * and the hint where cards are sold are made here.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import {
  bonusAttributes,
  exclusiveAttributes,
  exclusiveGoods,
  exclusiveItems,
  exclusivePhrases,
  exclusivePictures,
  exclusiveTemplates,
  soldCards,
} from './sample.ts';

/**
 * Both languages carry the same keys. The places marked {} are filled in the order of the
 * arguments: adorn gives first the looks owned, then all of them, and a translation has to keep
 * that order.
 */
const texts = defineTexts({
  en_us: {
    exclusive_enough: 'You have enough',
    exclusive_fans: 'Fans',
    exclusive_group1: 'Portraits',
    exclusive_group2: 'Sayings',
    exclusive_group3: 'Keepsakes',
    exclusive_looks: 'You have {} of {} of these looks',
    exclusive_own: 'Yours',
    exclusive_shop_bundles: 'Bundles',
    exclusive_shop_cards: 'Cards',
    exclusive_shop_entry: 'Portraits',
    exclusive_shop_title: 'Card Painter',
    exclusive_wear: 'Wear',
    exclusive_welfare: 'Bundle',
    exclusive_worn: 'Worn',
  },
  de_de: {
    exclusive_enough: 'Du hast genug',
    exclusive_fans: 'Fans',
    exclusive_group1: 'Porträts',
    exclusive_group2: 'Sprüche',
    exclusive_group3: 'Andenken',
    exclusive_looks: 'Du hast {} von {} dieser Gewänder',
    exclusive_own: 'Deins',
    exclusive_shop_bundles: 'Pakete',
    exclusive_shop_cards: 'Karten',
    exclusive_shop_entry: 'Porträts',
    exclusive_shop_title: 'Kartenmaler',
    exclusive_wear: 'Tragen',
    exclusive_welfare: 'Paket',
    exclusive_worn: 'Getragen',
  },
});

/**
 * Derives the known text keys from the object above, so a key added there needs no second entry
 * here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** The frame is named in the feature. */
const fromShop = { way: [{ name: 'Exclusive shop', frame: 'ExclusiveShopFrame' }] };

/**
 * The sold cards become the keys of output_json and share one fromShop object, so a change to it
 * would show for all of them.
 */
export default defineContent({
  texts,
  templates: {
    upgradetemp: exclusiveTemplates,
    attrtemp: exclusiveAttributes,
    itemtemp: exclusiveItems,
    shoptemp: exclusiveGoods,
  },
  config: { CUSTOMIZED_ATTR: bonusAttributes },
  json: { output_json: Object.fromEntries(soldCards.map((tid) => [tid, fromShop])) },
  pictures: exclusivePictures,
  phrases: { de_de: exclusivePhrases },
});
