import { ArrayCollection, type DisplayObject, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';
import { earlyOpenings } from './earlyOpenings.ts';

export const COLLAPSED = 87;
const HEAD = 110;
const ENTRY = 60;

/** A VIP grade, which unfolds to show what it opens. */
export class VipOpenItemView extends BaseItemRenderer<number | undefined> {
  declare descLab: Label;
  declare numView: Label;
  declare entryGroup: DisplayObject;
  declare entryList: List;

  override dataChanged(): void {
    const { data, initFinish } = this;
    if (!initFinish || data === undefined) return;
    this.numView.text = String(data);
    this.entryList.dataProvider = new ArrayCollection(earlyOpenings()[data] ?? []);
    this.selectedChange();
  }

  override selectedChange(): void {
    const { length = 0 } = this.entryList.dataProvider ?? {};
    this.height = this.selected ? HEAD + ENTRY * length : COLLAPSED;
    showPart(this.entryGroup, this.selected);
  }
}
