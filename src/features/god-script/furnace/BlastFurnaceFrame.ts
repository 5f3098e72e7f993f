/*
 * Centres itself and, in `initData`, fills `viewGroup` with a furnace view stretched to all four
 * edges. The index given to `preData` is kept in `currIndex` and doesn't choose a view here.
 */
import { GObj } from '#core/GObj';
import type { Group } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { BlastFurnaceView } from './BlastFurnaceView.ts';

/** The blast furnace. */
export class BlastFurnaceFrame extends BaseUI {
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
    const view = GObj.create(BlastFurnaceView);
    this.viewGroup.addChild(Object.assign(view, { left: 0, right: 0, top: 0, bottom: 0 }));
  }
}
