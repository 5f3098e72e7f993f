import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { EntryBtn } from '#hud/base/EntryBtn';

/** The way to the calendar. Its edge is lit as long as something runs that the player hasn't looked at. */
export class CalendarBtn extends EntryBtn {
  private known: readonly string[] = [];

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.CALENDAR_SHOW, () => {
      this.isBtnMc = this.running.some((key) => !this.known.includes(key));
    });
  }

  override __clickHandler(): void {
    super.__clickHandler();
    this.known = this.running;
    this.isBtnMc = false;
  }

  private get running(): string[] {
    return App.calendar.running.flatMap(([key, { isQuiet }]) => (isQuiet ? [] : key));
  }
}
