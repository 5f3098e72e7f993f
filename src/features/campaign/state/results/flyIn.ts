import { type DisplayObject, Tween } from '#engine';

const WAY = 500;
const DURATION = 500;

/** Lets something come in from the right, to the place where it stands. */
export function flyIn(view: DisplayObject, delay = 0): void {
  const { x } = view;
  Tween.removeTweens(view);
  view.x = x + WAY;
  view.alpha = 0;
  Tween.get(view).wait(delay).to({ x, alpha: 1 }, DURATION);
}
