/*
 * Gathers what the looks add to the game's data: template rows, shop output, pictures and the
 * texts in two languages. The rows are computed in sample.ts and only put under their table names
 * here, while the texts are written out in place and also give the type of their keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { lookAttributes, lookGoods, lookIcons, lookOffers, lookOutputs, lookTemplates } from './sample.ts';

/**
 * Both languages carry the same keys. In looks_held the first {} stands before the bracket and the
 * second inside it, so a translation has to keep that order.
 */
const texts = defineTexts({
  en_us: {
    looks_title: 'Looks',
    looks_heads: 'Portraits',
    looks_frames: 'Frames',
    looks_bubbles: 'Bubbles',
    looks_themes: 'Themes',
    looks_common: 'Wanderers',
    looks_seasons: 'Seasons',
    looks_honours: 'Honours',
    looks_nobles: 'Nobles',
    looks_plain: 'Still',
    looks_moving: 'Animated',
    looks_unlock: 'Unlock',
    looks_held: '{} (held: {})',
    looks_in_use: 'In use',
    looks_marks: 'Marks',
    looks_emblem: 'Emblems',
  },
  de_de: {
    looks_title: 'Aussehen',
    looks_heads: 'Köpfe',
    looks_frames: 'Rahmen',
    looks_bubbles: 'Blasen',
    looks_themes: 'Farben',
    looks_common: 'Wanderer',
    looks_seasons: 'Jahreszeiten',
    looks_honours: 'Ehren',
    looks_nobles: 'Adel',
    looks_plain: 'Unbewegt',
    looks_moving: 'Bewegt',
    looks_unlock: 'Freischalten',
    looks_held: '{} (im Beutel: {})',
    looks_in_use: 'In Gebrauch',
    looks_marks: 'Zeichen',
    looks_emblem: 'Abzeichen',
  },
});

/**
 * Takes the keys from the texts themselves, so a new text needs no second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  templates: {
    upgradetemp: lookTemplates,
    attrtemp: lookAttributes,
    itemtemp: lookGoods,
    shoptemp: lookOffers,
  },
  json: { output_json: lookOutputs },
  pictures: lookIcons,
  groups: { PersonalFrame: [], HeadImageFrame: [] },
  texts,
});
