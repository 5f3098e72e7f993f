import { type Row, reserveIds } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { CHAT_JUMP } from './jumps.ts';

/** From this chapter on players hear of the cards. */
export const CHAPTER = 8;

const first = reserveIds('tasktemp', 'cards of the mice');

/** What only the chat hears of. */
const CHAT = 10_004;

const TASKS = [
  ['Win 5 boss fights for the mice', Deed.BOSS, 5, way.chapterBoss, 20],
  ['Beat 200 monsters for the mice', Deed.KILL, 200, way.road, 10],
  ['Smelt 15 pieces of gear for the mice', Deed.SMELT, 15, way.bag, 10],
] as const;

export const brandTasks: Row[] = [
  ...TASKS.map(([title, type, maxValue, p4, p1], index) => ({
    tid: first + index,
    title,
    taskType: 0,
    type,
    maxValue,
    p1,
    p4,
    st: index + 1,
  })),
  {
    tid: StaticData.FIRST_CHAT,
    title: 'Say hello to somebody',
    taskType: 0,
    type: CHAT,
    maxValue: 1,
    p1: 10,
    p4: CHAT_JUMP,
    st: 4,
  },
];

const { TID_GOLD_ID: GOLD, TID_JADE_ID: JADE, TID_GOODS_1: STONES, TID_GOODS_2: PILLS } = StaticData;

/** What lies under the cards, each once. */
export const PRIZES: readonly (readonly [tid: number, count: number])[] = [
  [GOLD, 5000],
  [GOLD, 10_000],
  [GOLD, 20_000],
  [PILLS, 3],
  [PILLS, 6],
  [PILLS, 12],
  [STONES, 4],
  [STONES, 8],
  [JADE, 10],
  [JADE, 20],
  [JADE, 50],
  [JADE, 150],
];

/** What each day brings to all, and to VIPs of a grade. */
export const LOGINS = [
  [`${PILLS},3`, `${JADE},10`],
  [`${GOLD},10000`, `${PILLS},6`],
  [`${STONES},5`, `${JADE},20`],
  [`${PILLS},6`, `${STONES},10`],
  [`${JADE},60|500100002,1`, `${JADE},80`],
] as const;
export const LOGIN_VIP = 2;

/** What the granary gives for an amount. */
export const GRAIN = [
  [6, `${JADE},60|${PILLS},5`],
  [30, `${JADE},150|${STONES},10`],
  [98, `${JADE},300|500100003,1`],
  [198, `${JADE},600|500100003,2|${GOLD},100000`],
] as const;
