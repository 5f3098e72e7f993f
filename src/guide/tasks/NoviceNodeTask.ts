import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import type { Button } from '#engine';
import { TaskBar } from '#hud/task/TaskBar';
import { SceneType } from '#scene/SceneType';
import { type Entry, Lesson, type Steps } from '../Lesson.ts';
import { isWayFree, turnText } from '../turnTask.ts';

const { STEP_1, STEP_2, TYPE_TASK } = GuideConst;
const PANEL_STANDS = 50;

/** From the realm's task on the map to the chapter's boss, once the way to it is free. */
export class NoviceNodeTask extends Lesson {
  protected override report = TYPE_TASK;
  protected override entry: Entry = {
    at: () => TaskBar.instance.turnTaskBar?.backGroup,
    when: () => App.scene.sceneType === SceneType.CHAPTER && this.getIsGuid() && !App.ui.existUI,
    y: 15,
  };
  protected override steps: Steps = {
    [STEP_1]: (_row: unknown, panel?: { challengeBtn?: Button }) => {
      this.later(PANEL_STANDS, () => {
        if (this.getIsGuid()) this.point(panel?.challengeBtn, { words: turnText(0, 'guid10'), tap: 'end' });
      });
    },
    [STEP_2]: 'end',
  };

  override canDisplay(): boolean {
    return TaskBar.instance.turnTaskBar !== null;
  }

  override next(): void {
    this.look = { words: turnText(0, 'guid48') };
    super.next();
  }

  /** All stages of the chapter are done. */
  getIsGuid(): boolean {
    return isWayFree();
  }
}
