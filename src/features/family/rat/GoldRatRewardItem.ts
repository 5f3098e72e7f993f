/*
 * Draws one damage reward and lets the player claim it. The goods are set once per draw, while
 * button, mark and damage are also renewed on the update event, which is how the answer to a claim
 * becomes visible.
 */
import { msgTip } from '#core/globals';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDue } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { damageDone, type GoldRatVo } from './damageRewards.ts';
import { GoldRatMsgProxy } from './GoldRatMsgProxy.ts';
import { DAMAGE_UNIT } from './scene.ts';

/**
 * Damage counts in units of DAMAGE_UNIT and is multiplied out just for display.
 */
const inShort = (damage: number) => NumberUtil.goodsCount(damage * DAMAGE_UNIT);

export class GoldRatRewardItem extends BaseItemRenderer<GoldRatVo> {
  declare goodsList: List;
  declare descLab: Label;
  declare getBtn: Button;
  declare gotImg: DisplayObject;

  override initView(): void {
    this.getBtn.label = Language.getString('104');
    this.descLab.text = Language.getString('shop41');
  }

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.claim, this);
    this.listen(GEvent.GOLD_RAT_UPDATE, this.updateState);
  }

  protected override draw(data: GoldRatVo): void {
    // A copy, so the collection does not work on the reward's own array.
    this.goodsList.dataProvider = new ArrayCollection([...data.reward]);
    this.updateState();
  }

  private updateState(): void {
    // The event can come before the row has any data.
    if (!this.data) return;
    const { isReached, isClaimed, damage } = this.data;
    showPart(this.getBtn, !isClaimed);
    showPart(this.gotImg, isClaimed);
    // Also lifts the lock set by claim if the reward is still unclaimed after an update.
    this.getBtn.touchEnabled = !isClaimed;
    showDue(this.getBtn, isReached && !isClaimed);
    const colour = isReached ? Color.B_S : Color.C_S;
    this.descLab.textFlow = Language.getFlow('goldRat3', colour, inShort(damageDone()), inShort(damage));
  }

  private claim(): void {
    // An early tap gets a hint, and the button stays usable.
    if (!this.data.isReached) {
      msgTip(Language.getString('goldRat8'));
      return;
    }
    // Until the answer comes.
    this.getBtn.touchEnabled = false;
    msgTip(Language.getString('xiwu08'));
    // The server counts rewards from 1, so index 0 is sent as 1.
    GoldRatMsgProxy.sendGoldRatGet(1, this.data.index + 1);
  }
}
