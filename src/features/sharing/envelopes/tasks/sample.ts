/*
 * Makes the sample data of the envelopes: the task rows, the prizes an envelope can hold and the
 * letter about those left over. Rows are numbered upward from a reserved first id, so their order
 * decides their ids.
 */
import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import type { Prize } from '#server/core/drawBook';

const first = reserveIds('tasktemp', 'red envelopes');

/** Title, what counts, how often, where it is done, and how many envelopes it brings. */
export const envelopeTasks: Row[] = (
  [
    ['Win 5 boss fights', Deed.BOSS, 5, way.chapterBoss, 1],
    ['Defeat 300 foes', Deed.KILL, 300, way.road, 1],
    ['Smelt 20 pieces of gear', Deed.SMELT, 20, way.bag, 1],
    ['Win 30 boss fights', Deed.BOSS, 30, way.chapterBoss, 2],
  ] as const
).map(([title, type, maxValue, p4, p1], index) => ({
  tid: first + index,
  title,
  taskType: 0,
  type,
  maxValue,
  p1,
  p4,
  st: index + 1,
}));

/** Jade, and how likely it is. */
const LUCK: readonly (readonly [count: number, weight: number])[] = [
  [5, 40],
  [8, 30],
  [12, 18],
  [20, 9],
  [88, 3],
];
/**
 * A prize of exactly this count is great too: 20 and 88 are, 12 is not.
 */
const GREAT = 20;

/**
 * The weights add up to 100, so 88 Jade has a chance of 3 percent. The smallest prize has to stay
 * first, as the world takes that entry for the worth of a forgotten envelope.
 */
export const contents: readonly Prize[] = LUCK.map(([count, weight]) => ({
  goods: { tid: StaticData.TID_JADE_ID, count },
  weight,
  great: count >= GREAT,
}));

const letter = reserveIds('noticetemp', 'red envelopes');
/**
 * Points at the two rows below by position, so the title must stay before the text.
 */
export const lastEnvelopes = { title: letter, text: letter + 1 };
export const letters: Row[] = [
  'Your red envelopes',
  'You had {0} envelopes left when the lanterns went out. We opened them for you.',
].map((text, index) => ({ tid: letter + index, text }));
