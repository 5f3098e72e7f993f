/*
 * Gathers what the souls feature adds to the game's content: texts, templates, goods, pictures and
 * phrases. The data comes from the samples for souls, crystals, armour and guides, and is merged
 * here table by table. Pictures and phrases are spread into one object, so a key that two samples
 * share would keep the value of the later one.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { UIConst } from '#core/tables/UIConst';
import {
  armourAttributes,
  armourGoods,
  armourLooks,
  armourPhrases,
  armourPictures,
  armourRecipes,
  armourTemplates,
} from './sample/armour.ts';
import { crystalAttributes, crystalGoods, crystalPhrases, SOUL_CHAPTER } from './sample/crystals.ts';
import { guideAttributes, guideGoods, guidePhrases, guidePictures, guideTemplates } from './sample/guides.ts';
import {
  soulAttributes,
  soulGoods,
  soulPhrases,
  soulPictures,
  soulTemplates,
  soulYears,
} from './sample/souls.ts';

/**
 * Both languages carry the same keys; a text added to one belongs in the other too.
 */
const texts = defineTexts({
  en_us: {
    souls_title: 'Souls',
    souls_rings: 'Souls',
    souls_force: 'Force',
    souls_guides: 'Guides',
    souls_bones: 'Bones',
    souls_armour: 'Armour',
    souls_control: 'Control',
    souls_guide_first: 'Activate this guide first',
  },
  de_de: {
    souls_title: 'Seelen',
    souls_rings: 'Seelen',
    souls_force: 'Kraft',
    souls_guides: 'Führer',
    souls_bones: 'Knochen',
    souls_armour: 'Rüstung',
    souls_control: 'Lenkung',
    souls_guide_first: 'Aktiviere zuerst diesen Führer',
  },
});

/**
 * Makes the keys above known to the type of text keys, so they are checked wherever that type is
 * used.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const goods = [...soulGoods, ...crystalGoods, ...armourGoods, ...guideGoods];

/**
 * The souls' frame is tied to the chapter in which crystals begin.
 */
export default defineContent({
  texts,
  templates: {
    upgradetemp: [...soulTemplates, ...armourTemplates, ...guideTemplates],
    attrtemp: [...soulAttributes, ...crystalAttributes, ...armourAttributes, ...guideAttributes],
    itemtemp: goods,
    composetemp: armourRecipes,
  },
  config: { soul_condition: soulYears },
  constants: {
    StaticData: { FRAME_CHAPTER_CHECK: { [UIConst.SOUL]: SOUL_CHAPTER }, SKILL_INFO: armourLooks },
  },
  pictures: { ...soulPictures, ...armourPictures, ...guidePictures },
  phrases: { de_de: { ...soulPhrases, ...crystalPhrases, ...armourPhrases, ...guidePhrases } },
});
