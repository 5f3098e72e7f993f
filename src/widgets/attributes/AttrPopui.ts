/*
 * Keeps the record it was opened with and writes its attributes into one label as soon as both
 * record and parts are there.
 */
import type { AttrTemp } from '#core/tables/templates';
import type { Label } from '#engine';
import { PopUI } from '../base/PopUI.ts';
import { showAttributes } from './showAttributes.ts';

/** All attributes of a record, line by line: `App.ui.popupByName(UIConst.SUPER_SUIT, 'AttrPopui', record)`. */
export class AttrPopui extends PopUI {
  declare attrLab: Label;
  private record: AttrTemp | undefined;

  protected override draw(record?: AttrTemp): void {
    // A call without a record leaves the earlier one in place.
    if (record) this.record = record;
    this.initData();
  }

  override initData(): void {
    if (this.initFinish && this.record) showAttributes(this.attrLab, this.record, 'attrType3');
  }
}
