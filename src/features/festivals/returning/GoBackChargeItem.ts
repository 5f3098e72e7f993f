/*
 * Turns a step of recharging into the goal that `ClaimRow` draws. The row's data is just a number;
 * the amount, the reward and the state are looked up afresh each time, so news of the return only
 * has to trigger `dataChanged`.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { isSold } from '#platform/game/isSold';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { ClaimRow, type Goal } from '#widgets/goals/ClaimRow';
import { GoBackMsgProxy } from './GoBackMsgProxy.ts';
import { chargeSteps, Preview } from './returns.ts';

/** An amount to recharge, by its number. */
export class GoBackChargeItem extends ClaimRow<number | undefined> {
  override initEvent(): void {
    super.initEvent();
    this.listen([GEvent.GOBACK_INFO, GEvent.HIDE_IN_IOS], this.dataChanged);
  }

  protected override get goal(): Goal | undefined {
    const { gobackVo: vo, getGoBackCharge: rows } = App.goback;
    const { data: row = 0 } = this;
    // Rows count from 1 and arrays from 0: row 1 is `rows[0]`. A row without data becomes 0, looks
    // at -1, finds nothing and yields no goal.
    const step = chargeSteps(rows, vo).steps[row - 1];
    if (!step) return undefined;
    const [amount, preview] = rows[row - 1];
    const claim = () => GoBackMsgProxy.getChargeReward(row);
    return {
      title: Language.getString('returning_amount', TolvaneUtil.moneyText(amount)),
      progress: Math.min(vo.charge, amount),
      target: amount,
      written: TolvaneUtil.moneyText,
      claimed: step.state === 'claimed',
      goods: TemplateManager.getPreviewGInfo(Preview.CHARGE, preview),
      claim: () => void sendOnce(this, claim, GEvent.GOBACK_INFO, { isQuick: true }),
      go: isSold() ? () => SwitchHelps.openRecharge() : undefined,
    };
  }
}
