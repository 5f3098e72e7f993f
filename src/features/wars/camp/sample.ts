/*
 * Holds the numbers of the camp: its bosses, what they bring, the tiers of the ranking, the
 * trader's wares and the letters. Bosses and previews are both derived from `beasts`, and `index +
 * 2` is what joins a boss to its winnings. Goods are written as "id,count", with a bar between
 * several.
 */
import { type Row, reserveIds } from '#content/define';
import { safePowerAt } from '#content/powers';
import { CAMP_MONEY } from '#core/goods/money';
import { StaticData } from '#core/tables/StaticData';
import { CAMP_MAP_ID, Preview } from './rules.ts';

const {
  ENCHANT_STONE,
  EUQIP_EVO,
  TID_GOLD_ID: COINS,
  TID_JADE_ID: JADE,
  TID_GOODS_1,
  TID_GOODS_2,
  FENG_HUANG_HUO,
  IMM_43,
  IMM_47,
} = StaticData;

/** A beat on it calls a boss. */
export const DRUMSTICK = 302_803_602;

interface Beast {
  name: string;
  german: string;
  res: string;
  /** The chapter whose players it is made for. */
  chapter: number;
  drumsticks: number;
  land: string;
}

/**
 * Order matters: the place in this list gives the `tid` and the grade. Add new ones at the end, or
 * the numbers of the others change.
 */
export const beasts: readonly Beast[] = [
  {
    name: 'Bell Eater',
    german: 'Glockenfresser',
    res: 'boss_tiger_2',
    chapter: 45,
    drumsticks: 1,
    land: 'bamboo-dawn-gate',
  },
  {
    name: 'Old Furrow',
    german: 'Alte Furche',
    res: 'boss_bear_4',
    chapter: 90,
    drumsticks: 2,
    land: 'canyon-dusk-rock',
  },
  {
    name: 'Lady of Embers',
    german: 'Herrin der Glut',
    res: 'boss_phoenix_5',
    chapter: 160,
    drumsticks: 3,
    land: 'ember-crystal',
  },
  {
    name: 'Last Winter',
    german: 'Letzter Winter',
    res: 'boss_dragon_6',
    chapter: 260,
    drumsticks: 4,
    land: 'snow-aurora-pine',
  },
];

/**
 * Bell Eater, at index 0, gets `tid` 1, grade 2 and a price of one drumstick.
 */
export const bosses: Row[] = beasts.map(({ name, res, chapter, drumsticks }, index) => ({
  tid: index + 1,
  name,
  res,
  mapid: CAMP_MAP_ID,
  grade: index + 2,
  cap: safePowerAt(chapter),
  price: `${drumsticks},${DRUMSTICK}`,
}));

/** Whoever has called it wins the most, then the first three of those who have struck it. Each further drumstick brings more. */
export const previews: Record<string, string> = Object.fromEntries(
  beasts.flatMap(({ drumsticks }, index) => {
    // Must equal the `grade` of the boss above, or its winnings aren't found.
    const quality = index + 2;
    // Gives 2, 5, 8 and 11 for one to four drumsticks. Taking off 1 is what makes dearer bosses
    // pay better: 2 for the single drumstick, but 11 / 4 = 2.75 for each of four. For Bell Eater
    // the caller then wins 40 * 2 = 80 of the camp's money, and the first three strikers 60, 40
    // and 20.
    const worth = 3 * drumsticks - 1;
    return [
      [
        `${Preview.CALLER}_${quality}`,
        `${CAMP_MONEY},${40 * worth}|${EUQIP_EVO},${worth}|${ENCHANT_STONE},${2 * worth}|${COINS},${4000 * worth}`,
      ],
      [`${Preview.KILL}_${quality}`, `${JADE},${15 * worth}`],
      ...[3, 2, 1].map((part, place) => [
        `${Preview.PLACES}_${quality}_${place + 1}`,
        `${CAMP_MONEY},${10 * part * worth}|${TID_GOODS_2},${part * worth}|${COINS},${1000 * part * worth}`,
      ]),
    ];
  }),
);

/** What places of the ranking win, each up to this one. */
export const tiers: readonly (readonly [last: number, goods: string])[] = [
  [1, `${JADE},300|${FENG_HUANG_HUO},5|${EUQIP_EVO},10`],
  [3, `${JADE},200|${FENG_HUANG_HUO},3|${EUQIP_EVO},6`],
  [10, `${JADE},120|${FENG_HUANG_HUO},2|${EUQIP_EVO},4`],
  [50, `${JADE},60|${EUQIP_EVO},2`],
];

/** Everything costs so much. */
export const PRICE = 60;
/**
 * Each row is the goods and how many times they are sold. At 60 apiece, the 80 from Bell Eater's
 * box pay for one ware and leave 20.
 */
export const wares: readonly (readonly [goods: string, times: number])[] = [
  [`${DRUMSTICK},1`, 5],
  [`${ENCHANT_STONE},4`, 10],
  [`${EUQIP_EVO},2`, 10],
  [`${TID_GOODS_2},30`, 10],
  [`${FENG_HUANG_HUO},1`, 3],
  [`${IMM_47},5`, 10],
  [`${IMM_43},5`, 10],
  [`${TID_GOODS_1},15`, 10],
  [`${COINS},36000`, 20],
];

/**
 * The four letters take this id and the three after it, in the order of the list.
 */
const first = reserveIds('noticetemp', 'active_camp');
export const letters: Row[] = [
  'The camp thanks you',
  '{0} has fallen, and you were number {1} of those who struck it.',
  'The hunt is over',
  'The camp is taken down. You hold place {0} of its hunters.',
].map((text, index) => ({ tid: first + index, text }));
/**
 * Offsets into `letters`: title and text of the first pair, then of the second. Moving a sentence
 * there means changing them here.
 */
export const fallen = { title: first, text: first + 1 };
export const ended = { title: first + 2, text: first + 3 };
