/*
 * Supplies the texts in two languages, the notices, and the chapter from which the button and the
 * frame are there.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { TopButtonType } from '#core/tables/TopButtonType';
import { notices } from './notices.ts';

/**
 * The empty braces are filled in the order of the arguments: bigshot_charge takes the price first
 * and then the points, so a translation has to keep that order.
 */
const texts = defineTexts({
  en_us: {
    bigshot_entry: 'Big Shots',
    bigshot_now: 'Today',
    bigshot_today: 'In the Cannon Today',
    bigshot_score: 'Rewards',
    bigshot_week: 'Week',
    bigshot_month: 'Month',
    bigshot_each: '{} {point|points} for each one that you use',
    bigshot_charge: 'Or recharge: {} brings {} {point|points}',
    bigshot_tomorrow: 'Tomorrow',
    bigshot_climb: 'Use what counts today to climb',
    bigshot_find: 'Where to find it',
  },
  de_de: {
    bigshot_entry: 'Kanonen',
    bigshot_now: 'Heute',
    bigshot_today: 'Heute in der Kanone',
    bigshot_score: 'Lohn',
    bigshot_week: 'Woche',
    bigshot_month: 'Monat',
    bigshot_each: '{} {Punkt|Punkte} für jedes, das du verbrauchst',
    bigshot_charge: 'Oder lade auf: {} bringt {} {Punkt|Punkte}',
    bigshot_tomorrow: 'Morgen',
    bigshot_climb: 'Verbrauche, was heute zählt, um zu steigen',
    bigshot_find: 'Wo es das gibt',
  },
});

/**
 * Adds the keys of these texts to the shared type, so that a misspelt key is caught when types are
 * checked. It does nothing at run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Used for the button and for the frame, so that both open together.
 */
const CHAPTER = 25;

/**
 * The phrases are keyed by the whole English sentence, so a change of wording there needs the same
 * change here. The {0} takes the place and has to stay in each translation.
 */
export default defineContent({
  texts,
  templates: { noticetemp: notices },
  constants: {
    StaticData: {
      TOPTOOL_BAR_CONF: { [TopButtonType.BIG_SHOT]: { chapter: CHAPTER } },
      FRAME_CHAPTER_CHECK: { BigShotFrame: CHAPTER },
    },
  },
  phrases: {
    de_de: {
      'The big shots': 'Die großen Kanonen',
      'The cannon has counted: place {0} of the week is yours. It says so itself, and it never whispers.':
        'Die Kanone hat gezählt: Platz {0} der Woche gehört dir. Das sagt sie selbst, und sie flüstert nie.',
      'The cannon has counted: place {0} of the month is yours. The neighbours have heard of it, too.':
        'Die Kanone hat gezählt: Platz {0} des Monats gehört dir. Die Nachbarn haben es auch gehört.',
    },
  },
});
