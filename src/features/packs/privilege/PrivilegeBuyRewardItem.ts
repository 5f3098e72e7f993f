import { BagRow } from '#activities/BagRow';
import { Language } from '#core/text/Language';
import { StringUtil } from '#core/text/StringUtil';
import type { Goal } from '#widgets/goals/ClaimRow';
import { passOnSale } from './activities.ts';
import { openPass } from './PassPage.ts';

/** A day of the pass. Who hasn't got it is led there. */
export class PrivilegeBuyRewardItem extends BagRow {
  protected override get goal(): Goal | undefined {
    const goal = super.goal;
    if (!goal) return undefined;
    const title = Language.getString('landingseven001', StringUtil.getNumString(goal.target));
    // How many days have passed says nothing new.
    return { ...goal, title, go: passOnSale() ? openPass : undefined };
  }

  override dataChanged(): void {
    super.dataChanged();
    if (this.initFinish) this.proLab.text = '';
  }
}
