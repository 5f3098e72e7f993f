import { clock, now } from '#engine';
import type { Callback } from '../Callback.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { whenConnected } from '../net/whenConnected.ts';
import { instanceOf } from '../services.ts';
import { GEvent } from '../tables/GEvent.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import { DAY_SECONDS, dayStart } from './dayStart.ts';
import { EnterFrameManager } from './EnterFrameManager.ts';

interface Alarmed {
  $clockExecute(): void;
}

const HOUR = 3600;
const SPAN_EVENTS = [
  [10, KsEvent.UPDATE_SECOND10],
  [HOUR, KsEvent.UPDATE_HOUR1],
  [12 * HOUR, KsEvent.UPDATE_HOUR12],
  [DAY_SECONDS, KsEvent.UPDATE_HOUR24],
] as const;

/** The server's time, which goes on with the local clock between the server's messages. */
export class ClockManager {
  private readonly alarms = new Map<Alarmed, number>();
  /** When the server began to count this visit. */
  private arrived = now();
  /** Server time at the local moment 0. */
  private offset = clock.date() - now();
  private heard = 0;
  /** The first second to come that was asked for by `hasCome`, within `untilNext`. */
  private next = Number.POSITIVE_INFINITY;
  private synchronised = false;

  static get instance(): ClockManager {
    return instanceOf(ClockManager);
  }

  /** Calls back once, at the earliest after the delay. It can't be cancelled: `later` ends with its owner. */
  static setTimeout(callback: Callback, receiver: unknown, delay: number, ...values: unknown[]): void {
    clock.setTimeout(() => callback.apply(receiver, values as never[]), delay);
  }

  init(): void {
    this.heard = this.serverSecond;
    // What a second asks for by itself, such as the end of a countdown, nobody taps a second time.
    clock.setInterval(() => whenConnected(() => this.beat()), 1000);
  }

  get serverTime(): number {
    return now() + this.offset;
  }

  set serverTime(milliseconds: number) {
    this.offset = milliseconds - now();
    // The first answer moves the clock from the device's time to the server's: no hour has struck by that.
    if (this.synchronised) return;
    this.heard = this.serverSecond;
    this.synchronised = true;
    DispatcherManager.dispatch(GEvent.INIT_SERVER_TIME);
  }

  get serverSecond(): number {
    return Math.floor(this.serverTime / 1000);
  }

  /** Whether a second has come. Red dots and buttons whose rules ask this are asked again when it comes. */
  hasCome(second: number): boolean {
    const isPast = this.serverTime >= second * 1000;
    if (!isPast) this.next = Math.min(this.next, second);
    return isPast;
  }

  /** Does something, and tells the second at which it may turn out otherwise, as far as it has asked by `hasCome`. */
  untilNext(act: () => void): number {
    const outer = this.next;
    this.next = Number.POSITIVE_INFINITY;
    try {
      act();
      return this.next;
    } finally {
      this.next = Math.min(outer, this.next);
    }
  }

  get date(): Date {
    return new Date(this.serverTime);
  }

  get midnightTime(): number {
    return dayStart(this.serverSecond);
  }

  get todaySecond(): number {
    return this.serverSecond - this.midnightTime;
  }

  /** Seconds since the last log-in: the server tells by then what came before, also when a connection was lost. */
  get onlineTime(): number {
    return Math.floor((now() - this.arrived) / 1000);
  }

  beginVisit(): void {
    this.arrived = now();
  }

  /** Calls the receiver's `$clockExecute` once. A receiver has one alarm at most. */
  registeClock(receiver: Alarmed, delay: number): void {
    this.unregisteClock(receiver);
    const timer = clock.setTimeout(() => {
      this.alarms.delete(receiver);
      receiver.$clockExecute();
    }, delay);
    this.alarms.set(receiver, timer);
  }

  unregisteClock(receiver: Alarmed): void {
    const timer = this.alarms.get(receiver);
    if (timer !== undefined) clock.clearTimeout(timer);
    this.alarms.delete(receiver);
  }

  private beat(): void {
    DispatcherManager.dispatch(KsEvent.HEARTBEAT);
    // What screens ask the server for as a day begins would reach nobody: it begins once the connection is back.
    if (EnterFrameManager.instance.resting) return;
    const before = this.heard;
    this.heard = this.serverSecond;
    for (const [span, event] of SPAN_EVENTS) {
      const part = (second: number) => Math.floor((second - dayStart(0)) / span);
      if (part(this.heard) > part(before)) DispatcherManager.dispatch(event);
    }
  }
}
