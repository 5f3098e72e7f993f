import type { Listener } from '#core/events/GDispatcher';

/**
 * Plays something whenever a value has risen, for as long as the view lives. The value at the beginning plays nothing,
 * and a fall doesn't either.
 */
export function onRise(
  view: Listener,
  event: string,
  value: () => number,
  effect: (value: number, before: number) => void,
): void {
  let before = value();
  view.listen(event, () => {
    const now = value();
    const last = before;
    before = now;
    if (now > last) effect(now, last);
  });
}
