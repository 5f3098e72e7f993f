/*
 * Gathers what the fairy feature adds to the game's content and exports it as one definition:
 * texts in two languages, templates, a chapter check, pictures, frame names and phrases. The texts
 * are defined first, because the type of their keys is derived from them; the other data comes
 * from the items module.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { UIConst } from '#core/tables/UIConst';
import {
  FAIRY_CHAPTER,
  fairyAttributes,
  fairyGoods,
  fairyPhrases,
  fairyRolls,
  fairySigns,
  fairyTrail,
} from './sample/items.ts';

/**
 * Both languages hold the same keys, so a new text needs an entry in each.
 */
const texts = defineTexts({
  en_us: {
    fairy_title: 'Fairies',
    fairy_auto: 'Automatic',
    fairy_auto_note:
      'New items of the ticked quality merge by themselves, two by two. Whatever is locked stays as it is.',
    fairy_auto_now: 'Merge now',
    fairy_best: 'Equip Best',
    fairy_choose: 'Choose an item',
    fairy_gone: 'This item is no longer there',
    fairy_no_better:
      'Nothing is better than these. They become one item of the same quality, with new attributes. Merge them?',
    fairy_no_pair: 'Nothing to merge: it takes two of a quality',
    fairy_pair: 'Two of the same quality make one of the next',
    fairy_same: 'Both must be of the same quality',
    fairy_seats_empty: 'Still empty!\nBosses on the road leave what fairies have lost.',
  },
  de_de: {
    fairy_title: 'Feen',
    fairy_auto: 'Automatisch',
    fairy_auto_note:
      'Neue Stücke der gewählten Qualität verschmelzen von selbst, je zwei zu einem. Gesperrte bleiben, wie sie sind.',
    fairy_auto_now: 'Jetzt verschmelzen',
    fairy_best: 'Die besten einlegen',
    fairy_choose: 'Wähle ein Stück',
    fairy_gone: 'Dieses Stück ist nicht mehr da',
    fairy_no_better:
      'Besser als diese geht es nicht. Sie werden zu einem Stück gleicher Qualität mit neuen Werten. Verschmelzen?',
    fairy_no_pair: 'Nichts zu verschmelzen: Es braucht zwei einer Qualität',
    fairy_pair: 'Zwei gleicher Qualität ergeben eines der nächsten',
    fairy_same: 'Beide müssen von gleicher Qualität sein',
    fairy_seats_empty: 'Noch leer!\nBosse am Weg lassen zurück, was Feen verloren haben.',
  },
});

/**
 * Merges the keys above into the shared interface. The body can stay empty because the names come
 * from extends, and a new text needs no change here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The frame names follow the trail's qualities: 7 gives the ordinary title and 8 the fairy one.
 * This border must match the one in FairyTipsPopUi, or the popup would ask for a picture that is
 * not listed here.
 */
export default defineContent({
  texts,
  templates: { itemtemp: fairyGoods, attrtemp: fairyAttributes, randomtemp: fairyRolls },
  constants: { StaticData: { FRAME_CHAPTER_CHECK: { [UIConst.FAIRY_FRAME]: FAIRY_CHAPTER } } },
  pictures: fairySigns,
  frames: fairyTrail.map(({ quality }) =>
    quality < 8
      ? `framehd_json.frame_tips_title_${quality}_png`
      : `framehd_json.frame_tips_fairytitle_${quality}_png`,
  ),
  phrases: { de_de: fairyPhrases },
});
