/*
 * Fits the level shop to the rarities: their type, the event that redraws them and the message
 * that claims the gift.
 */
import { ShopType } from '#core/shop/rules';
import { ShopMsgProxy } from '#core/shop/ShopMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { LevelShopView } from './LevelShopView.ts';

/** The rarities of the high hall. */
export class ZhenbaoShopView extends LevelShopView {
  protected readonly type = ShopType.ZHENBAO;
  protected readonly event = GEvent.ZHENBAO_SHOP_UPDATE;

  protected override claim(): void {
    ShopMsgProxy.sendZhenBaoShop();
  }
}
