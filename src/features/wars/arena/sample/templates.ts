/*
 * Builds the reward previews of the arena and the rows of its letters. The keys of previews are
 * put together from the box names and helpers of the rules, and the amounts come from formulas
 * over the index of a band, stage or row. Letter refers to the rows in letters by id, so both rest
 * on the same first id and on the order of LETTERS.
 */
import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import {
  bandAt,
  FINALS_BOX,
  fightPreview,
  GROUPS,
  PLACE_BOX,
  STAGE_BOX,
  STAGES,
  stagePreview,
  WIN_BOX,
} from '../rules.ts';

const { TID_GOLD_ID, TID_JADE_ID, TID_GOODS_1, TID_GOODS_2, ENCHANT_STONE } = StaticData;

/**
 * Amounts below 1 are dropped before rounding, so 0.8 vanishes instead of becoming 1, while 1.5
 * becomes 2. This lets a formula start at 0, as ENCHANT_STONE does for the first stage.
 */
const goods = (...amounts: readonly (readonly [tid: number, count: number])[]): string =>
  amounts
    .filter(([, count]) => count >= 1)
    .map(([tid, count]) => `${tid},${Math.round(count)}`)
    .join('|');

const BANDS = StaticData.ARENA_BOX_LIST.length - 1;
/** Victories of a day on the ladder that bring a box. */
const WIN_BOXES = 4;
const FINALS_ROWS = 6;

const table = (count: number, row: (index: number) => [key: string, goods: string]): Record<string, string> =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => row(index)));

/**
 * In the second band, for example, index is 1: 150 / 1.5 = 100 of TID_JADE_ID, 60,000 / 2 = 30,000
 * of TID_GOLD_ID and 6 - 1 = 5 of TID_GOODS_2.
 */
export const previews: Record<string, string> = {
  ...table(BANDS, (index) => [
    `${PLACE_BOX}_${bandAt(index + 1).first}`,
    goods(
      [TID_JADE_ID, 150 / (1 + index / 2)],
      [TID_GOLD_ID, 60_000 / (1 + index)],
      [TID_GOODS_2, 6 - index],
    ),
  ]),
  ...table(WIN_BOXES, (index) => [
    `${WIN_BOX}_${index + 1}`,
    goods([TID_JADE_ID, 10 + 10 * index], [TID_GOODS_1, 2 + 2 * index], [ENCHANT_STONE, index]),
  ]),
  ...table(STAGES, (index) => [
    `${STAGE_BOX}_${stagePreview(index + 1)}`,
    goods(
      [TID_JADE_ID, 40 * (index + 1)],
      [TID_GOLD_ID, 20_000 * (index + 1)],
      [TID_GOODS_2, 1 + 2 * index],
      [ENCHANT_STONE, 2 * index],
    ),
  ]),
  [fightPreview(true)]: goods([TID_GOLD_ID, 6000], [TID_GOODS_1, 1]),
  [fightPreview(false)]: goods([TID_GOLD_ID, 2000]),
  ...table(GROUPS * FINALS_ROWS, (index) => {
    // One running index covers groups and rows: with six rows, index 8 is group 1 and row 2, whose
    // key ends in _2_3.
    const [group, row] = [Math.floor(index / FINALS_ROWS), index % FINALS_ROWS];
    // The first row of the first group is worth 1. Each further group loses 1 / (GROUPS + 1), and
    // the third row has half of the first, so the worth stays above 0.
    const worth = (GROUPS + 1 - group) / (GROUPS + 1) / (1 + row / 2);
    return [
      `${FINALS_BOX}_${group + 1}_${row + 1}`,
      goods([TID_JADE_ID, 400 * worth], [TID_GOODS_2, 16 * worth], [ENCHANT_STONE, 12 * worth]),
    ];
  }),
};

const first = reserveIds('noticetemp', 'arena');
/**
 * The position of a text is its offset from first. A text put in between shifts those after it,
 * and the offsets in Letter have to follow.
 */
const LETTERS = [
  'The arena',
  'Another day has passed, and place {0} is yours.',
  'The ladder of all servers',
  'The ladder is closed. You have come to stage {0}.',
  'The finals are over. Your group has seen you at place {0}.',
  'You have put your trust in the right fighters, {0} times.',
];
export const Letter = {
  place: { title: String(first), text: String(first + 1) },
  stage: { title: String(first + 2), text: String(first + 3) },
  finals: { title: String(first + 2), text: String(first + 4) },
  support: { title: String(first + 2), text: String(first + 5) },
} as const;
export const letters: Row[] = LETTERS.map((text, index) => ({ tid: first + index, text }));
