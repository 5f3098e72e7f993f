import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { later } from '#core/time/later';
import { Events, type Label, registerPart } from '#engine';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';

const AGAIN_MS = 600_000;
const PAUSE_SECONDS = 600;

/** Reminds the player now and then of the demons that were slain, and of the experience that waits for it. */
export class ExorcismTip extends BaseUI {
  declare exorcismBossLab: Label;
  declare exorcismExpLab: Label;
  /** The second at which it was last shown. */
  private lastCheckTime: number | null = null;
  private stopWaiting = () => {};

  override initView(): void {
    this.visible = false;
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => App.ui.openMain(UIConst.TASK));
    this.listen(GEvent.EXORCISM_UPDATE, this.__exorcismUpdateHandler);
    this.listen(GEvent.CHAPTER_CHANGE, this.check);
  }

  override initData(): void {
    this.check();
  }

  /** Runs again by itself, unless the tip has just been there. */
  check(): void {
    this.showValues();
    const isDue = RedPointUtils.checkTaskExorcismPop();
    if (isDue && !this.mayShow()) return;
    this.visible = isDue && !WxGameUtil.isHideInIOS();
    if (isDue) this.lastCheckTime = App.clock.serverSecond;
    this.stopWaiting();
    this.stopWaiting = later(this, AGAIN_MS, () => this.check());
  }

  /** The first time is for those who have paid. */
  private mayShow(): boolean {
    if (this.lastCheckTime === null) return standing.vip() > 0;
    return App.clock.serverSecond - this.lastCheckTime >= PAUSE_SECONDS;
  }

  /** What was collected needs no reminder. */
  private __exorcismUpdateHandler(): void {
    this.showValues();
    if (!RedPointUtils.checkTaskExorcismPop()) this.visible = false;
  }

  private showValues(): void {
    const { exorcismKillBOSS, exorcismExp } = App.player;
    this.exorcismBossLab.text = exorcismKillBOSS
      ? Language.getString('task54', exorcismKillBOSS)
      : Language.getString('task_no_demons');
    this.exorcismExpLab.text = NumberUtil.toString(exorcismExp, 0);
    // Two zeros side by side say nothing.
    showPart(this.exorcismExpLab, exorcismExp > 0);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ExorcismTip: ExorcismTip;
  }
}

registerPart('ExorcismTip', ExorcismTip);
