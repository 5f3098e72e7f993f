/*
 * Shows the envoy of the current chapter with price, time saved and goods, and sells it. The view
 * keeps no state: `updateView` reads `App.askFairy` at the start and again on each
 * `ASK_FAIRY_INFO`, so a purchase shows once the server has told of it. The second button opens
 * the list of chapter awards and carries a dot by the rule `CheckAskFairyRedPoint`.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { ChargeSubject, chargeOrder } from '#platform/game/chargeOrder';
import { isSold } from '#platform/game/isSold';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { showPart } from '#widgets/dialogs/showPart';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { AskFairyExpAwardPop } from './AskFairyExpAwardPop.ts';
import { CheckAskFairyRedPoint } from './dots.ts';
import { orderOf, Preview } from './rules.ts';

/** The envoy of the chapter, who can be hired. */
export class AskFairyEnvoyView extends BaseUI {
  declare envoyImg: ImageIcon;
  declare nameLab: Label;
  declare timeLab: Label;
  declare goodsGroup: PreviewList;
  declare buyBtn: Button;
  declare boughtLab: DisplayObject;
  declare awardBtn: Button;

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    this.awardBtn.addEventListener(Events.TOUCH_TAP, () => {
      App.ui.popup(UIConst.TASK, AskFairyExpAwardPop);
    });
    this.listen(GEvent.ASK_FAIRY_INFO, this.updateView);
    // The dot listens to the same event as the view, because the envoys bought and the awards
    // claimed both arrive with it.
    dots(this, { on: this.awardBtn, rule: CheckAskFairyRedPoint, events: [GEvent.ASK_FAIRY_INFO] });
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { askFairy } = App;
    const { lv } = askFairy;
    const isBought = askFairy.getIsBuy();
    // Stays 0 when the server hasn't sent it, and then the name is shown without a number.
    const { left = 0 } = askFairy.open;
    const price = TolvaneUtil.moneyText(askFairy.getPriceByCh(lv));
    this.envoyImg.source = IconManager.getAskFairyEnvoy(lv);
    this.nameLab.text = left ? Language.getString('meet_envoy_for', left) : Language.getString('meet_envoy');
    this.buyBtn.label = TolvaneUtil.tranString(Language.getString('recharge21', price));
    // The text belongs to the chapter; the number put into it depends on the player's VIP level.
    this.timeLab.textFlow = Language.getFlow(`askfairyen${lv}`, askFairy.getReducedTimeByVipLevel());
    this.goodsGroup.goods = TemplateManager.getPreviewGInfo(Preview.ENVOY, lv);
    // Three cases: bought shows the label, not bought but on sale shows the button, and not bought
    // while `isSold()` is false shows neither.
    showPart(this.buyBtn, !isBought && isSold());
    showPart(this.boughtLab, isBought);
  }

  private __buyHandler(): void {
    const { askFairy } = App;
    const { lv } = askFairy;
    // The chapter is fixed at the tap, so price and order belong together even if `lv` changes
    // before the order is sent.
    const order = () => chargeOrder(askFairy.getPriceByCh(lv), ChargeSubject.OFFER, orderOf(lv));
    // Asked again here, so a chapter that already has its envoy gets a message instead of a second
    // order. Two events are named because the answer can show as new fairy data or as a payment.
    if (askFairy.getIsBuy()) msgTip(Language.getString('funny40'));
    else sendOnce(this, order, [GEvent.ASK_FAIRY_INFO, GEvent.PAY_SUCCESS]);
  }
}
