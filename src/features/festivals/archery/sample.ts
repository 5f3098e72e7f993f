import { type Row, reserveIds } from '#content/define';
import { StaticData as Known } from '#core/tables/StaticData';
import { Deed } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';

const first = reserveIds('tasktemp', 'archery range');

/** Title, what counts, how often, where it is done, and the arrows. */
const TASKS = [
  ['Win 3 boss fights for the range', Deed.BOSS, 3, way.chapterBoss, 3],
  ['Beat 100 monsters for the range', Deed.KILL, 100, way.road, 2],
  ['Smelt 10 pieces of gear for the range', Deed.SMELT, 10, way.bag, 2],
] as const;

export const arrowTasks: Row[] = TASKS.map(([title, type, maxValue, p4, p1], index) => ({
  tid: first + index,
  title,
  taskType: 0,
  type,
  maxValue,
  p1,
  p4,
  st: index + 1,
}));

export const LAYERS = 5;

const { TID_GOODS_1, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO, TID_GOLD_ID, TID_JADE_ID } = Known;

/** What a box of a quality may hold. The ranges further out are richer. */
const contents: Record<number, (layer: number) => string> = {
  3: (layer) => `${TID_GOODS_2},${2 + layer}|${TID_GOLD_ID},${1500 * layer}|${TID_GOODS_1},${1 + layer}`,
  4: (layer) => `${Known.IMM_41},${layer}|${Known.TID_MOUNT},${1 + layer}|${TID_JADE_ID},${4 + 2 * layer}`,
  5: (layer) => `${ENCHANT_STONE},${layer}|${Known.IMM_43},${1 + layer}|${TID_JADE_ID},${15 + 5 * layer}`,
  6: (layer) =>
    `${TID_STAR_1},${layer}|${EUQIP_EVO},${layer}|${ENCHANT_STONE},${2 * layer}|${TID_JADE_ID},${40 + 20 * layer}|${Known.IMM_45},${2 * layer}`,
};

export const boxContents: Record<string, string> = Object.fromEntries(
  Array.from({ length: LAYERS }, (_, index) => index + 1).flatMap((layer) =>
    Object.entries(contents).map(([quality, goods]) => [`598_${layer}_${quality}`, goods(layer)]),
  ),
);

/** By quality: how fast it falls, and whether it is caught instead of opened. The lists say how often each comes. */
export const boxes = [
  { quality: 3, speed: 2 },
  { quality: 3, speed: 3 },
  { quality: 4, speed: 3 },
  { quality: 4, speed: 4 },
  { quality: 5, speed: 4, held: true },
  { quality: 6, speed: 6, held: true },
] as const;
