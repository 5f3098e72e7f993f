/*
 * Runs a number through a script, one frame per update: it swells, settles at size 1, fades from
 * frame 67 and is disposed of at 87.
 */
import { GObj } from '#core/GObj';
import { frameScript } from '../../frameScript.ts';
import type { Room } from './DamagePlaces.ts';
import { DamageView } from './DamageView.ts';

const burst = frameScript<DamageView>([
  [1, 6, (view) => (view.size += 0.26)],
  [11, 12, (view) => (view.size = 0.73)],
  [13, 14, (view) => (view.size = 1.48)],
  [15, 16, (view) => (view.size = 1)],
  [67, 86, (view) => (view.alpha -= 0.05)],
  [87, 87, (view) => GObj.disposeObject(view)],
]);

const BURST = 1.2;

/** Bursts open and stays, so that nobody misses it. */
export class DamageCrit extends DamageView {
  /** It bursts over its neighbours otherwise. */
  override get room(): Room {
    const { width, height } = super.room;
    return { width: width * BURST, height: height * BURST };
  }

  override update(): void {
    this._enterFrame++;
    burst(this, this._enterFrame);
  }

  /**
   * Runs after start() has set its own scale, so 0.54 wins; six steps of 0.26 then reach 2.1.
   */
  protected override initPos(): void {
    this.size = 0.54;
  }
}
