import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';

/** What players throw at the snow man, and what the lights of the feast leave. */
export const SNOWBALL = 310_801_601;
export const WAX = 310_901_601;

/** From this chapter on players hear of both. */
export const CHAPTER = 8;

const first = reserveIds('tasktemp', 'feast of lights');

/** Title, what counts, how often, where it is done, and the points. No two count the same: it names the task. */
const TASKS = [
  ['Win 5 boss fights', Deed.BOSS, 5, way.chapterBoss, 10],
  ['Beat 300 monsters', Deed.KILL, 300, way.road, 10],
  ['Smelt 20 pieces of gear', Deed.SMELT, 20, way.bag, 10],
  ['Strengthen gear 10 times', Deed.STRENGTHEN, 10, way.forge, 15],
  ['Cast 10 great arts', Deed.BIG_SKILL, 10, way.road, 15],
] as const;

const previewOf = (index: number) => `feast_${first + index}`;

export const feastTasks: Row[] = TASKS.map(([title, type, maxValue, p4], index) => ({
  tid: first + index,
  title,
  taskType: 0,
  type,
  maxValue,
  p3: previewOf(index),
  p4,
  st: index + 1,
}));

export const feastPoints: Record<string, string> = Object.fromEntries(
  TASKS.map(([, , , , points], index) => [previewOf(index), `${StaticData.TIPS_GOODS_102401601},${points}`]),
);

export const pointsOf = (tid: number): number => TASKS[tid - first]?.[4] ?? 0;
