/*
 * Draws one weekly reward with its goods and lets the player claim it. The status in the row's
 * data picks between the claim button, the note that it is taken, and neither, while the
 * description compares the reward's need with the current offerings.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { takeGoods } from '#widgets/dialogs/takeGoods';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { weekGoods } from './weekRewards.ts';

export interface WeekAward {
  /** Its number, from 1. */
  index: number;
  /** The offerings that it takes. */
  value: number;
  /** 0 can be claimed, 1 is out of reach, 2 is claimed. */
  status: 0 | 1 | 2;
}

/** A weekly reward. */
export class WeekAwardItem extends BaseItemRenderer<WeekAward> {
  declare descLab: Label;
  declare goodsList: List;
  declare getBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
  }

  protected override draw({ index, value, status }: WeekAward): void {
    const { weekOffer } = App.family.larInfo;
    // This goes by the offerings and not by the status, so a claimed reward keeps the text of a
    // reached one. With 150 offered, a need of 150 is reached and one of 200 is not.
    const text = value <= weekOffer ? 'familylar11' : 'familylar12';
    this.descLab.textFlow = Language.getFlow(text, weekOffer, value);
    this.goodsList.dataProvider = new ArrayCollection(weekGoods(index));
    showPart(this.getBtn, status === 0);
    showPart(this.getImg, status === 2);
    showDot(this.getBtn, status === 0);
  }

  private __getHandler(): void {
    const { index, value } = this.data;
    // The request is handed to `takeGoods` as a function along with the goods, not sent here.
    const claim = () => FamilyMsgProxy.recevieFamilyWeekReward(index, value);
    takeGoods(this, weekGoods(index), claim, GEvent.FAMILYLAR_INFO_UPDATE);
  }
}
