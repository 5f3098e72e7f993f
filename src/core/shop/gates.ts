import { App } from '../App.ts';
import { type Gate, gate } from '../gates/passes.ts';
import { realmName } from '../gates/realmName.ts';
import { standing } from '../gates/standing.ts';
import type { ShopTemp } from '../tables/templates.ts';
import type { TextKey } from '../text/TextTable.ts';
import { conditionOf } from './rules.ts';
import { ShopGoodsInfo } from './ShopGoodsInfo.ts';
import { buyer } from './ShopManager.ts';

/** Money that pays for more than the goods of one shop. */
const COMMON = [1, 2, 6];

const REALM = 2;
const texts: Record<number, TextKey | undefined> = { 1: 'public143', [REALM]: 'public144', 13: 'vipshop_11' };

/** The condition that some goods have. */
export function conditionGate(goods: ShopTemp): Gate | false {
  const [kind, need] = conditionOf(goods) ?? [0, 0];
  const told = kind === REALM ? realmName(need) : need;
  return kind > 0 && gate(() => buyer.reached(kind) >= need, texts[kind] ?? 'food15', told);
}

/** What stands between the player and goods of a shop, beside their price. */
export function shopGates(goods: ShopTemp): (Gate | false)[] {
  const { nminvip = 0 } = goods;
  return [
    conditionGate(goods),
    gate(() => standing.vip() >= nminvip, 'shop32', nminvip),
    gate(() => ShopGoodsInfo.canBuyCount(goods) > 0, '34'),
  ];
}

/** Goods that a red dot may point at: they are free, or their money is good for nothing else. */
export function isBargain(goods: ShopTemp): boolean {
  const isLit = !goods.price || !COMMON.includes(goods.moneytype);
  return isLit && App.shop.basketOf([goods]).length > 0;
}
