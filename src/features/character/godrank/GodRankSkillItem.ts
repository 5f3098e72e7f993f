/*
 * Shows one god skill and decides where a tap leads. Every skill but the first opens its
 * description; the first leads to the goals or to soaring, or shows a notice when neither is to be
 * had.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { EffectData } from '#core/tables/EffectData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { UIEffectFactory } from '#widgets/effects/UIEffectFactory';
import { GodRankSkillView } from './GodRankSkillView.ts';

const GLOW = { x: -18, y: -25 };

/**
 * The second argument supplies a findGoalBagFunny that returns null, which the tap handler takes
 * as no running activity.
 */
const activities = neighbour('funny' as string, {
  findGoalBagFunny: (): { isProcessing: boolean } | null => null,
});

/** The god skill of a rank. The first one leads on to the goals. */
export class GodRankSkillItem extends BaseItemRenderer<{ index: number }> {
  declare iconImg: ImageIcon;
  declare tipImg: DisplayObject;
  declare bgImg: DisplayObject;
  /**
   * Drawing can happen again for new data, and without this flag each time would add another glow.
   */
  private hasGlow = false;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  protected override draw({ index }: { index: number }): void {
    this.iconImg.source = IconManager.getGodRankSkill(index + 1);
    // The first skill stands without disc and ring, which sets it apart from the others.
    this.tipImg.visible = this.bgImg.visible = index > 0;
    if (this.hasGlow) return;
    this.hasGlow = true;
    // Child 0 lies behind the rest, so the glow doesn't cover the icon.
    this.addChildAt(Object.assign(UIEffectFactory.instance.getUIEffect(EffectData.GOD_SKILL_MC), GLOW), 0);
  }

  private __tapHandler(): void {
    if (!this.data) return;
    const { index } = this.data;
    // The order counts for the first skill: without any god rank there is only the notice, then a
    // running goal activity goes before soaring, and soaring needs its registered view.
    if (index) App.ui.popup(null, GodRankSkillView, index);
    else if (!App.godRank.info.currPro) msgTip(Language.getString('godrank10'));
    else if (activities.findGoalBagFunny()?.isProcessing) SwitchHelps.openGoal(0);
    else if (App.uiset.isRegistered(UIConst.SOARING)) SwitchHelps.openSoaring();
    else msgTip(Language.getString('4'));
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    GodRankSkillItem: GodRankSkillItem;
  }
}

registerPart('GodRankSkillItem', GodRankSkillItem);
