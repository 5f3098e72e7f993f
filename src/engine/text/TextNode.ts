import { type BatchableSprite, type Bounds, Texture, ViewContainer } from '../display/pixi.ts';
import { Sheet } from './Sheet.ts';

/** Draws itself with the context's origin at the upper left corner of the node. */
export interface Picture {
  /** What the drawing covers, in the node's units; no area where there is nothing to show. */
  readonly area: { x: number; y: number; width: number; height: number };
  draw(context: CanvasRenderingContext2D): void;
}

const NO_AREA = { x: 0, y: 0, width: 0, height: 0 };

/** Shows a picture that is drawn when it is first seen, and again only after `redraw`. A hidden node never draws. */
export class TextNode extends ViewContainer<BatchableSprite> {
  /** All that hold a drawing. */
  static readonly drawn = new Set<TextNode>();

  override readonly renderPipeId = 'textNode';
  override batched = true;
  picture: Picture | null = null;
  /** Where the drawing goes, in the node's units. */
  readonly quad = { minX: 0, minY: 0, maxX: 0, maxY: 0 };
  private sheet: Sheet | null = null;
  private resolution = 0;
  private outdated = true;

  constructor() {
    super({ label: 'text' });
    this.allowChildren = false;
    // On whole pixels of the screen the letters are as sharp as the page's own.
    this.roundPixels = true;
  }

  redraw(): void {
    this.outdated = true;
    this.onViewUpdate();
  }

  get texture(): Texture {
    return this.sheet?.texture ?? Texture.EMPTY;
  }

  /** Called by the renderer for what it is about to show; `resolution`: pixels of the screen for one of the node. */
  prepare(resolution: number): void {
    if (!this.outdated && resolution === this.resolution) return;
    this.resolution = resolution;
    const { picture } = this;
    const { x, y, width, height } = picture?.area ?? NO_AREA;
    if (!picture || !(width > 0 && height > 0)) {
      this.release();
      this.outdated = false;
      return;
    }
    this.outdated = false;
    if (!this.sheet) {
      this.sheet = Sheet.take();
      TextNode.drawn.add(this);
    }
    this.sheet.draw(width * resolution, height * resolution, (context) => {
      context.setTransform(resolution, 0, 0, resolution, -x * resolution, -y * resolution);
      picture.draw(context);
    });
    this.quad.minX = x;
    this.quad.minY = y;
    this.quad.maxX = x + this.sheet.width / resolution;
    this.quad.maxY = y + this.sheet.height / resolution;
  }

  /** Gives the drawing up; the next time the node is seen, it draws anew. */
  release(): void {
    this.outdated = true;
    if (!this.sheet) return;
    TextNode.drawn.delete(this);
    this.sheet.giveBack();
    this.sheet = null;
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
}
