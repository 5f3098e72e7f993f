import type { ShopTemp } from '../tables/templates.ts';

type Limits = Pick<ShopTemp, 'smbc' | 'dmbc' | 'wmbc' | 'mmbc' | 'buyCount'>;

const UNLIMITED = 999;

/** What a shop's goods have when nothing is said, and the rules for discounts and limits. */
export class ShopGoodsInfo {
  needminfairy = 0;
  condition = '';
  buyCount = 0;
  nminvip = 0;

  /** Also for goods that say nothing of a price reduced. */
  static isDiscount({ discount = 0 }: Pick<ShopTemp, 'discount'>): boolean {
    return discount < 100;
  }

  /** How many may be bought: ever, a day, a week or a month, whichever counts; 0 without a limit. */
  static limitCount({ smbc, dmbc, wmbc, mmbc }: Limits): number {
    return smbc || dmbc || wmbc || mmbc || 0;
  }

  static isLimit(goods: Limits): boolean {
    return ShopGoodsInfo.limitCount(goods) > 0;
  }

  /** How many are left; everything up to 0 is sold out. */
  static canBuyCount(goods: Limits): number {
    const limit = ShopGoodsInfo.limitCount(goods);
    return limit > 0 ? limit - (goods.buyCount ?? 0) : UNLIMITED;
  }

  static limitCountOne(goods: Limits): number {
    return ShopGoodsInfo.limitCount(goods);
  }

  static canBuyCountOne(goods: Limits): number {
    return ShopGoodsInfo.canBuyCount(goods);
  }
}
