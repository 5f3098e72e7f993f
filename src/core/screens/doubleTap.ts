import { type DisplayObject, Events, now, type Stage, type TouchEvent } from '#engine';

/** Milliseconds within which a second tap at the same place is still the first one's. */
const DOUBLE = 300;
const BESIDE = 10;

/** Whether a tap now may be the second one of a player who has tapped at that time. No finger is back in the same moment. */
export const isDoubleTap = (before: number): boolean => now() > before && now() - before < DOUBLE;

/**
 * Whoever taps twice means once. The second tap would close again what the first has opened, or press whatever has come to
 * lie there: so it counts only while the same screen is in front.
 */
export function ignoreDoubleTaps(stage: Stage, screenInFront: () => DisplayObject | undefined): void {
  let last = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY, screen: screenInFront() };
  let isIgnored = false;
  const begin = (event: TouchEvent) => {
    const { stageX: x, stageY: y } = event;
    const isSecond = isDoubleTap(last.at) && Math.hypot(x - last.x, y - last.y) <= BESIDE;
    const screen = screenInFront();
    isIgnored = isSecond && screen !== last.screen;
    if (isIgnored) event.stop();
    else last = { x, y, at: now(), screen };
  };
  const end = (event: TouchEvent) => isIgnored && event.stop();
  stage.addEventListener(Events.TOUCH_BEGIN, begin, undefined, true);
  for (const type of [Events.TOUCH_END, Events.TOUCH_TAP] as const)
    stage.addEventListener(type, end, undefined, true);
}
