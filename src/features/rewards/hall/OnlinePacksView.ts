/*
 * Titles the steps of the online ladder in minutes and keeps a note below them about the next
 * gift. The base view draws the steps, then the note follows from the same hall state. The second
 * class swaps the hall and keeps all else.
 */
import { App } from '#core/App';
import type { RewardStep } from '#core/growth/rewardSteps';
import { Language } from '#core/text/Language';
import { LadderView } from './LadderView.ts';

/** Gifts for the time that the player has been here today. */
export class OnlinePacksView extends LadderView {
  protected readonly ladder = 'online';

  protected override titleOf({ need }: RewardStep): string {
    return Language.getString('hall_minutes', need / 60);
  }

  protected override showSteps(): void {
    super.showSteps();
    const { steps, value, claimable } = this.hall.steps('online');
    const next = steps.find(({ state }) => state === 'open');
    if (claimable.length) this.noteLab.halt();
    else if (!next) this.noteLab.countTo(0, { over: 'hall_tomorrow' });
    else {
      // With need 600 and value 240, the count ends 360 seconds from now. showSteps then runs
      // again and finds the step claimable, or counts on.
      const due = App.clock.serverSecond + next.need - value;
      this.noteLab.countTo(due, { left: 'hall_next_pack', onEnd: () => this.showSteps() });
    }
  }
}

export class OnlinePacksQevView extends OnlinePacksView {
  protected override get hall() {
    return App.rewardHallQev;
  }
}
