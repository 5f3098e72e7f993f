/*
 * Gathers what the sample data offers for passive skills and their realm into one content
 * definition, together with the interface texts in English and German. Rows of both growths go
 * into the same two tables, upgradetemp and attrtemp, so their ids must not collide.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import {
  passiveAttributes,
  passivePictures,
  passiveTemplates,
  realmAttributeRows,
  realmLooks,
  realmPictures,
  realmTemplates,
} from './sample.ts';

/**
 * Both languages carry the same keys. The skin builds four of them from a tab number, as
 * passives_kind_1 to passives_kind_4, so a search for the full key does not find that use.
 */
const texts = defineTexts({
  en_us: {
    passives_advance: 'Advance',
    passives_details: 'Passive Skill',
    passives_goal: 'Gift',
    passives_kind_1: 'Attack',
    passives_kind_2: 'Defence',
    passives_kind_3: 'Support',
    passives_kind_4: 'Special',
    passives_show: 'Watch',
  },
  de_de: {
    passives_advance: 'Aufsteigen',
    passives_details: 'Passive Kunst',
    passives_goal: 'Geschenk',
    passives_kind_1: 'Angriff',
    passives_kind_2: 'Abwehr',
    passives_kind_3: 'Beistand',
    passives_kind_4: 'Besonders',
    passives_show: 'Ansehen',
  },
});

/**
 * Adds the keys above to the known text keys for the type checker only. They are derived from the
 * object, so a new text needs no second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The German phrases are looked up by the English wording that sample.ts uses for names and
 * descriptions, so a name changed there has to change here too. A phrase with {} keeps that
 * placeholder in its translation.
 */
export default defineContent({
  templates: {
    upgradetemp: [...passiveTemplates, ...realmTemplates],
    attrtemp: [...passiveAttributes, ...realmAttributeRows],
  },
  constants: { StaticData: { SKILL_INFO: realmLooks } },
  pictures: { ...passivePictures, ...realmPictures },
  phrases: {
    de_de: {
      'Iron Knuckles': 'Eisenknöchel',
      'Whetted Edge': 'Geschliffene Schneide',
      'Long Arm': 'Langer Arm',
      'Second Strike': 'Zweiter Hieb',
      'Thunder Wrist': 'Donnergelenk',
      'Falling Peak': 'Stürzender Gipfel',
      'Old Bark': 'Alte Rinde',
      'Turtle Shell': 'Schildkrötenpanzer',
      'Deep Breath': 'Tiefer Atem',
      'Stone Skin': 'Steinhaut',
      'Warm Heart': 'Warmes Herz',
      'Winter Coat': 'Winterfell',
      'Hawk Eye': 'Falkenauge',
      'Cat Steps': 'Katzenschritte',
      'Needle Point': 'Nadelspitze',
      'Calm Pulse': 'Ruhiger Puls',
      'Lucky Hand': 'Glückshand',
      'Running Water': 'Fließendes Wasser',
      'Third Eye': 'Drittes Auge',
      'Inner Sun': 'Innere Sonne',
      'Hidden Moon': 'Verborgener Mond',
      'Coiled Dragon': 'Ruhender Drache',
      'Great Balance': 'Großes Gleichgewicht',
      'Without End': 'Ohne Ende',
      'Critical hits strike 1% harder': 'Kritische Treffer sind 1% stärker',
      Untaught: 'Ungelehrt',
      'Open Ear': 'Offenes Ohr',
      'Steady Hand': 'Ruhige Hand',
      'Clear Form': 'Klare Form',
      'Silent Form': 'Stille Form',
      'Flowing Form': 'Fließende Form',
      'Many Forms': 'Viele Formen',
      'One Form': 'Eine Form',
      'Form of Clouds': 'Form der Wolken',
      'Form of Stars': 'Form der Sterne',
      'No Form': 'Keine Form',
      'Practice: {}': 'Übung: {}',
      'Echo of the Form': 'Nachhall der Form',
      'Form of the Wind': 'Form des Windes',
      'Form of the Sky': 'Form des Himmels',
    },
  },
  texts,
});
