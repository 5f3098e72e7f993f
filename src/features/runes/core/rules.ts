import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { isGoldRune } from '#core/goods/runes';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { risesBy } from './outcomes.ts';
import { byWeakness, gradeOf, isChip, isLocked, kindOf, MOST_MATERIALS } from './runes.ts';
import { GOLD_SLOTS, isGoldSlot } from './slots.ts';

const alike = (a: GoodsInfo, b: GoodsInfo): boolean => isGoldRune(a) === isGoldRune(b);

/** Whether a slot takes a rune: one of its class, of a kind that no other slot of that class holds. */
export function fits(rune: GoodsInfo, slot: number): boolean {
  if (isChip(rune) || isGoldRune(rune) !== isGoldSlot(slot)) return false;
  const same = App.rune.inlaidRunes.find((inlaid) => alike(inlaid, rune) && kindOf(inlaid) === kindOf(rune));
  return !same || same === App.rune.runeIn(slot);
}

/** Whether a rune fills an empty slot, or beats the one that is there. */
export function improves(rune: GoodsInfo, slot: number): boolean {
  return fits(rune, slot) && rune.quality > (App.rune.runeIn(slot)?.quality ?? 0);
}

const spare = () => App.rune.allRunesList;

/** What a rune eats before anything better: chips, and lesser runes that nobody has locked. The weakest come first. */
export const leftoversFor = (rune: GoodsInfo): GoodsInfo[] =>
  spare()
    .filter((one) => isChip(one) || (!isLocked(one) && one.quality < rune.quality))
    .filter(({ id }) => id !== rune.id)
    .sort(byWeakness);

/** Whether leftovers raise a rune by a grade in one go. */
export const canRise = (rune: GoodsInfo): boolean =>
  risesBy(rune, leftoversFor(rune).slice(0, MOST_MATERIALS));

/** Those of the lowest grade eat first: they gain most by a meal, and all grades together open gold slots. */
export const isNextToRise = (rune: GoodsInfo): boolean =>
  canRise(rune) && !App.rune.inlaidRunes.some((other) => gradeOf(other) < gradeOf(rune) && canRise(other));

export const runeRules: Partial<RedPointRules> = {
  /** A rune in the bag beats an inlaid one in its slot. */
  checkMoreByGoods(rune) {
    const kinds = App.rune.inlaidRunes.map(kindOf);
    return spare().some(
      (other) =>
        !isChip(other) &&
        alike(other, rune) &&
        other.quality > rune.quality &&
        (kindOf(other) === kindOf(rune) || !kinds.includes(kindOf(other))),
    );
  },
  allcheckMoreByGoods: () => App.rune.inlaidRunes.some((rune) => runeRules.checkMoreByGoods?.(rune)),

  /** A gold rune waits for a slot: of a kind that no gold slot holds yet. */
  checkSetGoldRune() {
    const filled = GOLD_SLOTS.map((slot) => Number(App.rune.setRunes[slot]) || 0);
    return App.rune.heighRunesList.some((rune) => !filled.includes(kindOf(rune)));
  },

  /** A rune in the bag does better than what is in the slot for which the bag was opened. */
  checkRuneBagItemRedPoint: (rune, _mode, slot) =>
    slot > 0 && App.rune.allRunesList.includes(rune) && improves(rune, slot),
};
