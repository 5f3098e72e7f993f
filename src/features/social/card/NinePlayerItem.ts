import { TemplateManager } from '#core/data/TemplateManager';
import { EffectData } from '#core/tables/EffectData';
import { MasterType } from '#core/tables/MasterType';
import type { Group, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { UIEffectFactory } from '#widgets/effects/UIEffectFactory';

export interface NineRecord {
  type: 1 | 2;
  sontype: number;
  grade: number;
}

const MASTERS = { 1: MasterType.WEAPON_SKIN, 2: MasterType.MOUNT } as const;
const EFFECT = { x: -6, y: -33 } as const;

/** One of the nine immortals or the ten mounts, in its glow. */
export class NinePlayerItem extends BaseItemRenderer<NineRecord> {
  declare glowGroup: Group;
  declare iconView: ImageIcon;
  declare gradeLab: Label;
  declare nameLab: Label;

  override initView(): void {
    const effect = UIEffectFactory.instance.getUIEffect(EffectData.NINEEFFECT);
    Object.assign(effect, { x: EFFECT.x, y: EFFECT.y });
    this.glowGroup.addChild(effect);
  }

  protected override draw({ type, sontype, grade }: NineRecord): void {
    const template = TemplateManager.upgradeTempCate?.getTempByParams(MASTERS[type], sontype, 1);
    if (!template) return;
    this.gradeLab.text = String(grade);
    this.nameLab.text = template.name ?? '';
    const goods = TemplateManager.getGoodsTempsById(Number.parseInt(String(template.cost), 10));
    this.iconView.source = goods ? IconManager.getCardIcon(goods.icon) : null;
  }
}
