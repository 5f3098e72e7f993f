import { Container, type DisplayObject, Point, Shape } from '#engine';
import { later } from '../time/later.ts';

/** Milliseconds within which one more tap on a screen that has closed still means that screen. */
const SECOND_TAP = 1000;
/** Nobody taps the same spot twice. */
const BESIDE = 10;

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
