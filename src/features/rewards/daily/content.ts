/*
 * Supplies the words of the three daily pages in two languages, and the goods of the two gifts.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';

const texts = defineTexts({
  en_us: {
    daily_parcel: 'Parcel',
    daily_parcel_note: 'The courier brings you a parcel every day',
    daily_meal: 'Kitchen',
    daily_meal_note: 'The hall keeps a warm meal for every traveller, once a day',
    daily_code: 'Code',
  },
  de_de: {
    daily_parcel: 'Paket',
    daily_parcel_note: 'Der Bote bringt dir jeden Tag ein Paket',
    daily_meal: 'Küche',
    daily_meal_note: 'Die Halle hält für jeden Reisenden einmal am Tag eine warme Mahlzeit bereit',
    daily_code: 'Code',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const { TID_JADE_ID, TID_GOLD_ID, TID_GOODS_2, ENCHANT_STONE } = StaticData;

/**
 * Each entry is a goods id and a count, with | between entries: '631_2' holds 4000, 5 and 10 of
 * its three goods. The same keys are used for the preview and for the giving.
 */
export default defineContent({
  texts,
  templates: {
    previewtemp: {
      '631_2': `${TID_GOLD_ID},4000|${TID_GOODS_2},5|${TID_JADE_ID},10`,
      '631_3': `${TID_GOLD_ID},2000|${TID_GOODS_2},5|${ENCHANT_STONE},1`,
    },
  },
});
