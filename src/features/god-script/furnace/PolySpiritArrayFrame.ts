/*
 * Centres itself, keeps the index it is opened with, and puts a PolySpiritArrayView into its
 * viewGroup.
 */
import { GObj } from '#core/GObj';
import type { Group } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { PolySpiritArrayView } from './PolySpiritArrayView.ts';

/** The array of spirits. */
export class PolySpiritArrayFrame extends BaseUI {
  declare viewGroup: Group;
  currIndex = 0;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override preData(index = 0): void {
    this.currIndex = index;
  }

  override initData(): void {
    // With all four edges at 0 the view stretches over the whole group.
    const view = GObj.create(PolySpiritArrayView);
    this.viewGroup.addChild(Object.assign(view, { left: 0, right: 0, top: 0, bottom: 0 }));
  }
}
