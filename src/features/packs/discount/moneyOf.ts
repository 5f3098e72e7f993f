import type { FunnyBagData } from '#activities/FunnyBagData';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';

/** What a bag costs, as its button says. */
export function moneyOf({ conditionList: [price] }: FunnyBagData): string {
  return TolvaneUtil.tranString(TolvaneUtil.moneyText(price?.value ?? 0));
}
