/*
 * One row in the list of ready phrases: it shows its string, and a tap dispatches that string as
 * LEISURE_QUICK_MSG. The row doesn't know the chat bar, which listens for the event.
 */
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** Something that is quickly said. */
export class LeisureQuickItem extends BaseItemRenderer<string> {
  declare textLab: Label;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => {
      DispatcherManager.dispatch(GEvent.LEISURE_QUICK_MSG, this.data);
    });
  }

  override dataChanged(): void {
    // The label is touched only after initFinish is set, and missing data empties it.
    if (this.initFinish) this.textLab.text = this.data ?? '';
  }
}
