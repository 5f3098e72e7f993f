import type { Listener } from '../events/GDispatcher.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import { ClockManager } from './ClockManager.ts';

/**
 * What is done whenever the answer is called, and by itself when a second comes that it has asked for by `hasCome`, for as
 * long as its owner lives. So a rule that hangs on a time needs nobody to remind it.
 *
 * Whoever gathers updates for the next frame asks for that in `whenCome`.
 *
 *     const update = inTime(this, () => showDot(this.pickBtn, App.clock.hasCome(ripe)));
 */
export function inTime(owner: Listener, act: () => void, whenCome?: () => void): () => void {
  let next = Number.POSITIVE_INFINITY;
  let isFollowing = false;
  const update = () => {
    next = ClockManager.instance.untilNext(act);
    if (isFollowing || next === Number.POSITIVE_INFINITY) return;
    isFollowing = true;
    owner.listen(KsEvent.HEARTBEAT, () => {
      if (ClockManager.instance.serverSecond >= next) (whenCome ?? update)();
    });
  };
  return update;
}
