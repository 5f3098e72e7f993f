import { picture } from './picture.ts';
import { Texture as PixiTexture, Rectangle, TextureSource } from './pixi.ts';
import { SharedPage } from './SharedPage.ts';

export type Picture =
  HTMLImageElement | ImageBitmap | HTMLCanvasElement | OffscreenCanvas | { width: number; height: number };

type Writable<T> = { -readonly [K in keyof T]: T[K] };

/** A region of a picture, which many textures may share. */
export class Texture {
  private readonly regionWidth: number;
  private readonly regionHeight: number;

  /** `owner`: the one that frees the pixels. */
  constructor(
    readonly pixi: PixiTexture,
    private readonly owner = false,
  ) {
    this.regionWidth = pixi.frame.width;
    this.regionHeight = pixi.frame.height;
  }

  /** On Node any record with a size will do. A sheet is a picture that others are cut from. */
  static from(source: Picture, isSheet = false): Texture {
    const isBitmap = typeof ImageBitmap !== 'undefined' && source instanceof ImageBitmap;
    const shared = isBitmap && SharedPage.take(source, isSheet);
    if (shared) return new Texture(shared, true);
    return new Texture(new PixiTexture({ source: sourceOf(source) }), true);
  }

  /** Full size, transparent edges that were cut off included. */
  get width(): number {
    return this.pixi.orig.width;
  }

  get height(): number {
    return this.pixi.orig.height;
  }

  /**
   * A part of this texture with the same pixels. What was cut off around it comes back by its offset in a full size.
   * Freeing the part leaves the pixels alone.
   */
  subTexture(
    x: number,
    y: number,
    width: number,
    height: number,
    offsetX = 0,
    offsetY = 0,
    fullWidth = width,
    fullHeight = height,
  ): Texture {
    const { source, frame } = this.pixi;
    return new Texture(
      new PixiTexture({
        source,
        frame: new Rectangle(frame.x + x, frame.y + y, width, height),
        orig: new Rectangle(0, 0, fullWidth, fullHeight),
        trim: new Rectangle(offsetX, offsetY, width, height),
      }),
    );
  }

  /** Draws only this much of the region, from its left upper corner, wherever the texture shows. 0 keeps a side. */
  crop(width: number, height: number): void {
    const pixi = this.pixi as Writable<PixiTexture>;
    if (!pixi.trim) {
      pixi.orig = pixi.frame.clone();
      pixi.orig.x = pixi.orig.y = 0;
      pixi.trim = pixi.orig.clone();
      pixi.noFrame = false;
    }
    if (width) pixi.frame.width = pixi.trim.width = Math.min(width, this.regionWidth);
    if (height) pixi.frame.height = pixi.trim.height = Math.min(height, this.regionHeight);
    pixi.updateUvs();
    picture.cropped.add(this.pixi);
    picture.changed = true;
  }

  /** How opaque the pixel at this point is, 0 to 255. Pixels that cannot be read count as opaque. */
  alphaAt(x: number, y: number): number {
    const { source, frame, trim } = this.pixi;
    const left = Math.floor(x - (trim?.x ?? 0));
    const top = Math.floor(y - (trim?.y ?? 0));
    if (left < 0 || top < 0 || left >= frame.width || top >= frame.height) return 0;
    const shared = source instanceof SharedPage ? source.pictureOf(this.pixi) : undefined;
    const pixels = shared?.bitmap ?? (source.resource as CanvasImageSource | undefined);
    if (!pixels || typeof document === 'undefined') return 255;
    const { x: pageX = 0, y: pageY = 0 } = shared ?? {};
    const pen = probe();
    pen.clearRect(0, 0, 1, 1);
    pen.drawImage(pixels, frame.x - pageX + left, frame.y - pageY + top, 1, 1, 0, 0, 1, 1);
    return pen.getImageData(0, 0, 1, 1).data[3];
  }

  /** Frees the pixels if they are this texture's own. Whatever still shows them turns transparent. */
  dispose(): void {
    if (!this.owner) return;
    const { source } = this.pixi;
    if (source instanceof SharedPage) {
      source.free(this.pixi);
      return;
    }
    if (!source.resource && source.uploadMethodId === 'unknown') return;
    if (typeof ImageBitmap !== 'undefined' && source.resource instanceof ImageBitmap) source.resource.close();
    // A destroyed source would break a frame that still draws it; an empty one does not.
    source.resource = undefined;
    source.uploadMethodId = 'unknown';
    source.pixelWidth = source.pixelHeight = 1;
    source.unload();
    picture.changed = true;
  }
}

/** Cuts equal frames that lie side by side. */
export function cutStrip(texture: Texture, count: number): Texture[] {
  const width = texture.width / count;
  return Array.from({ length: count }, (_, i) => texture.subTexture(i * width, 0, width, texture.height));
}

/** Up to this size a picture is a sign, an icon or a thing, which screens show at a fraction of it. */
const ICON = 400;

function sourceOf(picture: Picture): TextureSource {
  if (typeof document !== 'undefined' && !isPlainRecord(picture))
    return TextureSource.from({
      resource: picture as HTMLCanvasElement,
      autoGenerateMipmaps: Math.max(picture.width, picture.height) <= ICON,
    });
  return new TextureSource({ width: picture.width, height: picture.height });
}

function isPlainRecord(picture: Picture): boolean {
  return Object.getPrototypeOf(picture) === Object.prototype;
}

let probeContext: CanvasRenderingContext2D | null = null;

function probe(): CanvasRenderingContext2D {
  if (!probeContext) {
    const canvas = document.createElement('canvas');
    canvas.width = canvas.height = 1;
    probeContext = canvas.getContext('2d', { willReadFrequently: true }) as CanvasRenderingContext2D;
  }
  return probeContext;
}
