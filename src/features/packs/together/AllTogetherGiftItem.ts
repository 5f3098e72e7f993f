import { BagRow } from '#activities/BagRow';
import type { Image } from '#engine';
import { showDot } from '#widgets/base/dots';
import type { Goal } from '#widgets/goals/ClaimRow';
import { isOpen, opensAt } from './activities.ts';

/** A dish whose server has not come yet can only be guessed. */
const GUESSED = 0.4;

/** A gift on the long table, with what is still missing until it is served. */
export class AllTogetherGiftItem extends BagRow {
  declare dishImg: Image;

  protected override get goal(): Goal | undefined {
    const { goal, data: bag } = { goal: super.goal, data: this.data };
    if (!goal || !bag || isOpen(bag)) return goal && { ...goal, target: 0 };
    return { ...goal, progress: bag.totalFinish, target: opensAt(bag), go: undefined };
  }

  override dataChanged(): void {
    super.dataChanged();
    const { data: bag, dishImg } = this;
    if (!this.initFinish || !bag) return;
    dishImg.source = `relic/${bag.p1}.png`;
    dishImg.alpha = isOpen(bag) ? 1 : GUESSED;
    showDot(this.actionBtn, this.canUpgrade);
  }
}

/** A ware of the market behind it, which costs jade. */
export class AllTogetherGiftItemNew extends AllTogetherGiftItem {}
