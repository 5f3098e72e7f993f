import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import type { BagRecord } from '#activities/records';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { GEvent } from '#core/tables/GEvent';

/** How far the ranges are open, and the boxes opened on each, by `htc_1` and so on. */
export type ArcheryInfo = { stage?: number } & Partial<Record<`htc_${number}`, number>>;

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    archeryVo: FunnyVo | null;
    archeryInfo: ArcheryInfo;
  }
}

/** Seconds until a box that was caught can be opened. */
export const WAIT = 7200;

/** What a request means: an arrow that hit, a box that is opened, an arrow that flew by. */
export const Shot = { HIT: 0, OPEN: 1, MISS: 2 } as const;

/**
 * Boxes fall, arrows fly. Of the record `p1` are the arrows, `p2` the boxes that can be caught today and `p3` those that
 * were, `p4` the ones that wait ("bag,second|…"), `p5` how many a range can hold.
 */
export const archery: Activity = {
  type: 31423,
  slot: 'archeryVo',
  dot: (record) =>
    (record.isProcessing && (Number(record.p1) || 0) > 0) ||
    boxesOf(record).some(({ time }) => isReady(time)) ||
    hasArrowTask(),
  settleOn: [GEvent.TASK_ARCHERY_UPDATE],
};

export const isReady = (time: number): boolean => App.clock.serverSecond >= time + WAIT;

/** A task is done whose arrows wait. */
export const hasArrowTask = (): boolean =>
  !!App.funny.archeryVo?.isProcessing &&
  Object.values(App.task.archeryTaskDict).some(
    (task) => !!task && !task.isComp && task.pro >= (task.taskTemplate.maxValue ?? 0),
  );

type Bag = Pick<BagRecord, 'conditionList'>;
export const layerOf = ({ conditionList: [first] }: Bag): number => first?.p5 ?? 1;
export const qualityOf = ({ conditionList: [first] }: Bag): number => first?.p1 ?? 3;
/** It isn't opened at once, but caught. */
export const isHeld = ({ conditionList: [first] }: Bag): boolean => first?.value === 1;

/** The boxes that wait, with the second at which they were caught. */
export const boxesOf = ({ p4 }: Pick<FunnyVo, 'p4'>): { bag: number; time: number }[] =>
  parseNotation(p4, 'rows')
    .filter(([bag]) => bag > 0)
    .map(([bag, time = 0]) => ({ bag, time }));

/** What may fall on a range. Boxes that are caught stay away while there is no room for them. */
export function fallingBags(record: FunnyVo, layer: number): FunnyBagData[] {
  const bags = record.bagList.filter((bag) => layerOf(bag) === layer);
  const held = boxesOf(record).filter(({ bag }) => bags.some(({ id }) => id === bag)).length;
  const [most, caught, room] = [record.p2, record.p3, record.p5].map((value) =>
    Math.trunc(Number(value) || 0),
  );
  const canCatch = held < room && most > caught;
  return bags.filter((bag) => canCatch || !isHeld(bag));
}
