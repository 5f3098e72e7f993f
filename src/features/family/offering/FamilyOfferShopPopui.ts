/*
 * Lists the wares of the chosen tab and sends the exchange for the chosen one. A change of tab
 * runs updateWares, which refills the list, goes back to its first row and calls choose; that sets
 * currItem, and updatePrice draws it. News of the shop's stock takes the same path. News of the
 * family only refreshes the rows and the price, so currItem stays as it was.
 */
import { App } from '#core/App';
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import type { GradeTable } from '#core/data/UpgradeTempCate';
import { sendOnce } from '#core/net/sendOnce';
import { shieldPlace } from '#core/screens/shieldPlace';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type Scroller,
} from '#engine';
import { ArrowList } from '#widgets/base/ArrowList';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { OFFER_LINES } from '../state/offerings.ts';
import { canExchange, goodsOf, tributeFor, waresOf } from './wares.ts';
import './parts.ts';

/** On paper: what there is enough of, and what there isn't. */
const INKS = [0x245c33, 0xa3261a] as const;

/** Exchanges tribute for looks of all kinds. */
export class FamilyOfferShopPopui extends PopUI {
  declare tabScroller: Scroller;
  declare tabList: List;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare goodsList: List;
  declare goodsNameLab: Label;
  declare costImg: ImageIcon;
  declare needLab: Label;
  declare goodsImg: ImageIcon;
  declare costGround: DisplayObject;
  declare chooseBtn: Button;
  private readonly wares = new ArrayCollection<GradeTable>([]);
  private arrows: ArrowList<DisplayObject> | undefined;
  /**
   * Undefined while the chosen tab has no wares; the price row is then hidden and the button's
   * handler does nothing.
   */
  private currItem: UpgradeTemp | undefined;

  override initView(): void {
    this.goodsList.dataProvider = this.wares;
    this.tabList.dataProvider = new ArrayCollection<number>([...OFFER_LINES]);
    this.costImg.source = IconManager.getSmallIcon(StaticData.SACRIFICIAL_COINS);
  }

  override initEvent(): void {
    this.arrows = new ArrowList({ scroller: this.tabScroller, back: this.leftBtn, on: this.rightBtn });
    this.tabList.addEventListener(Events.CHANGE, () => this.updateWares());
    this.goodsList.addEventListener(Events.CHANGE, this.choose, this);
    this.chooseBtn.addEventListener(Events.TOUCH_TAP, this.__chooseHandler, this);
    this.listen(GEvent.OFFER_SHOP_INFO, this.__soldHandler);
    this.listen(GEvent.FAMILY_INFO_UPDATE, () => {
      // The tribute decides which rows carry a dot, so they are drawn again although the wares are
      // the same.
      this.wares.refresh();
      this.updatePrice();
    });
  }

  override initData(): void {
    this.tabList.selectedIndex = 0;
    // Called outright, so that the first filling doesn't depend on a CHANGE event from the line
    // above.
    this.updateWares();
  }

  override dispose(): void {
    // A second call must not dispose the arrows again.
    if (this.disposed) return;
    this.arrows?.dispose();
    super.dispose();
  }

  private __soldHandler(): void {
    // Kept before updateWares overwrites the field. If the ware at 20 is gone and the one at 21
    // moves up, the same button now stands for another purchase, so its place is shielded from a
    // tap meant for the first.
    const { currItem } = this;
    this.updateWares();
    if (currItem && currItem !== this.currItem) shieldPlace(this.chooseBtn);
  }

  /** The cheapest come first. */
  private updateWares(): void {
    // With no tab selected the index finds nothing, and the first line is shown.
    const wares = waresOf(OFFER_LINES[this.tabList.selectedIndex] ?? OFFER_LINES[0]);
    const price = (look: GradeTable) => tributeFor(goodsOf(look));
    this.wares.replaceAll(wares.sort((a, b) => price(a) - price(b)));
    this.goodsList.selectedIndex = 0;
    // The index may have been 0 already, so the choice is made by hand to pick up the ware that
    // now lies there.
    this.choose();
  }

  private choose(): void {
    // Takes the first grade of the look, whose cost is the goods id. An empty list yields
    // undefined.
    this.currItem = this.wares.getItemAt(this.goodsList.selectedIndex)?.[1];
    this.updatePrice();
  }

  private updatePrice(): void {
    const { currItem } = this;
    for (const part of [this.costImg, this.needLab, this.goodsImg, this.costGround, this.chooseBtn])
      showPart(part, !!currItem);
    // The name label isn't among the parts hidden above, because it carries the notice when there
    // is nothing to sell.
    this.goodsNameLab.text = currItem?.name ?? Language.getString('family_offer_10');
    if (!currItem) return;
    const goods = Number(currItem.cost);
    // canExchange expects a whole grade table, so the single grade is wrapped as its grade 1.
    const isEnough = canExchange({ 1: currItem });
    this.goodsImg.source = IconManager.getSmallIcon(goods);
    this.needLab.text = Language.getString('public022', App.family.info.tribute ?? 0, tributeFor(goods));
    this.needLab.textColor = INKS[isEnough ? 0 : 1];
    showDot(this.chooseBtn, isEnough);
  }

  private __chooseHandler(): void {
    // Without a chosen ware this is NaN, which the next line stops just as it does 0. The id is
    // read once at the tap, so the request inside the callback carries that ware even if the
    // choice changes in between.
    const goods = Number(this.currItem?.cost);
    if (!goods) return;
    withBagRoom([{ masterType: GoodsTemplate.masterType(goods) }], () =>
      sendOnce(this, () => FamilyMsgProxy.sendOfferShopGoods(goods), GEvent.FAMILY_INFO_UPDATE),
    );
  }
}
