/*
 * Hands the talismans' texts, templates, pictures and German phrases to the content registry. The
 * rows come from sample.ts, sorted here under the template tables that they belong to. The frame's
 * chapter check is filled in as a constant, keyed by the frame's own id.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import {
  legendAttributes,
  legendConditions,
  legendGoods,
  legendPhrases,
  legendPictures,
  legendTemplates,
} from './sample.ts';

const texts = defineTexts({
  en_us: {
    talismans_title: 'Mounts & Talismans',
    talismans_mounts: 'Mounts',
    talismans_aids: 'Aids',
    talismans_legends: 'Legends',
    talismans_combat: 'Combat',
    talismans_awake: 'This legend is awake, and yours.',
  },
  de_de: {
    talismans_title: 'Reittiere & Talismane',
    talismans_mounts: 'Reittiere',
    talismans_aids: 'Helfer',
    talismans_legends: 'Legenden',
    talismans_combat: 'Kampf',
    talismans_awake: 'Diese Legende ist wach und gehört dir.',
  },
});

/**
 * Adds the keys of the texts above to the known text keys, so a key has to be written in one
 * place.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  templates: {
    upgradetemp: legendTemplates,
    attrtemp: legendAttributes,
    conditiontemp: legendConditions,
    itemtemp: legendGoods,
  },
  pictures: legendPictures,
  phrases: { de_de: legendPhrases },
  constants: { StaticData: { FRAME_CHAPTER_CHECK: { [UIConst.TALISMAN]: StaticData.MOUNT_CH } } },
});
