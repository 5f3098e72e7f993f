/** Goods that lie on the map. */
export interface Drop {
  /** They fly to the point, and end there. */
  inBag(x: number, y: number): void;
  dispose(): void;
}

/** Throws goods on the map. */
export class DropAction {
  static do(id: number, count: number, x: number, y: number, tx: number, ty: number): Drop | null {
    return DropAction.delayDo(id, count, x, y, tx, ty);
  }

  /** After `delay` milliseconds; `index` is the number of the burst. Nothing without a goods id. */
  static delayDo(
    id: number,
    _count: number,
    _x: number,
    _y: number,
    _tx: number,
    _ty: number,
    _delay = 0,
    _index = 0,
  ): Drop | null {
    return id ? { inBag() {}, dispose() {} } : null;
  }
}
