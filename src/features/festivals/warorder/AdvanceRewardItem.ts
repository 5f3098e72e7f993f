/*
 * Turns a bag and the player's points into the title and progress of one row, on top of the goal
 * that `BagRow` has worked out.
 */
import { BagRow } from '#activities/BagRow';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import type { Goal } from '#widgets/goals/ClaimRow';
import { levelAt, scoreOf } from './activities.ts';

/** So many points are to be reached. */
export class AdvanceRewardItem extends BagRow {
  protected override get goal(): Goal | undefined {
    const { data: bag } = this;
    const goal = super.goal;
    // Without a bag or an inherited goal there is nothing to word.
    if (!bag || !goal) return undefined;
    const [score, need] = [scoreOf(bag), levelAt(bag)];
    const colour = score >= need ? Color.B : Color.C;
    const title = Language.getString('advance_reward', bag.conditionList[0].value, colour, score, need);
    // The bar stops at its target: 60 points for a need of 50 give 50 of 50, while the title still
    // says 60.
    return { ...goal, title, progress: Math.min(score, need), target: need };
  }

  override dataChanged(): void {
    super.dataChanged();
    // The title says it.
    if (this.initFinish) this.proLab.text = '';
  }
}
