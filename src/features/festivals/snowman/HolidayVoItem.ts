/*
 * Draws a present with the points that it needs and lets the player claim it. The candle depends
 * on the points alone, while canUpgrade also wants a bag that is not DONE and rules the dot, the
 * tap area and the tap. A claim passes the check for bag room before its request is sent.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

/** Unlit candles are pale. */
const UNLIT = 0.35;

/** A present for points of the holiday. Its candle burns once the player has enough of them. */
export class HolidayVoItem extends BaseItemRenderer<FunnyBagData | undefined> {
  declare costIcon: GoodsItemView;
  declare expLab: Label;
  declare flameImg: DisplayObject;
  declare getImg: DisplayObject;
  declare redImg: DisplayObject;
  /** Over the goods while they can be claimed: else a tap tells what they are. */
  declare clickImg: Button;

  /**
   * Exactly enough points will do: with 50 of them a bag of totalFinish 50 gives true. Once it is
   * DONE this turns false, though the candle goes on burning.
   */
  get canUpgrade(): boolean {
    const { data: bag } = this;
    return !!bag && bag.totalFinish <= App.funny.holidayVNum && bag.status !== BagStatus.DONE;
  }

  override initEvent(): void {
    this.clickImg.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  override dataChanged(): void {
    const { data: bag, initFinish, canUpgrade } = this;
    if (!initFinish || !bag) return;
    const isLit = bag.totalFinish <= App.funny.holidayVNum;
    // Only the first of the goods is shown, but the tap handler asks for room for them all.
    [this.costIcon.data] = bag.getGoods();
    this.expLab.text = String(bag.totalFinish);
    this.expLab.textColor = isLit ? Color.B : Color.xebe6d5;
    this.flameImg.alpha = isLit ? 1 : UNLIT;
    showPart(this.getImg, bag.status === BagStatus.DONE);
    showPart(this.redImg, canUpgrade);
    showPart(this.clickImg, canUpgrade);
  }

  private __tapHandler(): void {
    const { data: bag, canUpgrade } = this;
    // Reckoned anew at the tap, as points and status may have changed since the row was drawn.
    if (!bag || !canUpgrade) return;
    withBagRoom(bag.getGoods(), () => {
      if (
        sendOnce(this, () => PlayerMsgProxy.sendGetActReward(bag.id), GEvent.FUNNY_USER_UPDATE, {
          isQuick: true,
        })
      )
        msgTip(Language.getString('magic_practice39'));
    });
  }
}
