import { contributedTable } from '#core/contributions';
import { standing } from '#core/gates/standing';
import { enough } from '#core/goods/enough';
import { canRaise } from '#core/growth/raiseState';
import { StaticData } from '#core/tables/StaticData';
import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';
import { anyRed } from '#redpoint/anyRed';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { forgeMasters } from './masters.ts';
import { pieceRecipe } from './pieceRecipe.ts';

/** Whether a slot can be raised in a way that may not be there yet. */
function rises(way: 'strengthening' | 'stars' | 'perfectStars' | 'casting', slot: number): boolean {
  const growth = contributedTable('growth')[way];
  return !!growth && canRaise(growth, slot);
}

/** What can be done with a slot, by the number of the way. */
const slotRules: Readonly<Record<number, (slot: number) => boolean>> = {
  1: (slot) => rises('strengthening', slot),
  2: (slot) => RedPointUtils.checkOneGemRedPoint(slot),
  4: (slot) => RedPointUtils.checkComposeiteByType(slot),
  5: (slot) => rises('casting', slot),
  7: (slot) => rises('stars', slot) || rises('perfectStars', slot),
};

/** Dots of the whole forge, of its masters, and of what composing can make. */
export const forgeRules: Partial<RedPointRules> = {
  checkStoreRedPoint: () =>
    standing.chapter() >= StaticData.STORE_CH &&
    anyRed(
      'checkIntensifyRedPoint',
      'checkUpstarRedPoint',
      'checkGemRedPoint',
      'checkForgeRedPoint',
      'checkCastSoulRedPoint',
      'checkStoreRedHandler',
      'checkStoreUpRedPoint',
      ['checkSoulRedPoint', 1],
      ['checkSoulRedPoint', 2],
      ['checkSoulRedPoint', 3],
    )(),
  checkStoreRedHandler: anyRed(
    ['updateRedHandler', 'intensifymaster'],
    ['updateRedHandler', 'gemmaster'],
    ['updateRedHandler', 'upstarmaster'],
    'checkStoreEvoRp',
  ),
  checkAllUpStoreRedPoint: (way, slot) => slotRules[way]?.(slot) ?? false,
  updateRedHandler: (key) => canRaise(forgeMasters, UpgradeAttrSonType.ICON_TYPE_Obj[key] ?? 0),
  checkComposeiteByType: (slot) => {
    const { product, material, gates } = pieceRecipe(slot);
    return !!product && gates.every(({ test }) => test()) && enough(material);
  },
};
