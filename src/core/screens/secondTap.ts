import {
  Container,
  type DisplayObject,
  Events,
  now,
  Point,
  Shape,
  type Stage,
  type TouchEvent,
} from '#engine';
import { later } from '../time/later.ts';

/** Milliseconds within which a second tap at the same place is still the first one's. */
const DOUBLE = 300;
/** Milliseconds within which one more tap on a screen that has closed still means that screen. */
const SECOND_TAP = 1000;
/** Nobody taps the same spot twice. */
const BESIDE = 10;

/** Whether a tap now may be the second one of a player who has tapped at that time. No finger is back in the same moment. */
export const isDoubleTap = (before: number): boolean => now() > before && now() - before < DOUBLE;

/**
 * Whoever taps twice means once. The second tap would close again what the first has opened, or press whatever has come to
 * lie there: so it counts only while the same screen is in front.
 */
export function ignoreDoubleTaps(stage: Stage, screenInFront: () => DisplayObject | undefined): void {
  let last = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY, screen: screenInFront() };
  const begin = (event: TouchEvent) => {
    const { stageX: x, stageY: y, touchId } = event;
    const isSecond = isDoubleTap(last.at) && Math.hypot(x - last.x, y - last.y) <= BESIDE;
    const screen = screenInFront();
    if (isSecond && screen !== last.screen) {
      event.stop();
      stage.touch('cancel', x, y, touchId);
    } else last = { x, y, at: now(), screen };
  };
  stage.addEventListener(Events.TOUCH_BEGIN, begin, undefined, true);
}

/**
 * For the place of a close button whose screen has just left its layer: whoever taps it once more, or a moment too late,
 * opens nothing of what lay below.
 */
export function secondTapShield(screen: DisplayObject): Shape | undefined {
  const { closeBtn } = screen as { closeBtn?: DisplayObject };
  if (!(screen instanceof Container) || !closeBtn?.visible || !screen.contains(closeBtn)) return undefined;
  const { x, y, right, bottom } = closeBtn.getBoundsIn(screen);
  const from = screen.toParent(new Point(x, y));
  const to = screen.toParent(new Point(right, bottom));
  const [width, height] = [to.x - from.x, to.y - from.y];
  const shield = new Shape();
  shield.fillRect(from.x - BESIDE, from.y - BESIDE, width + 2 * BESIDE, height + 2 * BESIDE, 0x000000, 0);
  later(shield, SECOND_TAP, () => shield.dispose());
  return shield;
}
