import { picture } from './picture.ts';
import {
  ExtensionType,
  extensions,
  type GLTextureUploader,
  Texture as PixiTexture,
  Rectangle,
  TextureSource,
} from './pixi.ts';
import { type Place, Shelves } from './Shelves.ts';

const WIDTH = 2304;
const HEIGHT = 512;
/** The strip of an animation: long, low, and shown as large as it is. */
const MIN_WIDTH = 512;
const MAX_HEIGHT = 160;
/** Clear pixels around each picture, so that none shows at the edge of its neighbour. */
const MARGIN = 1;

/**
 * A texture that many strips share. A graphics card holds few textures at a time, and every light on a button would
 * take the place of another.
 */
export class SharedPage extends TextureSource {
  private static readonly pages: SharedPage[] = [];

  private readonly shelves = new Shelves(WIDTH, HEIGHT);
  private readonly held = new Map<Place, ImageBitmap>();
  /** The one that an update brings; without it all are sent. */
  private news: Place | null = null;

  private constructor() {
    super({ width: WIDTH, height: HEIGHT, label: 'strips', autoGarbageCollect: true });
    this.uploadMethodId = 'sharedPage';
  }

  /** The texture of a picture that can share one, or nothing. */
  static take(bitmap: ImageBitmap): PixiTexture | null {
    const { width, height } = bitmap;
    const fits = width >= MIN_WIDTH && width + 2 * MARGIN <= WIDTH && height <= MAX_HEIGHT;
    if (!fits || !picture.sharesTextures) return null;
    for (const page of SharedPage.pages) {
      const texture = page.add(bitmap);
      if (texture) return texture;
    }
    const page = new SharedPage();
    SharedPage.pages.push(page);
    return page.add(bitmap);
  }

  /** Frees the place of a picture. */
  free({ frame }: PixiTexture): void {
    for (const [place, bitmap] of this.held) {
      if (place.x + MARGIN !== frame.x || place.y + MARGIN !== frame.y) continue;
      this.held.delete(place);
      this.shelves.give(place);
      bitmap.close();
    }
  }

  send(gl: WebGL2RenderingContext, internalFormat: number, format: number, type: number): void {
    const { news, held } = this;
    const target = gl.TEXTURE_2D;
    if (news) {
      // Another picture may have been there before.
      const { x, y, width, height } = news;
      gl.texSubImage2D(target, 0, x, y, width, height, format, type, new Uint8Array(4 * width * height));
    } else gl.texImage2D(target, 0, internalFormat, WIDTH, HEIGHT, 0, format, type, null);
    for (const place of news ? [news] : held.keys())
      gl.texSubImage2D(target, 0, place.x + MARGIN, place.y + MARGIN, format, type, held.get(place)!);
  }

  private add(bitmap: ImageBitmap): PixiTexture | null {
    const { width, height } = bitmap;
    const place = this.shelves.take(width + 2 * MARGIN, height + 2 * MARGIN);
    if (!place) return null;
    this.held.set(place, bitmap);
    this.news = place;
    this.update();
    this.news = null;
    const frame = new Rectangle(place.x + MARGIN, place.y + MARGIN, width, height);
    return new PixiTexture({ source: this, frame });
  }
}

const uploader: GLTextureUploader = {
  id: 'sharedPage',
  upload(page, { internalFormat, format, type }, gl) {
    (page as SharedPage).send(gl as WebGL2RenderingContext, internalFormat, format, type);
  },
};

extensions.add({ type: ExtensionType.TextureUploaderWebGL, name: uploader.id, ref: uploader });
