import { Bitmap, Container, type Texture } from '#engine';
import { BitmapNumberManager } from './BitmapNumberManager.ts';

/** A number, or any text of a digit font, drawn with pictures side by side. */
export class NumberView extends Container {
  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  setNumber(value: number | string, type: string, gap = 0): void {
    BitmapNumberManager.instance.getNumberView(type, String(value), gap, this);
  }

  /** Shows the pictures, each `charWidth` and `gap` after the one before. */
  setTextureArr(textures: readonly Texture[], gap: number, charWidth: number): void {
    while (this.numChildren > textures.length) this.getChildAt(textures.length)?.dispose();
    while (this.numChildren < textures.length) this.addChild(new Bitmap());
    for (const [index, texture] of textures.entries()) {
      const digit = this.getChildAt(index) as Bitmap;
      digit.texture = texture;
      digit.x = index * (charWidth + gap);
    }
  }
}
