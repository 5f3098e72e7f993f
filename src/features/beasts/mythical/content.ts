/*
 * Hands the feature's content to the game: interface texts in two languages, written here, and the
 * tables, pictures and phrases that sample.ts builds from its list of animals.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import {
  animalAttributes,
  animalCasts,
  animalGoods,
  animalPhrases,
  animalPictures,
  animalTemplates,
} from './sample.ts';

/**
 * Both languages hold the same keys. Each _does text has a {} before the strength, where a line
 * break is filled in. The strengths repeat the damage in sample.ts, 1150 thousandths being 115%,
 * so the two have to change together.
 */
const texts = defineTexts({
  en_us: {
    mythical_call: 'They come by themselves, once a minute. If you fight by hand, tap the paw.',
    mythical_go: 'In battle',
    mythical_skill_1: 'Spring Kick',
    mythical_skill_1_does: 'Joins the fight, and kicks whoever you hit.{}Strength: 100%',
    mythical_skill_2: 'Noon Claw',
    mythical_skill_2_does: 'Joins the fight in no hurry, and swipes once.{}Strength: 115%',
    mythical_skill_3: 'Fog Trick',
    mythical_skill_3_does: 'Joins the fight, and bites from the other side.{}Strength: 130%',
    mythical_skill_4: 'Snow Hug',
    mythical_skill_4_does: 'Joins the fight. Foes are hugged until they give up.{}Strength: 150%',
    mythical_still: 'Hold still',
    mythical_title: 'Season Keepers',
  },
  de_de: {
    mythical_call: 'Sie kommen von selbst, einmal in der Minute. Kämpfst du von Hand, tippe auf die Pfote.',
    mythical_go: 'Im Kampf',
    mythical_skill_1: 'Frühlingstritt',
    mythical_skill_1_does: 'Kommt in den Kampf und tritt, wen du triffst.{}Stärke: 100%',
    mythical_skill_2: 'Mittagspranke',
    mythical_skill_2_does: 'Kommt ohne Eile in den Kampf und schlägt einmal zu.{}Stärke: 115%',
    mythical_skill_3: 'Nebeltrick',
    mythical_skill_3_does: 'Kommt in den Kampf und beißt von der anderen Seite.{}Stärke: 130%',
    mythical_skill_4: 'Schneeumarmung',
    mythical_skill_4_does: 'Kommt in den Kampf. Gegner werden gedrückt, bis sie aufgeben.{}Stärke: 150%',
    mythical_still: 'Anhalten',
    mythical_title: 'Jahreszeitenhüter',
  },
});

/**
 * Adds the keys above to the known text keys.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The 3 is the number of places that places() in growth.ts reads. Templates carry English names,
 * so only German needs phrases.
 */
export default defineContent({
  texts,
  templates: { upgradetemp: animalTemplates, attrtemp: animalAttributes, itemtemp: animalGoods },
  config: { DIVINE_BEAST_CONFIG: 3 },
  constants: { StaticData: { SKILL_INFO: animalCasts } },
  pictures: animalPictures,
  phrases: { de_de: animalPhrases },
});
