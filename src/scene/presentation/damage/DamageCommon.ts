/*
 * Plays a fixed script on a number, one step per update, until the script disposes of it.
 */
import { GObj } from '#core/GObj';
import { frameScript } from '../../frameScript.ts';
import { DamageView } from './DamageView.ts';

const pop = frameScript<DamageView>([
  [1, 6, (view) => (view.size += 0.34)],
  [7, 8, (view) => (view.size = 0.88)],
  [9, 10, (view) => (view.size = 2.26)],
  [11, 12, (view) => (view.size = 1)],
  [13, 72, (view) => (view.y -= 2)],
  [
    73,
    82,
    (view) => {
      view.y -= 3;
      view.alpha -= 0.05;
    },
  ],
  [83, 84, (view) => GObj.disposeObject(view)],
]);

/** Jumps out of the victim and rises. */
export class DamageCommon extends DamageView {
  override update(): void {
    // Two script frames pass per update: 2, 4 and 6 grow it from 0.74 to 1.76, and 84 ends it.
    this._enterFrame += 2;
    pop(this, this._enterFrame);
  }
}
