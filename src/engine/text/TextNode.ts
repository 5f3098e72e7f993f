import { type BatchableSprite, type Bounds, Texture, ViewContainer } from '../display/pixi.ts';
import type { Painter, Paper } from './Paper.ts';
import type { Papers } from './Papers.ts';

/** Draws itself with the context's origin at the upper left corner of the node. */
export interface Picture {
  /** What the drawing covers, in the node's units; no area where there is nothing to show. */
  readonly area: { x: number; y: number; width: number; height: number };
  draw: Painter;
}

const NO_AREA = { x: 0, y: 0, width: 0, height: 0 };
/** In pixels. Every graphics card takes 4096, and a sheet is a little larger than its text. Longer ones are less sharp. */
const LONGEST = 4000;

/** Shows a picture that is drawn when it is first seen, and again only after `redraw`. A hidden node never draws. */
export class TextNode extends ViewContainer<BatchableSprite> {
  /** All that hold a drawing. */
  private static readonly drawn = new Set<TextNode>();

  override readonly renderPipeId = 'textNode';
  override batched = true;
  picture: Picture | null = null;
  /** Where the drawing goes, in the node's units. */
  readonly quad = { minX: 0, minY: 0, maxX: 0, maxY: 0 };
  private paper: Paper | null = null;
  private resolution = 0;
  private outdated = true;

  constructor() {
    super({ label: 'text' });
    this.allowChildren = false;
    // On whole pixels of the screen the letters are as sharp as the page's own.
    this.roundPixels = true;
  }

  static redrawAll(): void {
    for (const node of TextNode.drawn) node.redraw();
  }

  redraw(): void {
    this.outdated = true;
    this.onViewUpdate();
  }

  /** Off where there is nothing to show. */
  get isDrawn(): boolean {
    return this.paper !== null;
  }

  get texture(): Texture {
    return this.paper?.texture ?? Texture.EMPTY;
  }

  /** Called by the renderer for what it is about to show; `resolution`: pixels of the screen for one of the node. */
  prepare(papers: Papers, resolution: number): void {
    if (!this.outdated && resolution === this.resolution) return;
    this.resolution = resolution;
    const { picture } = this;
    const { x, y, width, height } = picture?.area ?? NO_AREA;
    if (picture && width > 0 && height > 0) {
      const density = Math.min(resolution, LONGEST / width, LONGEST / height);
      const columns = Math.ceil(width * density);
      const rows = Math.ceil(height * density);
      this.paperFor(papers, columns, rows).draw(columns, rows, (context) => {
        context.scale(density, density);
        context.translate(-x, -y);
        picture.draw(context);
      });
      this.quad.minX = x;
      this.quad.minY = y;
      this.quad.maxX = x + columns / density;
      this.quad.maxY = y + rows / density;
    } else this.release();
    this.outdated = false;
  }

  /** Gives the drawing up; the next time the node is seen, it draws anew. */
  release(): void {
    this.outdated = true;
    this.paper?.giveBack();
    this.paper = null;
    TextNode.drawn.delete(this);
  }

  protected override updateBounds(): void {
    const { x, y, width, height } = this.picture?.area ?? NO_AREA;
    const bounds: Bounds = this._bounds;
    bounds.minX = x;
    bounds.minY = y;
    bounds.maxX = x + width;
    bounds.maxY = y + height;
  }

  override unload(): void {
    this.release();
    super.unload();
  }

  private paperFor(papers: Papers, width: number, height: number): Paper {
    if (!this.paper?.suits(width, height)) {
      this.release();
      this.paper = papers.take(width, height);
      TextNode.drawn.add(this);
    }
    return this.paper!;
  }
}
