/*
 * Shows one reward with its progress and lets the player claim it, going by the points of today
 * and not by a claimable status.
 */
import { claimBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';

/** A reward for the points of today. */
export class BigShotExchangeItem extends ClaimRow<FunnyBagData | undefined> {
  override get canUpgrade(): boolean {
    // The same rule lights the red dot, so row and dot agree on what can be fetched.
    return !!this.data && RedPointUtils.checkBigShotBagRp(this.data);
  }

  protected override get goal(): Goal | undefined {
    const { data: bag } = this;
    if (!bag) return undefined;
    const need = bag.conditionList[0]?.value ?? 0;
    const score = App.funny.bigShotData.getExchangScore();
    const color = score >= need ? Color.B_S : Color.C_S;
    // The title tells the full score while the bar stops at its target: with 420 points for a need
    // of 300, progress is 300.
    return {
      title: Language.getString('bigshot9', need, color, score, need),
      progress: Math.min(score, need),
      target: need,
      claimed: bag.status === BagStatus.DONE,
      goods: bag.getGoods(),
      claim: () => claimBag(this, bag),
      go: () => msgTip(Language.getString('bigshot10')),
    };
  }

  override dataChanged(): void {
    super.dataChanged();
    // Before the skin is ready there are no parts to change.
    if (this.initFinish) this.onlyClaims();
  }
}
