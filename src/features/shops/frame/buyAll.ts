/*
 * Asks the player before everything affordable among some goods is bought at once. The basket is
 * summed up by kind of money, a fitting question is chosen, and the caller's buy is handed to the
 * dialog. With nothing to buy there is just a tip.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { costText } from '#core/goods/costText';
import type { Amount } from '#core/goods/enough';
import { type Purchase, priceOf } from '#core/shop/rules';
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
  // The second basket is filled as if money had no end, so its pieces are all that is left. If 3
  // of 8 can be paid for, the player is told both numbers.
  const [bought, left] = [basket, App.shop.basketOf(goods, () => Number.POSITIVE_INFINITY)].map(piecesIn);
  const costs = costsOf(basket);
  const text = bought < left ? partly(bought, left, costs) : question(costs);
  Alert.show(text, null, null, buy);
}

const piecesIn = (basket: readonly Purchase[]) => basket.reduce((sum, { count }) => sum + count, 0);

/** What a purchase costs, by its money. */
function costsOf(basket: readonly Purchase[]): Amount[] {
  const sums = new Map<number, number>();
  for (const { goods, count } of basket) {
    const { tid, count: price } = priceOf(goods);
    sums.set(tid, (sums.get(tid) ?? 0) + price * count);
  }
  const costs = [...sums].map(([tid, count]) => ({ tid, count }));
  // Drops moneys that cost nothing, but keeps one entry if all are free, because question reads
  // costs[0].
  const paid = costs.filter(({ count }) => count > 0);
  return paid.length ? paid : costs.slice(0, 1);
}

const named = (costs: readonly Amount[]) => costs.map(costText).join(', ');

const partly = (bought: number, left: number, costs: readonly Amount[]) =>
  Language.getString('market_all_some', bought, left, named(costs));

function question(costs: readonly Amount[]): string {
  const [jade = 0, gold = 0] = [StaticData.TID_JADE_ID, StaticData.TID_POINT_ID].map(
    (money) => costs.find(({ tid }) => tid === money)?.count,
  );
  // True when some cost is neither jade nor gold, or when all is free. Jade with a third money
  // gives 2 > 1 and the general text; a single cost of 0 gives 1 > 0 and the text of shop66.
  if (costs.length > Number(jade > 0) + Number(gold > 0))
    return costs[0].count ? Language.getString('market_all_for', named(costs)) : Language.getString('shop66');
  if (jade > 0 && gold > 0) return Language.getString('shop65', jade, gold);
  return gold > 0 ? Language.getString('shop64', gold) : Language.getString('shop63', jade);
}
