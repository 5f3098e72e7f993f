import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { hasBit } from '#core/hasBit';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { ProgressType } from '#core/tables/ProgressType';
import { NoviceFirstBoss } from './NoviceFirstBoss.ts';
import { claimOpening } from './opening.ts';

/** The bit of the present that waits for new players. */
const PRESENT = 4;
const PRESENT_FRAME = 5;

const privileges = neighbour('privilege', { rewardState: 0, openFrameByType: (_type: number): void => {} });

/** The welcome after the first run: a present where there is one, the story, the first task of all, and its boss. */
export class NoviceNodeNewBie extends NoviceFirstBoss {
  override next(): void {
    App.player.noviceProgress(ProgressType.TYPE_50);
    super.next();
    const hasPresent = !hasBit(privileges.rewardState, PRESENT) && App.player.platformInfo.enterGameGift;
    if (!hasPresent) {
      this.welcome();
      return;
    }
    DispatcherManager.addListener(GEvent.NEW_PLAYER_REWARD_CLOSE, this.welcome, this);
    privileges.openFrameByType(PRESENT_FRAME);
  }

  override dispose(): void {
    DispatcherManager.removeListener(GEvent.NEW_PLAYER_REWARD_CLOSE, this.welcome, this);
    super.dispose();
  }

  private welcome(): void {
    App.story.playStory('novice_6', claimOpening);
  }
}
