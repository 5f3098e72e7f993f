/*
 * Supplies the words, tables and pictures for the beasts' screens in English and German. The texts
 * are defined here, while the rows, icons and German phrases come ready from sample.ts. Their keys
 * also join the program's own key type, and everything then leaves through one defineContent call.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { UIConst } from '#core/tables/UIConst';
import {
  BEASTS_FROM,
  beastAttributes,
  beastPhrases,
  beastPictures,
  beastTemplates,
  elfSpirit,
} from './sample.ts';

/**
 * Both languages carry the same keys and the same number of {} places, which are filled in order.
 * beasts_opens gets a level, not a total: a skill with a total of 11 reads "Unlocks at Lv.1".
 */
const texts = defineTexts({
  en_us: {
    beasts_attributes: 'Attributes',
    beasts_feed: 'Feed',
    beasts_fires: 'Taught by your fires: ★{}',
    beasts_gear: 'Taught by your gear: ★{}',
    beasts_learnt: 'Learnt',
    beasts_level: 'Lv.{}, star {}',
    beasts_opens: 'Unlocks at Lv.{}',
    beasts_partners: 'Taught by your partners: ★{}',
    beasts_pets: 'Taught by your pets: ★{}',
    beasts_rules:
      'Elf spirit makes a beast grow star by star. With every tenth star it takes on its next shape, and learns something new.\n\nThe arrows show the shapes that it had, and the one to come.\n\nBosses on the road leave elf spirit behind.',
    beasts_rules_btn: 'Rules',
    beasts_swords: 'Taught by your swords: ★{}',
    beasts_title: 'Divine Beasts',
    beasts_total: '{} ★{}',
  },
  de_de: {
    beasts_attributes: 'Werte',
    beasts_feed: 'Füttern',
    beasts_fires: 'Gelernt von deinen Feuern: ★{}',
    beasts_gear: 'Gelernt von deiner Rüstung: ★{}',
    beasts_learnt: 'Gelernt',
    beasts_level: 'St. {}, Stern {}',
    beasts_opens: 'Ab St. {}',
    beasts_partners: 'Gelernt von deinen Partnern: ★{}',
    beasts_pets: 'Gelernt von deinen Tieren: ★{}',
    beasts_rules:
      'Elfengeist lässt eine Bestie Stern um Stern wachsen. Nach jedem zehnten nimmt sie die nächste Gestalt an und lernt etwas dazu.\n\nDie Pfeile zeigen die Gestalten, die sie hatte, und die nächste.\n\nBosse am Weg lassen Elfengeist zurück.',
    beasts_rules_btn: 'Regeln',
    beasts_swords: 'Gelernt von deinen Schwertern: ★{}',
    beasts_title: 'Göttliche Bestien',
    beasts_total: '{} ★{}',
  },
});

/**
 * Merging the keys into TextKeys lets a key added above be used elsewhere without a second list to
 * keep.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The chapter set for the ANIMALS frame is the constant with which the drops of elf spirit begin,
 * so the two move together.
 */
export default defineContent({
  texts,
  templates: { upgradetemp: beastTemplates, attrtemp: beastAttributes, itemtemp: [elfSpirit] },
  constants: { StaticData: { FRAME_CHAPTER_CHECK: { [UIConst.ANIMALS]: BEASTS_FROM } } },
  pictures: beastPictures,
  phrases: { de_de: beastPhrases },
});
