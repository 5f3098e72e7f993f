/*
 * Shows one of two faces, chosen by isSuperVip when the popup gets its data. Those who belong see
 * two contacts; the others see the threshold, what they have paid so far and a button that opens
 * the recharge and closes this popup.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { isSuperVip, superVipContacts, superVipThreshold } from './superVip.ts';

/** Who looks after super VIPs, or how far it is until one is. */
export class SuperVipXMPopUi extends PopUI {
  declare descLab: Label;
  declare gotoBtn: Button;
  declare lineLab: Label;
  declare wechatLab: Label;
  declare haveImg: DisplayObject;

  override initEvent(): void {
    this.gotoBtn.addEventListener(Events.TOUCH_TAP, () => {
      SwitchHelps.openRecharge();
      GObj.disposeObject(this);
    });
  }

  override initData(): void {
    const need = TolvaneUtil.moneyText(superVipThreshold());
    const total = TolvaneUtil.moneyText(App.playerVo.allRmb);
    // A contact that is not there becomes an empty text.
    const [line = '', wechat = ''] = superVipContacts();
    const isIn = isSuperVip();
    // The threshold is handed over twice, as the first and the third value of the text.
    this.descLab.textFlow = Language.getFlow('supervipxm1', need, total, need);
    this.lineLab.text = line;
    this.wechatLab.text = wechat;
    for (const part of [this.lineLab, this.wechatLab, this.haveImg]) showPart(part, isIn);
    for (const part of [this.descLab, this.gotoBtn]) showPart(part, !isIn);
  }
}
