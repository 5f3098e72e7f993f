/*
 * Shows one stage of the hunt as a button with its picture, a lock, a mark for a claimed prize and
 * a dot. The item draws itself from its place in the list and from App.monterRecord; new data
 * redraws it whole, while the task event renews the dot alone.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { DisplayObject } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';

/** The button of a stage, which its place in the list names. */
export class MonterRecordBtnItem extends BaseItemRenderer<number> {
  declare iconImg: ImageIcon;
  declare lockImg: DisplayObject;
  declare getImg: DisplayObject;
  declare redImg: DisplayObject;

  override initEvent(): void {
    this.listen(GEvent.TASK_MONTERRECORD_UPDATE, this.updateDot);
  }

  override dataChanged(): void {
    // The number 0 is valid data, so the test is for undefined and not for falsiness.
    if (!this.initFinish || this.data === undefined) return;
    const { itemIndex: stage } = this;
    this.iconImg.source = IconManager.getMonterRecordIcon(String(stage + 1));
    this.lockImg.visible = stage > App.monterRecord.Stage;
    this.getImg.visible = App.monterRecord.PrizeStatus(stage) !== 0;
    this.updateDot();
  }

  private updateDot(): void {
    showDot(this.redImg, this.itemIndex === App.monterRecord.Stage && RedPointUtils.checkMonterRecord());
  }
}
