/*
 * Puts the number of draws into the goal's title, and leaves a missing bag or goal as it is.
 */
import { BagRow } from '#activities/BagRow';
import { Language } from '#core/text/Language';

/** A reward for so many draws. */
export class YokaScoreItem extends BagRow {
  protected override get goal() {
    const { goal, data: bag } = { goal: super.goal, data: this.data };
    return bag && goal && { ...goal, title: Language.getString('yoka_draws', bag.totalFinish) };
  }
}
