import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** Bands of places that the people of a server can hold. */
const BANDS = 8;

/** What the places of the arena bring every night. */
export class ArenaPrizesFrame extends PopUI {
  declare bandList: List;

  override initView(): void {
    this.bandList.dataProvider = new ArrayCollection(Array.from({ length: BANDS }, (_, index) => index + 1));
  }
}
