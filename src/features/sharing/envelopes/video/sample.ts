/*
 * Makes the sample data of the video event: its tasks, what they pay, the prizes on show and the
 * gifts for sale. A task and its reward meet by id alone. Both count up from `first` by their
 * place in `TASKS`, so the two must go on using the same order.
 */
import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { REWARDS } from './activity.ts';

const { TID_GOODS_2, TID_HORN_ID, TID_JADE_ID, ENCHANT_STONE, TID_STAR_1, EUQIP_EVO } = StaticData;

const first = reserveIds('tasktemp', 'share video');

/** Title, what counts, how often, where it is done, and what it brings. */
const TASKS = [
  ['Share the game', Deed.SHARE, 1, way.sharing, `${TID_HORN_ID},1`],
  ['Win 10 boss fights', Deed.BOSS, 10, way.chapterBoss, `${TID_GOODS_2},5`],
  ['Share the game 5 times', Deed.SHARE, 5, way.sharing, `${TID_JADE_ID},20`],
  ['Cast 20 great arts', Deed.BIG_SKILL, 20, way.road, `${ENCHANT_STONE},1`],
] as const;

export const videoTasks: Row[] = TASKS.map(([title, type, maxValue, p4], index) => ({
  tid: first + index,
  title,
  taskType: 0,
  type,
  maxValue,
  p4,
  st: index + 1,
}));

/** The best prizes have a label. */
export const PRIZES = 'video_prizes';
/**
 * The key joins `REWARDS` and the task's id: if `first` were 100, the second task would pay what
 * stands under `629_101`. In the prize line a third field is the number of the label, and goods
 * without one get none.
 */
export const videoRewards: Record<string, string> = {
  ...Object.fromEntries(TASKS.map(([, , , , reward], index) => [`${REWARDS}_${first + index}`, reward])),
  [PRIZES]: `${ENCHANT_STONE},1,2|${TID_JADE_ID},20,3|${TID_GOODS_2},5|${TID_HORN_ID},1`,
};

/** Prices, goods, and how often. */
export const GIFTS: readonly (readonly [price: number, goods: string, times: number])[] = [
  [6, `${TID_JADE_ID},60|${TID_HORN_ID},2`, 3],
  [30, `${TID_JADE_ID},300|${TID_STAR_1},1`, 2],
  [68, `${TID_JADE_ID},680|${EUQIP_EVO},3|${TID_STAR_1},2`, 1],
];
