/*
 * Holds the sample data for lessons between mentor and pupil: the daily tasks, the growth each
 * stage takes, and the goods inside every gift box. All of it is computed once, when the module
 * loads. Goods are kept as plain text, built by one small helper, and looked up by box key.
 */
import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { Box } from '../protocol.ts';
import { TEA_TASK } from '../tea.ts';

const { TID_JADE_ID, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE } = StaticData;

/**
 * Rows take their tid by position from here on, so the third task gets first + 2 and an st of 3.
 * Reordering the list changes both.
 */
const first = reserveIds('tasktemp', 'pupils');

/** Title, what counts, how much of it, how often in a day, the growth it brings, and where it is done. */
export const pupilTasks: Row[] = (
  [
    ['Offer your mentor tea', TEA_TASK, 1, 1, 20, undefined],
    ['Win 3 boss fights', Deed.BOSS, 3, 2, 15, way.chapterBoss],
    ['Defeat 100 foes', Deed.KILL, 100, 2, 15, way.road],
    ['Smelt 10 pieces of gear', Deed.SMELT, 10, 1, 15, way.bag],
    ['Strengthen your gear 3 times', Deed.STRENGTHEN, 3, 1, 20, way.forge],
  ] as const
).map(([title, type, maxValue, repeatMax, p1, p4], index) => ({
  tid: first + index,
  title,
  taskType: 0,
  type,
  maxValue,
  repeatMax,
  p1,
  p4,
  st: index + 1,
}));

/** The growth that each stage takes. */
const STAGES = [100, 300, 600, 1000];
/**
 * Gives pairs of needed growth and stage number: [100, 1], [300, 2], [600, 3], [1000, 4].
 */
export const stages = STAGES.map((need, index) => [need, index + 1] as const);

/**
 * The inner join puts a comma between id and count, the outer one a bar between pairs: 30 of a and
 * 10 of b become "a,30|b,10".
 */
const goods = (...amounts: readonly (readonly [tid: number, count: number])[]) =>
  amounts.map((amount) => amount.join()).join('|');

/** What a pupil takes along into the world. */
export const GRADUATION_GIFT = `${Box.GRADUATION}_1`;

/**
 * Stage keys end in 1 to 4, the same numbers that stages carries.
 */
export const previews: Record<string, string> = {
  [`${Box.STUDENT_STAGE}_1`]: goods([TID_JADE_ID, 30], [TID_GOODS_2, 10]),
  [`${Box.STUDENT_STAGE}_2`]: goods([TID_JADE_ID, 50], [ENCHANT_STONE, 3]),
  [`${Box.STUDENT_STAGE}_3`]: goods([TID_JADE_ID, 80], [TID_GOODS_2, 30]),
  [`${Box.STUDENT_STAGE}_4`]: goods([TID_JADE_ID, 120], [TID_STAR_1, 1]),
  [`${Box.TEACHER_STAGE}_1`]: goods([TID_JADE_ID, 15], [TID_GOODS_2, 5]),
  [`${Box.TEACHER_STAGE}_2`]: goods([TID_JADE_ID, 25], [ENCHANT_STONE, 1]),
  [`${Box.TEACHER_STAGE}_3`]: goods([TID_JADE_ID, 40], [TID_GOODS_2, 15]),
  [`${Box.TEACHER_STAGE}_4`]: goods([TID_JADE_ID, 60], [ENCHANT_STONE, 2]),
  [`${Box.GRADUATION}_0`]: goods([TID_JADE_ID, 80], [TID_GOODS_2, 20], [TID_STAR_1, 1]),
  [GRADUATION_GIFT]: goods([TID_JADE_ID, 200], [TID_GOODS_2, 50], [TID_STAR_1, 2]),
};

/** In return for a cup of tea. */
export const TEA_GOODS = goods([StaticData.TID_GOLD_ID, 2000], [TID_GOODS_2, 2]);
