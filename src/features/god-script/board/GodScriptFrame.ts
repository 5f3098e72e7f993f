/*
 * Draws the board's scene from `App.godScript`: the chosen river gives the picture and the name,
 * the active level gives the number. Opening the frame fills the scene and hands the guide its
 * first button; later, events redraw it. No state is kept here, so the manager must be up to date
 * before an event goes out.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { Language } from '#core/text/Language';
import type { Button, Image } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';
import { setScene } from '#widgets/figure/SceneView';
import { riverName, riverPicture } from './levels.ts';

const { ACTIVE_GOD, STEP_1 } = GuideConst;

/** The script of the gods: the board of all that it opens, the tasks of its next level, and the manuals. */
export class GodScriptFrame extends TabFrame {
  declare landImg: Image;

  override initEvent(): void {
    super.initEvent();
    // A newly chosen river is announced by the task event, an activated level by the other one.
    this.listen([GEvent.GOD_SCRIPT_UPDATE, GEvent.TASK_GOD_SCRIPT_UPDATE], this.updateScene);
  }

  override initData(): void {
    super.initData();
    this.updateScene();
    const { GodScriptTaskViewBtn: tasks } = this as unknown as Record<string, Button>;
    App.guide.execute(ACTIVE_GOD, STEP_1, tasks);
  }

  private updateScene(): void {
    const { godLv, godUseId } = App.godScript;
    this.landImg.source = riverPicture(godUseId);
    const name = Language.getString(riverName(godUseId));
    setScene(this, { name, note: Language.getString('script_level'), value: godLv });
  }
}
