import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import { SceneType } from '#scene/SceneType';
import { Lesson } from '../Lesson.ts';

/** Leads to the reward of the realm's task, as soon as the player is back on a map. */
export class NoviceTurnUpTaskBar extends Lesson {
  override next(): void {
    if (App.scene.sceneType === SceneType.CHAPTER) this.pointAtReward();
    else DispatcherManager.addListener(GEvent.SCENE_SWITCH, this.pointAtReward, this);
  }

  override dispose(): void {
    DispatcherManager.removeListener(GEvent.SCENE_SWITCH, this.pointAtReward, this);
    super.dispose();
  }

  private pointAtReward(): void {
    DispatcherManager.removeListener(GEvent.SCENE_SWITCH, this.pointAtReward, this);
    const panel = TurnUpToolsBar.instance;
    const waits = !!panel.currTurnVo?.taskOver && !App.ui.existUI;
    this.point(waits ? panel : null, { text: 'guid30', y: 22, tap: 'end', missing: 'end' });
  }
}
