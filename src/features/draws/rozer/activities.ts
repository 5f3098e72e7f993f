import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { isAward, layerOf } from './layers.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    southRelicLotto: FunnyVo | null;
  }
}

/** A dive into the abyss, layer by layer. */
export const abyss: Activity = {
  type: 31191,
  slot: 'southRelicLotto',
  page: () => import('./RozerLuckView.ts'),
  dot: () => isAbyssLit(),
};

/** How far the player has dived. */
export function diveOf({ actData, p4, p5 }: FunnyVo) {
  const { p1: layer = 1, p2: taken = 0, p3 = 0, p4: score = 0 } = actData;
  const prices = parseNotation(p4, 'numbers');
  return {
    layer,
    /** The layer has nothing more to give: the next one has to be opened, or all begins again. */
    isDone: p3 > 0,
    isLast: layer >= prices.length,
    price: prices[layer - 1] ?? 0,
    score: Number(score),
    /** The luck that brings the next gift. */
    goal: (Number(p5) || 1) * (taken + 1),
  };
}

/** Tickets for one draw and for ten. */
export const needsOf = ({ p2, p3 }: FunnyVo): [one: number, ten: number] => [
  Number(p2) || 1,
  Number(p3) || 10,
];

/** What lies on the layer that one looks at: after the last prize of one that is the next. */
export function cellsOf(record: FunnyVo): FunnyBagData[] {
  const { layer, isDone, isLast } = diveOf(record);
  const shown = isDone && !isLast ? layer + 1 : layer;
  return record.bagList
    .filter((bag) => layerOf(bag) === shown && !isAward(bag))
    .sort((a, b) => (a.conditionList[0].p1 ?? 0) - (b.conditionList[0].p1 ?? 0));
}

/** A draw that is paid for, or the gift for luck. */
export function isAbyssLit(): boolean {
  const record = App.funny.southRelicLotto;
  if (!record?.isExist) return false;
  const { isDone, score, goal } = diveOf(record);
  return (
    score >= goal || (record.isProcessing && !isDone && App.funny.rozErLuckItemNum >= needsOf(record)[0])
  );
}
