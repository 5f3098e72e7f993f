/*
 * Lists the running cash packs and counts down to their end. The list is bound to one collection
 * in initView, and initData refills that collection from App.funny, so a later FUNNY_TEMP_UPDATE
 * changes the contents and not the binding. The popup's end is tied to directCash through
 * closeWhenOver.
 */
import { closeWhenOver } from '#activities/closeWhenOver';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { HelpType } from '#core/tables/HelpType';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { HelpDescFrame } from '#widgets/tips/help/HelpDescFrame';
import { directCash } from './activities.ts';

/** Packs that bring a red envelope each. */
export class DirectCrashPopUi extends PopUI {
  /**
   * Declared without emitting a field; the names must match the ids in the cash skin.
   */
  declare bagList: List;
  declare timeLab: TimeLabel;
  declare helpBtn: Button;
  private readonly bags = new ArrayCollection<FunnyBagData>();

  override initView(): void {
    this.bagList.dataProvider = this.bags;
  }

  override initEvent(): void {
    this.helpBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(null, HelpDescFrame, null, HelpType.DIRECT_CRASH),
    );
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.initData);
    closeWhenOver(this, directCash);
  }

  override initData(): void {
    const record = App.funny.getDirectCrashFunny();
    // Without a running record the list is emptied, and the time label is left as it was.
    this.bags.replaceAll(record?.bagList ?? []);
    if (record) this.timeLab.countTo(record.endTime, { left: 'public050', over: 's4' });
  }
}
