import { type BatchableSprite, type Bounds, CanvasSource, Texture, ViewContainer } from '../display/pixi.ts';

/** Draws itself with the context's origin at the upper left corner of the node. */
export interface Picture {
  /** What the drawing covers, in the node's units; no area where there is nothing to show. */
  readonly area: { x: number; y: number; width: number; height: number };
  draw(context: CanvasRenderingContext2D): void;
}

/** Canvases grow and shrink in steps, so that a counting number keeps its canvas and its place in the batch. */
const STEP = 32;
const NO_AREA = { x: 0, y: 0, width: 0, height: 0 };

/**
 * Shows a picture that is drawn when it is first seen, and again only after `redraw`. A hidden node never draws.
 * It keeps one canvas and one texture for as long as it has something to show.
 */
export class TextNode extends ViewContainer<BatchableSprite> {
  /** All that hold a drawing. */
  static readonly drawn = new Set<TextNode>();

  override readonly renderPipeId = 'textNode';
  override batched = true;
  texture = Texture.EMPTY;
  readonly quad = { minX: 0, minY: 0, maxX: 0, maxY: 0 };
  private context: CanvasRenderingContext2D | null = null;
  private resolution = 0;
  private outdated = true;

  picture: Picture | null = null;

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

  /** Called by the renderer for what it is about to show; `resolution` is in pixels of the screen for one of the node. */
  prepare(resolution: number): void {
    if (!this.outdated && resolution === this.resolution) return;
    this.outdated = false;
    this.resolution = resolution;
    const { x, y, width, height } = this.picture?.area ?? NO_AREA;
    if (!this.picture || !(width > 0 && height > 0)) {
      this.release();
      return;
    }
    const columns = Math.ceil((width * resolution) / STEP) * STEP;
    const rows = Math.ceil((height * resolution) / STEP) * STEP;
    const context = this.clearCanvas(columns, rows);
    context.setTransform(resolution, 0, 0, resolution, -x * resolution, -y * resolution);
    this.picture.draw(context);
    this.texture.source.update();
    this.quad.minX = x;
    this.quad.minY = y;
    this.quad.maxX = x + columns / resolution;
    this.quad.maxY = y + rows / resolution;
  }

  /** Gives canvas and texture back; the next time it is seen, it draws anew. */
  release(): void {
    if (!this.context) return;
    TextNode.drawn.delete(this);
    this.texture.destroy(true);
    this.texture = Texture.EMPTY;
    // Some browsers keep the memory of a canvas until its size is gone.
    this.context.canvas.width = 0;
    this.context = null;
    this.outdated = true;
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

  private clearCanvas(columns: number, rows: number): CanvasRenderingContext2D {
    if (!this.context) {
      const canvas = document.createElement('canvas');
      // Small pictures that go to the graphics card whole are drawn fastest in plain memory.
      this.context = canvas.getContext('2d', { willReadFrequently: true })!;
      canvas.width = columns;
      canvas.height = rows;
      TextNode.drawn.add(this);
      this.texture = new Texture({ source: new CanvasSource({ resource: canvas }) });
      return this.context;
    }
    const { canvas } = this.context;
    if (canvas.width !== columns || canvas.height !== rows) {
      canvas.width = columns;
      canvas.height = rows;
    } else {
      this.context.resetTransform();
      this.context.clearRect(0, 0, columns, rows);
    }
    return this.context;
  }
}
