/*
 * Holds the sample data of the races: goods that count, rewards along the way, prizes by place,
 * and the letters that announce them. Goods are written as text, an id and a count joined by a
 * comma, with a bar between several. The tables are plain constants, and only `prizeIn` searches
 * one. The letters' ids and their words depend on a common order.
 */
import type { Row } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { StaticData as Known } from '#core/tables/StaticData';
import { GOODS } from '../../companions/core/sample/companions.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_JADE_ID } = Known;
const { IMM_41, IMM_43, IMM_45, IMM_47 } = Known;

/**
 * What counts in the races: on each weekday something else, Monday first. It is used up day after day; of pills nobody can
 * take more than a few.
 */
export const CLOUD_GOODS = TID_GOODS_1;
export const SECOND_GOODS = ENCHANT_STONE;
/**
 * Seven entries, one for each weekday, so the position is the day: the fourth, IMM_47, belongs to
 * Thursday. Adding or removing one would shift the days after it.
 */
export const DAY_GOODS = [
  ...[TID_GOODS_2, IMM_43, TID_GOODS_1, IMM_47],
  ...[GOODS[MasterType.FIRE].food, IMM_41, IMM_45],
] as const;

type Way = readonly (readonly [need: number, goods: string])[];

/**
 * Needs rise from row to row. The second row asks for 80 and brings 30 of TID_GOODS_2 together
 * with 50 of TID_JADE_ID.
 */
export const cloudWay: Way = [
  [20, `${CLOUD_GOODS},10`],
  [80, `${TID_GOODS_2},30|${TID_JADE_ID},50`],
  [200, `${TID_STAR_1},2|${CLOUD_GOODS},30`],
  [500, `${ENCHANT_STONE},3|${TID_JADE_ID},150`],
  [1000, `${TID_STAR_1},6|${EUQIP_EVO},3`],
];
/**
 * Far shorter than the way to the clouds, with its last step at 120 instead of 1000, since it has
 * to fit into a single day.
 */
export const dayWay: Way = [
  [10, `${TID_GOODS_1},5`],
  [40, `${TID_GOODS_2},15`],
  [120, `${TID_STAR_1},1|${TID_JADE_ID},40`],
];
export const secondWay: Way = [
  [5, `${ENCHANT_STONE},2`],
  [20, `${IMM_43},4|${IMM_47},4`],
  [60, `${TID_STAR_1},3|${ENCHANT_STONE},5`],
  [150, `${EUQIP_EVO},4|${TID_JADE_ID},200`],
];

/** What places bring, up to a last one each. */
export type Tiers = readonly (readonly [last: number, goods: string])[];
/**
 * Each row begins where the one before ends, so the row of 10 covers places 4 to 10. Places after
 * 50 bring nothing.
 */
export const cloudPrizes: Tiers = [
  [1, `${TID_JADE_ID},800|${TID_STAR_1},6`],
  [2, `${TID_JADE_ID},600|${TID_STAR_1},4`],
  [3, `${TID_JADE_ID},450|${TID_STAR_1},3`],
  [10, `${TID_JADE_ID},250|${TID_STAR_1},2`],
  [20, `${TID_JADE_ID},120|${TID_GOODS_2},20`],
  [50, `${TID_JADE_ID},60|${TID_GOODS_2},10`],
];
export const dayPrizes: Tiers = [
  [1, `${TID_JADE_ID},200|${TID_STAR_1},2`],
  [3, `${TID_JADE_ID},120|${TID_STAR_1},1`],
  [10, `${TID_JADE_ID},60|${TID_GOODS_2},10`],
  [20, `${TID_JADE_ID},30`],
];
export const secondPrizes: Tiers = [
  [1, `${TID_JADE_ID},700|${EUQIP_EVO},6`],
  [3, `${TID_JADE_ID},450|${EUQIP_EVO},4`],
  [10, `${TID_JADE_ID},220|${EUQIP_EVO},2`],
  [50, `${TID_JADE_ID},80|${ENCHANT_STONE},2`],
];
/**
 * Takes the first row whose last place isn't passed, which needs rows in rising order. In
 * `cloudPrizes` place 5 fails 1, 2 and 3 and stops at 10; place 51 gives undefined.
 */
export const prizeIn = (tiers: Tiers, place: number): string | undefined =>
  tiers.find(([last]) => place <= last)?.[1];

const first = 9_102_501;
/**
 * Each letter takes two neighbouring ids, title before text, in the order of `WORDS`: the day's
 * title is `first + 2`, which is index 2 there.
 */
export const letters = {
  cloud: { title: first, text: first + 1 },
  day: { title: first + 2, text: first + 3 },
  second: { title: first + 4, text: first + 5 },
};
/**
 * The position of a pair decides its id, so a new one belongs at the end. Both languages need the
 * same {0} for the place.
 */
const WORDS: readonly (readonly [english: string, german: string])[] = [
  ['Above the clouds', 'Über den Wolken'],
  [
    'The race to the clouds is over. You came in as number {0}, and the cranes bow.',
    'Das Rennen zu den Wolken ist vorbei. Du bist als Nummer {0} angekommen, und die Kraniche verneigen sich.',
  ],
  ['Race of the day', 'Rennen des Tages'],
  [
    'Yesterday you were number {0}. Today everybody starts on the ground again.',
    'Gestern warst du Nummer {0}. Heute beginnen alle wieder am Boden.',
  ],
  ['Behind the moon', 'Hinter dem Mond'],
  [
    'The moon gates have closed. You went through as number {0}.',
    'Die Mondtore haben sich geschlossen. Du gingst als Nummer {0} hindurch.',
  ],
];
export const notices: Row[] = WORDS.map(([text], index) => ({ tid: first + index, text }));
/**
 * Each pair turns into key and value, so an English sentence may occur only once; a second one
 * would replace the first translation.
 */
export const noticePhrases: Record<string, string> = Object.fromEntries(WORDS);
