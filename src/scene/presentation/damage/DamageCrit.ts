import { GObj } from '#core/GObj';
import { frameScript } from '../../frameScript.ts';
import { DamageView } from './DamageView.ts';

const burst = frameScript<DamageView>([
  [1, 6, (view) => (view.size += 0.26)],
  [11, 12, (view) => (view.size = 0.73)],
  [13, 14, (view) => (view.size = 1.48)],
  [15, 16, (view) => (view.size = 1)],
  [67, 86, (view) => (view.alpha -= 0.05)],
  [87, 87, (view) => GObj.disposeObject(view)],
]);

/** Bursts open and stays, so that nobody misses it. */
export class DamageCrit extends DamageView {
  // It is larger, and doesn't rise out of the way.
  override readonly spread = 1.5;

  override update(): void {
    this._enterFrame++;
    burst(this, this._enterFrame);
  }

  protected override initPos(): void {
    this.size = 0.54;
  }
}
