/*
 * Supplies the English and German texts of both activities, together with the rows of the
 * thank-you mail.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { letters } from './letter.ts';

/**
 * Other files name these keys as plain strings: feature.ts the entries, the skin fans_title, and
 * world.ts the story and questions. Rename them everywhere at once.
 */
const texts = defineTexts({
  en_us: {
    fans_entry: 'Our Page',
    fans_title: 'Friends of the Cloud',
    survey_entry: 'Tell Us',
    survey_story: 'We plan the next months over a lot of tea. Sit down with us!',
    survey_most: 'What did you enjoy most this week?',
    survey_least: 'Where did you want to throw your sword into the river?',
    survey_next: 'What should we build next?',
  },
  de_de: {
    fans_entry: 'Fanseite',
    fans_title: 'Freunde der Wolke',
    survey_entry: 'Umfrage',
    survey_story: 'Wir planen die nächsten Monate bei sehr viel Tee. Setz dich dazu!',
    survey_most: 'Was hat dir diese Woche am meisten Spaß gemacht?',
    survey_least: 'Wo wolltest du dein Schwert in den Fluss werfen?',
    survey_next: 'Was sollen wir als Nächstes bauen?',
  },
});

/**
 * Merges the keys into the shared TextKeys type.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The phrases are keyed by the English sentence itself, so a change to the wording in letter.ts
 * needs the same change here.
 */
export default defineContent({
  templates: { noticetemp: letters },
  texts,
  phrases: {
    de_de: {
      'From our page': 'Von unserer Seite',
      'You follow us. We have put the kettle on, and this beside it.':
        'Du folgst uns. Der Tee ist aufgesetzt, und das hier steht daneben.',
    },
  },
});
