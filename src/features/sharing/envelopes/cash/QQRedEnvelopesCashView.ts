/*
 * Shows whether the cash of the daily pack is still to be earned, ready or taken, and sends the
 * request that pays it out. The record's xjhbm and xjhbc decide the look, and the same
 * isCashWaiting test steers both the dots and the tap. When there is nothing to pay out, the main
 * button leads to the pack popup instead.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { Cash, CashOp, QQRedBagMsgProxy } from './QQRedBagMsgProxy.ts';
import { DAYS } from './rules.ts';

/** How the gift opens from here. */
const FROM_CASH = 2;

/** The envelope that comes with the daily pack. */
export class QQRedEnvelopesCashView extends BaseUI {
  declare countLab: Label;
  declare getBtn: Button;
  declare takenLab: DisplayObject;
  /** The way to the pack of the day, where the main button is none. */
  declare packBtn: Button;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.packBtn.addEventListener(Events.TOUCH_TAP, openPack, this);
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.RED_ENVELOPES_UP, GEvent.FUNNY_USER_UPDATE], this.initData);
  }

  override initData(): void {
    const { xjhbm, xjhbc } = App.redEnvelopes.redEnvelopesInfo;
    this.countLab.text = Language.getString('cash_packs', App.redEnvelopes.getReceiveCount, DAYS);
    this.getBtn.label = Language.getString(xjhbm ? 'qqCou_7' : 'revelry17');
    showPart(this.getBtn, !xjhbc);
    showPart(this.takenLab, !!xjhbc);
    const isCashWaiting = App.redEnvelopes.isCashWaiting();
    showDot(this.getBtn, isCashWaiting);
    // Shown when the main button does not lead to the pack itself. With xjhbm set and xjhbc empty
    // that button pays out, and with xjhbc set it is hidden; with both empty it opens the pack, so
    // this one stays away.
    showPart(this.packBtn, (isCashWaiting || !!xjhbc) && !!App.funny.oneYuanInfo?.isExist);
    showDot(this.packBtn, App.redEnvelopes.isPackWaiting());
  }

  private __getHandler(): void {
    if (!App.funny.oneYuanInfo?.isExist) msgTip(Language.getString('public035'));
    else if (App.redEnvelopes.isCashWaiting()) {
      // The request is wrapped in a function so that sendOnce decides whether it goes out; the tip
      // follows only when sendOnce returns a truthy value.
      const ask = () => QQRedBagMsgProxy.senRedEnvelopesSignin(CashOp.PAY_OUT, Cash.PACK);
      if (sendOnce(this, ask, GEvent.RED_ENVELOPES_UP)) msgTip(Language.getString('qqCou_9'));
    } else openPack();
  }
}

/**
 * Defined below the class, which works because the class reads it only when its methods run, after
 * the module has loaded. As an arrow function it ignores the listener's this.
 */
const openPack = () => App.ui.popupByName(null, 'QQOneYuanGiftPackagePopUi', FROM_CASH);
