/*
 * Renders one VIP grade with the list of what it opens, and sizes itself to that list.
 */
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { earlyOpenings } from './earlyOpenings.ts';

const MARGIN = 18;
const ENTRY = 60;

/** A VIP grade, and what it opens. */
export class VipOpenItemView extends BaseItemRenderer<number | undefined> {
  declare numView: Label;
  declare entryList: List;

  override dataChanged(): void {
    const { data, initFinish } = this;
    // Compared with undefined instead of tested for truth, so a grade 0 would be drawn too.
    if (!initFinish || data === undefined) return;
    const entries = earlyOpenings()[data] ?? [];
    this.numView.text = String(data);
    this.entryList.dataProvider = new ArrayCollection(entries);
    // Two entries give 18 + 60 * 2 = 138.
    this.height = MARGIN + ENTRY * entries.length;
  }
}
