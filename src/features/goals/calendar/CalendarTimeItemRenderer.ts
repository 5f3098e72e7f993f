import { type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** The hour at the beginning of a row of the week. */
export class CalendarTimeItemRenderer extends BaseItemRenderer<string> {
  declare timeLab: Label;

  override dataChanged(): void {
    if (this.initFinish) this.timeLab.text = this.data ?? '';
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    CalendarTimeItemRenderer: CalendarTimeItemRenderer;
  }
}

registerPart('CalendarTimeItemRenderer', CalendarTimeItemRenderer);
