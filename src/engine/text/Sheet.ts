import { ImageSource, Rectangle, Texture } from '../display/pixi.ts';
import { type Painter, type Paper, roundUp } from './Paper.ts';

/** Sheets grow and shrink in steps, so that a text that changes a little keeps its sheet as it is. */
const STEP = 64;
/** Enough for a screen that closes while the next one opens. */
const MAX_SPARE = 16;

/** A canvas and a texture of its own, for a large text. Making one costs more than drawing the text, so they are kept. */
export class Sheet implements Paper {
  private static readonly spare: Sheet[] = [];

  readonly texture: Texture;
  // What goes to the graphics card whole is drawn fastest in plain memory.
  private readonly context = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;

  private constructor() {
    const source = new ImageSource({ resource: this.context.canvas });
    this.texture = new Texture({ source, frame: new Rectangle() });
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

  suits(width: number, height: number): boolean {
    const { canvas } = this.context;
    return canvas.width === roundUp(width, STEP) && canvas.height === roundUp(height, STEP);
  }

  draw(width: number, height: number, paint: Painter): void {
    const { context, texture } = this;
    const { canvas } = context;
    if (this.suits(width, height)) {
      context.resetTransform();
      context.clearRect(0, 0, canvas.width, canvas.height);
    } else {
      canvas.width = roundUp(width, STEP);
      canvas.height = roundUp(height, STEP);
    }
    paint(context);
    texture.source.update();
    texture.frame.width = width;
    texture.frame.height = height;
    texture.updateUvs();
  }
}
