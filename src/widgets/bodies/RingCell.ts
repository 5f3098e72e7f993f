import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import type { CellLook, GrowthCell } from '../growth/GrowthCell.ts';

/** A place of a ring. What it shows of other records is for a subclass to say by `lookOf`. */
export class RingCell<T = CellLook> extends BaseItemRenderer<T> {
  declare cell: GrowthCell;

  protected lookOf(record: T): CellLook {
    return record as CellLook;
  }

  override dataChanged(): void {
    if (this.initFinish) this.cell.look = this.data ? this.lookOf(this.data) : null;
  }
}
