/*
 * Draws one damage stage as a row and sends the claim for its prize. The row gets its DamageStage
 * from the list in SeasonBossStageFrame, which is rebuilt on the event that the claim names, so
 * nothing here marks a stage as claimed.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { CampaignMsgProxy } from '../../campaign/state/CampaignMsgProxy.ts';
import { type DamageStage, stagePrize } from './stages.ts';

/** Damage to reach, what it brings, and the button that claims it. */
export class SeasonBossStageItem extends BaseItemRenderer<DamageStage | undefined> {
  declare titleTxt: Label;
  declare progTxt: Label;
  declare previewList: PreviewList;
  declare getBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.claim, this);
  }

  protected override draw({ itemIndex, target, curr, rewState }: DamageStage): void {
    const isReached = curr >= target;
    this.titleTxt.text = Language.getString('turnupboss07', NumberUtil.toString1(target));
    this.progTxt.text = Language.getString(
      'public022',
      NumberUtil.toString1(curr),
      NumberUtil.toString1(target),
    );
    this.progTxt.textColor = isReached ? Color.D : Color.C;
    // The prize goes by itemIndex and not by the row's position, since damageStages sorts claimed
    // stages to the end; itemIndex 0 gives the key 1209_1.
    this.previewList.goods = TemplateManager.getPreviewGInfoByKey(stagePrize(itemIndex));
    // The button also shows before the damage is reached; a tap is then answered by the message in
    // claim.
    showPart(this.getBtn, !rewState);
    showPart(this.getImg, !!rewState);
    showDot(this.getBtn, isReached);
  }

  private claim(): void {
    if (!this.data) return;
    const { itemIndex, target, curr, rewState } = this.data;
    // SeasonBossView stores this record on the way into the map; without one, Number(undefined) is
    // NaN and the map becomes 0.
    const map = Math.trunc(Number(App.campaign.seasonBossFunnyVo?.p2)) || 0;
    // Both refusals come before the request, which counts stages from 1: itemIndex 2 is sent as 3.
    if (curr < target) msgTip(Language.getString('firstcharge004'));
    else if (rewState) msgTip(Language.getString('turnupboss08'));
    else
      sendOnce(
        this,
        () => CampaignMsgProxy.senRedEnvelopesSignin(2, itemIndex + 1, map),
        GEvent.SEASON_BOSS_STAGE,
        { isQuick: true },
      );
  }
}
