/*
 * Turns the state of one soul into the look of its cell, which is locked only while none of it has
 * been taken and none is held.
 */
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { canRaise } from '#core/growth/raiseState';
import { StaticData } from '#core/tables/StaticData';
import { IconManager } from '#widgets/base/IconManager';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { souls } from './casting.ts';

/** A soul with how much of it the player has taken. */
export function soulLook(soul: number): CellLook {
  const tid = StaticData.THREE_SOUL_ID[soul - 1];
  const eaten = souls.grade(App.store, soul);
  // A grade of zero becomes an empty text, so an untouched soul shows no number.
  return {
    icon: IconManager.getGoodsSmallIconSrc(tid),
    quality: 6,
    locked: !eaten && !heldCount(tid),
    grade: eaten || '',
    dot: canRaise(souls, soul),
  };
}
