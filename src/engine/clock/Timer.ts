/*
 * Counts the ticks of an interval on the shared clock and raises an event for each. The interval's
 * id doubles as the running state, 0 meaning stopped, which works because the clock numbers its
 * timers from 1.
 */
import { EventDispatcher } from '../events/index.ts';
import { clock } from './Clock.ts';

export const TimerEvents = { TIMER: 'timer', TIMER_COMPLETE: 'timerComplete' } as const;

/** Ticks every `delay` ms until stopped, or `repeat` times. */
export class Timer extends EventDispatcher {
  currentCount = 0;
  private id = 0;
  private interval: number;

  constructor(
    delay: number,
    public repeat = 0,
  ) {
    super();
    this.interval = delay;
  }

  get running(): boolean {
    return this.id !== 0;
  }

  get delay(): number {
    return this.interval;
  }

  set delay(delay: number) {
    if (delay === this.interval) return;
    this.interval = delay;
    if (!this.running) return;
    // The new delay counts in full from now, while `currentCount` stays.
    this.stop();
    this.start();
  }

  start(): void {
    if (this.running || (this.repeat > 0 && this.currentCount >= this.repeat)) return;
    this.id = clock.setInterval(() => this.tick(), this.interval);
  }

  stop(): void {
    clock.clearInterval(this.id);
    this.id = 0;
  }

  /** Stops and counts from 0 again. */
  reset(): void {
    this.stop();
    this.currentCount = 0;
  }

  dispose(): void {
    this.stop();
    this.removeAllListeners();
  }

  private tick(): void {
    this.currentCount++;
    const last = this.repeat > 0 && this.currentCount >= this.repeat;
    // Stopped before the events go out, so a listener may reset and start again without being
    // stopped afterwards.
    if (last) this.stop();
    this.dispatch(TimerEvents.TIMER);
    if (last) this.dispatch(TimerEvents.TIMER_COMPLETE);
  }
}
