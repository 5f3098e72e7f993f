/*
 * Builds the fixed data of the mines when the module loads: a row for each mine, the goods strings
 * for incomes and score rewards, the letters to ranking winners, and German phrases keyed by their
 * English text. A quality in FLOORS is both the place in VEINS, less one, and the number in that
 * vein's income key. LETTERS is read by position, so its order is tied to the ranking types listed
 * in Letter.
 */
import { type Row, reserveIds, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { INCOME, SCORE_REWARD } from '../rules.ts';

const {
  DRAGON_YGJH: ESSENCE,
  DRAGON_GSYB: INGOTS,
  DRAGON_JF: SCORE,
  TID_GOLD_ID: COINS,
  TID_JADE_ID: JADE,
} = StaticData;

/** Veins by their quality: what they are called, and what they bring in an hour. */
const VEINS: readonly (readonly [
  name: string,
  german: string,
  essence: number,
  ingots: number,
  score: number,
])[] = [
  ['Copper Vein', 'Kupferader', 12, 6, 30],
  ['Silver Vein', 'Silberader', 16, 9, 40],
  ['Sapphire Vein', 'Saphirader', 22, 12, 50],
  ['Amethyst Vein', 'Amethystader', 30, 17, 65],
  ['Dragon Vein', 'Drachenader', 50, 30, 100],
];

/** The qualities of the mines on each floor, from above. */
const FLOORS = [
  [1, 2, 1, 1, 1, 2, 1, 3, 1],
  [2, 1, 2, 3, 1, 2, 2, 1, 2],
  [2, 3, 2, 2, 4, 2, 3, 2, 3],
  [3, 3, 2, 4, 5, 3, 3, 4, 3],
  [4, 3, 4, 5, 4, 5, 4, 3, 4],
];

/**
 * Arrays count from 0, ids and qualities from 1. The second mine of the top floor has quality 2,
 * so it gets the id for floor 1, index 2 and the name at VEINS[1], Silver Vein.
 */
export const mineTemplates: Row[] = FLOORS.flatMap((qualities, floor) =>
  qualities.map((qua, index) => ({
    tid: upgradeId(MasterType.DRAGON_MINE, floor + 1, index + 1),
    name: VEINS[qua - 1][0],
    qua,
  })),
);

type Goods = readonly (readonly [tid: number, count: number])[];
/**
 * Writes pairs as "tid,count" joined by bars: counts of 25 and 20 give "tid,25|tid,20".
 */
const goods = (amounts: Goods) => amounts.map((amount) => amount.join(',')).join('|');
const table = (rows: Record<string, Goods>) =>
  Object.fromEntries(Object.entries(rows).map(([key, amounts]) => [key, goods(amounts)]));

/**
 * Veins and rankings share the INCOME prefix, and the later spread wins: a ranking type numbered 1
 * to 5 would replace the income of that vein.
 */
export const minePreviews: Record<string, string> = {
  ...Object.fromEntries(
    VEINS.map(([, , essence, ingots, score], index) => [
      `${INCOME}_${index + 1}`,
      goods([
        [ESSENCE, essence],
        [INGOTS, ingots],
        [SCORE, score],
      ]),
    ]),
  ),
  ...table({
    [`${INCOME}_${RankType.CROSS_DRGRON_PERSONAL}`]: [[INGOTS, 15]],
    [`${INCOME}_${RankType.CROSS_DRGRON_WEEK}`]: [[INGOTS, 80]],
    [`${INCOME}_${RankType.CROSS_DRGRON_FAMILLY}`]: [[ESSENCE, 120]],
    [`${SCORE_REWARD}_100`]: [
      [INGOTS, 10],
      [COINS, 10_000],
    ],
    [`${SCORE_REWARD}_300`]: [
      [ESSENCE, 30],
      [COINS, 20_000],
    ],
    [`${SCORE_REWARD}_600`]: [
      [INGOTS, 25],
      [JADE, 20],
    ],
    [`${SCORE_REWARD}_1000`]: [
      [INGOTS, 40],
      [ESSENCE, 60],
      [JADE, 40],
    ],
  }),
};

const LETTERS: readonly (readonly [english: string, german: string])[] = [
  ['The dragon mines', 'Die Drachenminen'],
  [
    'Another day underground. You came out in place {0}.',
    'Wieder ein Tag unter Tage. Du bist auf Platz {0} gekommen.',
  ],
  [
    'A week full of dust. You have dug your way to place {0}.',
    'Eine Woche voller Staub. Du hast dich auf Platz {0} gegraben.',
  ],
  [
    'Your family has dug its way to place {0} this week.',
    'Deine Familie hat sich in dieser Woche auf Platz {0} gegraben.',
  ],
];
/**
 * The letters take the ids from here on without gaps. The first is the title all rankings share,
 * and the text of a ranking stands at first + index + 1, so a letter put in between shifts what
 * winners read.
 */
const first = reserveIds('noticetemp', 'dragonMines');
export const mineLetters: Row[] = LETTERS.map(([text], index) => ({ tid: first + index, text }));

/** What the winners of each ranking read. */
export const Letter: Readonly<Record<string, { title: string; text: string }>> = Object.fromEntries(
  [RankType.CROSS_DRGRON_PERSONAL, RankType.CROSS_DRGRON_WEEK, RankType.CROSS_DRGRON_FAMILLY].map(
    (type, index) => [type, { title: String(first), text: String(first + index + 1) }],
  ),
);

export const minePhrases: Record<string, string> = Object.fromEntries([
  ...VEINS.map(([name, german]) => [name, german]),
  ...LETTERS,
]);
