import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { hasBit } from '#core/hasBit';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { ProgressType } from '#core/tables/ProgressType';
import { SceneType } from '#scene/SceneType';
import { NoviceNodeBase } from '../NoviceNodeBase.ts';
import { claimOpening } from './opening.ts';

/** The bit of the present that waits for new players. */
const PRESENT = 4;
const PRESENT_FRAME = 5;

const privileges = neighbour('privilege', { rewardState: 0, openFrameByType: (_type: number): void => {} });

/** The welcome after the first run: a present where there is one, the story, and the first task of all. */
export class NoviceNodeNewBie extends NoviceNodeBase {
  override canDisplay(): boolean {
    return App.scene.sceneType !== SceneType.FIRST_RUN;
  }

  override next(): void {
    App.player.noviceProgress(ProgressType.TYPE_50);
    const hasPresent = !hasBit(privileges.rewardState, PRESENT) && App.player.platformInfo.enterGameGift;
    if (!hasPresent) {
      this.welcome();
      return;
    }
    DispatcherManager.addListener(GEvent.NEW_PLAYER_REWARD_CLOSE, this.welcome, this);
    privileges.openFrameByType(PRESENT_FRAME);
  }

  /** The first boss has fallen. */
  override execute(type: string): boolean | null {
    if (type !== GuideConst.TYPE_FIGHTING_WIN) return null;
    App.story.playStory('novice_7');
    return true;
  }

  override dispose(): void {
    DispatcherManager.removeListener(GEvent.NEW_PLAYER_REWARD_CLOSE, this.welcome, this);
    super.dispose();
  }

  private welcome(): void {
    App.story.playStory('novice_6', claimOpening);
  }
}
