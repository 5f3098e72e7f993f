import { engineLog, ListenerList } from '../events/index.ts';
import { whileHidden } from './whileHidden.ts';

interface PageTimer {
  readonly id: number;
  readonly fn: () => void;
  readonly ms: number;
  readonly repeats: boolean;
  /** When it is due on this clock. */
  at: number;
  /** The machine's own timer while the clock runs by itself. */
  host?: ReturnType<typeof setTimeout>;
}

/** Noon in the game's zone: a clock that is moved by hand begins on the same day in every run. */
const MANUAL_START = Date.UTC(2024, 0, 1, 4);

/**
 * The one clock. Frames, page timers, tweens and the game's clocks run on it, so that a test moves them together.
 * Nobody else reads the machine's time. It runs by itself in a browser; on Node it stands still until `advance`.
 */
export class Clock {
  private readonly timers = new Map<number, PageTimer>();
  private readonly frames = new ListenerList<number>();
  private lastId = 0;
  private byHand = typeof document === 'undefined';
  /** Time of a clock moved by hand, and the start of one that runs by itself. */
  private time = this.byHand ? 0 : performance.now();
  private dateOffset = this.byHand ? MANUAL_START : 0;
  private rate = 60;
  /** Frames are counted from here, so that no rounding piles up. */
  private frameStart = 0;
  private frameCount = 0;
  private lastFrame = 0;
  private frameRequested = false;

  /** Milliseconds since the start. */
  now(): number {
    return this.byHand ? this.time : performance.now() - this.time;
  }

  /** The machine's Unix time in milliseconds. */
  date(): number {
    return this.dateOffset + (this.byHand ? this.time : Date.now());
  }

  /** Makes `date()` answer this time now and go on from there. */
  setDate(unixTime: number): void {
    this.dateOffset += unixTime - this.date();
  }

  get manual(): boolean {
    return this.byHand;
  }

  /** Time goes on from where it is; timers that wait keep waiting. */
  set manual(manual: boolean) {
    if (manual === this.byHand) return;
    const now = this.now();
    const date = this.date();
    for (const timer of this.timers.values()) this.disarm(timer);
    this.byHand = manual;
    this.time = manual ? now : performance.now() - now;
    this.setDate(date);
    for (const timer of this.timers.values()) this.arm(timer);
    this.restartFrames();
  }

  get frameRate(): number {
    return this.rate;
  }

  set frameRate(rate: number) {
    if (!(rate > 0) || rate === this.rate) return;
    this.rate = rate;
    this.restartFrames();
  }

  /** Moves a clock that is moved by hand: frames and timers run in their order. */
  advance(ms: number): void {
    if (!this.byHand) throw new Error('This clock runs by itself.');
    const end = this.time + ms;
    for (;;) {
      const timer = this.nextTimer();
      const frame = this.nextFrame;
      if (timer && timer.at <= frame && timer.at <= end) {
        this.time = Math.max(this.time, timer.at);
        this.fire(timer);
      } else if (frame <= end) {
        this.time = frame;
        this.frameCount++;
        this.runFrame();
      } else break;
    }
    this.time = end;
  }

  /** Page timers run in hidden tabs, too. */
  setTimeout(fn: () => void, ms = 0): number {
    return this.addTimer(fn, ms, false);
  }

  setInterval(fn: () => void, ms: number): number {
    return this.addTimer(fn, Math.max(1, ms), true);
  }

  clearTimeout(id: number | undefined): void {
    const timer = this.timers.get(id ?? 0);
    if (!timer) return;
    this.disarm(timer);
    this.timers.delete(timer.id);
  }

  clearInterval(id: number | undefined): void {
    this.clearTimeout(id);
  }

  /** Begins anew, as a reload of the page would: nothing waits any more. The date stays. */
  restart(): void {
    const date = this.date();
    for (const timer of this.timers.values()) this.disarm(timer);
    this.timers.clear();
    this.time = this.byHand ? 0 : performance.now();
    this.setDate(date);
    this.lastFrame = 0;
    this.restartFrames();
  }

  /** Calls `fn` in each frame with the milliseconds since the last one. Higher priority first. */
  onFrame(fn: (dt: number) => void, receiver?: unknown, priority = 0): void {
    if (!this.frames.length) this.lastFrame = this.now();
    this.frames.add(fn, receiver, priority);
    this.requestFrame();
  }

  offFrame(fn: (dt: number) => void, receiver?: unknown): void {
    this.frames.remove(fn, receiver);
  }

  /** Does what is due by now, and a frame, for a page whose browser doesn't ask for them. */
  catchUp(): void {
    if (this.byHand) return;
    const now = this.now();
    const due = [...this.timers.values()].filter(({ at }) => at <= now).sort((a, b) => a.at - b.at);
    for (const timer of due) {
      if (!this.timers.has(timer.id)) continue;
      this.disarm(timer);
      this.fire(timer);
    }
    if (this.frames.length) this.runFrame();
  }

  private get nextFrame(): number {
    return this.frameStart + ((this.frameCount + 1) * 1000) / this.rate;
  }

  private restartFrames(): void {
    this.frameStart = this.now();
    this.frameCount = 0;
    this.requestFrame();
  }

  private runFrame(): void {
    const now = this.now();
    const dt = now - this.lastFrame;
    this.lastFrame = now;
    this.frames.run(dt);
  }

  private requestFrame(): void {
    if (this.byHand || this.frameRequested || !this.frames.length) return;
    this.frameRequested = true;
    const frame = () => this.hostFrame();
    if (typeof requestAnimationFrame === 'function') requestAnimationFrame(frame);
    else setTimeout(frame, 1000 / this.rate);
  }

  /** The screen may be faster than the frame rate: then some of its frames pass unused. */
  private hostFrame(): void {
    this.frameRequested = false;
    if (this.byHand) return;
    this.requestFrame();
    const late = this.now() - this.nextFrame;
    // A screen of the same rate trembles a little around the due time.
    if (late < -2) return;
    if (late > 1000 / this.rate) {
      this.frameStart = this.now();
      this.frameCount = 0;
    } else this.frameCount++;
    this.runFrame();
  }

  private addTimer(fn: () => void, ms: number, repeats: boolean): number {
    const timer: PageTimer = { id: ++this.lastId, fn, ms, repeats, at: this.now() + Math.max(0, ms) };
    this.timers.set(timer.id, timer);
    this.arm(timer);
    return timer.id;
  }

  private arm(timer: PageTimer): void {
    if (!this.byHand) timer.host = setTimeout(() => this.fire(timer), Math.ceil(timer.at - this.now()));
  }

  private disarm(timer: PageTimer): void {
    clearTimeout(timer.host);
    timer.host = undefined;
  }

  private nextTimer(): PageTimer | undefined {
    let next: PageTimer | undefined;
    for (const timer of this.timers.values()) if (!next || timer.at < next.at) next = timer;
    return next;
  }

  private fire(timer: PageTimer): void {
    if (timer.repeats) {
      // A page that slept does not make up for the ticks it missed.
      const next = timer.at + timer.ms;
      timer.at = next > this.now() ? next : this.now() + timer.ms;
      this.arm(timer);
    } else this.timers.delete(timer.id);
    try {
      timer.fn();
    } catch (error) {
      engineLog.warn('A timer failed.', error);
    }
  }
}

export const clock = new Clock();
whileHidden(() => clock.catchUp());

/** Milliseconds since the start. */
export function now(): number {
  return clock.now();
}
