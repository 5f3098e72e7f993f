/*
 * Draws one reward of the couple copy with its picture, name and count, and lets it fly in a
 * little after the row above it. It registers itself under the name that the list in the skin asks
 * for.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Language } from '#core/text/Language';
import { type Group, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { flyIn } from './flyIn.ts';

const FIRST = 400;
const PAUSE = 100;

/** What the couple copy has brought of one kind of goods. */
export class ResultsDetailItem extends BaseItemRenderer<GoodsInfo> {
  declare bodyGroup: Group;
  declare item: GoodsItemView;
  declare nameTxt: Label;

  override dataChanged(): void {
    if (!this.item || !this.data) return;
    this.item.data = this.data;
    this.nameTxt.text = Language.getString('23', this.data.name, this.data.count);
    // The first row waits 400 milliseconds, the third 400 + 100 * 2 = 600.
    flyIn(this.bodyGroup, FIRST + PAUSE * this.itemIndex);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ResultsDetailItem: ResultsDetailItem;
  }
}

registerPart('ResultsDetailItem', ResultsDetailItem);
