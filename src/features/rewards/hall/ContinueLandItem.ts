/*
 * Draws one day of the login streak with its goods, and claims its reward. The row holds no state
 * of its own: it reads whether the day is taken from its data, and how far the streak has come
 * from App.rewardHall.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { grownPreview } from '#core/goods/grownGoods';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDue } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { takeGoods } from '#widgets/dialogs/takeGoods';
import { RewardHallMsgProxy } from './RewardHallMsgProxy.ts';

/** A day in a row, and whether its reward is taken. */
export interface LandDay {
  index: number;
  state: boolean;
}

export class ContinueLandItem extends BaseItemRenderer<LandDay | undefined> {
  declare dayDesc: Label;
  declare goodsList: List;
  declare receiveBtn: Button;
  declare receiveImg: DisplayObject;

  override initView(): void {
    this.receiveBtn.label = Language.getString('onlinepacks001');
  }

  override initEvent(): void {
    this.receiveBtn.addEventListener(Events.TOUCH_TAP, this.__receiveHandler, this);
  }

  override dataChanged(): void {
    const { data, initFinish } = this;
    if (!initFinish || !data) return;
    this.dayDesc.text = Language.getString('rewardhall9', data.index);
    this.goodsList.dataProvider = new ArrayCollection(grownPreview(`534_${data.index}`));
    showPart(this.receiveBtn, !data.state);
    showPart(this.receiveImg, data.state);
    // The button is there for days still to come as well, but only a day within the streak is
    // marked as due. With cldays at 3, day 3 gets the mark and day 4 doesn't.
    showDue(this.receiveBtn, !data.state && data.index <= App.rewardHall.cldays);
  }

  private __receiveHandler(): void {
    const day = this.data?.index ?? 0;
    // A day ahead of the streak gets a tip, and no request goes out.
    if (day > App.rewardHall.cldays) {
      msgTip(Language.getString('rewardhall1'));
      return;
    }
    const send = () => RewardHallMsgProxy.sendContinueLandReward(day);
    takeGoods(this, grownPreview(`534_${day}`), send, GEvent.CONTINUE_LAND_UPDATE);
  }
}
