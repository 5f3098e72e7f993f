/*
 * Puts the landing ladder on a page, with titles of its own and a note that depends on whether all
 * of its steps are claimed.
 */
import { App } from '#core/App';
import type { RewardStep } from '#core/growth/rewardSteps';
import { Language } from '#core/text/Language';
import { StringUtil } from '#core/text/StringUtil';
import { LadderView } from './LadderView.ts';

/** The first seven days of a player, the last of which brings a great gift. */
export class LandingSevenView extends LadderView {
  protected readonly ladder = 'landing';

  protected override titleOf({ need }: RewardStep): string {
    return Language.getString('landingseven001', StringUtil.getNumString(need));
  }

  protected override showSteps(): void {
    // The base draws the steps and picks button or note; only the note's words are added here.
    super.showSteps();
    const isOver = this.hall.steps(this.ladder).steps.every(({ state }) => state === 'claimed');
    this.noteLab.text = Language.getString(isOver ? 'hall_landing_over' : 'hall_tomorrow');
  }
}

/**
 * The same page for the rewards of App.rewardHallQev.
 */
export class LandingSevenQevView extends LandingSevenView {
  protected override get hall() {
    return App.rewardHallQev;
  }
}
