/*
 * Draws a row for one size of recharge and hands out the bags it has brought. How many bags may
 * still be had comes from the bag, while how many wait now comes from the record, so each row
 * needs both. From these follows which one of claim button, recharge button and mark is shown.
 * Claiming checks the record once more and leaves the redrawing to the new data.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { takeGoods } from '#widgets/dialogs/takeGoods';
import { waitingOf } from './activities.ts';

export interface SummerRecharge {
  bagData: FunnyBagData;
  funnyVo: FunnyVo;
}

/** What each recharge of some size brings, so many times. */
export class SummerRechargeItem extends BaseItemRenderer<SummerRecharge | undefined> {
  declare titleLab: Label;
  declare countLab: Label;
  declare goodsList: List;
  declare getBtn: Button;
  declare rechargeBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.rechargeBtn.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openRecharge());
  }

  override dataChanged(): void {
    const { data, initFinish, countLab } = this;
    if (!initFinish || !data) return;
    const { bagData: bag, funnyVo } = data;
    // What can still be had in all, not what waits: with 2 of 5 fetched, 3 are left even if no
    // recharge has been made for them yet.
    const left = bag.totalGet - bag.haveGet;
    const canClaim = waitingOf(funnyVo) > 0;
    const price = TolvaneUtil.moneyText(bag.p1 ?? 0);
    this.titleLab.text = Language.getString('summer_each', price);
    this.goodsList.dataProvider = new ArrayCollection(bag.getGoods());
    countLab.text = Language.getString('shop57', left);
    countLab.textColor = left > 0 ? Color.B : Color.C;
    // At most one of the three parts is visible, which matters because they share a corner of the
    // skin. A used-up bag shows the mark, a waiting one the claim button, and otherwise the way to
    // recharging is open.
    showPart(this.getImg, bag.isExhausted);
    showPart(this.getBtn, !bag.isExhausted && canClaim);
    // Once the time is over, money brings no more bags.
    showPart(this.rechargeBtn, !bag.isExhausted && !canClaim && !funnyVo.isExpired);
    showDot(this.getBtn, canClaim);
  }

  private __getHandler(): void {
    const { data } = this;
    // Asked again at the tap, since the last waiting bag may have been fetched after the row was
    // drawn. If none waits, the player is told so.
    if (!data || !passes(gate(() => waitingOf(data.funnyVo) > 0, 'funny2'))) return;
    const { bagData: bag } = data;
    takeGoods(this, bag.getGoods(), () => FunnyMsgProxy.sendReceiveReward(bag.id), GEvent.FUNNY_USER_UPDATE);
  }
}
