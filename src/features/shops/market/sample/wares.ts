import { type Row, reserveIds } from '#content/define';
import { fairyGoods } from '../../../beasts/fairy/sample/items.ts';
import { gear } from '../../../character/goods/sample/gear.ts';
import { Trade } from '../trade.ts';

/** Gear from here on finds a buyer. */
const FINE = 5;
export const QUALITIES = [8, 7, 6, FINE];

/** So much power is worth a jade, in gear of the plainest quality that is sold. Each better one doubles the price. */
const POWER_FOR_JADE = 20;
const AT_ONCE = 3;
const HOURS = [12, 24, 36, 48];

const wares = [
  ...gear
    .filter(({ qua }) => Number(qua) >= FINE)
    .map(({ tid, qua, p2 }) => ({
      type: Trade.GEAR,
      templateId: Number(tid),
      vendueType: Number(qua),
      rank: Number(qua) - FINE,
      price: (Number(p2) / POWER_FOR_JADE) * 2 ** (Number(qua) - FINE),
    })),
  // Their kinds follow each other in steps of two qualities.
  ...fairyGoods.map(({ tid, qua, p2 }) => ({
    type: Trade.FAIRY_ITEMS,
    templateId: tid,
    vendueType: qua / 2,
    rank: qua / 2 - 1,
    price: p2 / 2,
  })),
];

const first = reserveIds('venduetemp', 'market');

/** What can be sold, for how much at least, and for how many hours. */
export const vendueRows: Row[] = wares.map(({ price, rank, ...ware }, index) => {
  const minPrice = Math.max(5, Math.round(price));
  return { tid: first + index, ...ware, minPrice, onePrice: minPrice * AT_ONCE, time: HOURS[rank] };
});

const letter = reserveIds('noticetemp', 'market');
const words = [
  'Sold on the market',
  'Your goods have found a buyer. Here is what he has paid.',
  'Bought on the market',
  'Nobody has offered more. The goods lie in your bag, or come as soon as it has room.',
  'Back from the market',
  'Nobody wanted your goods this time. They lie in your bag again, or come as soon as it has room.',
];
export const Letter = { SOLD: letter, BOUGHT: letter + 2, BACK: letter + 4 } as const;
export const letters: Row[] = words.map((text, index) => ({ tid: letter + index, text }));
