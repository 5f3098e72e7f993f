/*
 * Shows what a box holds and claims it. draw keeps the box, on which isOpen and the tap handler
 * rely, and FUNNY_USER_UPDATE draws everything again. A claim has to pass checkSnowMan, the
 * threshold and the check for bag room, in this order, before it is sent.
 */
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { showDue } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { BOXES, thresholdOf } from './boxes.ts';
import type { SnowBox } from './SnowManRewardBox.ts';

/** What a box on the way to the full snow man holds. */
export class SnowManRewardPopui extends PopUI {
  declare rewardList: List;
  declare descLab: Label;
  /** Says that the box is open already. */
  declare alertTxt: Label;
  declare getBtn: Button;
  declare getImg: DisplayObject;
  private box?: SnowBox;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen(GEvent.FUNNY_USER_UPDATE, this.redraw);
  }

  protected override draw(box?: unknown): void {
    this.completeSkin();
    // Must be set before isOpen is read below, which would otherwise reckon with the former box or
    // with index 0.
    this.box = box as SnowBox;
    const { index, rewardData } = this.box;
    this.rewardList.dataProvider = new ArrayCollection(rewardData.getGoods());
    this.descLab.text = Language.getString('snow16', (100 / BOXES) * index);
    const isTaken = rewardData.status === BagStatus.DONE;
    showDue(this.getBtn, this.isOpen);
    showPart(this.alertTxt, isTaken);
    this.showTaken(isTaken);
  }

  /** All have thrown enough for it. */
  private get isOpen(): boolean {
    // Read from the present record each time, so snow that has come in since the last draw counts
    // at the tap.
    const { p1, p2 } = App.funny.snowmanVo ?? {};
    return thresholdOf(Number(p1) || 0, this.box?.index ?? 0) <= (Number(p2) || 0);
  }

  /**
   * Button and mark exclude each other, so a claimed box has no button left to tap.
   */
  private showTaken(isTaken: boolean): void {
    showPart(this.getBtn, !isTaken);
    showPart(this.getImg, isTaken);
  }

  private __getHandler(): void {
    const { box } = this;
    if (!box || !App.funny.checkSnowMan()) return;
    // The popup also opens for boxes that are not reached yet, so the threshold is checked here
    // once more.
    if (!passes(gate(() => this.isOpen, 'snow10'))) return;
    withBagRoom(box.rewardData.getGoods(), () => {
      sendOnce(this, () => FunnyMsgProxy.sendReceiveReward(box.rewardData.id), GEvent.FUNNY_USER_UPDATE);
    });
  }
}
