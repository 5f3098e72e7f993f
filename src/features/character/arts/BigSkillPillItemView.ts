/*
 * Draws one line with a skill's value per star and, once there is one, the total gained. The star
 * count is read from the player's skill data at each draw, so the line has to be drawn again after
 * a star is gained.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { Color } from '#core/tables/Color';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

const GAP = 22;

/** A value that grows with each star of a big skill, and what the stars have made of it. */
export class BigSkillPillItemView extends BaseItemRenderer<UpgradeTemp> {
  declare nameLab: Label;
  declare countLab: Label;

  override initView(): void {
    this.nameLab.textColor = this.countLab.textColor = Color.x707070;
  }

  protected override draw({ tid, name = '', p1 = 0 }: UpgradeTemp): void {
    const stars = App.skill.bigSkillStarDic[UpgradeTemplate.getSubTypeByTid(tid)] ?? 0;
    // The first star adds nothing: with p1 = 5, four stars give 3 * 5 = 15, while one star or none
    // gives 0.
    const total = Math.max(stars - 1, 0) * Number(p1);
    this.nameLab.text = `${name}:`;
    this.nameLab.textColor = stars ? Color.A : Color.x707070;
    this.countLab.textColor = stars ? Color.C : Color.x707070;
    if (total) this.countLab.textFlow = Language.getFlow('imm10_1', p1, total);
    else this.countLab.text = Language.getString('imm10', p1);
    // Measured after the name is set, because textWidth depends on the text just written.
    this.countLab.x = this.nameLab.x + this.nameLab.textWidth + GAP;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    BigSkillPillItemView: BigSkillPillItemView;
  }
}

registerPart('BigSkillPillItemView', BigSkillPillItemView);
