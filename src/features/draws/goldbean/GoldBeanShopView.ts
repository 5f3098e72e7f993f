/*
 * Shows the goods sold for beans and trades a fixed number of beans for a red packet. Shop events
 * and `GOLD_BEAN_CODE` lead back to `update`, which reads the bean count and the goods anew. A tap
 * on the button goes through a check and a question before anything is sent.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { sendOnce } from '#core/net/sendOnce';
import { ShopType } from '#core/shop/rules';
import { ShopManager } from '#core/shop/ShopManager';
import { ShopMsgProxy } from '#core/shop/ShopMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import { setScene } from '#widgets/figure/SceneView';
import { SHOP_EVENTS } from '#widgets/shop/ShopItemRenderer';
import type { ShopShelf } from '#widgets/shop/ShopShelf';
import { beansTime } from './beansTime.ts';
import { PACKET_BEANS } from './goods.ts';

/**
 * Reads the count anew at each call, so the dot and the tap follow the same rule: 25 beans pass,
 * 24 don't.
 */
const mayTrade = () => App.funny.goldBeanNum >= PACKET_BEANS;

/** A stall that takes beans only, and a red packet for a bowl of them. */
export class GoldBeanShopView extends BaseUI {
  declare shelf: ShopShelf;
  declare getBtn: Button;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen([...SHOP_EVENTS, GEvent.GOLD_BEAN_CODE], this.update);
    dots(this, { on: this.getBtn, rule: mayTrade, events: [GEvent.GOLD_BEAN_CODE] });
  }

  override initData(): void {
    setScene(this, { name: Language.getString('bean_shop_name'), relic: 'bowl' });
    // No end is given, so the countdown runs to the end of the stall, not to that of the stalk.
    beansTime(this);
    this.update();
  }

  private update(): void {
    setScene(this, { note: Language.getString('bean_yours'), value: App.funny.goldBeanNum });
    this.shelf.show(App.shop.goodsOnSale(ShopType.GOLD_BEAN).sort(ShopManager.compareGoodsBySort));
  }

  private __getHandler(): void {
    if (!passes(gate(mayTrade, 'shop47'))) return;
    // Runs only once the player agrees. The server checks the beans again, as they may have been
    // spent while the question stood open.
    const confirmCall = () =>
      void sendOnce(this, () => ShopMsgProxy.sendGoldBeanShop(), GEvent.GOLD_BEAN_CODE);
    Alert.show2({ text: Language.getString('shop46'), confirmCall });
  }
}
