import { type Row, reserveIds } from '#content/define';
import { StaticData as Known } from '#core/tables/StaticData';
import { gearFor } from '../../character/goods/sample/gear.ts';

/** What a war leaves to the family: goods, how many of them, and what they are worth in jade. Gear costs so much on the market, too. */
export const spoils = [
  [Known.TID_STAR_1, 3, 400],
  [gearFor(2001, 60, 7), 1, 300],
  [Known.TID_GOODS_11, 2, 500],
  [gearFor(2008, 100, 7), 1, 400],
  [500100003, 5, 500],
  [Known.TID_GOODS_302801602, 3, 500],
  [gearFor(2003, 80, 7), 1, 350],
  [Known.TID_FASHION_ID, 20, 300],
  [Known.TID_MOUNT, 20, 300],
  [gearFor(2006, 130, 7), 1, 450],
  [Known.IMM_41, 20, 400],
  [501400001, 5, 600],
] as const;

/** A few of them, for those who wait for the next auction. */
export const SPOILS_KEY = '562_1';
export const spoilsPreview = spoils
  .slice(0, 6)
  .map(([tid, count]) => `${tid},${count}`)
  .join('|');

const first = reserveIds('noticetemp', 'auction');
export const Letter = { WON: first, WON_TEXT: first + 1 } as const;
export const letters: Row[] = ['Sold to you', 'Nobody has offered more. It is yours now.'].map(
  (text, index) => ({
    tid: first + index,
    text,
  }),
);
