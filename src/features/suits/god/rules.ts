/*
 * Decides when the red dots of the god suit light up, from the goods held, from canRaise and from
 * the masters' state. isSpare serves the dot for taking pieces apart; the other rules look at a
 * single slot or at all of them. Conditions are joined by "or", so one reason is enough.
 */
import { App } from '#core/App';
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { Bag } from '#core/goods/bags';
import { canRaise } from '#core/growth/raiseState';
import type { ComposeTemp } from '#core/tables/templates';
import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { COLOUR_SLOTS } from '../../forge/core/slots.ts';
import { EQUIPMENT, resolvables } from '../../forge/furnace/recipes.ts';
import { godCasting } from './growth.ts';
import { godPieces } from './pieces.ts';

const isMasterDue = (key: string) => RedPointUtils.updateRedHandler(key);

/** A piece that can be taken apart and is no better than the worn one. Better ones may wait for a rebirth. */
const isSpare = ({ nmat }: ComposeTemp): boolean => {
  const slot = GoodsTemplate.sonType(nmat);
  if (!COLOUR_SLOTS.includes(slot)) return false;
  // The recipe has to match a piece really held in the main bag, and one copy that doesn't beat
  // the worn piece is enough.
  const pieces = App.goods.getGoodsListByBagAndType(Bag.MAIN, slot);
  return pieces.some((piece) => piece.tid === nmat && !App.goods.compareWearEquip(piece));
};

export const godRules: Partial<RedPointRules> = {
  checkResolveColorEqui: () => resolvables(EQUIPMENT).some(isSpare),
  checkCombineRedPoint: () =>
    isMasterDue(UpgradeAttrSonType.SUIT_MASTER) ||
    COLOUR_SLOTS.some((slot) => canRaise(godPieces, slot) || !!App.goods.searchMoreEquip(slot)),
  checkGodCombineRedPoint: () => RedPointUtils.checkAllgodSuitCast(),
  checkgodSuitCast: (slot) =>
    isMasterDue(UpgradeAttrSonType.GODSUITCAST_MASTER) || canRaise(godCasting, slot),
  checkAllgodSuitCast: () =>
    isMasterDue(UpgradeAttrSonType.GODSUITCAST_MASTER) ||
    COLOUR_SLOTS.some((slot) => canRaise(godCasting, slot)),
  // Leaves out the master, unlike checkgodSuitCast: a due master would otherwise mark every slot
  // alike.
  checkGodPartRedPoint: (slot) => canRaise(godCasting, slot),
};
