/*
 * Draws one day's log-in gift and claims it. `draw` sorts the day into claimed, due or still to
 * come, and `claim` compares the day again when the button is tapped.
 */
import { claimBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { msgTip } from '#core/globals';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDue } from '#widgets/base/dots';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { showPart } from '#widgets/dialogs/showPart';
import { surround } from '#widgets/goods/FittedEffect';

/** A day's gift, and the days on which the player has logged in. */
export interface LoginDay {
  bagData: FunnyBagData;
  loginNum: number;
}

export class SeasonLoginItem extends BaseItemRenderer<LoginDay | undefined> {
  declare dayDesc: Label;
  declare item: List;
  declare receiveBtn: Button;
  declare receiveImg: DisplayObject;
  /**
   * Stays null until `initView` has run, hence the check in `draw`.
   */
  private light: MeanEffect | null = null;

  override initView(): void {
    this.light = surround(this.receiveBtn);
  }

  override initEvent(): void {
    this.receiveBtn.addEventListener(Events.TOUCH_TAP, this.claim, this);
  }

  private get day(): number {
    // Falls back to day 0 when there is no data or condition.
    return this.data?.bagData.conditionList[0]?.p1 ?? 0;
  }

  protected override draw({ bagData, loginNum }: LoginDay): void {
    const isClaimed = bagData.status === BagStatus.DONE;
    // With 3 log-ins, the gifts of days 1 to 3 are due unless claimed, and day 4 has to wait.
    const isDue = !isClaimed && this.day <= loginNum;
    this.dayDesc.text = Language.getString('rewardhall9', this.day);
    this.item.dataProvider = new ArrayCollection(bagData.getGoods());
    // Future days keep their button too, without dot or light, so that a tap can explain why
    // nothing is given yet.
    showPart(this.receiveBtn, !isClaimed);
    showPart(this.receiveImg, isClaimed);
    showDue(this.receiveBtn, isDue);
    if (this.light) this.light.visible = isDue;
  }

  private claim(): void {
    if (!this.data) return;
    if (this.day > this.data.loginNum) msgTip(Language.getString('rewardhall1'));
    else claimBag(this, this.data.bagData, { isDue: this.data.bagData.status !== BagStatus.DONE });
  }
}
