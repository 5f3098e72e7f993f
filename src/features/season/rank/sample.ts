/*
 * Holds what each place wins and the letter that goes with it. The letter's rows and the ids in
 * `letter` count from the same reserved start, so they have to change together.
 */
import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { CLAW, COIN } from '../core/goods.ts';

const { ENCHANT_STONE, EUQIP_EVO, TID_JADE_ID: JADE, TID_STAR_1 } = StaticData;

/** Up to which place there is what. */
const PRIZES: readonly [last: number, goods: string][] = [
  [1, `${TID_STAR_1},10|${CLAW},30|${JADE},2000`],
  [2, `${TID_STAR_1},7|${CLAW},20|${JADE},1500`],
  [3, `${TID_STAR_1},6|${CLAW},18|${JADE},1200`],
  [10, `${TID_STAR_1},3|${EUQIP_EVO},10|${JADE},800`],
  [20, `${TID_STAR_1},1|${EUQIP_EVO},6|${JADE},500`],
  [50, `${EUQIP_EVO},3|${ENCHANT_STONE},5|${COIN},50`],
];

/**
 * Rows must stay sorted by place, because the first that reaches far enough wins: place 4 gets the
 * row of 10. Place 51 finds none and falls back to the last row.
 */
export const placePrize = (place: number): string =>
  (PRIZES.find(([last]) => place <= last) ?? PRIZES[PRIZES.length - 1])[1];

const first = reserveIds('noticetemp', 'season throne');
export const letter = { title: first, text: first + 1 };

/**
 * The order gives the ids: title at `first`, text right after it.
 */
export const letters: Row[] = [
  'The season is over',
  'Place {0} is yours among all who fought the beast. It has left this for you, and a scratch on the door.',
].map((text, index) => ({ tid: first + index, text }));
