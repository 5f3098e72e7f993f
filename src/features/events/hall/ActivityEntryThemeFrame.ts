/*
 * Fills a centred window from the current festival entry: title, story, countdown and a list of
 * prizes. The same `initData` serves for opening and for each update of the activities, so it must
 * be fit to run repeatedly.
 */
import { words } from '#activities/words';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';

/** What the present festivals are about: their story, what there is to win, and until when. */
export class ActivityEntryThemeFrame extends BaseUI {
  declare titleLab: Label;
  declare descLab: Label;
  declare timeLab: TimeLabel;
  declare goodsList: List;
  declare goBtn: Button;

  constructor(id = '') {
    super(id);
    // Zero is the distance from the middle of the parent, on both axes.
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initEvent(): void {
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.initData);
    this.goBtn.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openActivityEntryFrame());
  }

  override initData(): void {
    const { activityEntry: entry } = App.funny;
    // With no entry, labels and list stay as they were.
    if (!entry) return;
    this.titleLab.text = words(entry.describe);
    this.descLab.text = words(entry.detail);
    // Counts down to the entry's end; the two keys name the texts for the time left and for when
    // it is over.
    this.timeLab.countTo(entry.endTime, { left: 'public050', over: 'public035' });
    // `p5` names the preview of what there is to win.
    this.goodsList.dataProvider = new ArrayCollection(TemplateManager.getPreviewGInfoByKey(String(entry.p5)));
  }
}
