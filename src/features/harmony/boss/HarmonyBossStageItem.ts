/*
 * Draws one row of the stage list and claims its reward. The list sets `data`, dataChanged writes
 * target, progress, goods and button from it, and a tap on the button leads to claim. Both ask
 * isReached and rewState, so what the button shows and what a tap does follow the same two
 * conditions.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDue } from '#widgets/base/dots';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { HarmonyMsgProxy } from '../state/HarmonyMsgProxy.ts';
import { DAMAGE_UNIT, stagePreview } from './rules.ts';
import { type HarmonyStage, isReached } from './stages.ts';

/** Damage to reach, and what it brings. */
export class HarmonyBossStageItem extends BaseItemRenderer<HarmonyStage | undefined> {
  declare targetLab: Label;
  declare currLab: Label;
  declare previewList: PreviewList;
  declare getBtn: Button;

  constructor() {
    super();
    this.skinName = 'TurnupBossStageItem';
  }

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.claim, this);
  }

  override dataChanged(): void {
    const { data: stage } = this;
    if (!this.initFinish || !stage) return;
    // The stage holds its target in units, but `curr` is plain damage; without the factor the two
    // halves of the progress text would not match.
    const target = Number(stage.target) * DAMAGE_UNIT;
    this.targetLab.text = Language.getString('turnupboss07', NumberUtil.goodsCount(target));
    this.currLab.text = `${NumberUtil.goodsCount(stage.curr)}/${NumberUtil.goodsCount(target)}`;
    this.currLab.textColor = isReached(stage) ? Color.C : Color.D;
    this.previewList.goods = TemplateManager.getPreviewGInfoByKey(stagePreview(stage.target));
    this.getBtn.label = Language.getString(stage.rewState ? 'turnup_claimed' : 'funny4');
    this.getBtn.enabled = !stage.rewState;
    showDue(this.getBtn, !stage.rewState && isReached(stage));
  }

  /**
   * Tells why nothing can be fetched, or sends the request. Stages count from 0 here and from 1 in
   * the message: the first row, itemIndex 0, sends 1. The event named in the call is the one on
   * which the popup builds its list again.
   */
  private claim(): void {
    const { data: stage } = this;
    if (!stage) return;
    if (!isReached(stage)) msgTip(Language.getString('firstcharge004'));
    else if (stage.rewState) msgTip(Language.getString('turnupboss08'));
    else
      sendOnce(
        this,
        () => HarmonyMsgProxy.sendHarmonyBossStage(stage.itemIndex + 1),
        GEvent.HARMONY_BOX_STATE_UPDATE,
        { isQuick: true },
      );
  }
}
