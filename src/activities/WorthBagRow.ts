import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import type { Goal } from '#widgets/goals/ClaimRow';
import { BagRow } from './BagRow.ts';
import { buyBag } from './bags.ts';
import { FunnyMsgProxy } from './FunnyMsgProxy.ts';

/** A bag for money, which says how often it can still be had. */
export abstract class WorthBagRow extends BagRow {
  /** How often it is left. */
  declare curMoney: Label;

  protected override get goal(): Goal | undefined {
    const { goal, data: bag } = { goal: super.goal, data: this.data };
    if (!goal || !bag) return goal;
    const buy = () => buyBag(this, bag, { send: FunnyMsgProxy.sendWorkFunny });
    return { ...goal, target: 0, claim: buy, go: goal.go && buy };
  }

  override dataChanged(): void {
    super.dataChanged();
    const { data, initFinish } = this;
    if (!initFinish || !data) return;
    this.curMoney.text = Language.getString('shop57', data.totalGet - data.haveGet);
  }
}
