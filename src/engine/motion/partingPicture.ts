import { Bitmap, type Container, type DisplayObject, type Stage } from '../display/index.ts';
import { Ease, Tween } from '../tween/index.ts';
import { type Look, motion, type Pace } from './motion.ts';

/**
 * Shows how something goes that has gone already: a picture of it takes its place for a moment, on top of the parent's
 * children unless told otherwise. The object may have been disposed, but must still have its own children.
 */
export function leavePicture(
  object: DisplayObject,
  parent: Container,
  look: Look,
  { ms, delay = 0, ease = Ease.sineIn }: Pace,
  place = parent.numChildren,
): void {
  const { stage } = parent;
  if (!motion.isWanted || !stage || !object.visible) return;
  const picture = pictureOf(object, stage);
  parent.addChildAt(picture, place);
  Tween.get(picture.glance)
    .wait(delay)
    .to({ ...look }, ms, ease)
    .call(() => {
      picture.dispose();
      picture.texture?.pixi.destroy(true);
    });
}

function pictureOf(object: DisplayObject, stage: Stage): Bitmap {
  const { x, y, width, height } = object.getBoundsIn(object);
  const corner = object.toParent(object.localToGlobal().setTo(x, y));
  const picture = new Bitmap(stage.snapshot(object));
  picture.touchEnabled = false;
  picture.hitFromParent = () => null;
  picture.includeInLayout = false;
  return Object.assign(picture, {
    x: corner.x,
    y: corner.y,
    width: width * object.scaleX,
    height: height * object.scaleY,
    alpha: object.alpha,
  });
}
