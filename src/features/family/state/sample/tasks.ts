import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { GIVING } from '../protocol.ts';

const first = reserveIds('tasktemp', 'family');

/** Title, what counts, how much of it, where it is done, and the contribution that it brings. */
const TASKS = [
  ['Defeat 200 foes for the family', Deed.KILL, 200, way.road, 20],
  ['Win 5 boss fights for the family', Deed.BOSS, 5, way.chapterBoss, 30],
  ['Smelt 20 pieces of gear for its forge', Deed.SMELT, 20, way.bag, 25],
  ['Offer something at the altar', GIVING, 1, way.altar, 25],
] as const;

export const familyTasks: (Row & { tid: number })[] = TASKS.map(
  ([title, type, maxValue, p4, worth], index) => ({
    tid: first + index,
    title,
    type,
    maxValue,
    p4,
    taskType: 0,
    p1: worth,
  }),
);

export const taskIds = familyTasks.map(({ tid }) => tid);

/** Besides contribution each of them brings these. */
export const TASK_GOODS = { tid: StaticData.TID_GOODS_104001601, count: 15 } as const;
