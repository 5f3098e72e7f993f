import { CanvasSource, Texture } from '../display/pixi.ts';

/** Sheets grow and shrink in steps, so that a counting number keeps its sheet as it is. */
const STEP = 32;
/** Enough for a screen that closes while the next one opens. */
const MAX_SPARE = 256;

/** A canvas to draw on and the texture that shows it. Making one costs more than drawing a text, so they are kept. */
export class Sheet {
  private static readonly spare: Sheet[] = [];

  readonly texture: Texture;
  // Small pictures that go to the graphics card whole are drawn fastest in plain memory.
  private readonly context = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;

  private constructor() {
    this.texture = new Texture({ source: new CanvasSource({ resource: this.context.canvas }) });
  }

  static take(): Sheet {
    return Sheet.spare.pop() ?? new Sheet();
  }

  giveBack(): void {
    if (Sheet.spare.length < MAX_SPARE) Sheet.spare.push(this);
    else {
      this.texture.destroy(true);
      // Some browsers keep the memory of a canvas until its size is gone.
      this.context.canvas.width = 0;
    }
  }

  get width(): number {
    return this.context.canvas.width;
  }

  get height(): number {
    return this.context.canvas.height;
  }

  /** Empties the sheet, at least this large, for `draw`, and shows the result. */
  draw(width: number, height: number, draw: (context: CanvasRenderingContext2D) => void): void {
    const { context } = this;
    const { canvas } = context;
    const columns = Math.ceil(width / STEP) * STEP;
    const rows = Math.ceil(height / STEP) * STEP;
    if (canvas.width !== columns || canvas.height !== rows) {
      canvas.width = columns;
      canvas.height = rows;
    } else {
      context.resetTransform();
      context.clearRect(0, 0, columns, rows);
    }
    draw(context);
    this.texture.source.update();
  }
}
