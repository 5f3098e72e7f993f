import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import type { Goal } from '#widgets/goals/ClaimRow';
import { BagRow } from './BagRow.ts';
import { buyBag } from './bags.ts';
import { FunnyMsgProxy } from './FunnyMsgProxy.ts';
import { BagStatus } from './records.ts';

/** A bag for money: how often it can still be had, and how much more is in it than it costs. */
export abstract class WorthBagRow extends BagRow {
  declare rateImg: DisplayObject;
  declare rateLab: Label;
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
    const { status, conditionList, totalGet, haveGet } = data;
    const worth = Number(conditionList[0]?.p3) || 0;
    showPart(this.rateImg, worth > 0 && status !== BagStatus.DONE);
    this.rateLab.text = Language.getString('activity_worth', worth);
    this.curMoney.text = Language.getString('shop57', totalGet - haveGet);
  }
}
