/*
 * Gathers the content of the hallows into one definition: texts in two languages, templates,
 * goods, pictures, phrases and the chapter check for HallowsFrame. The keys of the texts also
 * become part of the known text keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import {
  HALLOWS_FROM,
  hallowAttributes,
  hallowGoods,
  hallowPhrases,
  hallowPictures,
  hallowTemplates,
} from './sample.ts';

/**
 * Each {} is filled in order by the arguments of getString, so a translation needs as many, in the
 * same sequence: hallows_lit takes the burning lights first, then those needed.
 */
const texts = defineTexts({
  en_us: {
    hallows_alone: 'By Itself',
    hallows_asleep: 'Light all four lights first',
    hallows_brighter: 'Lights at Lv.{}: {}/{}',
    hallows_dim: 'All its lights must be brighter first',
    hallows_done: 'It has never shone brighter',
    hallows_in_all: 'With lights and skill',
    hallows_light: 'A Light',
    hallows_lit: 'Lights {}/{}',
    hallows_title: 'Hallows',
  },
  de_de: {
    hallows_alone: 'Für sich',
    hallows_asleep: 'Zünde erst alle vier Lichter an',
    hallows_brighter: 'Lichter auf St. {}: {}/{}',
    hallows_dim: 'Erst müssen alle Lichter heller sein',
    hallows_done: 'Heller hat es nie gestrahlt',
    hallows_in_all: 'Mit Lichtern und Kunst',
    hallows_light: 'Ein Licht',
    hallows_lit: 'Lichter {}/{}',
    hallows_title: 'Heiltümer',
  },
});

/**
 * Makes the keys above known to the type checker, so a key added there needs no second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  templates: { upgradetemp: hallowTemplates, attrtemp: hallowAttributes, itemtemp: hallowGoods },
  constants: { StaticData: { FRAME_CHAPTER_CHECK: { HallowsFrame: HALLOWS_FROM } } },
  pictures: hallowPictures,
  phrases: { de_de: hallowPhrases },
});
