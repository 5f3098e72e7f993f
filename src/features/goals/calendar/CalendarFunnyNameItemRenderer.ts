/*
 * Draws one cell of the week as a text over a box, and marks the box when the cell belongs to the
 * current weekday.
 */
import { DateUtil } from '#core/text/DateUtil';
import { type Image, type Label, parseMarkup, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** A cell of the week: what it says, and whose day it is. */
export interface DayCell {
  /** May hold markup. */
  txt: string;
  dayNum: number;
}

const TODAY = 'calendar_json.Calendar_box_selected_png';
const ANOTHER_DAY = 'calendar_json.Calendar_box_unselected_png';

export class CalendarFunnyNameItemRenderer extends BaseItemRenderer<DayCell | undefined> {
  declare boxImg: Image;
  declare nameLab: Label;

  protected override draw({ txt, dayNum }: DayCell): void {
    this.boxImg.source = dayNum === DateUtil.weekdayAt() ? TODAY : ANOTHER_DAY;
    // An empty text hides the box but not the cell, whose height comes from the skin, so the cells
    // below stay level with their hours.
    this.boxImg.visible = txt !== '';
    this.nameLab.textFlow = parseMarkup(txt);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    CalendarFunnyNameItemRenderer: CalendarFunnyNameItemRenderer;
  }
}

registerPart('CalendarFunnyNameItemRenderer', CalendarFunnyNameItemRenderer);
