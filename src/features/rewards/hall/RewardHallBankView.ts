/*
 * Shows one of three paid plans at a time, as a ladder of steps with a buy button and terms. The
 * chosen plan is a plain index, and choosing a tab just changes it and draws again. Terms, bought
 * plans and dots come from App.rewardHall. A purchase runs through the VIP check, the price check
 * and a question before anything is sent.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { msgTip } from '#core/globals';
import type { RewardStep } from '#core/growth/rewardSteps';
import { hasBit } from '#core/hasBit';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import { canPay } from '#widgets/dialogs/canPay';
import { showPart } from '#widgets/dialogs/showPart';
import { LadderView } from './LadderView.ts';
import { BUY_PLAN, type LadderName, PLANS } from './ladders.ts';

/** What the steps of each plan ask for. */
const NEEDS = ['rewardhall9', 'hall_level', 'hall_feats'] as const;

/** Plans that are paid for once, and give back more step by step. */
export class RewardHallBankView extends LadderView {
  declare planBtn0: Button;
  declare planBtn1: Button;
  declare planBtn2: Button;
  declare buyBtn: Button;
  declare termsLab: Label;
  /**
   * Index into PLANS, NEEDS and planBtns, and the bit of the plan in bankbuy. All of them must
   * keep the same order.
   */
  private plan = 0;

  /**
   * A getter, so that the ladder follows the chosen plan without being set anew.
   */
  protected get ladder(): LadderName {
    return PLANS[this.plan];
  }

  override initEvent(): void {
    super.initEvent();
    for (const [plan, button] of this.planBtns.entries())
      button.addEventListener(Events.TOUCH_TAP, () => this.choose(plan));
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    // canBuyPlan compares the terms with the VIP grade and the player's fjade, so the dots can
    // change while the steps stay the same.
    this.listen([GEvent.VIP_INFO_UPDATE, GEvent.POINT_CHANGE], this.showSteps);
  }

  private get planBtns(): Button[] {
    return [this.planBtn0, this.planBtn1, this.planBtn2];
  }

  private choose(plan: number): void {
    this.plan = plan;
    this.showSteps();
  }

  protected override titleOf({ need }: RewardStep): string {
    return Language.getString(NEEDS[this.plan], need);
  }

  protected override showSteps(): void {
    super.showSteps();
    const { vip, price } = App.rewardHall.planTerms(this.plan);
    const isBought = hasBit(App.rewardHall.bankbuy, this.plan);
    showPart(this.buyBtn, !isBought);
    showDot(this.buyBtn, App.rewardHall.canBuyPlan(this.plan));
    if (!isBought) showPart(this.noteLab, false);
    this.noteLab.text = this.whatIsNext();
    this.buyBtn.label = Language.getString('hall_invest', price);
    this.termsLab.text = isBought ? '' : vip ? Language.getString('hall_terms', vip) : '';
    for (const [plan, button] of this.planBtns.entries()) {
      button.kind = plan === this.plan ? 'smallPrimary' : 'small';
      const isWaiting = App.rewardHall.isLit(PLANS[plan]) || App.rewardHall.canBuyPlan(plan);
      // The chosen plan gets no dot on its tab, since its steps and the buy button are in view
      // already.
      showDot(button, plan !== this.plan && isWaiting);
    }
  }

  private whatIsNext(): string {
    const next = App.rewardHall.steps(this.ladder).steps.find(({ state }) => state === 'open');
    return next ? Language.getString('hall_next_step', this.titleOf(next)) : Language.getString('revelry12');
  }

  private __buyHandler(): void {
    // Held here, so that the plan sent after the question is the one whose price was asked, even
    // if another tab is chosen meanwhile.
    const { plan } = this;
    const { vip, price } = App.rewardHall.planTerms(plan);
    if (App.vip.vipInfo.vipGrade < vip) {
      msgTip(Language.getString('bankview003'));
      return;
    }
    if (!canPay([{ tid: StaticData.TID_JADE_ID, count: price }])) return;
    const buy = () => sendOnce(this, () => CommonMsgProxy.getBox(BUY_PLAN, plan), GEvent.BANK_GET_UPDATE);
    Alert.show(Language.getString('hall_invest_ask', price), null, null, buy);
  }
}
