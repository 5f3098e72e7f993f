import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { PrivilegeManager } from '../../privilege/PrivilegeManager.ts';
import { rowGifts } from './rowGifts.ts';

const { TID_JADE_ID: JADE, TID_GOODS_2, ENCHANT_STONE, EUQIP_EVO, TID_STAR_1 } = StaticData;
const { PRE_REWARD_14, PRE_REWARD_15, PRE_REWARD_16, PRE_REWARD_1204_1 } = PrivilegeManager;

/** What goes with the jade of a row, in turn. */
const EXTRAS = [TID_GOODS_2, ENCHANT_STONE, EUQIP_EVO, TID_STAR_1];
const LEVELS = 8;
/** Seven grades of diamonds, yearly members, and the most splendid ones. */
const DAYS = 9;

/** Rows of gifts that grow from one to the next. */
const rising = (count: number, jade: number): string =>
  Array.from(
    { length: count },
    (_, row) => `${JADE}_${jade * (row + 1)},${EXTRAS[row % EXTRAS.length]}_${2 * (row + 1)}`,
  ).join('|');

export const hallRewards: Record<string, string> = {
  [PRE_REWARD_14]: `${JADE},60|${TID_GOODS_2},20`,
  [PRE_REWARD_15]: `${JADE},20|${ENCHANT_STONE},1`,
  [PRE_REWARD_16]: `${JADE},100|${EUQIP_EVO},2`,
  [rowGifts.grow.preview]: rising(LEVELS, 20),
  [rowGifts.grade.preview]: rising(LEVELS, 30),
  [rowGifts.day.preview]: rising(DAYS, 5),
  [PRE_REWARD_1204_1]: `${JADE},60|${TID_GOODS_2},10|${ENCHANT_STONE},2`,
};

const first = reserveIds('noticetemp', 'followers');
/** To whoever follows the account of the game. */
export const FOLLOWED = { title: String(first), text: String(first + 1) };
export const letters: Row[] = ['Good company', 'You follow us now. This is for the road.'].map(
  (text, index) => ({
    tid: first + index,
    text,
  }),
);
export const phrases_de = {
  'Good company': 'In guter Gesellschaft',
  'You follow us now. This is for the road.': 'Du folgst uns jetzt. Das ist für den Weg.',
};
