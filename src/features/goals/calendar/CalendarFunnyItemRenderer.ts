/*
 * Turns a weekday number into a column of cells, the day's name above one cell for each week row,
 * so that the columns of all days line up.
 */
import { Language } from '#core/text/Language';
import { ArrayCollection, type List, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import './CalendarFunnyNameItemRenderer.ts';
import type { DayCell } from './CalendarFunnyNameItemRenderer.ts';
import { weekRows } from './weekRows.ts';

/** A day of the week by its number: its name, and what runs then. */
export class CalendarFunnyItemRenderer extends BaseItemRenderer<number> {
  declare cellList: List;

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    const names = weekRows().map(({ names }) => names[this.data]);
    // For n week rows the column has n + 1 cells, as many as the hour list in CalendarWeekView
    // with its blank first entry.
    const texts = [Language.getString(`calendar_${this.data}`), ...names];
    const cells = texts.map((txt): DayCell => ({ txt, dayNum: this.data }));
    this.cellList.dataProvider = new ArrayCollection(cells);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    CalendarFunnyItemRenderer: CalendarFunnyItemRenderer;
  }
}

registerPart('CalendarFunnyItemRenderer', CalendarFunnyItemRenderer);
