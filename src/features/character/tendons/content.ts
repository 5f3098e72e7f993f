/*
 * Gathers what the tendon screens need as data: the templates and pictures built in sample.ts, the
 * texts of the screen in two languages, and German wording for the names and descriptions in those
 * templates. It also ties the chapter check of the TENDONS frame to StaticData.TENDONS_CH, the
 * same constant that the red point rules go by.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { beastGoods, beastPictures, beastTemplates, meridianTemplates, tendonAttributes } from './sample.ts';

/**
 * Both languages carry the same keys. A key that the views or tabs ask for belongs in each of
 * them.
 */
const texts = defineTexts({
  en_us: {
    tendons_title: 'Meridians',
    tendons_own: 'Body',
    tendons_wild: 'Beasts',
    tendons_series_first: 'Light all points for the first bonus',
    tendons_series_on: 'Active',
  },
  de_de: {
    tendons_title: 'Meridiane',
    tendons_own: 'Körper',
    tendons_wild: 'Bestien',
    tendons_series_first: 'Alle Punkte bringen den ersten Bonus',
    tendons_series_on: 'Aktiv',
  },
});

/**
 * Adds the keys above to the shared type, so a new text needs no second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The phrases are looked up by the English text, so rewording a name or description in sample.ts
 * calls for the same change in its key here. The braces stand where the stage number goes.
 */
export default defineContent({
  templates: {
    upgradetemp: [...meridianTemplates, ...beastTemplates],
    attrtemp: tendonAttributes,
    itemtemp: beastGoods,
  },
  pictures: beastPictures,
  phrases: {
    de_de: {
      'Spring Breath': 'Lenzhauch',
      'Still River': 'Stiller Fluss',
      'Warm Hearth': 'Warmer Herd',
      'Long Bridge': 'Lange Brücke',
      'White Crane': 'Weißer Kranich',
      'Deep Root': 'Tiefe Wurzel',
      'Thunder Gate': 'Donnertor',
      'Crown of Stars': 'Sternkranz',
      Sole: 'Sohle',
      Ankle: 'Knöchel',
      Knee: 'Knie',
      Navel: 'Nabel',
      Heart: 'Herz',
      Throat: 'Kehle',
      Brow: 'Stirn',
      Heel: 'Ferse',
      Hip: 'Hüfte',
      Spine: 'Rückgrat',
      Palm: 'Handfläche',
      Elbow: 'Ellbogen',
      Nape: 'Nacken',
      Crown: 'Scheitel',
      'Blue Dragon': 'Blaudrache',
      'Vermilion Bird': 'Feuervogel',
      'Black Tortoise': 'Schwarze Schildkröte',
      'Blue Scale': 'Blaue Schuppe',
      'White Claw': 'Weiße Kralle',
      'Red Plume': 'Rote Feder',
      'Dark Shell': 'Dunkler Panzer',
      'Some blood of a great beast still clings to it.': 'Etwas Blut einer großen Bestie haftet noch daran.',
      'Blood of stage {}: more of everything': 'Blut der Etappe {}: mehr von allem',
    },
  },
  constants: {
    StaticData: {
      FRAME_CHAPTER_CHECK: { [UIConst.TENDONS]: StaticData.TENDONS_CH },
    },
  },
  texts,
});
