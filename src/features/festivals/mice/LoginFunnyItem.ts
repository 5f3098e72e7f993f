/*
 * Shows one reward of the login activity and claims it on a tap. Of the button, the claimed mark
 * and the mark for a missed day, exactly one is visible after draw. The button also stands there
 * for days to come, so the tap handler checks day, grade and status itself before claiming.
 */
import { claimBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { gate, passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';

export interface LoginReward {
  bvo: FunnyBagData;
  fvo: FunnyVo;
}

/** What a day brings, to everybody or to those of a VIP grade. It can be had on that day alone. */
export class LoginFunnyItem extends BaseItemRenderer<LoginReward | undefined> {
  declare titleLab: Label;
  declare goodsList: List;
  declare getBtn: Button;
  declare getImg: DisplayObject;
  declare overImg: DisplayObject;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
  }

  protected override draw({ bvo, fvo }: LoginReward): void {
    // The first condition of the bag holds its day, from 0 on, and perhaps a VIP grade. Without a
    // condition it counts as day 0.
    const { value: day = 0, p1: vip } = bvo.conditionList[0] ?? {};
    const isClaimed = bvo.status === BagStatus.DONE;
    // With p1 at 3, an unclaimed reward of day 2 is over. A claimed one keeps its claimed mark
    // however late it is.
    const isOver = Number(fvo.p1) > day && !isClaimed;
    showPart(this.getBtn, !isClaimed && !isOver);
    showPart(this.getImg, isClaimed);
    showPart(this.overImg, isOver);
    this.goodsList.dataProvider = new ArrayCollection(bvo.getGoods());
    this.titleLab.text = vip ? Language.getString('funnyTitle10015_2', vip) : Language.getString('funlogin1');
    showDot(this.getBtn, RedPointUtils.checkLoginRedPoint(bvo));
  }

  private __getHandler(): void {
    if (!this.data) return;
    const { bvo, fvo } = this.data;
    // Without a grade 0 is required, so the reward is open to everybody.
    const { value: day = 0, p1: vip = 0 } = bvo.conditionList[0] ?? {};
    // All gates must hold. The day must match exactly, neither earlier nor later, and its text
    // gets day + 1 because players see days counted from 1.
    const mayClaim = passes(
      gate(() => bvo.status !== BagStatus.DONE, 'public138'),
      gate(() => standing.vip() >= vip, '439_1'),
      gate(() => Number(fvo.p1) === day, 'funlogin2', day + 1),
      gate(() => bvo.status !== BagStatus.UNMET, 'funny2'),
    );
    if (mayClaim) claimBag(this, bvo);
  }
}
