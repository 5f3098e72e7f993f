/*
 * Draws one box of the summer party as a picture under ice and answers taps on it. New data and
 * each update of the player's records lead to `dataChanged`, which works out text, ice and marks
 * from the bag alone. The item keeps no state of its own, so a claim shows up once the updated bag
 * arrives. What a tap does depends on the status of the bag at that moment.
 */
import { claimBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { SummerPartyBoxPopUi } from '#activities/SummerPartyBoxPopUi';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Image, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';

/** What is frozen there, by the numbers of the boxes. */
const FROZEN = ['peach', 'fan', 'cherry', 'umbrella', 'lotus', 'pearl-necklace'];
/** The thinnest ice. */
const THIN = 0.3;

/** A block of ice with something in it. It melts on the way to its target. */
export class SummerPartyBoxItem extends BaseItemRenderer<FunnyBagData | undefined> {
  declare boxImg: Image;
  declare iceImg: DisplayObject;
  declare proLab: Label;
  declare redImg: DisplayObject;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.boxImg.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
    this.listen(GEvent.FUNNY_USER_UPDATE, this.dataChanged);
  }

  override dataChanged(): void {
    const { data, initFinish, iceImg } = this;
    // Data can arrive before the parts of the skin are there, and a row can be without data; in
    // both cases there is nothing to draw on or from.
    if (!initFinish || !data) return;
    const target = Number(data.conditionList[0]?.p1) || 0;
    // Held at the target, so 130 of 100 reads as 100 and the ice can't get thinner than `THIN`.
    const progress = Math.min(data.haveFinish, target);
    const isReached = progress >= target;
    const color = isReached ? Color.B_S : Color.C_S;
    this.proLab.textFlow = Language.getFlow('531', color, progress, target);
    // Boxes are numbered from 1: number 1 shows the peach, number 6 the necklace, and number 7
    // begins again with the peach.
    this.boxImg.source = `relic/${FROZEN[(data.sort - 1) % FROZEN.length]}.png`;
    showPart(iceImg, !isReached);
    // From 1 at the start down towards 0.3: halfway it is 1 - 0.7 × 0.5 = 0.65. A target of 0
    // counts as fully melted, which avoids dividing by 0.
    iceImg.alpha = 1 - (1 - THIN) * (target ? progress / target : 1);
    showPart(this.redImg, data.status === BagStatus.CLAIMABLE);
    showPart(this.getImg, data.status === BagStatus.DONE);
  }

  private __tapHandler(): void {
    const { data } = this;
    // A waiting reward is claimed. In any other state, before the goal as well as after the claim,
    // the tap shows the goods inside.
    if (data?.status === BagStatus.CLAIMABLE)
      claimBag(this, data, {
        send: (bag) => {
          // This box sends its own message for the claim, and the tip appears as soon as that is
          // sent, without waiting for the answer.
          PlayerMsgProxy.sendGetActReward(bag);
          msgTip(Language.getString('magic_practice39'));
        },
      });
    else if (data) GObj.create(SummerPartyBoxPopUi).show(data.getGoods());
  }
}
