/*
 * Blends the colour matrix of a view from a start to an end. A new tween registers `update` for
 * each frame and stays in `running` until `dispose` takes it out of both and, if it still has a
 * target, sets the final colours.
 */
import { ColorMatrixFilter, type DisplayObject, now } from '#engine';
import { GConfig } from '../tables/GConfig.ts';
import { EnterFrameManager } from '../time/EnterFrameManager.ts';
import { ColorMatrixUtil } from './ColorMatrixUtil.ts';

type Matrix = readonly number[] | null;

/** Changes the colours of a view over time. With little memory nothing happens. @protocol */
export class MatrixFilterTween {
  private static readonly running = new Set<MatrixFilterTween>();

  private readonly startTime = now();
  private readonly start: number[];
  private readonly difference: number[];
  /**
   * Each tween has its own filter, since `update` rewrites the matrix in place.
   */
  private readonly filter = new ColorMatrixFilter();

  private constructor(
    private target: DisplayObject | null,
    private readonly duration: number,
    start: Matrix,
    private readonly end: Matrix,
  ) {
    this.start = ColorMatrixUtil.format(start);
    this.difference = ColorMatrixUtil.differ(start, end);
    EnterFrameManager.instance.registeEnterFrame(this.update, this);
  }

  /** Without an end the view ends in its own colours. */
  static from(target: DisplayObject, duration = 0, start: Matrix = null, end: Matrix = null): void {
    if (!GConfig.LOW_MEM) MatrixFilterTween.running.add(new MatrixFilterTween(target, duration, start, end));
  }

  /**
   * Without a start the blend begins at the unchanged colours, not at those that the view has now.
   */
  static to(target: DisplayObject, duration = 0, end: Matrix = null, start: Matrix = null): void {
    MatrixFilterTween.from(target, duration, start, end);
  }

  /** The view keeps the colours of this moment. */
  static removeTweens(target: DisplayObject): void {
    for (const tween of MatrixFilterTween.running) {
      if (tween.target !== target) continue;
      // Without a target `dispose` skips the final colours, so the last filter stays on the view.
      tween.target = null;
      tween.dispose();
    }
  }

  private update(): void {
    const { target } = this;
    const share = (now() - this.startTime) / this.duration;
    // `!(share < 1)` also ends on NaN, which a duration of 0 gives when no time has passed: 0 / 0.
    if (!target || target.disposed || !(share < 1)) {
      this.dispose();
      return;
    }
    // An offset from 0 to 255 stands at 127.5 after 250 of 500 ms.
    this.filter.matrix = this.start.map((value, index) => value + this.difference[index] * share);
    target.filters = [this.filter];
  }

  private dispose(): void {
    MatrixFilterTween.running.delete(this);
    EnterFrameManager.instance.unRegisteEnterFrame(this.update, this);
    const { target, end } = this;
    this.target = null;
    if (!target || target.disposed) return;
    if (end) this.filter.matrix = ColorMatrixUtil.format(end);
    target.filters = end ? [this.filter] : null;
  }
}
