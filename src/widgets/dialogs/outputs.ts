import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { contributedTable } from '#core/contributions';
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { TemplateManager } from '#core/data/TemplateManager';
import { isReduced } from '#core/gates/isReduced';
import type { Gate } from '#core/gates/passes';
import { enough } from '#core/goods/enough';
import { shopGates } from '#core/shop/gates';
import { ShopGoodsInfo } from '#core/shop/ShopGoodsInfo';
import { ShopMsgProxy } from '#core/shop/ShopMsgProxy';
import { StaticData } from '#core/tables/StaticData';
import { resources } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { UnitPrice } from './CountPicker.ts';

/** A way to earn goods. */
export interface Way {
  name: string;
  /** What the player must have reached: a chapter, or without one a rebirth. */
  chapter?: number;
  turnupGrade?: number;
  /** The screen or tab that it leads to, with the number of a tab or all that the screen opens with. */
  frame?: string;
  tab?: number | readonly unknown[];
  /** Leads by the kind of an operation in place of a screen. */
  skipType?: number;
  /** Only for members of a family. */
  needfamily?: boolean | number;
}

/** Where goods come from. */
export interface Output {
  desc?: string;
  way?: readonly Way[];
  /** Sold by a shop under this id, at this price. */
  shopid?: number;
  price?: number;
}

/** What the popup sells. */
export interface Offer {
  price: UnitPrice;
  /** Goods in one purchase. */
  bundle: number;
  /** How many purchases are left, where a shop limits them. */
  left?: number;
  gates?: readonly (Gate | false)[];
  buy(count: number): void;
}

/** Where goods come from; nothing when no way leads there, and nobody sells them. */
export function outputOf(tid: number): Output | undefined {
  const table = isReduced() ? {} : resources.get<Record<number, Output>>('output_json');
  if (!table) return undefined;
  const { name, outsrc } = TemplateManager.getGoodsTempsById(tid) ?? {};
  const told = isReduced() ? [] : GoodsTemplate.gotoInfo(outsrc);
  if (!table[tid] && !told.length && !exchangePrice(tid)) return undefined;
  return { desc: name, ...table[tid], way: [...told, ...(table[tid]?.way ?? [])] };
}

export function offerOf(tid: number, { shopid, price = 0 }: Output): Offer | undefined {
  if (shopid) {
    if (contributedTable('useless')[tid]?.()) return undefined;
    const goods = App.shop.getShopGoodsByShopId(shopid);
    const money = IconManager.getTidByMoneyType(goods?.moneytype ?? 0) ?? StaticData.TID_JADE_ID;
    const buy = (count: number) => ShopMsgProxy.sendShopBuyGoods(shopid, count);
    const offer = { price: { tid: money, count: price }, bundle: goods?.count || 1, buy };
    if (!goods) return offer;
    const left = ShopGoodsInfo.isLimit(goods) ? ShopGoodsInfo.canBuyCount(goods) : undefined;
    return { ...offer, left, gates: shopGates(goods) };
  }
  const unit = exchangePrice(tid);
  if (!unit) return undefined;
  const kind = unit.tid === StaticData.TID_POINT_ID ? 1 : 2;
  return {
    price: unit,
    bundle: 1,
    buy: (count) => CommonMsgProxy.conversionGoods(unit.count * count, tid, kind),
  };
}

/** In points while the player has enough for one, else in jade. What has no price in one of them costs the other. */
function exchangePrice(tid: number): UnitPrice | undefined {
  const [, inPoints = 0, inJade = 0] =
    App.config.getDataByName('EXCHANGE_MATERIAL')?.find(([id]) => id === tid) ?? [];
  const points = { tid: StaticData.TID_POINT_ID, count: inPoints };
  const jade = { tid: StaticData.TID_JADE_ID, count: inJade };
  return (
    [points, jade].find((price) => price.count > 0 && enough(price)) ??
    [jade, points].find((price) => price.count > 0)
  );
}
