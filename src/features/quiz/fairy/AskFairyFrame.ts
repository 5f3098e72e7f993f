/*
 * Shows the chapter, the encounters left and a countdown to the next one. Each heartbeat runs
 * `showTime`, which asks the server for fresh data when the countdown has run out. The answer
 * arrives as `ASK_FAIRY_INFO`, which redraws the scene and allows the next question.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { AskFairyPrePop } from './AskFairyPrePop.ts';

/** Over the road of chapters: whom the player meets there, and the envoy of the chapter. */
export class AskFairyFrame extends PopUI {
  declare previewBtn: Button;
  declare timeLab: Label;
  /**
   * True from the question until the next fairy data; without it each heartbeat after the time has
   * come would ask again.
   */
  private hasAsked = false;

  override initEvent(): void {
    this.previewBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(UIConst.TASK, AskFairyPrePop));
    this.listen(GEvent.ASK_FAIRY_INFO, () => {
      // Has to be cleared before `updateView`, which calls `showTime` and may need to ask anew.
      this.hasAsked = false;
      this.updateView();
    });
    this.listen(KsEvent.HEARTBEAT, this.showTime);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { lv, left } = App.askFairy;
    setScene(this, {
      name: Language.getString(`askfairya${lv}`),
      note: Language.getString('meet_left'),
      value: left,
      beast: 'god_well',
    });
    this.showTime();
  }

  /** The server is asked once for an encounter whose time has come. */
  private showTime(): void {
    const { lastTime } = App.askFairy;
    // With `lastTime` 1000, second 990 shows 10 seconds, and from second 1000 on the server is
    // asked. A time already past is shown as 0, not as a negative number.
    const wait = lastTime - App.clock.serverSecond;
    showPart(this.timeLab, lastTime > 0);
    this.timeLab.text = Language.getString('meet_next', DateUtil.format1(Math.max(0, wait)));
    if (!lastTime || wait > 0 || this.hasAsked) return;
    this.hasAsked = true;
    CommonMsgProxy.getUiData('AskFairyView');
  }
}
