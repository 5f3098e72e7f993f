/*
 * Draws the altar tab: its grade, the week's offerings with their reward steps, the gifts to lay
 * down, and the treasury's progress towards the next grade. `updateView` redraws all of it from
 * `App.family` when the tab opens and after family or altar updates. Taps on the buttons open a
 * popup or ask the server to raise the altar; the view changes no state itself and relies on those
 * update events to show the outcome.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { HELD_EVENTS } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type Button, Events, type Label, type List, type ProgressBar } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { StepBar } from '#widgets/gifts/StepBar';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { Office } from '../state/protocol.ts';
import { GIFTS } from '../state/rules.ts';
import { weekGoods, weekRewards } from './weekRewards.ts';
import './parts.ts';

/**
 * Returns a handler instead of opening the popup at once, so it can be passed straight to
 * `addEventListener`.
 */
const popup = (name: string) => () => void App.ui.popupByName(UIConst.FAMILY_FUNC, name);

/** The altar: members lay gifts on it, which fill the treasury, and it gives all of them strength. */
export class FamilyLarView extends BaseUI {
  declare stepBar: StepBar;
  declare gradeLab: Label;
  declare weekLab: Label;
  declare giftList: List;
  declare fundsBar: ProgressBar;
  declare upBtn: Button;
  declare attrBtn: Button;
  declare awardBtn: Button;
  /**
   * Holds the places 0, 1, 2 and so on, not the gifts themselves; the row looks up its gift and
   * today's count when it draws. The places don't change, so a refresh is enough to show new
   * counts.
   */
  private readonly gifts = new ArrayCollection([...GIFTS.keys()]);

  override initView(): void {
    this.giftList.dataProvider = this.gifts;
  }

  override initEvent(): void {
    this.attrBtn.addEventListener(Events.TOUCH_TAP, popup('FamilyLarSkillAttriView'), this);
    this.awardBtn.addEventListener(Events.TOUCH_TAP, popup('FamilyLarAwardFrame'), this);
    this.upBtn.addEventListener(Events.TOUCH_TAP, this.__upHandler, this);
    // The view mixes values from `larInfo` (grade, price) and `info` (funds, office), so it
    // listens for updates of both.
    this.listen([GEvent.FAMILYLAR_INFO_UPDATE, GEvent.FAMILY_INFO_UPDATE], this.updateView);
    // The dot on a gift depends on what the player holds, so the rows are redrawn when that
    // changes, without the rest of the view.
    this.listen(HELD_EVENTS, () => this.gifts.refresh());
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { info, larInfo } = App.family;
    const { larGrade, weekOffer, price, isMax } = larInfo;
    this.gradeLab.text = Language.getString('famSel1', larGrade);
    this.weekLab.text = Language.getString('family_week', NumberUtil.goodsCount(weekOffer));
    // The bar counts steps from 0 and rewards count from 1: step 2 previews and claims reward 3,
    // but its need is read from `steps[2]`.
    this.stepBar.show(weekRewards(), {
      preview: (index) => weekGoods(index + 1),
      claim: (index) =>
        App.indulge.checkIncome(() =>
          FamilyMsgProxy.recevieFamilyWeekReward(index + 1, weekRewards().steps[index].need),
        ),
      answer: [GEvent.FAMILYLAR_INFO_UPDATE],
    });
    const [held, needed] = [info.funds, price].map((value) => NumberUtil.goodsCount(value));
    this.fundsBar.labelFunction = () =>
      isMax ? Language.getString('public014') : Language.getString('family_treasury_holds', held, needed);
    // Funds of 150 against a price of 100 stop at 100 instead of 150. At the highest grade the bar
    // is full and the price isn't used.
    this.fundsBar.value = isMax ? 100 : Math.min(100, (100 * info.funds) / price);
    showPart(this.upBtn, !isMax && info.jobType === Office.LEADER);
    showDot(this.upBtn, RedPointUtils.checkFamilylarUpgradeRedPoint());
    showDot(this.awardBtn, RedPointUtils.checkFamilylarWeekRewardRedPoint());
    this.gifts.refresh();
  }

  private __upHandler(): void {
    const { info, larInfo } = App.family;
    // The leader sees the button even while funds are short, so they are compared with the price
    // at the tap, from fresh values.
    if (passes(gate(() => info.funds >= larInfo.price, 'family_funds_short')))
      sendOnce(this, FamilyMsgProxy.sendRaiseAltar, GEvent.FAMILYLAR_INFO_UPDATE, { isQuick: true });
  }
}
