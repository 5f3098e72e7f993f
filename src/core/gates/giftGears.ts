import { TemplateManager } from '../data/TemplateManager.ts';
import { ConfigConst } from '../tables/ConfigConst.ts';

export const GIFT_SWITCH = 1057;

/**
 * The lists of the gears of a stage, by the edition of the gift that brought them, and what their goods are called. The
 * last that fits counts.
 */
const GEARS: readonly (readonly [edition: number, stage: number, list: string, goods: number])[] = [
  [1, 0, ConfigConst.RECHARGEGIFT_PREVIEW, 520],
  [1, 1, ConfigConst.RECHARGEGIFT_PREVIEW, 520],
  [2, 2, ConfigConst.RECHARGEGIFT_PREVIEW2, 523],
  [3, 3, ConfigConst.RECHARGEGIFT_PREVIEW3, 524],
  [11, 1, ConfigConst.NEWRECHARGEGIFT_PREVIEW1, 571],
  [12, 2, ConfigConst.NEWRECHARGEGIFT_PREVIEW2, 572],
  [13, 3, ConfigConst.NEWRECHARGEGIFT_PREVIEW3, 573],
];

/** The edition of the recharge gift, which is a number of stages; from 11 on it is the new one. */
export const giftEdition = (): number => TemplateManager.getSwitchObjById(GIFT_SWITCH)?.grade ?? 0;

/** The gears of a stage: the setting with their list, and the number under which their goods stand. */
export function gearsOf(stage: number, edition = giftEdition()): { list: string; goods: number } | undefined {
  const found = GEARS.findLast(([from, of]) => edition >= from && stage === of);
  return found && { list: found[2], goods: found[3] };
}
