/*
 * Runs the market frame, where each tab stands for one stall. Showing a tab picks the stall, puts
 * its keeper into the scene and then the money it takes. Changes in held goods or fairy coins
 * renew only the money.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { HELD_EVENTS } from '#core/goods/held';
import { moneyGoods } from '#core/goods/money';
import { ShopMsgProxy } from '#core/shop/ShopMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { Button } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';
import type { Tab, TabView } from '#widgets/base/tabs';
import { setScene } from '#widgets/figure/SceneView';
import type { ShopView } from './ShopView.ts';
import { type Stall, stalls } from './stalls.ts';

/** The market: a stall for each kind of money. */
export class ShopFrame extends TabFrame {
  /** The tab of the black market. */
  declare equipBtn: Button;
  private stall: Stall = stalls[0];

  override initEvent(): void {
    super.initEvent();
    this.listen([...HELD_EVENTS, GEvent.FAIRY_COINS_UPDATE], this.__goodsUpdateHandler);
  }

  override initData(): void {
    // The false fetches goods for a black market that has none yet; ShopView sends true when the
    // player asks for others.
    if (!App.shop.getBlackShopGoods().length) ShopMsgProxy.sendBlackShopRefresh(false);
    super.initData();
    App.guide.execute(GuideConst.TYPE_SHOP, GuideConst.STEP_1, this.tabGroup, this.equipBtn);
  }

  protected override createView(type: new () => TabView, tab: Tab): TabView {
    const view = super.createView(type, tab);
    // Tab indexes are positions in stalls, so the two must keep the same order. Views without a
    // shopType are left as they are.
    if ('shopType' in view) (view as ShopView).shopType = stalls[tab.index].type;
    return view;
  }

  protected override tabShown({ index }: Tab): void {
    // Must be set before the money is shown, as the handler reads it from here.
    this.stall = stalls[index];
    const { keeper, beast } = this.stall;
    setScene(this, { name: Language.getString(keeper), beast });
    this.__goodsUpdateHandler();
  }

  /** How much of this stall's money the player has. */
  private __goodsUpdateHandler(): void {
    const { money } = this.stall;
    // A money without goods is looked up as 0, and without a template the name stays empty.
    const { name = '' } = TemplateManager.getGoodsTempsById(moneyGoods(money) ?? 0) ?? {};
    setScene(this, { note: name, value: NumberUtil.goodsCount(App.shop.getMoneyByMoneyType(money)) });
  }
}
