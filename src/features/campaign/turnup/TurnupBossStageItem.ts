/*
 * Draws one damage stage with its progress and prize, and claims its box on a tap. The button
 * opens only for a reached, unclaimed stage, and the claim is tied to the event that reports the
 * new box state.
 */
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { TemplateManager } from '#core/data/TemplateManager';
import { toChars } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { DAMAGE_BOX, stagePrize } from './scene.ts';
import type { DamageStage } from './stages.ts';

/** Damage to reach, and what it brings. */
export class TurnupBossStageItem extends BaseItemRenderer<DamageStage> {
  declare targetLab: Label;
  declare currLab: Label;
  declare previewList: PreviewList;
  declare getBtn: Button;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.claim, this);
  }

  protected override draw({ target, curr, rewState, index, itemIndex }: DamageStage): void {
    // Reaching the target exactly is enough.
    const isOpen = !rewState && curr >= target;
    this.targetLab.text = Language.getString('turnupboss07', toChars(target));
    // Progress stops at the target: 1,500 damage towards 1,000 reads as 1,000 of 1,000.
    this.currLab.text = Language.getString('public022', toChars(Math.min(curr, target)), toChars(target));
    this.previewList.goods = TemplateManager.getPreviewGInfoByKey(stagePrize(index, itemIndex));
    this.getBtn.label = Language.getString(rewState ? 'turnup_claimed' : 'demonsuptower27');
    this.getBtn.enabled = isOpen;
    showDot(this.getBtn, isOpen);
  }

  private claim(): void {
    // The index is read from the current data, so a row that has been given another stage claims
    // that one.
    const send = () => CommonMsgProxy.receiveStageBoxReward(DAMAGE_BOX, this.data.itemIndex);
    sendOnce(this, send, GEvent.STAGE_BOX_STATE_UPDATE, { isQuick: true });
  }
}
