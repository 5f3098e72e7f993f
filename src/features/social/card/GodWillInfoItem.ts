/*
 * Draws one god as a tile: a ground in the colour of its quality, figure, name, grade and power.
 * The figure is made once per renderer and put in by `initView`; `draw` then only swaps its model.
 * `explain` reads `this.data` at the moment of the tap, so the tip fits the god that the tile
 * holds by then.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GConfig } from '#core/tables/GConfig';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { Events, type Label, type Rectangle } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { showQuality } from '#widgets/bodies/showQuality';
import { FigureView } from '#widgets/figure/FigureView';
import { quality } from '#widgets/look/index';

export interface OtherGod {
  subtype: number;
  grade?: number;
  cap?: number;
  /** Of the skill: how far the god has come, and the grade. */
  step?: number;
  sg?: number;
}

const FIGURE = { x: 110, y: 160, scaleX: 0.6, scaleY: 0.6, touchEnabled: false, touchChildren: false };

/** A god of another player. A tap on the sign explains the skill. */
export class GodWillInfoItem extends BaseItemRenderer<OtherGod> {
  declare skillIcon: ImageIcon;
  declare nameLab: Label;
  declare groundRect: Rectangle;
  declare gradeLab: Label;
  declare capLab: Label;
  private readonly figure = new FigureView();

  override initView(): void {
    // Index 1 keeps the figure over `groundRect` and under the sign and the texts. With its touch
    // off, it doesn't catch taps.
    this.addChildAt(Object.assign(this.figure, FIGURE), 1);
  }

  override initEvent(): void {
    this.skillIcon.addEventListener(Events.TOUCH_TAP, this.explain, this);
  }

  protected override draw({ subtype, grade = 0, cap = 0 }: OtherGod): void {
    this.skillIcon.source = IconManager.getGodWillSkillIcon(subtype);
    const god = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.GOD, subtype, 1);
    if (!god) return;
    this.nameLab.text = god.name ?? '';
    // A quality past the end of the table takes the last entry, and a missing one takes entry 0.
    showQuality(this.groundRect, quality[Math.min(god.qua ?? 0, quality.length - 1)]);
    this.gradeLab.text = Language.getString('godwill06', grade);
    this.capLab.text = Language.getString('public018', cap);
    // The model needs a sex at its end, and the boy's is used for each god.
    const model = `${god.p5 || GConfig.AVATAR_DEFAULT}${StaticData.SEX_BOY}`;
    this.figure.updatePart(model, AvatarConsts.PART_BODY);
  }

  private explain(): void {
    // Without data, a tap asks for the tip with zeros.
    const { subtype, step = 0, sg = 0 } = this.data ?? { subtype: 0 };
    App.ui.popupByName(null, 'GodWillBattleTip', App.tip.createBattleVo(step, subtype, sg));
  }
}
