import type { GoodsInfo } from '../data/GoodsInfo.ts';
import { CondHelp } from '../gates/CondHelp.ts';
import { standing } from '../gates/standing.ts';
import type { ItemTemp } from '../tables/templates.ts';
import { keyOf } from './boxKind.ts';
import { heldCount } from './held.ts';

const BOX = 5;
/** Boxes that open elsewhere. */
const KEPT = 5009;
/** Boxes of which the player is reminded. */
const REMINDS = 2;

/** Whether the player is as far as a box asks: by the condition that it names, or else by the VIP grade. */
export function passesBox({ p3, p4 }: Pick<ItemTemp, 'p3' | 'p4'>, count = 1): boolean {
  const [kind, value] = [Number(p3) || 0, Number(p4) || 0];
  return value ? CondHelp.isFinish(kind, value, count) : standing.vip() >= kind;
}

/** Whether a box in the bag can be opened now: its key is there, and the player is as far as it asks. */
export function canOpenBox(goods: GoodsInfo | null | undefined): boolean {
  if (!goods?.templateInfo || goods.masterType !== BOX || goods.sonType === KEPT) return false;
  const { p2, p5, p8 } = goods.templateInfo;
  const key = Number(p2) || 0;
  const hasKey = key <= 0 || heldCount(key) > 0;
  return hasKey && passesBox(goods.templateInfo) && Number(p8) === REMINDS && !!p5;
}

/** Whether the player has all that opens a box, also one of which nobody reminds him. */
export function opensNow({ masterType, sonType, templateInfo }: GoodsInfo): boolean {
  if (!templateInfo || masterType !== BOX || sonType === KEPT) return false;
  const key = keyOf(templateInfo);
  return (!key || heldCount(key) > 0) && passesBox(templateInfo);
}

/** Whether the bag reminds the player of a box: its key is there, or so many boxes as some ask for. */
export function isBoxDue(box: GoodsInfo): boolean {
  if (box.masterType !== BOX) return false;
  const need = Number(box.templateInfo?.p2) || 0;
  if (keyOf({ p2: need })) return heldCount(need) > 0;
  return need ? heldCount(box.tid) >= need : canOpenBox(box);
}
