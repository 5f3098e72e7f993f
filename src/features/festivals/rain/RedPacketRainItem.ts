/*
 * Lets one packet fall from above the sky to the ground at a random x. It ends by a tap, by
 * landing or by leaving the stage, and each way disposes of it; only the tap claims the bag.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { GObj } from '#core/GObj';
import { Events, Tween } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';

/** Where packets fall, and how long one takes. */
const SKY = { width: 300, top: -100, ground: 600 } as const;
/**
 * Four milliseconds for each unit of ground, so 2400 in all.
 */
const FALL = 4 * SKY.ground;

/** A red packet on its way down. A tap catches it. */
export class RedPacketRainItem extends BaseUI {
  declare packetImg: ImageIcon;
  bag: FunnyBagData | undefined;

  override preData(bag: FunnyBagData): void {
    this.bag = bag;
    this.initData();
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => {
      if (this.bag) FunnyMsgProxy.sendReceiveReward(this.bag.id);
      // The packet goes at once, without waiting for the answer to the claim.
      GObj.disposeObject(this);
    });
    this.addEventListener(Events.REMOVED_FROM_STAGE, () => GObj.disposeObject(this));
  }

  override initData(): void {
    const [look] = this.bag?.conditionList ?? [];
    // Data may arrive before the skin is ready, and then nothing falls yet.
    if (!this.initFinish || !look) return;
    this.packetImg.source = IconManager.getRedBagIcon(`redpacket${look.value || 1}`);
    this.x = Math.floor(Math.random() * SKY.width);
    this.y = SKY.top;
    // A second call starts the fall over instead of running two at once.
    Tween.removeTweens(this);
    Tween.get(this)
      .to({ y: SKY.ground }, FALL)
      .call(() => GObj.disposeObject(this));
  }

  override dispose(): void {
    // Stopped first, so that the end of the fall cannot dispose of the packet again.
    Tween.removeTweens(this);
    super.dispose();
  }
}
