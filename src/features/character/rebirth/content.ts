/*
 * Hands the rebirth templates, attributes, pictures and wording to the content system. Wording
 * comes in two forms: texts are looked up by key and exist in both languages, while phrases are
 * looked up by their English words and need only the translation.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { rebirthAttributes, rebirthTemplates, turnPictures } from './sample.ts';

/**
 * The number in a condition key is the kind of the condition. RevolveLifeFrame and RevolveLifeItem
 * build the key from it, so a new kind needs a line in each language.
 */
const texts = defineTexts({
  en_us: {
    rebirth_condition_1: 'Level',
    rebirth_condition_5: 'Chapters finished',
    rebirth_condition_7: 'Active skill levels',
    rebirth_condition_8: 'Passive skill levels',
    rebirth_condition_16: 'Realm grade',
    rebirth_condition_18: 'Firebird Embers',
    rebirth_condition_19: 'Dreams of the Road',
    rebirth_needs: 'The next rebirth asks for',
    rebirth_get: 'Get now',
    rebirth_peak: 'To the Peak',
    rebirth_peak_entry: 'Peak',
    rebirth_peak_words: 'Nine turns lie behind you. What is left is the peak above the clouds.',
    rebirth_peak_unready: 'The peak asks for more of you',
  },
  de_de: {
    rebirth_condition_1: 'Stufe',
    rebirth_condition_5: 'Beendete Kapitel',
    rebirth_condition_7: 'Stufen aktiver Künste',
    rebirth_condition_8: 'Stufen passiver Künste',
    rebirth_condition_16: 'Grad des Reichs',
    rebirth_condition_18: 'Glut des Feuervogels',
    rebirth_condition_19: 'Träume vom Weg',
    rebirth_needs: 'Die nächste Wiedergeburt verlangt',
    rebirth_get: 'Gleich holen',
    rebirth_peak: 'Zum Gipfel',
    rebirth_peak_entry: 'Gipfel',
    rebirth_peak_words: 'Neun Leben liegen hinter dir. Es bleibt der Gipfel über den Wolken.',
    rebirth_peak_unready: 'Der Gipfel verlangt mehr von dir',
  },
});

/**
 * Takes the keys from the texts themselves, so no second list has to be kept in step; this affects
 * types only.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * In a phrase, {} holds the place of the part that varies, such as the numeral in "Mortal Ash I",
 * so a translation has to keep it.
 */
export default defineContent({
  templates: { upgradetemp: rebirthTemplates, attrtemp: rebirthAttributes },
  pictures: turnPictures,
  phrases: {
    de_de: {
      'Be reborn': 'Werde wiedergeboren',
      'Mortal Ash {}': 'Sterbliche Asche {}',
      'Green Shoot {}': 'Grüner Trieb {}',
      'Clear Spring {}': 'Klare Quelle {}',
      'Standing Stone {}': 'Stehender Stein {}',
      'Evening Bell {}': 'Abendglocke {}',
      'Silver Fish {}': 'Silberfisch {}',
      'White Heron {}': 'Weißer Reiher {}',
      'Morning Star {}': 'Morgenstern {}',
      'Open Sky {}': 'Offener Himmel {}',
      'Cloud Peak {}': 'Wolkengipfel {}',
      'Wind Peak {}': 'Windgipfel {}',
      'Snow Peak {}': 'Schneegipfel {}',
      'Sun Peak {}': 'Sonnengipfel {}',
      'Moon Peak {}': 'Mondgipfel {}',
    },
  },
  texts,
});
