/*
 * Gathers the rows of fashions and suits, the goods for them and the texts of the screens into one
 * contribution.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { fashionAttributes, fashionGoods, fashionTemplates, pillAttributes } from './sample/fashions.ts';
import { fashionPhrases } from './sample/phrases.ts';
import { suitAttributes, suitBoxes, suitGoods, suitTemplates } from './sample/suits.ts';

const texts = defineTexts({
  en_us: {
    combination_collect: 'Complete suits are rewarded',
    fashion_suits: 'Suits',
    fashion_wear: 'Wear',
  },
  de_de: {
    combination_collect: 'Vollständige Sets werden belohnt',
    fashion_suits: 'Sets',
    fashion_wear: 'Anziehen',
  },
});

/**
 * Makes the keys above valid text keys for the compiler, so skins can name them.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Fashions and suits go into the same tables, so their ids must not meet. The two rows with only a
 * tid and p1 tie each pill to the attributes it adds: one for a single fashion, one for all.
 */
export default defineContent({
  templates: {
    upgradetemp: [...fashionTemplates, ...suitTemplates],
    attrtemp: [...fashionAttributes, ...suitAttributes],
    previewtemp: suitBoxes,
    itemtemp: [
      ...fashionGoods,
      ...suitGoods,
      { tid: StaticData.TID_FASHION_ID, p1: pillAttributes.one },
      { tid: StaticData.AVATAR_PCTPILL, p1: pillAttributes.all },
    ],
  },
  phrases: { de_de: fashionPhrases },
  texts,
});
