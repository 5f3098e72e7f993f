import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** Log-ins of the reduced hall, as rows. */
export class RewardHallQevLoginView extends BaseUI {
  declare itemGroup: List;

  override initData(): void {
    this.itemGroup.dataProvider = new ArrayCollection([1, 2, 3, 4, 5, 6, 7].map((index) => ({ index })));
  }
}
