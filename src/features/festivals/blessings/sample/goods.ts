import { StaticData } from '#core/tables/StaticData';

const FIRST = 328_001_601;
const STEP = 100_000;

/** What players of these chapters on hear of. */
export const CHAPTER = 8;

/** The five blessings, as things that stand for them. */
const BLESSINGS = [
  ['Long Life', 'peach', 'May your peach tree outlive your gate.'],
  ['Plenty', 'ingots', 'May the bowl be full when guests come.'],
  ['Good Health', 'gourd', 'May the bitter gourd stay closed.'],
  ['Kindness', 'bouquet', 'May somebody have picked them for you.'],
  ['A Quiet Evening', 'tea', 'May nobody knock before the tea is cold.'],
] as const;

export const cardItems = BLESSINGS.map(([name, icon, desc], index) => ({
  tid: FIRST + index * STEP,
  name,
  icon,
  desc,
  qua: 4,
}));

export const cards = cardItems.map(({ tid }) => tid);

const { TID_GOLD_ID: GOLD, TID_JADE_ID: JADE, TID_GOODS_1: STONES, TID_GOODS_2: PILLS } = StaticData;

export const JOINED = `${JADE},120|${PILLS},10|500100003,1`;

/** What the big red bag may bring: to everybody, and to whoever has joined the five. */
export const SMALL_LUCK = [
  { tid: GOLD, count: 20_000 },
  { tid: PILLS, count: 8 },
  { tid: JADE, count: 28 },
];
export const GREAT_LUCK = [
  { tid: JADE, count: 88 },
  { tid: JADE, count: 188 },
  { tid: JADE, count: 388 },
];

/** What lies on the ledges of the waterfall, from the lowest on. */
export const LEDGES = [
  `${GOLD},5000`,
  `${PILLS},3`,
  `${STONES},5`,
  `${JADE},20`,
  `${PILLS},8|500100001,1`,
  `${JADE},40|500100002,1`,
  `${JADE},100|500100003,1`,
];
