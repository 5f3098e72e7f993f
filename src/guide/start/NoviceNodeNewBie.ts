import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { hasBit } from '#core/hasBit';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { KsEvent } from '#core/tables/KsEvent';
import { ProgressType } from '#core/tables/ProgressType';
import { TurnUpToolsBar } from '#hud/task/TurnUpToolsBar';
import { SceneType } from '#scene/SceneType';
import { NoviceArrowManager } from '../arrow/NoviceArrowManager.ts';
import { Lesson } from '../Lesson.ts';
import { isBossNext, turnText } from '../turnTask.ts';
import { claimOpening } from './opening.ts';

/** The bit of the present that waits for new players. */
const PRESENT = 4;
const PRESENT_FRAME = 5;

const privileges = neighbour('privilege', { rewardState: 0, openFrameByType: (_type: number): void => {} });

/**
 * The welcome after the first run: a present where there is one, the story, and the first task of all. It stays until
 * the next lesson, and leads to the first boss.
 */
export class NoviceNodeNewBie extends Lesson {
  override canDisplay(): boolean {
    return App.scene.sceneType !== SceneType.FIRST_RUN;
  }

  override next(): void {
    App.player.noviceProgress(ProgressType.TYPE_50);
    DispatcherManager.addListener(KsEvent.HEARTBEAT, this.leadToBoss, this);
    const hasPresent = !hasBit(privileges.rewardState, PRESENT) && App.player.platformInfo.enterGameGift;
    if (!hasPresent) {
      this.welcome();
      return;
    }
    DispatcherManager.addListener(GEvent.NEW_PLAYER_REWARD_CLOSE, this.welcome, this);
    privileges.openFrameByType(PRESENT_FRAME);
  }

  /** The first boss has fallen. The village hears of it as soon as the player is back on the road. */
  override execute(type: string): boolean | null {
    if (type !== GuideConst.TYPE_FIGHTING_WIN) return null;
    DispatcherManager.addListener(GEvent.SCENE_SWITCH, this.praise, this);
    return true;
  }

  override dispose(): void {
    DispatcherManager.removeListener(KsEvent.HEARTBEAT, this.leadToBoss, this);
    DispatcherManager.removeListener(GEvent.NEW_PLAYER_REWARD_CLOSE, this.welcome, this);
    DispatcherManager.removeListener(GEvent.SCENE_SWITCH, this.praise, this);
    super.dispose();
  }

  private welcome(): void {
    App.story.playStory('novice_6', claimOpening);
  }

  private praise(): void {
    DispatcherManager.removeListener(GEvent.SCENE_SWITCH, this.praise, this);
    App.story.playStory('novice_7');
  }

  /** Whoever has lost, or looked elsewhere first, is shown the way again. */
  private leadToBoss(): void {
    if (NoviceArrowManager.instance.arrowView?.stage || !isBossNext()) return;
    this.point(TurnUpToolsBar.instance.backGroup, { words: turnText(0, 'guid48'), y: 15 });
  }
}
