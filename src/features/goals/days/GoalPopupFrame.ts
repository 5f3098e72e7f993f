/*
 * Offers the ways to raise a goal of one type: the place where it is done and, if the check at
 * set-up allows it, the packs. Both buttons leave through leaveTo, which takes this window away
 * first.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { UIConst } from '#core/tables/UIConst';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { type Button, Events, type Image } from '#engine';
import { TopToolsBar } from '#hud/top/TopToolsBar';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { goalPicture } from './pictures.ts';

/** Where a goal is raised: `new GoalPopupFrame(type)`. */
export class GoalPopupFrame extends PopUI {
  declare goalImg: Image;
  declare goBtn: Button;
  declare packsBtn: Button;

  constructor(private readonly type: number) {
    super();
  }

  override initView(): void {
    this.goalImg.source = goalPicture(this.type);
    showPart(this.packsBtn, TopToolsBar.instance.checkPacks());
  }

  override initEvent(): void {
    this.goBtn.addEventListener(Events.TOUCH_TAP, () => this.leaveTo(() => this.goThere()));
    this.packsBtn.addEventListener(Events.TOUCH_TAP, () =>
      this.leaveTo(() => App.ui.openMain(UIConst.PACKS)),
    );
  }

  /** The task knows best where it is done. A goal without one has only its type. */
  private goThere(): void {
    // Looked up at the tap, so it belongs to the task that counts at that moment: the first
    // unclaimed one, or else the last.
    const way = App.goal.taskOf(this.type)?.taskTemplate.p4;
    if (way) {
      App.ui.closeAll();
      TaskHelp.skip(way);
    } else SwitchHelps.gotoByGoalType(this.type);
  }

  private leaveTo(way: () => void): void {
    // What runs next must do without the parts of this window. goThere needs only the type.
    GObj.disposeObject(this);
    way();
  }
}
