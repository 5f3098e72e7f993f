/*
 * Hands the content of the ancestors to the game: texts in two languages, and the tables, maps,
 * pictures and phrases that `sample.ts` builds.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import {
  ancestorAttributes,
  ancestorPhrases,
  ancestorPictures,
  ancestorTemplates,
  TRIALS,
  tablets,
  trialGuards,
  trialMaps,
  trialPrizes,
} from './sample.ts';

/**
 * The blanks have no names and are filled in order, so both languages must keep the same one. In
 * `ancestors_later` the stars needed come first, then those the player has. `{star|stars}` picks
 * its form by the number.
 */
const texts = defineTexts({
  en_us: {
    ancestors_buy: 'Honour',
    ancestors_challenge: 'Trial {}',
    ancestors_done: 'Finish {} of one side to earn this daily.',
    ancestors_hall: 'To the hall',
    ancestors_later: 'It wakes once the masks of this side have {} {star|stars}. You have {}.',
    ancestors_power: 'Power advised',
    ancestors_stars: 'Needs {} {star|stars} on the masks of this side',
    ancestors_starred: "Mask stars <font color='{}'>{}/{}</font>",
    ancestors_sweep: 'Pass all trials of {} {ancestor|ancestors} here, and they send you a gift every day.',
    ancestors_swept: '{}/{} completed',
    ancestors_tab: 'Ancestors',
    ancestors_title: 'Ancestor',
    ancestors_trials: 'Trials {}/{}',
  },
  de_de: {
    ancestors_buy: 'Ehren',
    ancestors_challenge: 'Prüfung {}',
    ancestors_done: 'Bringe {} einer Seite ans Ziel, und es kommt täglich.',
    ancestors_hall: 'Zur Halle',
    ancestors_later: 'Erwacht, sobald die Masken dieser Seite {} {Stern|Sterne} haben. Du hast {}.',
    ancestors_power: 'Ratsame Kraft',
    ancestors_stars: 'Braucht {} {Stern|Sterne} auf den Masken dieser Seite',
    ancestors_starred: "Maskensterne <font color='{}'>{}/{}</font>",
    ancestors_sweep: 'Bestehe hier alle Prüfungen von {} Ahnen, und sie schicken dir täglich ein Geschenk.',
    ancestors_swept: '{}/{} geschafft',
    ancestors_tab: 'Ahnen',
    ancestors_title: 'Ahne',
    ancestors_trials: 'Prüfungen {}/{}',
  },
});

/**
 * Merges the keys above into the common interface, so that a misspelt or deleted key shows when
 * types are checked.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * `TRIALS` goes into the config because `stagesOfAll` reads it from there. Guards and prizes are
 * built from the same number and so agree with it.
 */
export default defineContent({
  texts,
  templates: {
    upgradetemp: ancestorTemplates,
    attrtemp: ancestorAttributes,
    itemtemp: tablets,
    ancestorcollectionboss: trialGuards,
    previewtemp: trialPrizes,
  },
  config: { ANCESTOR_COLLECTION_CUSTOM: TRIALS },
  maps: trialMaps,
  pictures: ancestorPictures,
  phrases: { de_de: ancestorPhrases },
});
