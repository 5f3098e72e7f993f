import { type Row, reserveIds } from '#content/define';
import { StaticData as Known } from '#core/tables/StaticData';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { Preview, TRAIL_PREVIEW } from './returns.ts';

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;
const { IMM_41, IMM_43, IMM_45, TID_MOUNT, TID_FASHION_ID } = Known;

/** Whoever was away for so many days is a returning player, and of which level. */
export const ABSENCES = [7, 15, 30, 60];
export const LEVELS = ABSENCES.map((_, index) => index + 1);

/** Log-ins that are rewarded, and the days within which they count. */
export const DAYS = 7;
export const LASTS = 10;

/** Currency units that are paid in this time, each with the number of its reward. */
export const amounts = [
  [6, 1],
  [30, 2],
  [98, 3],
  [198, 4],
  [328, 5],
];

/** For whoever says where it can be sent. */
export const comebackGift = `${TID_JADE_ID},100|${TID_GOODS_2},20`;

/** Boxes of the tasks: their numbers, and how many it takes. */
export const boxes = [
  [1, 3],
  [2, 6],
  [3, 10],
];

/** Number, price, tag. The first is a present. */
export const packs = [
  [1, 0, 0],
  [2, 6, 5],
  [3, 30, 4],
  [4, 68, 3],
];

const dayGoods = (level: number): string[] => [
  `${TID_JADE_ID},${60 + 40 * level}|${TID_GOLD_ID},${20000 * level}`,
  `${TID_GOODS_2},${20 * level}|${TID_GOODS_1},${5 * level}`,
  `${IMM_41},${6 * level}|${IMM_43},${2 * level}`,
  `${ENCHANT_STONE},${3 * level}|${TID_MOUNT},${10 * level}`,
  `${TID_JADE_ID},${100 + 50 * level}|${TID_FASHION_ID},${5 * level}`,
  `${TID_STAR_1},${2 * level}|${IMM_45},${3 * level}`,
  `${TID_JADE_ID},${200 + 100 * level}|${EUQIP_EVO},${5 * level}`,
];

const amountGoods = [
  `${TID_GOODS_2},40|${TID_JADE_ID},60`,
  `${ENCHANT_STONE},8|${TID_JADE_ID},150`,
  `${TID_STAR_1},8|${TID_MOUNT},60`,
  `${EUQIP_EVO},12|${IMM_45},30`,
  `${TID_STAR_1},20|${EUQIP_EVO},25`,
];

const packGoods = [
  `${TID_GOLD_ID},50000|${TID_GOODS_2},20`,
  `${TID_JADE_ID},120|${ENCHANT_STONE},5`,
  `${TID_JADE_ID},600|${TID_STAR_1},6`,
  `${TID_JADE_ID},1400|${EUQIP_EVO},15`,
];

/** What the fox has buried, with how often she finds it. */
export const buried: readonly (readonly [goods: string, weight: number])[] = [
  [`${TID_JADE_ID},888`, 2],
  [`${TID_GOLD_ID},30000`, 16],
  [`${TID_GOODS_2},25`, 16],
  [`${IMM_41},8`, 14],
  [`${TID_JADE_ID},100`, 12],
  [`${ENCHANT_STONE},5`, 12],
  [`${TID_MOUNT},15`, 12],
  [`${TID_STAR_1},4`, 8],
  [`${IMM_43},5`, 12],
  [`${EUQIP_EVO},4`, 8],
];

const boxGoods = (level: number): string[] => [
  `${TID_GOODS_2},${15 * level}|${TID_JADE_ID},${30 * level}`,
  `${ENCHANT_STONE},${2 * level}|${TID_JADE_ID},${60 * level}`,
  `${TID_STAR_1},${2 * level}|${TID_JADE_ID},${120 * level}`,
];

const first = reserveIds('tasktemp', 'returning players');

/** What counts, where it is done, how often, and what each step brings. */
const TASKS = [
  ['Win {} boss fights', Deed.BOSS, way.chapterBoss, [2, 6, 15], TID_GOODS_1, 4],
  ['Defeat {} foes', Deed.KILL, way.road, [50, 200, 600], TID_GOODS_2, 8],
  ['Smelt {} pieces of gear', Deed.SMELT, way.bag, [5, 20, 50], IMM_41, 2],
  ['Clear {} stages of the road', Deed.STAGE, way.road, [5, 20, 60], TID_MOUNT, 4],
] as const;

const steps = TASKS.flatMap(([title, type, p4, counts, goods, count]) =>
  counts.map((maxValue, step) => ({
    title: title.replace('{}', String(maxValue)),
    type,
    maxValue,
    p4,
    goods: `${goods},${count * (step + 1)}`,
  })),
);

const taskPreview = (level: number, step: number) => `1226_return${level}_${step + 1}`;

/** Each level has tasks of its own, `p1`. */
export const tasks: Row[] = LEVELS.flatMap((level) =>
  steps.map(({ goods, ...task }, step) => ({
    tid: first + (level - 1) * steps.length + step,
    taskType: 0,
    p1: level,
    ...task,
    p3: taskPreview(level, step),
    st: step + 1,
  })),
);

export const tasksOfLevel = (level: number): number[] =>
  tasks.filter(({ p1 }) => p1 === level).map(({ tid }) => Number(tid));

const numbered = (type: number | string, goods: readonly string[]) =>
  goods.map((one, index) => [`${type}_${index + 1}`, one] as const);

export const previews: Record<string, string> = Object.fromEntries([
  ...LEVELS.flatMap((level) => [
    ...numbered(`${Preview.DAY}_${level}`, dayGoods(level)),
    ...numbered(538 + level, boxGoods(level)),
    ...steps.map(({ goods }, step) => [taskPreview(level, step), goods] as const),
  ]),
  ...numbered(Preview.CHARGE, amountGoods),
  ...numbered(Preview.PACK, packGoods),
  [TRAIL_PREVIEW, buried.map(([goods]) => goods).join('|')],
]);
