import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { enough } from '#core/goods/enough';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { canRise, improves, isNextToRise } from '../core/rules.ts';
import { GOLD_SLOTS, isGoldSlot, NORMAL_SLOTS } from '../core/slots.ts';
import { SYNTHESES } from '../core/synthesis.ts';

const WHEEL = Array.from({ length: NORMAL_SLOTS }, (_, index) => index + 1);
const SLOTS = [...WHEEL, ...GOLD_SLOTS];

/** The server names the open slots of the wheel, and counts the gold ones. */
export const isOpen = (slot: number): boolean =>
  isGoldSlot(slot) ? slot - NORMAL_SLOTS <= App.rune.openGoldRuneNum : slot in App.rune.setRunes;

/** A rune in the bag fills an open slot, or beats the one that is there. */
export function isWaiting(slot: number): boolean {
  if (!isOpen(slot)) return false;
  const rune = App.rune.runeIn(slot);
  if (rune) return RedPointUtils.checkMoreByGoods(rune);
  return isGoldSlot(slot)
    ? RedPointUtils.checkSetGoldRune()
    : App.rune.allRunesList.some((spare) => improves(spare, slot));
}

/** Leftovers strengthen an inlaid rune. What a slot waits for isn't eaten. */
export const isHungry = (rune: GoodsInfo | undefined): boolean =>
  !!rune && isNextToRise(rune) && !SLOTS.some(isWaiting);

export const slotRules: Partial<RedPointRules> = {
  checkRuneRedPoint: () =>
    SLOTS.some(isWaiting) || RedPointUtils.checkRuneChips() || App.rune.inlaidRunes.some(canRise),
  /** Chips suffice for the best that they can become. */
  checkRuneChips: () => enough(SYNTHESES.at(-1)?.cost),
};
