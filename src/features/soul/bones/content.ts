/*
 * Hands the sample's rows, prices, chances, pictures and phrases to the content system, along with
 * the interface texts in two languages. It holds no game values of its own.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import {
  boneAttributes,
  boneGoods,
  bonePhrases,
  bonePictures,
  boneTemplates,
  ESSENCES,
  FORGE_PRICE,
  forgeChances,
} from './sample.ts';

/**
 * Both languages carry the same keys. The `{}` takes a number: for `bones_behind` it is the
 * group's grade plus one.
 */
const texts = defineTexts({
  en_us: {
    bones_title: 'Soul Bones',
    bones_groups: 'Groups',
    bones_forge: 'Forge',
    bones_activate_first: 'Activate this bone first',
    bones_behind: 'All of its bones must reach stage {} first',
    bones_feed: 'Feed',
    bones_feed_on: 'Feed to Lv.{}',
  },
  de_de: {
    bones_title: 'Seelenknochen',
    bones_groups: 'Gruppen',
    bones_forge: 'Schmiede',
    bones_activate_first: 'Aktiviere zuerst diesen Knochen',
    bones_behind: 'Erst müssen alle ihre Knochen Stufe {} erreichen',
    bones_feed: 'Füttern',
    bones_feed_on: 'Füttern bis St. {}',
  },
});

/**
 * Adds these keys to the known text keys, so that they are checked by type wherever texts are
 * asked for.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Chances are stored as JSON text, while each price is a pair of goods id and amount.
 */
export default defineContent({
  texts,
  templates: { upgradetemp: boneTemplates, attrtemp: boneAttributes, itemtemp: boneGoods },
  config: {
    SOUL_BONE_BUILD1: JSON.stringify(forgeChances[0]),
    SOUL_BONE_BUILD2: JSON.stringify(forgeChances[1]),
    SOUL_BONE_BUILD_COST1: [ESSENCES[0], FORGE_PRICE],
    SOUL_BONE_BUILD_COST2: [ESSENCES[1], FORGE_PRICE],
  },
  pictures: bonePictures,
  phrases: { de_de: bonePhrases },
});
