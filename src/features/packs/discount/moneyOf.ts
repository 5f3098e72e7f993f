import type { FunnyBagData } from '#activities/FunnyBagData';
import { Language } from '#core/text/Language';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';

/** What a bag costs, as its button says. */
export function moneyOf({ conditionList: [price] }: FunnyBagData): string {
  const amount = TolvaneUtil.tranMoney(price?.value ?? 0);
  return TolvaneUtil.tranString(Language.getString('recharge_price', amount));
}
