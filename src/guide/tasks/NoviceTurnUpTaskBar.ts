import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import type { DisplayObject } from '#engine';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import { SceneType } from '#scene/SceneType';
import { NoviceArrowManager } from '../arrow/NoviceArrowManager.ts';
import { frontScreen } from '../frontScreen.ts';
import { Lesson } from '../Lesson.ts';
import { type Fulfilment, litMainButton, presentFulfilment } from './fulfilment.ts';

/** So many heartbeats a screen may take to come, or to show what can be done there. */
const PATIENCE = 4;

/**
 * Leads to what the realm's task waits for, as soon as the player is back on a map: to its reward, or to the button that
 * fulfils it, and out again. Nobody who looks on is taken to a screen.
 */
export class NoviceTurnUpTaskBar extends Lesson {
  private fulfilment?: Fulfilment;
  /** Heartbeats without anything to point at. */
  private idle = 0;

  override next(): void {
    this.fulfilment = presentFulfilment();
    const screen = frontScreen();
    if (this.fulfilment && App.ui.hasUI(this.fulfilment.screen)) this.enter();
    else if (screen)
      this.point(this.claimIn(screen) ?? screen.closeBtn, { direction: '', tap: 'end', missing: 'end' });
    else if (App.scene.sceneType === SceneType.CHAPTER) this.pointAtTask();
    else DispatcherManager.addListener(GEvent.SCENE_SWITCH, this.pointAtTask, this);
  }

  /** What a popup has for the player is taken before it is closed. */
  private claimIn(screen: DisplayObject): DisplayObject | undefined {
    return App.layer.topLayer.screens.includes(screen) ? litMainButton(screen) : undefined;
  }

  override dispose(): void {
    DispatcherManager.removeListener(GEvent.SCENE_SWITCH, this.pointAtTask, this);
    DispatcherManager.removeListener(GEvent.TASK_TURNUP_UPDATE, this.endOnceClaimed, this);
    DispatcherManager.removeListener(KsEvent.HEARTBEAT, this.pointAtButton, this);
    super.dispose();
  }

  private pointAtTask(): void {
    DispatcherManager.removeListener(GEvent.SCENE_SWITCH, this.pointAtTask, this);
    const panel = TurnUpToolsBar.instance;
    const isOver = !!panel.currTurnVo?.taskOver;
    const waits = !App.ui.existUI && (isOver || (!!panel.currTurnVo && !!this.fulfilment));
    if (isOver) DispatcherManager.addListener(GEvent.TASK_TURNUP_UPDATE, this.endOnceClaimed, this);
    this.point(waits ? panel : null, {
      text: 'guid30',
      tap: isOver ? 'end' : () => this.enter(),
      missing: 'end',
    });
  }

  /** The reward may have been on its way when the lesson began. */
  private endOnceClaimed(): void {
    if (!App.task.taskTurnVo.taskOver) this.dispose();
  }

  private enter(): void {
    DispatcherManager.addListener(KsEvent.HEARTBEAT, this.pointAtButton, this);
    this.pointAtButton();
  }

  /** Stays with the button for as long as the task needs it. */
  private pointAtButton(): void {
    const { screen = '', first } = this.fulfilment ?? {};
    const frame = App.ui.getUIById(screen);
    const front = frontScreen();
    const button = presentFulfilment() && ((front && this.claimIn(front)) ?? litMainButton(frame, first));
    if (button) {
      this.idle = 0;
      if (NoviceArrowManager.instance.arrowView?.target !== button)
        this.point(button, { direction: '', wait: 0 });
    } else if (frame && (App.task.taskTurnVo.taskOver || ++this.idle > PATIENCE)) {
      // Whatever else is to be done comes with the road.
      DispatcherManager.removeListener(KsEvent.HEARTBEAT, this.pointAtButton, this);
      this.closeHop(screen, { masked: false });
    } else if (!frame && ++this.idle > PATIENCE) this.dispose();
  }
}
