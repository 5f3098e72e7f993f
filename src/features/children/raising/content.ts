/*
 * Gathers what the nursery brings as content: rows for four template tables, outputs, pictures,
 * German phrases and its own texts in two languages. The data comes from sample.ts, only the texts
 * are written here, and the declaration below makes their keys known to the type checker.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import {
  bookBinding,
  childAttributes,
  childGoods,
  childOutputs,
  childPhrases,
  childPictures,
  childTemplates,
} from './sample.ts';

/**
 * Both languages hold the same keys and keep the blanks in the same order: in children_grows first
 * the child, then the age. The age in children_too_young arrives in years, since the gate in
 * growth.ts divides by MONTHS, so 36 months fill in 3.
 */
const texts = defineTexts({
  en_us: {
    children_title: 'Nursery',
    children_look: 'Letters',
    children_ages: 'Age',
    children_growth: 'Gifts',
    children_skills: 'Lessons',
    children_age: 'Age {}',
    children_months: '{} of {} {month|months}',
    children_too_young: 'That comes at the age of {}',
    children_stand_by: 'Stand By',
    children_share: 'Dinner',
    children_rename: 'Name',
    children_waits: 'Open a letter, and the child comes running.',
    children_finer: 'Each further letter brings a finer dress.',
    children_finest: 'There is no finer dress in all the land.',
    children_grows: '{} can be raised further at age {}.',
    children_ready: '{} is ready for its next step.',
    children_grown: '{} is all grown up.',
    children_merge: 'Bind',
    children_merge_title: 'Bookbinding',
    children_bind: 'Bind {}',
  },
  de_de: {
    children_title: 'Kinderstube',
    children_look: 'Briefe',
    children_ages: 'Alter',
    children_growth: 'Gaben',
    children_skills: 'Lernen',
    children_age: 'Alter: {}',
    children_months: '{} von {} {Monat|Monaten}',
    children_too_young: 'Das kommt erst im Alter von {}',
    children_stand_by: 'Zur Seite',
    children_share: 'Essen',
    children_rename: 'Name',
    children_waits: 'Öffne einen Brief, und das Kind kommt gelaufen.',
    children_finer: 'Jeder weitere Brief bringt ein feineres Kleid.',
    children_finest: 'Ein feineres Kleid gibt es im ganzen Land nicht.',
    children_grows: '{} geht im Alter von {} weiter.',
    children_ready: '{} ist bereit für den nächsten Schritt.',
    children_grown: '{} ist ausgewachsen.',
    children_merge: 'Binden',
    children_merge_title: 'Buchbinderei',
    children_bind: '{} binden',
  },
});

/**
 * Merges the keys into the shared interface for the type checker alone; the texts themselves
 * travel through defineContent.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  templates: {
    upgradetemp: childTemplates,
    attrtemp: childAttributes,
    itemtemp: childGoods,
    composetemp: bookBinding,
  },
  json: { output_json: childOutputs },
  pictures: childPictures,
  phrases: { de_de: childPhrases },
  texts,
});
