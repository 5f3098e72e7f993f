/*
 * Rewrites the goal of a bag's row so that its title names the difficulty and the time limit, and
 * hides the progress bar that the base row would show.
 */
import { BagRow } from '#activities/BagRow';
import { Language } from '#core/text/Language';
import { showPart } from '#widgets/dialogs/showPart';
import type { Goal } from '#widgets/goals/ClaimRow';
import { gearTimes, type Play } from '../state/records/funnyCopy.ts';

const MINUTE = 60;

/** A reward for speed: its difficulty, and the time that it asks for. */
export class FunnyCopyRankViewItem extends BagRow {
  override dataChanged(): void {
    super.dataChanged();
    // The title says it all.
    if (this.initFinish) showPart(this.proBar, false);
  }

  protected override get goal(): Goal | undefined {
    const goal = super.goal;
    const { value = 1, p1: hard = 1, p2: gear = 1 } = this.data?.conditionList[0] ?? {};
    // Gears count from 1, so gear 2 reads the second time. A limit of 180 seconds reads as 3
    // minutes; a missing one becomes 0, and the title then asks for any victory.
    const limit = gearTimes(value as Play, hard)[gear - 1] ?? 0;
    const name = Language.getString(`funny_copy_dif${hard}`);
    const title =
      limit > 0
        ? Language.getString('raids_within', name, limit / MINUTE)
        : Language.getString('raids_any', name);
    return goal && { ...goal, title, target: 0, go: undefined };
  }
}
