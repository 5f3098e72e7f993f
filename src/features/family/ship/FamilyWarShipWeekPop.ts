/*
 * Lists the week's rewards with their states, worked out by weekSteps from the ship info when the
 * pop-up opens and again whenever that info is announced. Claiming is left to the rows.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { WeekReward } from './FamilyWarShipWeekItem.ts';
import { weekSteps } from './rules.ts';
import './parts.ts';

/**
 * Turns the state words of weekSteps into the numbers of WeekReward; 'open' means not yet reached.
 */
const STATES = { claimable: 1, open: 2, claimed: 3 } as const;

/** What the ship's week brings each member. */
export class FamilyWarShipWeekPop extends PopUI {
  declare weekList: List;
  private readonly rewards = new ArrayCollection<WeekReward>([]);

  override initView(): void {
    this.weekList.dataProvider = this.rewards;
  }

  override initEvent(): void {
    this.listen(GEvent.FAMILY_WAR_SHIP_INFO, this.update);
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    const { week_gp, status } = App.family.shipInfo;
    const { steps } = weekSteps(week_gp, status);
    // Steps count from 0, rewards from 1: step 0 becomes reward 1, the number the row sends when
    // claiming.
    this.rewards.replaceAll(
      steps.map(({ index, need, state }) => ({ target: need, index: index + 1, state: STATES[state] })),
    );
  }
}
