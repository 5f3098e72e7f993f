import { DAY_SECONDS, dayStart, weekday } from '#core/time/dayStart';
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

/** Seconds from the opening to the end of one run. */
export interface Run {
  start: number;
  end: number;
}

/** When the windows of the features run. Any of them can be opened now, whatever the time. */
export class Calendar {
  private readonly windows = new Map<string, TimeWindow>();
  private readonly forced = new Map<string, Run>();
  private readonly alarms = new Map<string, () => void>();

  constructor(private readonly clock: WorldClock) {}

  add(name: string, window: TimeWindow): void {
    this.windows.set(name, window);
    this.wait(name);
  }

  /** The run that is on, else the next one. */
  run(name: string): Run {
    const now = this.clock.second();
    const forced = this.forced.get(name);
    return forced && forced.end > now ? forced : nextRun(this.windowOf(name), now);
  }

  isOpen(name: string): boolean {
    return this.run(name).start <= this.clock.second();
  }

  /** Opens a window for its usual length. */
  openNow(name: string): void {
    if (this.isOpen(name)) return;
    const { openTime, endTime } = this.windowOf(name);
    const start = this.clock.second();
    this.forced.set(name, { start, end: start + endTime - openTime });
    this.wait(name);
  }

  private windowOf(name: string): TimeWindow {
    const window = this.windows.get(name);
    if (!window)
      throw new Error(`The calendar has no "${name}", only ${[...this.windows.keys()].join(', ')}`);
    return window;
  }

  private wait(name: string): void {
    const { opens, closes } = this.windowOf(name);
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
