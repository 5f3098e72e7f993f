import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { bornGifts } from './gifts.ts';

/** The titles that come with the number of births. */
export class ChildBornBoxPopui extends PopUI {
  declare giftList: List;

  override initData(): void {
    this.giftList.dataProvider = new ArrayCollection(bornGifts());
  }
}
