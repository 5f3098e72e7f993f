import type { Label } from '#engine';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';

/** Something that can be raised, with its name below. */
export abstract class NamedCell<T> extends GrowthRow<T> {
  declare nameLab: Label;

  /** What stands below the cell. */
  protected abstract nameOf(record: T): string;
  protected abstract override lookOf(record: T): CellLook;

  override dataChanged(): void {
    super.dataChanged();
    if (this.initFinish) this.nameLab.text = this.data === undefined ? '' : this.nameOf(this.data);
  }
}
