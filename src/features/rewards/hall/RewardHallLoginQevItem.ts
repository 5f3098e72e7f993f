/*
 * Draws one log-in day as a row: its goods, and either a button or the mark of a taken gift. All
 * state is read from App.rewardHallQev on each draw, so the row keeps just its day and the light
 * effect. A claim passes through checks and the bag before it is sent, and the event of the answer
 * also draws the row again.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { grownPreview } from '#core/goods/grownGoods';
import { hasBit } from '#core/hasBit';
import { sendOnce } from '#core/net/sendOnce';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { ladders } from './ladders.ts';
import { RewardHallQevMsgProxy } from './RewardHallQevMsgProxy.ts';

/** A day with a log-in, in the reduced hall. */
export class RewardHallLoginQevItem extends BaseItemRenderer<{ index: number } | undefined> {
  declare dayDesc: Label;
  declare goodsList: List;
  declare receiveBtn: Button;
  declare receiveImg: DisplayObject;
  private btn_mc: MeanEffect | null = null;

  override initView(): void {
    this.receiveBtn.label = Language.getString('onlinepacks001');
  }

  override initEvent(): void {
    this.receiveBtn.addEventListener(Events.TOUCH_TAP, this.__receiveHandler, this);
    this.listen(GEvent.SEVEN_LOGIN_GET_UPDATE, this.dataChanged);
  }

  override dataChanged(): void {
    const { day, initFinish } = this;
    // Days count from 1, so 0 means that the row has no data yet. The parts can't be filled before
    // initFinish either.
    if (!initFinish || !day) return;
    const { loginaward, logindays } = App.rewardHallQev;
    // Bits count from 0: day 3 is bit 2, with the value 4 in the mask.
    const isTaken = hasBit(loginaward, day - 1);
    this.dayDesc.text = Language.getString('rewardhall9', day);
    this.goodsList.dataProvider = new ArrayCollection(this.goods);
    showPart(this.receiveBtn, !isTaken);
    showPart(this.receiveImg, isTaken);
    // A day still to come keeps its button, in another skin, so that a tap can tell why nothing is
    // given.
    this.receiveBtn.skinState = day <= logindays ? undefined : 'later';
    this.showLight(!isTaken && day <= logindays);
  }

  /** The button of a gift that waits has a dot, and light runs around it. */
  private showLight(isWaiting: boolean): void {
    showDot(this.receiveBtn, isWaiting);
    // Each update draws the row again. Without this return a second effect would lie on the first,
    // and the first could no longer be disposed of.
    if (isWaiting === !!this.btn_mc) return;
    if (isWaiting) {
      const effect = App.uiEffFactory.getUIEffect(EffectData.BIGGER_BTN_MC_2);
      this.btn_mc = this.receiveBtn.addChild(Object.assign(effect, { x: -54, y: -26 }));
    } else {
      GObj.disposeObject(this.btn_mc);
      // The null marks the light as off, so the next waiting gift builds a new effect.
      this.btn_mc = null;
    }
  }

  private get day(): number {
    return this.data?.index ?? 0;
  }

  private get goods() {
    return grownPreview(`${ladders.login.box}_${this.day}`);
  }

  private __receiveHandler(): void {
    const { day } = this;
    const { logindays, isGet } = App.rewardHallQev;
    const send = () => RewardHallQevMsgProxy.sendgetSevenLoginReward(day, 0);
    // A day still ahead is answered first. isGet then asks whether the login ladder has anything
    // to claim at all, not this day alone.
    if (day > logindays) msgTip(Language.getString('rewardhall1'));
    else if (!isGet) msgTip(Language.getString('rewardhal61'));
    else
      withBagRoom(
        this.goods,
        () => void sendOnce(this, send, GEvent.SEVEN_LOGIN_GET_UPDATE, { isQuick: true }),
      );
  }
}
