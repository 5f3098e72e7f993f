/*
 * Lays a faint copy over a picture and swings the copy's scale between 1 and 1.4. Picture and copy
 * get their texture from one handler, so they match. The swing advances with each update while the
 * effect is registered, from play until stop.
 */
import { Bitmap, type Texture } from '#engine';
import { EffectUI } from '../base/EffectUI.ts';
import { ImageIcon } from '../base/ImageIcon.ts';

const COPIES = 1;
const PALE = 0.2;
const STEP = 0.02;
const LARGEST = 1.4;

/** A picture that pulses: a pale copy swells out of it and sinks back. @protocol */
export class ScaleEffect extends EffectUI {
  private readonly _img = this.addChild(new ImageIcon());
  private readonly copies = Array.from({ length: COPIES }, () => this.addChild(new Bitmap()));
  private step = STEP;

  constructor() {
    super();
    for (const copy of this.copies) copy.alpha = PALE;
    this._img.loadCompleteCall(this.__loaded, this);
  }

  get source(): Texture | string | null {
    return this._img.source;
  }

  set source(source: Texture | string | null | undefined) {
    this._img.source = source;
    // Passes on a texture that is there at once; one that comes later arrives through the load
    // callback.
    if (this._img.texture) this.__loaded();
  }

  play(source?: Texture | string | null): void {
    if (source) this.source = source;
    this.register();
  }

  stop(): void {
    this.unregister();
  }

  override update(): void {
    super.update();
    const [copy] = this.copies;
    const scale = copy.scaleX + this.step;
    copy.scaleX = copy.scaleY = scale;
    // Turns round at either end: at 0.02 an update, the way from 1 to 1.4 takes about 20 updates.
    if (scale >= LARGEST) this.step = -STEP;
    else if (scale <= 1) this.step = STEP;
  }

  override recycle(): void {
    this._img.dispose();
    for (const copy of this.copies) copy.dispose();
    super.recycle();
  }

  private __loaded(): void {
    const { texture, width, height } = this._img;
    for (const part of [this._img, ...this.copies]) {
      part.texture = texture;
      // Anchored at its middle, the copy grows evenly to all sides.
      part.anchorX = width / 2;
      part.anchorY = height / 2;
    }
  }
}
