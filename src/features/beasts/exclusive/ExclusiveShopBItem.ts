/*
 * Sells the bundle of one card and counts down to the end of the sale. draw writes what belongs to
 * the card and keeps it in currVo; the heartbeat then rewrites the time and the button from it
 * without a full redraw. A tap sends an order for real money, and the card update that follows a
 * change draws the row again.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  registerPart,
} from '#engine';
import { ChargeSubject, chargeOrder } from '#platform/game/chargeOrder';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { ExclusiveVo } from './ExclusiveVo.ts';
import { figureOf } from './figures.ts';

/** The bundle of a card, for real money and a limited time. */
export class ExclusiveShopBItem extends BaseItemRenderer<ExclusiveVo> {
  declare subjectView: SubjectView;
  declare titleLab: Label;
  declare timeLab: Label;
  declare goodsList: List;
  declare buyBtn: Button;
  declare boughtImg: DisplayObject;
  private readonly goods = new ArrayCollection<GoodsInfo>([]);
  /**
   * Kept apart from draw because heartbeats and taps come between two draws. It is null until the
   * first one.
   */
  private currVo: ExclusiveVo | null = null;

  override initView(): void {
    this.goodsList.dataProvider = this.goods;
  }

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    this.listen(KsEvent.HEARTBEAT, this.__heartbeatHandler);
    this.listen(GEvent.EXCLUSIVE_INFO_UPDATE, this.dataChanged);
  }

  protected override draw(data: ExclusiveVo): void {
    this.currVo = data;
    const { temp, rankVo, isCharge } = data;
    this.subjectView.show({ figure: figureOf(data) });
    this.titleLab.text = Language.getString('exclusive11', rankVo.name);
    this.goods.replaceAll(goodsList(String(temp.p8 ?? '')));
    // A price that is missing or no number becomes 0, since NaN is falsy.
    const price = TolvaneUtil.moneyText(Number(temp.p7) || 0);
    this.buyBtn.label = TolvaneUtil.tranString(Language.getString('privilege69', price));
    showDot(this.buyBtn, true);
    showPart(this.boughtImg, isCharge);
    // Called at once, or time and button would show the previous card's state until the next
    // heartbeat.
    this.__heartbeatHandler();
  }

  private __heartbeatHandler(): void {
    if (!this.currVo) return;
    // buyTime is in milliseconds and the clock in seconds. A sale that ends at second 5000 gives
    // 5000000 / 1000 - 4940 = 60 seconds left at second 4940; at second 5001 it gives -1, and the
    // text says that the sale is over.
    const left = Math.trunc(this.currVo.buyTime / 1000) - App.clock.serverSecond;
    this.timeLab.text =
      left < 0
        ? Language.getString('exclusive13')
        : Language.getString('exclusive12', DateUtil.formatDateBySec4(left));
    this.timeLab.textColor = left < 0 ? Color.C : Color.xebe6d5;
    // Whoever has all cards that it takes to the top buys no more of them.
    const { isBuy, isCharge, isFull } = this.currVo;
    // Any one of the three hides the button: the sale is over, the bundle is bought, or the card
    // needs no more goods.
    showPart(this.buyBtn, isBuy && !isCharge && !isFull);
    // This has to come after the countdown is written, since it replaces that text. A bought
    // bundle keeps its countdown even if the card is full.
    if (isFull && !isCharge) this.timeLab.text = Language.getString('exclusive_enough');
  }

  private __buyHandler(): void {
    const { currVo: card } = this;
    if (!card || card.isCharge) return;
    // The button was last shown or hidden at a heartbeat or a draw, and the sale can end in
    // between, so the tap looks at the clock again through isBuy.
    if (!card.isBuy) {
      msgTip(Language.getString('exclusive13'));
      return;
    }
    // The order is wrapped in a function so that sendOnce decides when it goes out.
    const order = () =>
      void chargeOrder(Number(card.temp.p7) || 0, ChargeSubject.EXCLUSIVE_CARD, card.subType);
    sendOnce(this, order, GEvent.EXCLUSIVE_INFO_UPDATE);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ExclusiveShopBItem: ExclusiveShopBItem;
  }
}

registerPart('ExclusiveShopBItem', ExclusiveShopBItem);
