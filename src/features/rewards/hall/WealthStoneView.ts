import type { RewardStep } from '#core/growth/rewardSteps';
import { Language } from '#core/text/Language';
import { LadderView } from './LadderView.ts';

/** Stones that every boss cracks a little further, until they can be broken open. New ones lie there each day. */
export class WealthStoneView extends LadderView {
  protected readonly ladder = 'wealth';

  protected override titleOf({ need }: RewardStep): string {
    return Language.getString('hall_stone_need', need);
  }

  protected override showSteps(): void {
    super.showSteps();
    const { steps, value } = this.hall.steps('wealth');
    const next = steps.find(({ state }) => state === 'open');
    this.noteLab.text = next
      ? Language.getString('hall_stone_left', next.need - value)
      : Language.getString('hall_tomorrow');
  }
}
