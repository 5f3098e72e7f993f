/*
 * Shows the shop of the camp: its wares, the player's money and the time left.
 * `App.funny.activeGoodVo` supplies the wares, the cost and the end, `App.ac.money` the balance.
 * Changes of the shop refill the list, changes of the money redraw the balance, and the heartbeat
 * keeps the time going.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { setScene } from '#widgets/figure/SceneView';

/** What the camp sells for its own money. Everything costs the same. */
export class ActiveCampShopView extends BaseUI {
  declare costLab: Label;
  declare timeLab: Label;
  declare moneyLab: Label;
  declare moneyIcon: ImageIcon;
  declare bagList: List;
  private readonly bags = new ArrayCollection<number>();
  /** The goods that stand for the money. */
  private goodsTid = 0;

  override initView(): void {
    this.bagList.dataProvider = this.bags;
    // Since the price is the same everywhere, the first condition of the first bag tells which
    // goods are the money. If a link of this chain is missing, `goodsTid` is 0: no icon is set and
    // a tap on it does nothing.
    const { p1 = 0 } = App.funny.activeGoodVo?.bagList[0]?.conditionList[0] ?? {};
    this.goodsTid = Number(p1);
    if (this.goodsTid) this.moneyIcon.source = `game_json.${this.goodsTid}_png`;
    setScene(this, { beast: 'fox', scale: 0.9 });
    this.updateMoney();
  }

  override initEvent(): void {
    this.moneyIcon.addEventListener(Events.TOUCH_TAP, () => {
      if (this.goodsTid) App.goods.showGoodsDetailsTid(this.goodsTid);
    });
    this.listen(GEvent.ACTIVE_CAMP_MONEY, this.updateMoney);
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.initData);
    this.listen(KsEvent.HEARTBEAT, this.updateTime);
  }

  override initData(): void {
    const { activeGoodVo: shop } = App.funny;
    // The rows get numbers and not bags: three bags give 1, 2 and 3, and `ActiveCampShopItem`
    // takes 1 off again to find its bag.
    this.bags.replaceAll((shop?.bagList ?? []).map((_, index) => index + 1));
    this.updateCost();
  }

  private updateMoney(): void {
    this.moneyLab.text = NumberUtil.goodsCount(App.ac.money);
    this.updateCost();
  }

  private updateCost(): void {
    const { activeGoodVo: shop } = App.funny;
    if (!shop) return;
    this.costLab.text = Language.getString('acboss1_1', shop.p1 || 0);
    // A changed shop may also have another end, so the time is redrawn without waiting for the
    // next heartbeat.
    this.updateTime();
  }

  private updateTime(): void {
    const { activeGoodVo: shop } = App.funny;
    if (!shop) return;
    // In seconds. An end at 1000 and a clock at 940 leave 60; exactly 0 is still written as a
    // time.
    const left = shop.endTime - App.clock.serverSecond;
    this.timeLab.text =
      left < 0
        ? Language.getString('public035')
        : Language.getString('acboss41', DateUtil.formatDateBySec4(left));
  }
}
