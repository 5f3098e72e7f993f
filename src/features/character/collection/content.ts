/*
 * Hands the collection's sample tables, settings, pictures and texts to the game's content. The
 * rows come from sample.ts; the wording in two languages is kept here.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { TopButtonType } from '#core/tables/TopButtonType';
import {
  collectionAttributes,
  collectionPictures,
  collectionRewards,
  collectionTemplates,
  gearNeeds,
} from './sample.ts';

const texts = defineTexts({
  en_us: {
    collection_grade: 'Grade {}/{}',
    collection_lacks: 'Put on {} such pieces first',
    collection_reward: 'For the complete suit',
  },
  de_de: {
    collection_grade: 'Grad {}/{}',
    collection_lacks: 'Leg zuerst {} solche Teile an',
    collection_reward: 'Für das ganze Set',
  },
});

/**
 * Adds the keys above to the known text keys, so that a mistyped key fails to compile.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** Until then the way over the role screen is enough. */
const BUTTON_FROM = 20;

/**
 * The German phrases are keyed by the English wording of sample.ts, so a change there needs the
 * same change here. The bonus phrase keeps its full-width colon in both languages, because
 * GatherSuitAttributeView cuts the name off at it.
 */
export default defineContent({
  constants: {
    StaticData: { TOPTOOL_BAR_CONF: { [TopButtonType.SUIT_GATHER]: { chapter: BUTTON_FROM } } },
  },
  templates: { upgradetemp: collectionTemplates, attrtemp: collectionAttributes },
  config: { COLLECT_EQUIP_LIST: [gearNeeds], COLLECT_EQUIP_REWARD: collectionRewards },
  pictures: collectionPictures,
  phrases: {
    de_de: {
      'Gear from level 10 on': 'Ausrüstung ab Stufe 10',
      'Gear of the first rebirth': 'Ausrüstung der ersten Wiedergeburt',
      'Gear of the second rebirth': 'Ausrüstung der zweiten Wiedergeburt',
      'Gear of the third rebirth': 'Ausrüstung der dritten Wiedergeburt',
      'Gear of the fourth rebirth': 'Ausrüstung der vierten Wiedergeburt',
      '{}：Attack +{}, HP +{}': '{}：Angriff +{}, Leben +{}',
      'Raise a suit of your collection': 'Werte ein Set deiner Sammlung auf',
    },
  },
  texts,
});
