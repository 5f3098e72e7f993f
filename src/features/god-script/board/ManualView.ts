/*
 * Makes one toggle button for each key of App.godScript.taskRedDict and shows the overview or the
 * tasks of the chosen category in viewGroup. Each of the two views is created when first needed
 * and kept for later switches, with at most one of them on the display list. Manual updates
 * refresh only the dots here.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { Events, type Group, ToggleButton, ToggleButtonGroup } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { ManualAllView } from './ManualAllView.ts';
import { ManualOtherView } from './ManualOtherView.ts';
import { categoryName } from './manuals.ts';

const OVERVIEW = 0;

/** The manuals: an overview, and the tasks of each category. */
export class ManualView extends BaseUI {
  declare selectBtnGroup: Group;
  declare viewGroup: Group;
  private readonly toggles = new ToggleButtonGroup();
  private buttons: ToggleButton[] = [];
  private allView: ManualAllView | null = null;
  private otherView: ManualOtherView | null = null;

  override initView(): void {
    const { taskRedDict } = App.godScript;
    // Key 0 must exist before the keys are read, or there would be no button for the overview.
    // Integer keys are enumerated in ascending order, so { 2: true, 1: false } still gives the
    // buttons 0, 1, 2.
    taskRedDict[OVERVIEW] ??= false;
    this.buttons = Object.keys(taskRedDict).map((key) => {
      const button = new ToggleButton();
      button.kind = 'choice';
      button.label = categoryName(Number(key) || OVERVIEW);
      this.selectBtnGroup.addChild(button);
      this.toggles.addToggleButton(button);
      return button;
    });
  }

  override initEvent(): void {
    this.toggles.addEventListener(Events.CHANGE, this.__changeHandler, this);
    this.listen([GEvent.TASK_MANUAL_UPDATE, GEvent.GOD_SCRIPT_MANUAL_UPDATE], this.updateDots);
  }

  override initData(): void {
    this.updateDots();
    this.toggles.selectedIndex = OVERVIEW;
  }

  override dispose(): void {
    if (this.destory) return;
    this.toggles.dispose();
    // The view that isn't shown has no parent, so both are disposed through their fields. One that
    // was never opened is still null.
    for (const view of [this.allView, this.otherView]) GObj.disposeObject(view);
    super.dispose();
  }

  private updateDots(): void {
    const mayClaim = App.privilege.checkTenPrivilege();
    // A button's position stands for its category, here and in __changeHandler. That holds while
    // the keys run 0, 1, 2 without a gap.
    for (const [category, button] of this.buttons.entries())
      showDot(button, mayClaim && !!App.godScript.taskRedDict[category]);
  }

  private __changeHandler(): void {
    const category = this.toggles.selectedIndex;
    for (const view of [this.allView, this.otherView]) view?.removeFromParent();
    if (category === OVERVIEW) {
      this.allView ??= GObj.create(ManualAllView);
      this.show(this.allView);
    } else {
      this.otherView ??= GObj.create(ManualOtherView);
      this.show(this.otherView);
      // One view serves all categories but the overview, so it needs new tasks at every switch,
      // even when it already exists.
      this.otherView.preData(App.task.manualCTaskDict[category]);
    }
  }

  private show(view: BaseUI): void {
    Object.assign(view, { left: 0, right: 0, top: 0, bottom: 0 });
    this.viewGroup.addChild(view);
  }
}
