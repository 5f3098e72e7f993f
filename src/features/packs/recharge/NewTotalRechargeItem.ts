/*
 * Shows a recharge gift as a row with the sum needed, the sum reached and the goods. The bag gives
 * all the figures, while RedPointUtils decides whether it can be claimed now. That answer also
 * names the button, so label and red dot follow one rule.
 */
import { claimBag, recordOf, wayToPay } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';

/** A gift for recharging: its button leads there, and then claims it. */
export class NewTotalRechargeItem extends ClaimRow<FunnyBagData | undefined> {
  override get canUpgrade(): boolean {
    return !!this.data && RedPointUtils.checkNTRByBvoRp(this.data);
  }

  protected override get goal(): Goal | undefined {
    const { data: bag } = this;
    if (!bag) return undefined;
    const { totalFinish, haveFinish, status } = bag;
    // The reached sum changes colour exactly at the target: with 300 needed, 299 has one colour
    // and 300 the other. The title still shows the full sum, while the progress stops at the
    // target.
    const colour = haveFinish >= totalFinish ? Color.s2bff21 : Color.DQ5_S;
    const [need, reached] = [totalFinish, haveFinish].map(TolvaneUtil.moneyText);
    return {
      title: TolvaneUtil.tranString(Language.getString('newexc1', need, colour, reached, need)),
      progress: Math.min(haveFinish, totalFinish),
      target: totalFinish,
      claimed: status === BagStatus.DONE,
      goods: bag.getGoods(),
      claim: () => claimBag(this, bag),
      go: wayToPay(recordOf(bag)),
    };
  }

  override dataChanged(): void {
    super.dataChanged();
    // Data can arrive before the button exists, so the label waits until the row is set up.
    if (this.initFinish) this.actionBtn.label = Language.getString(this.canUpgrade ? 'funny4' : 'funny3');
  }
}
