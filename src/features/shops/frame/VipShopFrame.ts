/*
 * Shows the VIP shop as a row of grades and the goods of the chosen one. The grades are gathered
 * from the goods in initView, which must run before initData picks a tab. From then on the
 * selected tab is the only state: showGoods reads the grade from it and fills the list, the button
 * and the scene.
 */
import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { sendOnce } from '#core/net/sendOnce';
import { ShopType } from '#core/shop/rules';
import { ShopMsgProxy } from '#core/shop/ShopMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import type { ShopTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List, type Scroller } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { setScene } from '#widgets/figure/SceneView';
import { askBuyAll } from './buyAll.ts';

/** How wide the tab of a grade is. */
const TAB = 76;

/** The VIP shop: each grade has goods of its own, once and for good. */
export class VipShopFrame extends BaseUI {
  declare gradeScroller: Scroller;
  declare gradeList: List;
  declare itemList: List;
  declare allGet: Button;
  private readonly goods = new ArrayCollection<ShopTemp>();
  private grades: number[] = [];

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    const needs = this.vipGoods.map(({ nminvip = 0 }) => nminvip);
    // Sorts by number, as the default order would put 10 before 2.
    this.grades = [...new Set(needs)].sort((a, b) => a - b);
    this.gradeList.dataProvider = new ArrayCollection(this.grades);
    this.itemList.dataProvider = this.goods;
  }

  override initEvent(): void {
    this.gradeList.addEventListener(Events.CHANGE, this.showGoods, this);
    this.allGet.addEventListener(Events.TOUCH_TAP, this.__allGetHandler, this);
    this.listen([GEvent.SHOP_VIP, GEvent.VIP_INFO_UPDATE], this.showGoods);
  }

  /** Opens with the grade that has something to buy, else the player's own. */
  override initData(): void {
    // With grades 0, 1, 2 and 5 and a player of VIP 3, own is 2, the place of the last grade
    // reached. A lit grade goes before it, and where neither is found the -1 becomes 0.
    const lit = this.grades.findIndex((grade) => RedPointUtils.checkVipShopBtnRedPoint(grade));
    const own = this.grades.filter((grade) => grade <= standing.vip()).length - 1;
    const place = Math.max(lit < 0 ? own : lit, 0);
    this.gradeList.selectedIndex = place;
    // Leaves two tabs in sight before the chosen one: place 5 scrolls by 3 * 76 = 228, places 0 to
    // 2 not at all.
    this.gradeScroller.scrollH = Math.max(0, (place - 2) * TAB);
    this.showGoods();
  }

  private get vipGoods(): readonly ShopTemp[] {
    return App.shop.getShopGoodsListByShopType(ShopType.VIP_GRADES) ?? [];
  }

  private get grade(): number {
    return this.grades[this.gradeList.selectedIndex] ?? 0;
  }

  private showGoods(): void {
    const { grade } = this;
    this.goods.replaceAll(this.vipGoods.filter(({ nminvip = 0 }) => nminvip === grade));
    // The button is shown only while the basket for these goods holds something.
    showDot(this.allGet, App.shop.basketOf(this.goods.source).length > 0);
    setScene(this, { note: Language.getString('market_vip_own'), value: standing.vip() });
  }

  private __allGetHandler(): void {
    // Kept from the moment of the tap, so the purchase is for the grade that the question was
    // about.
    const { grade } = this;
    askBuyAll(this.goods.source, () => {
      sendOnce(this, () => ShopMsgProxy.sendVipGiftOneKeyBuy(grade), GEvent.SHOP_VIP);
    });
  }
}
