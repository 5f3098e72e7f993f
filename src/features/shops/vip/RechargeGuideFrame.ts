/*
 * Shows the player's uid and a configured contact. One button copies the uid straight away, the
 * other opens the popup in which the contact is copied. The labels are filled once in initView,
 * while the uid to copy is read again at the tap.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, parseMarkup } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { copyText } from './copyText.ts';

/** Helps players on whose device nothing can be paid: whom to write to, and the number of their role to copy. */
export class RechargeGuideFrame extends BaseUI {
  declare noteLab: Label;
  declare copyBtn: Button;
  declare qqLab: Label;
  declare qqBtn: Button;

  constructor(id = '') {
    super(id);
    // Zero offsets from both centres keep the frame in the middle of its parent.
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.noteLab.text = Language.getString('recharge_guide_note', String(App.playerVo.uid));
    this.qqLab.textFlow = parseMarkup(TemplateManager.getConfigValue(ConfigConst.RECHARGE_GUIDE_QQ));
    DispatcherManager.dispatch(GEvent.SKIP_TO_CLOSE);
  }

  override initEvent(): void {
    this.copyBtn.addEventListener(Events.TOUCH_TAP, () => copyText(String(App.playerVo.uid)));
    this.qqBtn.addEventListener(Events.TOUCH_TAP, () => void App.ui.popupByName(null, 'QQIosTipPopUi'));
  }

  override initData(): void {
    this.updateView();
  }

  updateView(): void {
    // The dot is set without a condition, so copying the number doesn't clear it.
    showDot(this.copyBtn, true);
  }
}
