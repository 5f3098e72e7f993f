/*
 * Draws one pack and sells it or gives it away. The price decides almost everything: with one, the
 * button shows the amount and places an order; without, the pack is a present that is claimed by
 * message. Whether it is already owned is read from the mask `buy`, so each GOBACK_INFO draws the
 * row again.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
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
  parseMarkup,
} from '#engine';
import { ChargeSubject, chargeOrder } from '#platform/game/chargeOrder';
import { isSold } from '#platform/game/isSold';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { GoBackMsgProxy } from './GoBackMsgProxy.ts';
import { hasPack, Preview, packOrder } from './returns.ts';

/** Its number, its price in currency units, and the tag of what it saves. */
export type Pack = readonly number[];

/**
 * A present is answered by the first, a payment by the second, so `sendOnce` is given both.
 */
const ANSWERS = [GEvent.GOBACK_INFO, GEvent.PAY_SUCCESS];

export class GoBackBuyItem extends BaseItemRenderer<Pack | undefined> {
  declare descLab: Label;
  declare rateImg: Image;
  declare goodsList: List;
  declare buyBtn: Button;
  declare buyImg: DisplayObject;

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    this.listen([GEvent.GOBACK_INFO, GEvent.HIDE_IN_IOS], this.dataChanged);
  }

  protected override draw(data: Pack): void {
    const [index, price, rate] = data;
    const amount = TolvaneUtil.moneyText(price);
    const text = price ? Language.getString('goabck12', amount) : Language.getString('returning_present');
    this.descLab.textFlow = parseMarkup(text);
    this.rateImg.source = rate ? IconManager.getWorkFunnyRateIcon(rate) : null;
    this.goodsList.dataProvider = new ArrayCollection(this.goods);
    // An owned pack swaps its button and its tag for `buyImg`.
    const isOpen = !hasPack(App.goback.gobackVo.buy, index);
    // Presents keep their button even where nothing is sold.
    showPart(this.buyBtn, isOpen && (!price || isSold()));
    this.rateImg.visible = isOpen;
    showPart(this.buyImg, !isOpen);
    this.buyBtn.label = price ? Language.getString('privilege69', amount) : Language.getString('104');
    this.buyBtn.kind = price ? 'gold' : 'smallPrimary';
    // Only a present gets the dot; a pack that costs money never does.
    showDot(this.buyBtn, isOpen && !price);
  }

  /**
   * Without data the number falls back to 0, so reading it early doesn't throw.
   */
  private get goods() {
    return TemplateManager.getPreviewGInfo(Preview.PACK, this.data?.[0] ?? 0);
  }

  private __buyHandler(): void {
    const [index, price] = this.data ?? [];
    // Packs count from 1, so 0 is as good as none.
    if (!index) return;
    const order = () => {
      // The order is tried first. Only when `chargeOrder` reports that it placed none is the pack
      // claimed as a present.
      if (!chargeOrder(price, ChargeSubject.OFFER, packOrder(index))) GoBackMsgProxy.getBuyReward(index);
    };
    // Room in the bag comes before the order, so nobody pays for goods that don't fit.
    withBagRoom(this.goods, () => void sendOnce(this, order, ANSWERS));
  }
}
