/*
 * Draws one passive skill as a cell with icon and grade and, for the top quality, a name in light.
 * `draw` can run again on the same renderer with another skill, so `shine` adds or removes the
 * light to match and keeps it in `effect` between calls.
 */
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GObj } from '#core/GObj';
import { EffectData } from '#core/tables/EffectData';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { showPart } from '#widgets/dialogs/showPart';
import { UIEffectFactory } from '#widgets/effects/UIEffectFactory';

export interface OtherPassive {
  sontype: number;
  grade?: number;
}

/** A passive skill of another player. The best ones have their names in light. */
export class EncircleItemRender extends BaseItemRenderer<OtherPassive> {
  declare iconView: ImageIcon;
  declare nameLab: Label;
  declare gradeLab: Label;
  private effect: MeanEffect | null = null;

  protected override draw({ sontype, grade = 0 }: OtherPassive): void {
    const skill = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.PASSIVE_SKILL, sontype, 1);
    if (!skill) return;
    const isBest = UpgradeTemplate.getQualityByTid(skill.tid) === GoodsQuality.QUALITY_8;
    this.nameLab.text = skill.name ?? '';
    showPart(this.nameLab, isBest);
    this.shine(isBest);
    this.gradeLab.text = grade > 0 ? Language.getString('public028', grade) : '';
    this.iconView.source = UpgradeTemplate.getIconPathByTid(skill.tid);
  }

  private shine(isBest: boolean): void {
    // The field doubles as the record of whether the light is on, so two best skills in a row
    // don't add a second one.
    if (isBest === !!this.effect) return;
    // Index 1 puts the light above the ground of the cell and below the icon and the texts.
    if (isBest) this.effect = this.addChildAt(UIEffectFactory.instance.getUIEffect(EffectData.NINEEFFECT), 1);
    else GObj.disposeObject(this.effect);
    // Cleared so that the next best skill gets a new light, not the disposed one.
    if (!isBest) this.effect = null;
  }
}
