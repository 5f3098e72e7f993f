/*
 * Shows the prizes of the finals for the group whose button is selected. Each change of the
 * selection refills the list with that group's number, once for each row: the second button gives
 * six times 2.
 */
import { ArrayCollection, Events, type List, type ToggleButton, ToggleButtonGroup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

const ROWS = 6;

/** What the finals bring in each group. */
export class CrossArenaFinalsReward extends PopUI {
  declare groupBtn_1: ToggleButton;
  declare groupBtn_2: ToggleButton;
  declare groupBtn_3: ToggleButton;
  declare itemGroup: List;
  private readonly btnGroup = new ToggleButtonGroup();
  /** The group, for each row. */
  private readonly itemData = new ArrayCollection<number>();

  override initView(): void {
    this.itemGroup.dataProvider = this.itemData;
    for (const button of [this.groupBtn_1, this.groupBtn_2, this.groupBtn_3])
      this.btnGroup.addToggleButton(button);
  }

  override initEvent(): void {
    this.btnGroup.addEventListener(Events.CHANGE, () =>
      this.itemData.replaceAll(Array.from({ length: ROWS }, () => this.btnGroup.selectedIndex + 1)),
    );
  }

  override initData(): void {
    // The rows are filled only on CHANGE, so the first ones come from this selection, after
    // initEvent has begun to listen.
    this.btnGroup.selectedIndex = 0;
  }

  override dispose(): void {
    if (this.disposed) return;
    this.btnGroup.dispose();
    super.dispose();
  }
}
