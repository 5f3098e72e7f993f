/*
 * Shows the sign ladder with the bare number of each step as its title; the second class draws the
 * same page from App.rewardHallQev.
 */
import { App } from '#core/App';
import type { RewardStep } from '#core/growth/rewardSteps';
import { LadderView } from './LadderView.ts';

/** A calendar page, signed once a day. */
export class RewardHallCheckInView extends LadderView {
  protected readonly ladder = 'sign';

  protected override titleOf({ need }: RewardStep): string {
    return String(need);
  }
}

export class RewardHallCheckInQevView extends RewardHallCheckInView {
  protected override get hall() {
    return App.rewardHallQev;
  }
}
