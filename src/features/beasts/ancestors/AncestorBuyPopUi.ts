/*
 * Offers one ancestor's tablet for money, together with the goods that come with it. The draw
 * method fills the popup from a record and keeps that record, which buy later reads for the price
 * and the sonType of the order. ANCESTOR_INFO triggers a redraw, so the buy button can give way to
 * the mark of a tablet already bought.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type List,
} from '#engine';
import { ChargeSubject, chargeOrder } from '#platform/game/chargeOrder';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { AncestorVo } from './AncestorVo.ts';

/** Sells the tablet of an ancestor, with gifts. */
export class AncestorBuyPopUi extends PopUI {
  declare bgImg: Image;
  declare iconView: Image;
  declare descLabel: Label;
  /** Who pays for a tablet reads first that its ancestor still sleeps on. */
  declare waitLab: Label;
  declare itemGroup: List;
  declare buyBtn: Button;
  declare pointImg: Image;
  declare actImg: DisplayObject;
  private readonly datas = new ArrayCollection<GoodsInfo>([]);
  /**
   * Null until the first draw; a tap on the button does nothing until then.
   */
  private vo: AncestorVo | null = null;

  protected override draw(record: AncestorVo): void {
    this.vo = record;
    const { vo } = this;
    if (!vo) return;
    const { tid, p4, p5 } = vo.temp;
    this.iconView.source = IconManager.getAncestorIcon(`show_${UpgradeTemplate.getIconIdByTid(tid)}`);
    // The button shows the same p4 that buy puts into the order, so a change to one has to reach
    // the other.
    const price = TolvaneUtil.moneyText(Number(p4));
    this.buyBtn.label = TolvaneUtil.tranString(Language.getString('privilege54', price));
    // Without the fallback, a missing p5 would reach goodsList as the word "undefined".
    this.datas.replaceAll(goodsList(String(p5 ?? '')));
    this.waitLab.text = Language.getString('ancestors_later', Number(vo.temp.p2) || 0, vo.othergrade);
    // The waiting line stays away once isCanAct holds. The button and the bought mark exclude each
    // other, as both hang on isBuy.
    showPart(this.waitLab, !vo.isCanAct);
    showPart(this.buyBtn, !vo.isBuy);
    showPart(this.actImg, vo.isBuy);
  }

  override initView(): void {
    const ground = App.tavrelSDK.isTolvane() ? 'buy_bg1_tolvane' : 'buy_bg1';
    this.bgImg.source = IconManager.getAncestorIcon(ground);
    this.pointImg.source = IconManager.getAncestorIcon('buy_btn');
    this.descLabel.text = Language.getString('public125');
    // The list is bound once; draw then swaps the contents of the same collection.
    this.itemGroup.dataProvider = this.datas;
  }

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.buy, this);
    this.listen(GEvent.ANCESTOR_INFO, this.redraw);
  }

  private buy(): void {
    const { vo } = this;
    if (!vo) return;
    sendOnce(this, () => chargeOrder(Number(vo.temp.p4), ChargeSubject.ANCESTOR, vo.sonType), [
      GEvent.PAY_SUCCESS,
      GEvent.ANCESTOR_INFO,
    ]);
  }
}
