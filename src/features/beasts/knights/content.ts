/*
 * Gathers the texts, template rows, goods, pictures and phrases of the knights and both
 * collections into one contribution.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { knightAttributes, knightGoods, knightPhrases, knightPictures, knightTemplates } from './sample.ts';
import {
  collectionAttributes,
  collectionGoods,
  collectionPhrases,
  collectionPictures,
  collectionTemplates,
  foodPhrases,
} from './sampleCards.ts';

/**
 * The `{}` places have neither names nor numbers. In `knights_progress` the first stands inside
 * the font tag as its colour, ahead of the two numbers, so a translation should keep this order.
 */
const texts = defineTexts({
  en_us: {
    knights_behind: 'Raise the knights of this order further',
    knights_cards: 'Knights',
    knights_gathered: 'Gathered: {}',
    knights_reach: 'Level {} of {}',
    knights_levels: 'Levels',
    knights_masks: 'Masks',
    knights_progress: "Knights' levels: <font color='{}'>{}/{}</font>",
    knights_rank: 'Ranks',
    knights_shadows: 'Shadows',
    knights_title: 'Hall of Knights',
  },
  de_de: {
    knights_behind: 'Werte die Ritter dieses Ordens weiter auf',
    knights_cards: 'Ritter',
    knights_gathered: 'Gesammelt: {}',
    knights_reach: 'Stufe {} von {}',
    knights_levels: 'Stufen',
    knights_masks: 'Masken',
    knights_progress: "Stufen der Ritter: <font color='{}'>{}/{}</font>",
    knights_rank: 'Rangliste',
    knights_shadows: 'Schatten',
    knights_title: 'Halle der Ritter',
  },
});

/**
 * Types alone, nothing at run time: a key removed from `texts` then fails to compile where code
 * still uses it as a `TextKeys` name.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Knights come first, then the collections.
 */
const goods = [...knightGoods, ...collectionGoods];

export default defineContent({
  texts,
  templates: {
    upgradetemp: [...knightTemplates, ...collectionTemplates],
    attrtemp: [...knightAttributes, ...collectionAttributes],
    itemtemp: goods,
  },
  pictures: { ...knightPictures, ...collectionPictures },
  phrases: { de_de: { ...knightPhrases, ...collectionPhrases, ...foodPhrases } },
});
