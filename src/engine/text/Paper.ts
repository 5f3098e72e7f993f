import type { Texture } from '../display/pixi.ts';

export type Painter = (context: CanvasRenderingContext2D) => void;

/** Room that one text is drawn on, and the texture that shows it. Sizes are in whole pixels of the screen. */
export interface Paper {
  readonly texture: Texture;
  /** Whether a drawing of this size has room, and leaves little of it unused. */
  suits(width: number, height: number): boolean;
  /** Replaces what was there. The texture shows just this size. */
  draw(width: number, height: number, paint: Painter): void;
  giveBack(): void;
}

export function roundUp(value: number, step: number): number {
  return Math.ceil(value / step) * step;
}
