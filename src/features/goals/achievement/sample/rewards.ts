import { StaticData as Known } from '#core/tables/StaticData';

/** Goods ids with their counts. */
type Goods = Record<number, number>;

interface Series {
  /** What the grades bring in turn, on either track. */
  normal: readonly Goods[];
  advanced: readonly Goods[];
  /** What every tenth grade brings instead. */
  great: readonly [normal: Goods, advanced: Goods];
}

const GOURD = 500_100_002;
const CHEST = 500_100_003;
const KEY = 300_300_001;
const CASKET = 500_100_004;

const series: readonly Series[] = [
  {
    normal: [
      { [Known.TID_GOODS_2]: 10, [GOURD]: 1 },
      { [Known.TID_FAIRYISM_ID]: 200, [Known.TID_GOODS_1]: 5 },
      { [Known.TID_GOLD_ID]: 5000, [CASKET]: 1 },
    ],
    advanced: [
      { [Known.TID_JADE_ID]: 50, [Known.IMM_45]: 3 },
      { [Known.EUQIP_EVO]: 2, [Known.TID_GOODS_302801602]: 1 },
    ],
    great: [{ [CHEST]: 2, [KEY]: 2 }, { [Known.TID_GOODS_333118000]: 1 }],
  },
  {
    normal: [
      { [Known.TID_GOODS_2]: 15, [GOURD]: 2 },
      { [Known.TID_FAIRYISM_ID]: 300, [Known.TID_GOODS_302801601]: 3 },
    ],
    advanced: [
      { [Known.TID_JADE_ID]: 60, [Known.IMM_41]: 3 },
      { [Known.TID_STAR_1]: 1, [Known.TID_GOODS_11]: 1 },
    ],
    great: [{ [CHEST]: 3, [KEY]: 3 }, { [Known.TID_GOODS_639517701]: 1 }],
  },
];

const GRADES = 100;
/** The eleventh place stands for all that follow. */
const PLACES = 11;

const goodsText = (goods: Goods, times: number) =>
  Object.entries(goods)
    .map(([tid, count]) => `${tid},${Math.round(count * times)}`)
    .join('|');

function gradeText({ normal, advanced, great }: Series, grade: number): string {
  const lines = grade % 10 ? [normal, advanced].map((goods) => goods[grade % goods.length]) : great;
  // The further the grade, the more it brings.
  return lines.map((goods) => goodsText(goods, 1 + Math.floor(grade / 20))).join('_');
}

function placeText(place: number): string {
  return goodsText({ [Known.TID_JADE_ID]: 100, [CHEST]: 1, [GOURD]: 2 }, PLACES + 1 - place);
}

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index + 1);

/** The rewards of all series, by grade and by place in the ranking. */
export const achievementRewards: Record<string, string> = Object.fromEntries(
  series.flatMap((one, index) => [
    ...numbers(GRADES).map((grade) => [`532_${index + 1}_${grade}`, gradeText(one, grade)]),
    ...numbers(PLACES).map((place) => [`533_${index + 1}_${place}`, placeText(place)]),
  ]),
);
