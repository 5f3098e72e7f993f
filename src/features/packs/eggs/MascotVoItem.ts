/*
 * Draws one small egg from its bag and handles the two taps on it: the picture opens the preview,
 * the button goes through buyBag. Price and status settle the whole look in dataChanged, which
 * runs again on FUNNY_USER_UPDATE, so that a new status shows though the renderer keeps its bag.
 */
import { moneyText } from '#activities/BagRow';
import { buyBag, isOffered } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { msgTip } from '#core/globals';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Image } from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { preview } from './preview.ts';

/** A small egg: a tap shows what is in it, its button breaks it. */
export class MascotVoItem extends BaseItemRenderer<FunnyBagData | undefined> {
  declare giftImg: Image;
  declare buyBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.giftImg.addEventListener(
      Events.TOUCH_TAP,
      () => this.data && preview(this.data, Language.getString('mascot1')),
    );
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    this.listen(GEvent.FUNNY_USER_UPDATE, this.dataChanged);
  }

  override dataChanged(): void {
    const { data: pack, initFinish } = this;
    if (!initFinish || !pack) return;
    // The price in the first condition also names the picture: 6 gives gift6. A bag without
    // conditions counts as free.
    const price = pack.conditionList[0]?.value ?? 0;
    const isTaken = pack.status === BagStatus.DONE;
    this.giftImg.source = IconManager.getMascotIcon(`gift${price}`);
    this.giftImg.alpha = isTaken ? 0.5 : 1;
    // A price of 0 gets a fixed text and a plain button instead of an amount, and below it the red
    // dot.
    this.buyBtn.label = price
      ? TolvaneUtil.tranString(Language.getString('privilege69', moneyText(price)))
      : Language.getString('104');
    this.buyBtn.kind = price ? 'gold' : 'smallPrimary';
    // Button and claimed mark share one place in the skin, so they must not show together.
    showPart(this.buyBtn, !isTaken && isOffered({ money: price }));
    showPart(this.getImg, isTaken);
    showDot(this.buyBtn, !price);
  }

  private __buyHandler(): void {
    // Given to buyBag as the way to ask for the reward by its id. The tip follows at once, without
    // waiting for an answer.
    const send = (id: number) => {
      PlayerMsgProxy.sendGetActReward(id);
      msgTip(Language.getString('campaign2'));
    };
    if (this.data) buyBag(this, this.data, { send });
  }
}
