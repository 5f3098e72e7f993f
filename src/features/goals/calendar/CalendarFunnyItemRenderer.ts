import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import './CalendarFunnyNameItemRenderer.ts';
import type { DayCell } from './CalendarFunnyNameItemRenderer.ts';

/** A day of the week by its number: its name, and what runs then. */
export class CalendarFunnyItemRenderer extends BaseItemRenderer<number> {
  declare cellList: List;

  override dataChanged(): void {
    const day = StaticData.WEEK_CALENDAR[this.data];
    if (!this.initFinish || !day) return;
    const texts = [Language.getString(`calendar_${this.data}`), ...day.nameList];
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
