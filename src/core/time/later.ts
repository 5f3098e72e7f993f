import { clock } from '#engine';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import { ClockManager } from './ClockManager.ts';

/** Whoever a wait belongs to. It ends when its owner is disposed. */
export interface Owner {
  readonly disposed: boolean;
}

/** Calls back after the delay, unless the owner is gone by then. Answers a function that calls it off. */
export function later(owner: Owner, milliseconds: number, call: () => void): () => void {
  const timer = clock.setTimeout(() => {
    if (!owner.disposed) call();
  }, milliseconds);
  return () => clock.clearTimeout(timer);
}

/**
 * Ticks at once and then each second with the seconds left, until the server clock reaches the end or the owner is
 * gone. Answers a function that stops it.
 */
export function countdown(
  owner: Owner,
  endSecond: number,
  onTick: (secondsLeft: number) => void,
  onEnd?: () => void,
): () => void {
  const stop = () => DispatcherManager.removeListener(KsEvent.HEARTBEAT, tick);
  const tick = () => {
    if (owner.disposed) return stop();
    const left = Math.max(0, endSecond - ClockManager.instance.serverSecond);
    if (left === 0) stop();
    onTick(left);
    if (left === 0) onEnd?.();
  };
  DispatcherManager.addListener(KsEvent.HEARTBEAT, tick);
  tick();
  return stop;
}
