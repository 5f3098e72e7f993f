/*
 * Draws a tier of the rebate as a common bag row, with its own title and its own message for the
 * claim.
 */
import { BagRow } from '#activities/BagRow';
import { claimBag } from '#activities/bags';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import type { Goal } from '#widgets/goals/ClaimRow';

/** A tier of spent jade. It is claimed by what it asks for. */
export class UseRebateItem extends BagRow {
  protected override get goal(): Goal | undefined {
    const { data: bag } = this;
    const goal = super.goal;
    if (!bag || !goal) return undefined;
    const { progress, target } = goal;
    // With 300 spent of 500 the title takes the second colour, and from exactly 500 on the first.
    const colour = progress >= target ? Color.B_S : Color.C_S;
    // The message names the tier by the jade it asks for, not by the id of its bag.
    const send = () => FunnyMsgProxy.sendUseRebateRew(target);
    return {
      ...goal,
      title: Language.getString('funny48', target, colour, progress, target),
      claim: () => claimBag(this, bag, { send }),
    };
  }

  override dataChanged(): void {
    super.dataChanged();
    // The title says it.
    if (this.initFinish) this.proLab.text = '';
  }
}
