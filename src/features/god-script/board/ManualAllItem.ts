/*
 * Draws one category of the manual as a row with icon, name and progress. The row holds nothing
 * but the category's number and looks up the rest at each redraw, so the two events can refresh it
 * without new data from the list.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { type Label, type ProgressBar, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { categoryName, progressOf } from './manuals.ts';

/** A category of the manual. */
export class ManualAllItem extends BaseItemRenderer<number> {
  declare typeImg: ImageIcon;
  declare nameLab: Label;
  declare progressTxt: Label;
  declare progressBar: ProgressBar;

  override initEvent(): void {
    this.listen([GEvent.TASK_MANUAL_UPDATE, GEvent.GOD_SCRIPT_MANUAL_UPDATE], this.dataChanged);
  }

  override dataChanged(): void {
    const { data: category } = this;
    // Data may be set before the parts exist or the category's tasks have arrived; the row then
    // stays as it is until a later call.
    if (!this.initFinish || !category || !App.task.manualCTaskDict[category]) return;
    const { text, percent } = progressOf(category);
    this.typeImg.source = IconManager.getManualIcon(`maunal_small${category}`);
    this.nameLab.text = categoryName(category);
    this.progressTxt.text = text;
    this.progressBar.value = percent;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ManualAllItem: ManualAllItem;
  }
}

registerPart('ManualAllItem', ManualAllItem);
