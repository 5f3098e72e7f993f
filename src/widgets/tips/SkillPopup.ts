import { GoodsQuality } from '#core/data/GoodsQuality';
import type { Growth } from '#core/growth/Growth';
import { costOf, headroom } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import { parseMarkup } from '#engine';
import { showPart } from '../dialogs/showPart.ts';
import { followGrowth } from '../growth/followGrowth.ts';
import { BaseTipsPopUI } from './BaseTipsPopUI.ts';

/** A skill in words. Captions and effects may hold markup. */
export interface SkillTexts {
  icon?: string | null;
  quality?: number;
  name: string;
  /** Under the name: a grade, its power. */
  note?: string;
  /** Over what it does. */
  caption?: string;
  /** Without it only what comes next is shown. */
  effect: string;
  next?: { caption?: string; effect: string };
  /** What it still needs before it works. */
  needs?: string;
}

/** Explains a skill: what it does, and what it still needs. Where it is raised in the same popup, `raises` names its row. */
export abstract class SkillPopup<Vo = unknown> extends BaseTipsPopUI<Vo> {
  /** The record that the popup was opened with, in words. */
  protected abstract textsOf(record: Vo): SkillTexts | undefined;

  protected raises(_record: Vo): readonly [growth: Growth, part: number] | undefined {
    return undefined;
  }

  override updateView(): void {
    super.updateView();
    const row = this.raises(this._skillVo!);
    for (const part of [this.costGroup, this.upBtn]) showPart(part, !!row);
    if (row) this.showRaise(...row);
  }

  override updateData(): void {
    const texts = this.textsOf(this._skillVo!);
    for (const part of [this.headGroup, this.centerGroup]) part.visible = !!texts;
    if (!texts) return;
    const { icon, quality, name, note = '', effect, next, needs = '' } = texts;
    const row = this.raises(this._skillVo!);
    const isAsleep = !!row && !headroom(...row).grade;
    const preview = isAsleep ? Language.getString('gives_preview') : undefined;
    const { caption = preview ?? Language.getString('450') } = texts;
    const nextCaption = next?.caption ?? ((!effect && preview) || Language.getString('revlife6'));
    this.itemIcon.source = icon;
    this.quilityImg.source = quality ? GoodsQuality.getQualityTexture(quality) : null;
    this.skillName.text = name;
    this.capLabel.text = note;
    this.currGroup.visible = !!effect;
    this.currLab.textFlow = parseMarkup(caption);
    this.currAttrLab.textFlow = parseMarkup(effect);
    this.nextGroup.visible = !!next;
    this.nextLab.textFlow = parseMarkup(nextCaption);
    this.nextAttrLab.textFlow = parseMarkup(next?.effect ?? '');
    this.gradeTxt.text = needs;
    this.gradeTxt.textColor = Color.C;
  }

  private showRaise(growth: Growth, part: number): void {
    followGrowth(this, growth, () => this.initData());
    const { is, grade } = this.upBtn.raise(growth, part);
    const isTop = is === 'top';
    this.upBtn.labelKey = grade ? 'store087' : 'public012';
    const cost = costOf(growth, part, grade);
    this.costLine.cost = cost;
    showPart(this.costGroup, !isTop && cost.length > 0);
    showPart(this.upBtn, !isTop);
    showPart(this.maxLabel, isTop);
  }
}
