import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { lookAtTime } from './Keeper.ts';

/** Where the time comes from: the machine, or in tests the game's own `clock`, so that both sides move together. */
export interface TimeSource {
  /** Unix time in milliseconds. */
  date(): number;
  setTimeout(run: () => void, ms: number): unknown;
  clearTimeout(id: never): void;
}

/** The time of the machine. When somebody sets its clock back, it goes on evenly until the clock has caught up. */
function machine(): TimeSource {
  let latest = Date.now();
  let taken = performance.now();
  return {
    date() {
      const now = performance.now();
      latest = Math.max(Date.now(), latest + now - taken);
      taken = now;
      return Math.floor(latest);
    },
    // A waiting alarm is no reason to keep a process alive.
    setTimeout: (run, ms) => setTimeout(run, ms).unref(),
    clearTimeout: (id) => clearTimeout(id),
  };
}

interface Alarm {
  at: number;
  run: () => void;
}

/** Timers of the machine can't wait longer than 24 days. */
const LONGEST_WAIT = 86_400_000;

/** The world's time. It can be moved ahead, and everything that is due on the way then happens in order. */
export class WorldClock {
  /** Milliseconds that this world is ahead of its source. */
  ahead: number;
  private readonly alarms: Alarm[] = [];
  private wake: unknown;
  /** While it rings, whoever sets an alarm need not see to it that it wakes in time. */
  private rings = false;
  /** The moment that somebody looks back to. */
  private past?: number;
  /** Where the world leaps to just now. */
  private goal = 0;

  constructor(
    private readonly source: TimeSource = machine(),
    ahead = 0,
    private readonly call = (run: () => void): void => run(),
  ) {
    this.ahead = ahead;
  }

  /** Unix time in milliseconds. */
  now(): number {
    lookAtTime();
    return this.time;
  }

  /** The same for whoever doesn't depend on it. */
  get time(): number {
    return this.past ?? this.source.date() + this.ahead;
  }

  /** Answers what held at a second that is over: meanwhile that is the time for all who ask. */
  asOf<Answer>(second: number, look: () => Answer): Answer {
    const before = this.past;
    this.past = second * 1000;
    try {
      return look();
    } finally {
      this.past = before;
    }
  }

  /** Unix time in seconds, as messages carry it. */
  second(): number {
    return Math.floor(this.now() / 1000);
  }

  /** The second at which the running day began. */
  today(): number {
    const today = dayStart(Math.floor(this.time / 1000));
    lookAtTime((today + DAY_SECONDS) * 1000);
    return today;
  }

  /** Whether a second has come: what follows from it can be remembered, unlike what follows from `second`. */
  hasCome(second: number): boolean {
    const isPast = this.time >= second * 1000;
    if (!isPast) lookAtTime(second * 1000);
    return isPast;
  }

  /** Calls once after a time. The answer takes the call back. */
  after(ms: number, run: () => void): () => void {
    lookAtTime();
    const alarm = { at: this.source.date() + this.ahead + ms, run };
    // Every fight has some of its own, so there may be thousands.
    let [from, to] = [0, this.alarms.length];
    while (from < to) {
      const middle = (from + to) >> 1;
      if (this.alarms[middle].at > alarm.at) to = middle;
      else from = middle + 1;
    }
    this.alarms.splice(from, 0, alarm);
    this.wait();
    return () => {
      const place = this.alarms.indexOf(alarm);
      if (place >= 0) this.alarms.splice(place, 1);
    };
  }

  /** Calls again and again, until taken back. Timers are a little late each time: that doesn't add up. */
  every(ms: number, run: () => void): () => void {
    return this.again(ms, run, () => 0);
  }

  /**
   * The same for what only keeps players company. It doesn't fill the hours that the world leaps over, since nobody is
   * there to see it, and goes on at their end.
   */
  everySeen(ms: number, run: () => void): () => void {
    return this.again(ms, run, () => this.goal);
  }

  private again(ms: number, run: () => void, earliest: () => number): () => void {
    let due = this.time + ms;
    const tick = () => {
      const late = this.time - due;
      due = Math.max(earliest(), due + (late < ms ? ms : late + ms));
      stop = this.after(due - this.time, tick);
      run();
    };
    let stop = this.after(ms, tick);
    return () => stop();
  }

  /** Calls at each midnight, until taken back. */
  everyDay(run: () => void): () => void {
    const untilMidnight = () => (this.today() + DAY_SECONDS) * 1000 - this.now();
    const tick = () => {
      stop = this.after(untilMidnight(), tick);
      run();
    };
    let stop = this.after(untilMidnight(), tick);
    return () => stop();
  }

  /** Moves the world ahead. */
  moveBy(ms: number): void {
    const goal = this.now() + ms;
    this.goal = goal;
    for (let next = this.alarms[0]; next && next.at <= goal; next = this.alarms[0]) {
      this.ahead += Math.max(0, next.at - this.now());
      this.ring();
    }
    this.ahead += Math.max(0, goal - this.now());
    this.wait();
  }

  stop(): void {
    this.alarms.length = 0;
    this.source.clearTimeout(this.wake as never);
  }

  private ring(): void {
    this.rings = true;
    try {
      while (this.alarms.length && this.alarms[0].at <= this.now()) this.call(this.alarms.shift()!.run);
    } finally {
      this.rings = false;
    }
  }

  private wait(): void {
    if (this.rings) return;
    this.source.clearTimeout(this.wake as never);
    if (!this.alarms.length) return;
    const ms = Math.min(LONGEST_WAIT, Math.max(0, this.alarms[0].at - this.now()));
    this.wake = this.source.setTimeout(() => {
      this.ring();
      this.wait();
    }, ms);
  }
}
