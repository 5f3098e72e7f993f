/*
 * Copies a configured contact to the clipboard when its button is tapped. The value is read from
 * the config at the tap, not when the popup opens.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { type Button, Events } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { copyText } from './copyText.ts';

/** Copies whom to write to. */
export class QQIosTipPopUi extends PopUI {
  declare yesBtn: Button;

  override initEvent(): void {
    this.yesBtn.addEventListener(Events.TOUCH_TAP, () =>
      copyText(TemplateManager.getConfigValue(ConfigConst.RECHARGE_GUIDE_QQ)),
    );
  }
}
