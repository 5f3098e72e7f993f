/*
 * Gathers what the god ranks add to the game's content: templates, effects, looks, pictures and
 * wording. Texts are found by key and exist in both languages, while phrases are found by the
 * English wording itself and so need only the German side.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { rankEffects, rankLooks, rankPictures, rankTemplates } from './sample.ts';

/**
 * Both languages must have the same keys and as many {} in each text. The braces take the values
 * in the order given: godrank_realm gets the player's realm first and the one needed second, as in
 * Realm 2/3.
 */
const texts = defineTexts({
  en_us: {
    godrank_ascend: 'Ascend',
    godrank_needs: 'Reach grade {} of your realm first',
    godrank_none: 'Mortal',
    godrank_power: 'Power',
    godrank_realm: 'Realm {}/{}',
    godrank_title: 'God Ranks',
  },
  de_de: {
    godrank_ascend: 'Aufsteigen',
    godrank_needs: 'Erreiche zuerst Grad {} deines Reichs',
    godrank_none: 'Sterblich',
    godrank_power: 'Kraft',
    godrank_realm: 'Reich {}/{}',
    godrank_title: 'Götterränge',
  },
});

/**
 * Adds the keys above to the known text keys, so a misspelt key in Language.getString can be
 * caught by the type check.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The keys under phrases must match the English names and descriptions letter for letter; whoever
 * rewords one there has to change its key here too.
 */
export default defineContent({
  templates: { upgradetemp: rankTemplates, attrtemp: rankEffects },
  constants: { StaticData: { SKILL_INFO: rankLooks } },
  pictures: rankPictures,
  phrases: {
    de_de: {
      'God Rank {}': 'Götterrang {}',
      'Gaze of the Ancients': 'Blick der Ahnen',
      'Breath of Heaven': 'Atem des Himmels',
      'Marrow of Jade': 'Mark aus Jade',
      'Falling Star': 'Fallender Stern',
      'Ear of the Deep': 'Ohr der Tiefe',
      'Tongue of Thunder': 'Donnerzunge',
      'Hand of the Weaver': 'Hand der Weberin',
      'Heart of the Mountain': 'Herz des Berges',
      'Robe of Clouds': 'Wolkenrobe',
      'Sword of the First Day': 'Schwert des ersten Tages',
      'Crown of Seasons': 'Krone der Jahreszeiten',
      'Seat among the Gods': 'Sitz unter den Göttern',
      'Now and then they look at whoever stands against you':
        'Hin und wieder sehen sie jeden an, der dir im Weg steht',
      'Each breath reaches deeper': 'Jeder Atemzug reicht tiefer',
      'Blades leave no scar': 'Klingen hinterlassen keine Narbe',
      'Wishes come down on your foes': 'Wünsche gehen auf deine Feinde nieder',
      'You hear a blow before it begins': 'Du hörst einen Hieb, bevor er beginnt',
      'Your word has weight': 'Dein Wort hat Gewicht',
      'No thread of fate slips from it': 'Kein Schicksalsfaden entgleitet ihr',
      'It has stood longer than any war': 'Es steht länger als jeder Krieg',
      'What strikes you strikes mist': 'Wer dich trifft, trifft Nebel',
      'Light was its first cut': 'Licht war sein erster Schnitt',
      'Spring comes when you ask for it': 'Der Frühling kommt, wenn du ihn rufst',
      'It was always yours': 'Er gehörte immer dir',
    },
  },
  texts,
});
