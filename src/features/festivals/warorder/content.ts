/*
 * Contributes the texts of the war orders in English and German, and the previews of their levels
 * as templates. The texts are the one source for the type of their keys, while the previews are
 * computed in sample.ts.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { levelPreviews } from './sample.ts';

/**
 * Both languages carry the same keys. The numbers 1 to 19 in the names are those of `orders`, so a
 * new order needs a name in each language.
 */
const texts = defineTexts({
  en_us: {
    war_order_1: 'Order of the Paw',
    war_order_2: 'Order of Hearts',
    war_order_3: 'Order of the Flame',
    war_order_4: 'Order of Sparks',
    war_order_5: 'Order of the Blade',
    war_order_6: 'Order of Wings',
    war_order_7: 'Order of Silk',
    war_order_8: 'Order of the Spirit',
    war_order_9: 'Order of the Nine',
    war_order_10: 'Order of Ten Hooves',
    war_order_11: 'Order of the Knife',
    war_order_12: 'Order of the Feather',
    war_order_13: 'Order of the Night',
    war_order_14: 'Order of Magic',
    war_order_15: 'Order of the Saddle',
    war_order_16: 'Order of the Seal',
    war_order_17: 'Order of Meridians',
    war_order_18: 'Order of Stars',
    war_order_19: 'Order of the Claw',
    war_order_levels: 'Levels',
    war_order_packs: 'Packs',
    war_order_scores: 'Points',
    war_order_missed: 'The paid line still holds:',
    war_pack_taste: 'A taste of it',
    war_pack_handful: 'A handful',
    war_pack_basket: 'A basket full',
    war_pack_cart: 'A cartload',
  },
  de_de: {
    war_order_1: 'Orden der Pfote',
    war_order_2: 'Orden der Herzen',
    war_order_3: 'Orden der Flamme',
    war_order_4: 'Orden der Funken',
    war_order_5: 'Orden der Klinge',
    war_order_6: 'Orden der Schwingen',
    war_order_7: 'Orden der Seide',
    war_order_8: 'Orden des Geistes',
    war_order_9: 'Orden der Neun',
    war_order_10: 'Orden der zehn Hufe',
    war_order_11: 'Orden des Messers',
    war_order_12: 'Orden der Feder',
    war_order_13: 'Orden der Nacht',
    war_order_14: 'Orden der Magie',
    war_order_15: 'Orden des Sattels',
    war_order_16: 'Orden des Siegels',
    war_order_17: 'Orden der Meridiane',
    war_order_18: 'Orden der Sterne',
    war_order_19: 'Orden der Kralle',
    war_order_levels: 'Stufen',
    war_order_packs: 'Pakete',
    war_order_scores: 'Punkte',
    war_order_missed: 'Die bezahlte Spur hält noch bereit:',
    war_pack_taste: 'Eine Kostprobe',
    war_pack_handful: 'Eine Handvoll',
    war_pack_basket: 'Ein Korb voll',
    war_pack_cart: 'Ein ganzer Karren',
  },
});

/**
 * Merges the keys into the game's own list, so that a misspelt key fails to compile. They are
 * derived from `texts` and need no second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * 19 orders with 20 levels and two lines make 760 previews. The key `30540001_1_3` is order 1,
 * free line, level 3, and its text begins with `90,0`: `levelOf` reads 90 as the need and takes
 * what follows the first bar as goods.
 */
export default defineContent({ templates: { previewtemp: levelPreviews }, texts });
