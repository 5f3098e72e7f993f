/*
 * Turns a picture by the clock and not by counting frames, so a slow frame skips degrees but
 * doesn't slow the turn. `start` sets the time from which `update` works out the angle, and
 * registers the effect; `stop` ends that.
 */
import { GObj } from '#core/GObj';
import { StaticData } from '#core/tables/StaticData';
import { Bitmap, now, type Texture } from '#engine';
import { EffectUI } from './EffectUI.ts';

const STEPS_PER_INTERVAL = 20;

/** A picture that turns about its middle. */
export class RotateEffect extends EffectUI {
  private readonly bitmap = this.addChild(new Bitmap());
  private _startTime = 0;
  /** Milliseconds for one degree. */
  private _interval = 1;

  /** Without a picture it goes on with the one it had. */
  start(texture?: Texture | null, interval = StaticData.PLAY_UI_INTERVAL): void {
    if (texture) this.bitmap.texture = texture;
    if (!this.bitmap.texture) {
      GObj.disposeObject(this);
      return;
    }
    // The container turns about its own origin, so the picture's middle has to lie there.
    this.bitmap.x = -this.bitmap.width / 2;
    this.bitmap.y = -this.bitmap.height / 2;
    this._startTime = now();
    // At least 1, as `update` divides by it; an interval of 100 gives 5 milliseconds a degree, a
    // full turn in 1800.
    this._interval = Math.max(1, Math.trunc(interval / STEPS_PER_INTERVAL));
    this.register();
  }

  stop(): void {
    this.unregister();
  }

  override update(): void {
    super.update();
    const elapsed = now() - this._startTime;
    if (elapsed >= 0) this.rotation = Math.trunc((elapsed / this._interval) % 360);
  }

  override recycle(): void {
    super.recycle();
    this.bitmap.texture = null;
  }
}
