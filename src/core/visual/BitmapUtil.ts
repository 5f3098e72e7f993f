import { Bitmap, type Rect, Texture } from '#engine';

type Area = Pick<Rect, 'x' | 'y' | 'width' | 'height'>;

/** Parts of pictures, without copying a pixel. */
export class BitmapUtil {
  /** A texture that shows a part of another one; null when the source has no picture. */
  static drawToTexture(source: unknown, { x, y, width, height }: Area): Texture | null {
    const texture = source instanceof Bitmap ? source.texture : source;
    return texture instanceof Texture ? texture.subTexture(x, y, width, height) : null;
  }

  /** Draws only so much of the bitmap's texture, wherever that shows. A side of 0 stays as it is. */
  static setBitmapWH(bitmap: Bitmap, width = 0, height = 0): void {
    if (!bitmap.texture) return;
    bitmap.texture.crop(width, height);
    bitmap.refresh();
  }
}
