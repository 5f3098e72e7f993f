import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { DropView } from './drops/DropView.ts';

/** Goods that lie on the map. */
export interface Drop {
  /** They fly to the point, and end there. */
  inBag(x: number, y: number): void;
  dispose(): void;
}

/** Goods count as dropped also where nobody looks. */
const unseen: Drop = { inBag() {}, dispose() {} };

/** Throws goods on the map. */
export class DropAction {
  static do(id: number, count: number, x: number, y: number, tx: number, ty: number): Drop | null {
    return DropAction.delayDo(id, count, x, y, tx, ty);
  }

  /** After `delay` milliseconds; `index` is the number of the burst. Nothing without a goods id. */
  static delayDo(
    id: number,
    count: number,
    x: number,
    y: number,
    tx: number,
    ty: number,
    delay = 0,
    index = 0,
  ): Drop | null {
    if (!id) return null;
    if (!App.scene.watched) return unseen;
    const drop = GObj.create(DropView);
    drop.delay = delay;
    drop.start(id, count, x, y, tx, ty, index);
    // Goods that nobody knows have ended already.
    return drop.id ? drop : unseen;
  }
}
