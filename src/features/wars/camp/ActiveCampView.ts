/*
 * Shows the bosses that the player can call, the calls left and the time until the camp ends.
 * `initData` asks the server for the counts and the bosses, but draws at once from what `App.ac`
 * already holds. The answers change that state and redraw the part concerned through their events.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { countdown } from '#core/time/later';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { ActiveCampBossTvo } from './ActiveCampBossTvo.ts';
import { ActiveCampMsgProxy } from './ActiveCampMsgProxy.ts';
import { ActiveCampRecordPopui } from './ActiveCampRecordPopui.ts';
import { camp } from './challenges.ts';
import { CAMP_FRAME } from './rules.ts';

/** The posters of the camp: whom the player can call. */
export class ActiveCampView extends BaseUI {
  declare timeLab: Label;
  declare callLab: Label;
  declare recordBtn: Button;
  declare bossList: List;
  private readonly bosses = new ArrayCollection<ActiveCampBossTvo>();
  /**
   * Does nothing at first, so that `count` can call it without a check.
   */
  private stopCount = () => {};

  override initView(): void {
    this.bossList.dataProvider = this.bosses;
  }

  override initEvent(): void {
    this.recordBtn.addEventListener(Events.TOUCH_TAP, () => {
      // The popup doesn't ask for the log itself, so the request goes out here, and AC_RECORD
      // fills it in later.
      ActiveCampMsgProxy.getRecord();
      App.ui.popup(CAMP_FRAME, ActiveCampRecordPopui);
    });
    this.listen([GEvent.ACBOSS_CALL, GEvent.AC_REWARDE_GET], this.showBosses);
    this.listen(GEvent.AC_COUNT_UPDATE, this.showCalls);
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.count);
  }

  override initData(): void {
    ActiveCampMsgProxy.getCountInfo();
    ActiveCampMsgProxy.getMybossList();
    this.showBosses();
    this.showCalls();
    this.count();
  }

  private showBosses(): void {
    // The entries of `bossInfo` are the same objects all along, so the list is filled again to
    // show what changed inside them.
    this.bosses.replaceAll(Object.values(App.ac.bossInfo));
  }

  private showCalls(): void {
    const { summon_count: left, maxCallCount: most } = App.ac.countInfo;
    this.callLab.text = Language.getString('camp_calls', left, most);
  }

  private count(): void {
    // The end may have moved with FUNNY_TEMP_UPDATE. Without stopping the old countdown, two of
    // them would write to the same label.
    this.stopCount();
    this.stopCount = countdown(this, camp.ends(), (left) => {
      // A `left` of 0 is falsy and switches to the closing text.
      this.timeLab.text = left
        ? Language.getString('acboss1', DateUtil.formatDateBySec4(left))
        : Language.getString('public035');
    });
  }
}
