import { DAY_SECONDS, dayNumber, dayStart, weekday } from '#core/time/dayStart';
import { flaws } from './flaws.ts';
import type { WorldClock } from './WorldClock.ts';

/** A time of the day at which something runs, in seconds after midnight. */
export interface TimeWindow {
  openTime: number;
  endTime: number;
  /** Monday is 1, Sunday 7. Every day when absent. */
  week?: readonly number[];
  /** Called when it opens, also when the server starts while it is open, and when it closes. */
  opens?: () => void;
  closes?: () => void;
}

/** Whole days of a server on which something runs. */
export interface DayWindow {
  /** How many days it lasts. */
  days: number;
  /** It runs again after so many days; once when absent. */
  every?: number;
  /** The day of the server on which it runs first. */
  first?: number;
}

/** Seconds from the opening to the end of one run. */
export interface Run {
  start: number;
  end: number;
}

const WEEK = [1, 2, 3, 4, 5, 6, 7];

/** When the windows of the features run. Any of them can be opened now, whatever the time. */
export class Calendar {
  private readonly windows = new Map<string, TimeWindow | DayWindow>();
  private readonly forced = new Map<string, Run>();
  private readonly alarms = new Map<string, () => void>();

  constructor(private readonly clock: WorldClock) {}

  add(name: string, window: TimeWindow | DayWindow): void {
    if ('week' in window && window.week?.length && !window.week.some((day) => WEEK.includes(day)))
      throw new Error(`"${name}" opens on no day of the week, only on ${window.week}`);
    if (this.windows.has(name))
      flaws.report(`Two windows of the calendar are named "${name}"; the last one counts`);
    this.windows.set(name, window);
    this.wait(name);
  }

  /** The run that is on, else the next one. Days count from the opening of the server that asks. */
  run(name: string, opened = this.clock.second()): Run {
    const forced = this.forced.get(name);
    if (forced && forced.end > this.clock.second()) return forced;
    const window = this.windowOf(name);
    return 'days' in window
      ? runOfDays(window, opened, this.clock.today())
      : nextRun(window, this.clock.second());
  }

  isOpen(name: string, opened?: number): boolean {
    const { start, end } = this.run(name, opened);
    const now = this.clock.second();
    return start <= now && now <= end;
  }

  /** Opens a window for its usual length. */
  openNow(name: string): void {
    const window = this.windowOf(name);
    const start = this.clock.second();
    if ('days' in window) {
      this.forced.set(name, { start, end: lastSecond(this.clock.today(), window.days) });
      return;
    }
    if (this.isOpen(name)) return;
    this.forced.set(name, { start, end: start + window.endTime - window.openTime });
    this.wait(name);
  }

  /** Opens all that lasts days and doesn't run, as if it had begun yesterday: others are in it already. */
  openDays(opened: number): void {
    const start = this.clock.second() - DAY_SECONDS;
    for (const [name, window] of this.windows) {
      if ('days' in window && !this.isOpen(name, opened))
        this.forced.set(name, { start, end: lastSecond(this.clock.today(), window.days) });
    }
  }

  private windowOf(name: string): TimeWindow | DayWindow {
    const window = this.windows.get(name);
    if (!window)
      throw new Error(`The calendar has no "${name}", only ${[...this.windows.keys()].join(', ')}`);
    return window;
  }

  /** What lasts days is looked up at midnight. */
  private wait(name: string): void {
    const window = this.windowOf(name);
    if ('days' in window) return;
    const { opens, closes } = window;
    const { start, end } = this.run(name);
    const at = (second: number, run: () => void) => {
      this.alarms.get(name)?.();
      this.alarms.set(name, this.clock.after(second * 1000 - this.clock.now(), run));
    };
    at(start, () => {
      at(end, () => {
        this.wait(name);
        closes?.();
      });
      opens?.();
    });
  }
}

function nextRun({ openTime, endTime, week }: TimeWindow, now: number): Run {
  for (let day = dayStart(now); ; day += DAY_SECONDS) {
    const runs = !week?.length || week.includes(weekday(day));
    if (runs && day + endTime > now) return { start: day + openTime, end: day + endTime };
  }
}

/** What never runs again keeps its only run. */
function runOfDays({ days, every = 0, first = 1 }: DayWindow, opened: number, now: number): Run {
  const since = dayNumber(opened, now) - first;
  const past = every ? Math.max(0, Math.floor((since - days) / every) + 1) : 0;
  const start = dayStart(opened) + (first - 1 + past * every) * DAY_SECONDS;
  return { start, end: lastSecond(start, days) };
}

const lastSecond = (start: number, days: number) => start + days * DAY_SECONDS - 1;
