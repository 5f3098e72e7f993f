/*
 * Shrinks an animation while a finger holds it and restores it once the touch ends or is
 * cancelled. The x and y setters remember the place given from outside, and the arrival of the
 * texture supplies the full size. A press turns both into a shift that keeps the middle still; a
 * release goes back to the remembered place.
 */
import { Events, type Texture } from '#engine';
import { MovieEffect } from '../base/MovieEffect.ts';

const PRESSED_SCALE = 0.95;

/** An animation to tap. It sinks a little under the finger, about its middle. */
export class EffectButton extends MovieEffect {
  private _preesedScale = PRESSED_SCALE;
  /** Where it was put; nothing while a layout places it. */
  private _originX: number | undefined;
  private _originY: number | undefined;
  /** 0 until the picture is there. */
  private _originWidth = 0;
  private _originHeight = 0;

  constructor() {
    super();
    this.touchChildren = false;
    this.addEventListener(Events.TOUCH_BEGIN, this.press, this);
    for (const type of [Events.TOUCH_END, Events.TOUCH_RELEASE_OUTSIDE, Events.TOUCH_CANCEL])
      this.addEventListener(type, this.release, this);
  }

  override get x(): number {
    return super.x;
  }

  override set x(x: number) {
    if (x === super.x) return;
    this._originX = x;
    super.x = x;
  }

  override get y(): number {
    return super.y;
  }

  override set y(y: number) {
    if (y === super.y) return;
    this._originY = y;
    super.y = y;
  }

  get preesedScale(): number {
    return this._preesedScale;
  }

  set preesedScale(scale: number) {
    this._preesedScale = scale;
  }

  override completeHandler(texture: Texture, key: string): void {
    super.completeHandler(texture, key);
    this._originWidth = this.width;
    this._originHeight = this.height;
  }

  private press(): void {
    // Half of the size that is lost: at a scale of 0.95 a width of 200 loses 10, so x moves right
    // by 5.
    const sunk = (size: number) => ((1 - this._preesedScale) * size) / 2;
    this.sink(this._preesedScale, sunk(this._originWidth), sunk(this._originHeight));
  }

  private release(): void {
    this.sink(1, 0, 0);
  }

  /** Moves without forgetting where it belongs. */
  private sink(scale: number, x: number, y: number): void {
    this.scaleX = this.scaleY = scale;
    // Written through super, since the setter of this class would store the shifted place as the
    // new origin.
    if (this._originX !== undefined) super.x = Math.round(this._originX + x);
    if (this._originY !== undefined) super.y = Math.round(this._originY + y);
  }
}
