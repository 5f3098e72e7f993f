import {
  ExtensionType,
  extensions,
  type GLTextureUploader,
  type GlTextureSystem,
  Rectangle,
  Texture,
  TextureSource,
} from '../display/pixi.ts';
import { type Place, Shelves } from '../display/Shelves.ts';
import { type Painter, type Paper, roundUp } from './Paper.ts';

const SIZE = 1024;
/** Larger texts would leave little room for others. */
const MAX_WIDTH = 512;
const MAX_HEIGHT = 128;
/** Slots come in few sizes: one that is free again suits the next text, and a counting number stays in its own. */
const WIDTH_STEP = 32;
const HEIGHT_STEP = 8;
/** Clear pixels around each text, so that none shows at the edge of its neighbour. */
const MARGIN = 1;

/**
 * A texture that many small texts share, so that they are drawn together. It lives on the graphics card alone: a changed
 * text sends no more than its own pixels there.
 */
export class Page extends TextureSource {
  /** What an update brings; without it, the texture is made anew, and empty. */
  news: { x: number; y: number; board: HTMLCanvasElement; width: number; height: number } | null = null;
  private readonly shelves = new Shelves(SIZE, SIZE);

  constructor(private readonly textures: GlTextureSystem) {
    super({ width: SIZE, height: SIZE, label: 'texts', autoGarbageCollect: true });
    this.uploadMethodId = 'textPage';
  }

  static holds(width: number, height: number): boolean {
    return width + 2 * MARGIN <= MAX_WIDTH && height + 2 * MARGIN <= MAX_HEIGHT;
  }

  /** Nothing, when the page is full. */
  take(width: number, height: number): Paper | null {
    const place = this.shelves.take(slotSize(width, WIDTH_STEP), slotSize(height, HEIGHT_STEP));
    return place && new Slot(this, place);
  }

  free(place: Place): void {
    this.shelves.give(place);
  }

  write(x: number, y: number, width: number, height: number, paint: Painter): void {
    const context = emptyBoard(width, height);
    paint(context);
    // Only a texture that exists hears of updates.
    this.textures.getGlSource(this);
    this.news = { x, y, width, height, board: context.canvas };
    this.update();
    this.news = null;
  }
}

/** The place of one text. */
class Slot implements Paper {
  readonly texture: Texture;

  constructor(
    private readonly page: Page,
    private readonly place: Place,
  ) {
    this.texture = new Texture({
      source: page,
      frame: new Rectangle(place.x + MARGIN, place.y + MARGIN),
    });
  }

  suits(width: number, height: number): boolean {
    const { place } = this;
    return slotSize(width, WIDTH_STEP) === place.width && slotSize(height, HEIGHT_STEP) === place.height;
  }

  draw(width: number, height: number, paint: Painter): void {
    this.page.write(this.place.x, this.place.y, width + 2 * MARGIN, height + 2 * MARGIN, (context) => {
      context.translate(MARGIN, MARGIN);
      paint(context);
    });
    this.texture.frame.width = width;
    this.texture.frame.height = height;
    this.texture.updateUvs();
  }

  giveBack(): void {
    this.texture.destroy();
    this.page.free(this.place);
  }
}

function slotSize(size: number, step: number): number {
  return roundUp(size + 2 * MARGIN, step);
}

/** Small texts are drawn here, one after the other, on their way to the graphics card. */
let board: CanvasRenderingContext2D | null = null;

function emptyBoard(width: number, height: number): CanvasRenderingContext2D {
  if (!board) {
    const canvas = Object.assign(document.createElement('canvas'), { width: MAX_WIDTH, height: MAX_HEIGHT });
    // Drawn fastest in plain memory, from where the graphics card takes it anyway.
    board = canvas.getContext('2d', { willReadFrequently: true })!;
  }
  board.resetTransform();
  board.clearRect(0, 0, width, height);
  return board;
}

const uploader: GLTextureUploader = {
  id: 'textPage',
  upload(page, { internalFormat, format, type }, context) {
    const gl = context as WebGL2RenderingContext;
    const { news } = page as Page;
    if (news) {
      const { x, y, width, height, board } = news;
      gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, width, height, format, type, board);
    } else gl.texImage2D(gl.TEXTURE_2D, 0, internalFormat, SIZE, SIZE, 0, format, type, null);
  },
};

extensions.add({ type: ExtensionType.TextureUploaderWebGL, name: uploader.id, ref: uploader });
