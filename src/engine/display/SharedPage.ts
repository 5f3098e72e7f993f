import { picture } from './picture.ts';
import {
  ExtensionType,
  extensions,
  type GLTextureUploader,
  Texture as PixiTexture,
  Rectangle,
  TextureSource,
  type WebGLRenderer,
} from './pixi.ts';
import { type Place, Shelves } from './Shelves.ts';

interface Kind {
  readonly width: number;
  readonly height: number;
  /** Clear pixels around each picture, so that none shows at the edge of its neighbour. */
  readonly margin: number;
  /** Whether screens show the pictures smaller than they are. */
  readonly shrinks: boolean;
}

const ICONS: Kind = { width: 1024, height: 1024, margin: 4, shrinks: true };
/** Screens and bars show parts of several sheets at once, and animations beside them. */
const SHEETS: Kind = { width: 4096, height: 4096, margin: 1, shrinks: false };
/** A larger one is better off alone. */
const SHEET_SIZE = 2048;
/** Neither icons nor the strips of animations are higher than this. */
const HIGHEST = 160;
/** The strip of an animation is long and low. */
const STRIP = { least: 512, most: 2304 };

/**
 * A texture that many small pictures share. A graphics card holds few textures at a time: each sign and light of a bar
 * would take the place of another.
 */
export class SharedPage extends TextureSource {
  private static readonly pages: SharedPage[] = [];

  private readonly shelves: Shelves;
  private readonly held = new Map<Place, ImageBitmap>();
  /** Those that the graphics card doesn't know yet. */
  private readonly news = new Set<Place>();
  private sendsNews = false;

  private constructor(private readonly kind: Kind) {
    const { width, height, shrinks } = kind;
    super({ width, height, label: 'pictures', autoGenerateMipmaps: shrinks, autoGarbageCollect: true });
    this.uploadMethodId = 'sharedPage';
    this.shelves = new Shelves(width, height);
  }

  /** Whether a graphics card takes pages of this size, piece by piece. */
  static suits({ gl, context }: WebGLRenderer): boolean {
    return context.webGLVersion === 2 && gl.getParameter(gl.MAX_TEXTURE_SIZE) >= SHEETS.width;
  }

  /** The texture of a picture that can share one, or nothing. A sheet is a picture that others are cut from. */
  static take(bitmap: ImageBitmap, isSheet = false): PixiTexture | null {
    const kind = picture.sharesTextures && (isSheet ? kindOfSheet(bitmap) : kindOf(bitmap));
    if (!kind) return null;
    for (const page of SharedPage.pages) {
      const texture = page.kind === kind && page.add(bitmap);
      if (texture) return texture;
    }
    const page = new SharedPage(kind);
    SharedPage.pages.push(page);
    return page.add(bitmap);
  }

  /** Sends what is new, all of it at once, before the next frame is drawn. */
  static sendNews(): void {
    for (const page of SharedPage.pages) {
      if (!page.news.size) continue;
      page.sendsNews = true;
      page.update();
      page.sendsNews = false;
      page.news.clear();
    }
  }

  /** The picture that a texture shows, or a part of, and where on the page that begins. */
  pictureOf({ frame }: PixiTexture): { bitmap: ImageBitmap; x: number; y: number } | undefined {
    const place = this.placeOf(frame);
    const { margin } = this.kind;
    return place && { bitmap: this.held.get(place)!, x: place.x + margin, y: place.y + margin };
  }

  /** Frees the place of a picture. */
  free({ frame }: PixiTexture): void {
    const place = this.placeOf(frame);
    if (!place) return;
    this.held.get(place)?.close();
    this.held.delete(place);
    this.news.delete(place);
    this.shelves.give(place);
  }

  send(gl: WebGL2RenderingContext, internalFormat: number, format: number, type: number): void {
    const { news, held, sendsNews } = this;
    const { width, height, margin } = this.kind;
    const target = gl.TEXTURE_2D;
    if (!sendsNews) gl.texImage2D(target, 0, internalFormat, width, height, 0, format, type, null);
    for (const place of sendsNews ? news : held.keys()) {
      const { x, y } = place;
      if (sendsNews) {
        // Another picture may have been there before.
        const clear = new Uint8Array(4 * place.width * place.height);
        gl.texSubImage2D(target, 0, x, y, place.width, place.height, format, type, clear);
      }
      gl.texSubImage2D(target, 0, x + margin, y + margin, format, type, held.get(place)!);
    }
  }

  private add(bitmap: ImageBitmap): PixiTexture | null {
    const { width, height } = bitmap;
    const { margin } = this.kind;
    const place = this.shelves.take(width + 2 * margin, height + 2 * margin);
    if (!place) return null;
    this.held.set(place, bitmap);
    this.news.add(place);
    const frame = new Rectangle(place.x + margin, place.y + margin, width, height);
    return new PixiTexture({ source: this, frame });
  }

  private placeOf(frame: Rectangle): Place | undefined {
    return [...this.held.keys()].find(
      ({ x, y, width, height }) =>
        frame.x >= x && frame.x < x + width && frame.y >= y && frame.y < y + height,
    );
  }
}

function kindOf({ width, height }: ImageBitmap): Kind | null {
  if (height > HIGHEST) return null;
  if (width <= HIGHEST) return ICONS;
  return width >= STRIP.least && width <= STRIP.most ? SHEETS : null;
}

function kindOfSheet({ width, height }: ImageBitmap): Kind | null {
  return Math.max(width, height) <= SHEET_SIZE ? SHEETS : null;
}

const uploader: GLTextureUploader = {
  id: 'sharedPage',
  upload(page, { internalFormat, format, type }, gl) {
    (page as SharedPage).send(gl as WebGL2RenderingContext, internalFormat, format, type);
  },
};

extensions.add({ type: ExtensionType.TextureUploaderWebGL, name: uploader.id, ref: uploader });
