/*
 * Shows a present for an amount recharged, as a row whose title carries the progress. The base row
 * supplies the goal, which is extended here with the title and the way to a recharge.
 */
import { BagRow } from '#activities/BagRow';
import { recordOf, wayToPay } from '#activities/bags';
import { words } from '#activities/words';
import { msgTip } from '#core/globals';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { Events } from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import type { Goal } from '#widgets/goals/ClaimRow';

/** A present, and how much of its amount was recharged. */
export class AddUpItem extends BagRow {
  protected override get goal(): Goal | undefined {
    const { goal, data: bag } = { goal: super.goal, data: this.data };
    if (!goal || !bag) return goal;
    const { haveFinish, totalFinish, p4 } = bag;
    // Green once the amount is reached: 30 of 100 keeps the plain colour, 100 of 100 turns.
    // Without a total no progress is added to the title.
    const colour = haveFinish >= totalFinish ? Color.s2bff21 : Color.C_S;
    const amounts = [haveFinish, totalFinish].map(TolvaneUtil.moneyText);
    const progress = totalFinish ? ` ${Language.getString('531', colour, amounts[0], amounts[1])}` : '';
    const title = TolvaneUtil.tranString(words(p4)) + progress;
    return { ...goal, title, go: wayToPay(recordOf(bag)) };
  }

  override initEvent(): void {
    super.initEvent();
    this.getImg?.addEventListener(Events.TOUCH_TAP, () => msgTip(Language.getString('cumure5')));
  }

  override dataChanged(): void {
    super.dataChanged();
    // The parts exist only after the row is set up, and data may come earlier.
    if (!this.initFinish) return;
    this.actionBtn.label = Language.getString(this.canUpgrade ? '104' : '469');
    // Its title says that already.
    this.proLab.text = '';
  }
}
