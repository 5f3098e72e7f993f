import type { Texture } from '#engine';

/** One layer of an effect: an animation with a place, a time and a movement of its own. */
export class EffectItemVO {
  /** Milliseconds until it appears. */
  delay = 0;
  /** Its place off the effect's point. */
  x = 0;
  y = 0;
  /** Turns the picture, in degrees; then the layer is scaled, so that a circle can lie on the ground. */
  angle = 0;
  sx = 1;
  sy = 1;
  alpha = 1;
  /** Drawn beneath the avatars. */
  below = false;
  /** Pixels that it travels while it plays. */
  movex = 0;
  movey = 0;
  /** How long it plays, in milliseconds; 0 gives each frame the time of the sheet's. */
  time = 0;
  /** The middle of the picture stands at its place, whatever the frames say of their corners. */
  anchorCenter = false;
  /** Goes with whoever plays the effect. */
  follow = false;
  /** Items of an impale that break out of the ground one after the other, and how far and how fast they get. */
  impaleDis = 0;
  impaleSpeed = 0;
  impaleCount = 0;
  bm: 'normal' | 'add' = 'normal';
  ttfs: readonly Texture[] = [];
  /** The corner of the frames, as seen from the item's place. */
  left = 0;
  top = 0;
  private count = 0;

  get length(): number {
    if (this.count <= 0) this.count = this.ttfs.length;
    return this.count;
  }
}
