/*
 * Contributes the goods that are earned while away, what the Gold Pig holds, and the popup's texts
 * in two languages. The tids come from lines.ts, which the payout and the list of earnings use as
 * well, so all of them speak of the same goods.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { GOLD_PIG, STONE } from './lines.ts';

/**
 * Links p6 of the Gold Pig to its entry in previewtemp; both use this constant, so the key cannot
 * differ between them.
 */
const PIG = `box_${GOLD_PIG}`;

/**
 * The 12 hours in offline_most repeat LONGEST in world.ts, so a new limit has to be written in
 * both.
 */
const texts = defineTexts({
  en_us: {
    offline_gold_card: 'Gold Card',
    offline_most: 'Pays for up to 12 h',
    offline_point_card: 'Point Card',
    rest_time: 'Time at rest',
    rest_title: 'Well Rested',
  },
  de_de: {
    offline_gold_card: 'Goldkarte',
    offline_most: 'Zählt bis zu 12 Std.',
    offline_point_card: 'Punktekarte',
    rest_time: 'Zeit der Ruhe',
    rest_title: 'Gut geruht',
  },
});

/**
 * Merges these keys into the shared interface, which lets the type checker know them elsewhere.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  templates: {
    itemtemp: [
      {
        tid: 101_101_401,
        name: 'Insight',
        icon: 'meditation',
        qua: 4,
        desc: 'Spent on skills, gained in silence.',
      },
      {
        tid: STONE,
        name: 'Dream Pebble',
        icon: 'stone-sphere',
        qua: 3,
        desc: 'Found in the hand after a long sleep.',
        outsrc: 'Earned while you are away',
        revGold: 400,
      },
      {
        tid: GOLD_PIG,
        name: 'Gold Pig',
        icon: 'piggy-bank',
        qua: 5,
        desc: 'It eats while nobody looks.',
        outsrc: 'Earned while you are away',
        p5: 1,
        p6: PIG,
        p8: 2,
        revGold: 2500,
      },
    ],
    previewtemp: { [PIG]: `${StaticData.TID_GOLD_ID},5000` },
  },
  constants: { StaticData: { GOLD_PIG_TIDS: [GOLD_PIG] } },
  texts,
});
