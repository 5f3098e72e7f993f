import type { AttrTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { PopUI } from '../base/PopUI.ts';

/** All attributes of a record, line by line: `App.ui.popupByName(UIConst.SUPER_SUIT, 'AttrPopui', record)`. */
export class AttrPopui extends PopUI {
  declare attrLab: Label;
  private record: AttrTemp | undefined;

  protected override draw(record?: AttrTemp): void {
    if (record) this.record = record;
    this.initData();
  }

  override initData(): void {
    if (!this.initFinish || !this.record) return;
    const lines = AttributeUtil.getAttrStringArrByAttrTemp(this.record, 'attrType3');
    this.attrLab.textFlow = parseMarkup(lines.join('\n') || Language.getString('public030'));
  }
}
