import { GEvent } from '#core/tables/GEvent';
import { countdown } from '#core/time/later';
import type { BaseUI } from '#widgets/base/BaseUI';

/** Counts down to the end of an activity for as long as the view lives. When the next run takes its place, to that one's. */
export function countToEnd(
  view: BaseUI,
  endOf: () => number | undefined,
  onTick: (secondsLeft: number) => void,
  onEnd?: () => void,
): void {
  let end: number | undefined;
  let stop = () => {};
  const follow = () => {
    const next = endOf() ?? 0;
    if (next === end) return;
    end = next;
    stop();
    stop = countdown(view, next, onTick, onEnd);
  };
  view.listen(GEvent.FUNNY_TEMP_UPDATE, follow);
  follow();
}
