/*
 * Decides from the present state of App.exclusive and App.shop whether cards or shop get a red
 * dot. The rule for all cards asks the one for a group, and only while the feature's switch is
 * open.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isBargain } from '#core/shop/gates';
import { ShopType } from '#core/shop/rules';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';

export const exclusiveRules: Partial<RedPointRules> = {
  // A group without cards gives an empty list and so no dot.
  checkExclusiveItemRed: (group) => App.exclusive.getP1ExclusiveVoS(group).some(({ isRed }) => isRed),
  checkExclusiveRed: () =>
    SwitchHelps.openExclusiveframe.isOpen() &&
    Object.keys(App.exclusive.allDict).some((group) => RedPointUtils.checkExclusiveItemRed(Number(group))),
  /** Something in the shop is free, or paid with what is good for nothing else. */
  checExclusiveShop: () =>
    App.shop
      .goodsOnSale(ShopType.EXCLUSIVE)
      .some((goods) => isBargain(goods) && !App.exclusive.itemDict[goods.itemid]?.isFull),
};
