/*
 * Gathers the sample data of the gold rat: its texts in two languages, templates for rewards and
 * letters, the arena map, the weekdays of the event and the pictures of the purses. The pieces are
 * built here or in the sample module and handed over in one defineContent call, while the text
 * keys also flow into the type system.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { arenaMap } from '#content/maps';
import { StaticData } from '#core/tables/StaticData';
import { letters, previews } from './sample.ts';
import { RAT_MAP } from './scene.ts';

const texts = defineTexts({
  en_us: {
    rat_title: 'Gold Rat',
    rat_name: 'The fat golden one',
    rat_hammer: 'Only the golden hammer dents it: each blow counts 5,000.',
    rat_away: 'The rat sleeps today',
    rat_level: 'Rat {}',
    rat_over: 'Time is up!',
    rat_dropped: 'It has dropped',
  },
  de_de: {
    rat_title: 'Goldratte',
    rat_name: 'Die fette Goldene',
    rat_hammer: 'Nur der goldene Hammer beult sie ein: Jeder Schlag zählt 5.000.',
    rat_away: 'Die Ratte schläft heute',
    rat_level: 'Ratte {}',
    rat_over: 'Die Zeit ist um!',
    rat_dropped: 'Sie hat fallen lassen',
  },
});

/**
 * Merges the keys into TextKeys, so that a key added to the texts above is known to the compiler
 * without a second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** The rat runs with a greater purse each time. */
const PURSES = ['purse', 'coins', 'ingots', 'strongbox', 'chest'];
/** No rat is driven further. */
const MOST = 60;

/**
 * The purses repeat after five levels: box 6 has index 5, and 5 % 5 leads back to the first.
 */
export default defineContent({
  templates: { previewtemp: previews, noticetemp: letters },
  maps: { [StaticData.GOLD_RAT_MAP_ID]: arenaMap(StaticData.GOLD_RAT_MAP_ID, RAT_MAP, 8) },
  // Every other day of the week.
  config: { GOLD_MOUSE_START: [1, 3, 5] },
  pictures: Object.fromEntries(
    Array.from({ length: MOST }, (_, index) => [
      `icons/goldrat/goldrat_box_${index + 1}.png`,
      `relic/${PURSES[index % PURSES.length]}.png`,
    ]),
  ),
  phrases: {
    de_de: {
      'Gold Rat': 'Goldratte',
      'The gold rat': 'Die Goldratte',
      'It has left the land, and you hold place {0} of its hunters.':
        'Sie hat das Land verlassen, und du hältst Platz {0} ihrer Jäger.',
    },
  },
  texts,
});
