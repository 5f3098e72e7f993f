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

  /** Shows the pictures, each `charWidth` and `gap` after the one before. Marks take half of that. */
  setTextureArr(
    textures: readonly Texture[],
    gap: number,
    charWidth: number,
    marks?: ReadonlySet<Texture>,
  ): void {
    while (this.numChildren > textures.length) this.getChildAt(textures.length)?.dispose();
    while (this.numChildren < textures.length) this.addChild(new Bitmap());
    let x = 0;
    for (const [index, texture] of textures.entries()) {
      const digit = this.getChildAt(index) as Bitmap;
      const spare = marks?.has(texture) ? charWidth / 2 : 0;
      digit.texture = texture;
      digit.x = x - spare / 2;
      x += charWidth + gap - spare;
    }
  }
}
