import { MeanEffect } from '../base/MeanEffect.ts';

/** An animation that takes the size of its place, whatever size it was drawn at. */
export class FittedEffect extends MeanEffect {
  override init(): void {
    this.touchEnabled = this.touchChildren = false;
    Object.assign(this.bitmap, { left: 0, right: 0, top: 0, bottom: 0 });
  }
}
