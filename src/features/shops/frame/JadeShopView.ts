/*
 * Fits the level shop to the jade goods: their type, the event that redraws them and the message
 * that claims the gift.
 */
import { ShopType } from '#core/shop/rules';
import { ShopMsgProxy } from '#core/shop/ShopMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { LevelShopView } from './LevelShopView.ts';

/** The garden of fairy coins. */
export class JadeShopView extends LevelShopView {
  protected readonly type = ShopType.JADE;
  protected readonly event = GEvent.JADE_SHOP_UPDATE;

  protected override claim(): void {
    ShopMsgProxy.sendJadeShop();
  }
}
