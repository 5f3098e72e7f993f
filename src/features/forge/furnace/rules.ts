import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { Bag } from '#core/goods/bags';
import { StaticData } from '#core/tables/StaticData';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { SLOTS } from '../core/slots.ts';
import { compounds, EQUIPMENT, isCompoundDue, isOutgrown, resolvables } from './recipes.ts';

/** From a slot of the gear to that of the god suit. */
export const TO_COLOUR = 10;

/** Whether the first god piece for a slot can be made. */
export const canCompose = (slot: number): boolean =>
  !App.goods.getGoodsListByBagAndType(Bag.COLOR_EQUIPMENT, slot + TO_COLOUR).length &&
  RedPointUtils.checkComposeiteByType(slot);

/** Gear of the reborn is no good for the furnace. Where it fills the bag, it is time to take apart what the player has outgrown. */
export const isCrowded = (): boolean =>
  App.player.emptyEquipBagSize <= StaticData.CHECK_BAG_SIZE && resolvables(EQUIPMENT).some(isOutgrown);

export const furnaceRules: Partial<RedPointRules> = {
  checkForgeRedPoint: () => standing.chapter() >= StaticData.FORGE_CH && SLOTS.some(canCompose),
  CheckCompoundRedPoint: (tab) => compounds(tab + 1).some(isCompoundDue),
};
