import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { priceOf } from '#core/shop/rules';
import { StaticData } from '#core/tables/StaticData';
import type { ShopTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { Alert } from '#widgets/dialogs/Alert';

/** Names the price before one press buys all that is left of these goods and that the money lasts for. */
export function askBuyAll(goods: readonly ShopTemp[], buy: () => void): void {
  const basket = App.shop.basketOf(goods);
  if (!basket.length) {
    msgTip(Language.getString('vipshop_14'));
    return;
  }
  const total = (money: number) =>
    basket
      .filter((one) => priceOf(one.goods).tid === money)
      .reduce((sum, one) => sum + one.goods.price * one.count, 0);
  Alert.show(question(total(StaticData.TID_JADE_ID), total(StaticData.TID_POINT_ID)), null, null, buy);
}

function question(jade: number, gold: number): string {
  if (jade > 0 && gold > 0) return Language.getString('shop65', jade, gold);
  if (gold > 0) return Language.getString('shop64', gold);
  return jade > 0 ? Language.getString('shop63', jade) : Language.getString('shop66');
}
