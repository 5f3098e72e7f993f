/*
 * Turns a grade into a stage and shows that stage's number and effect, with the effect of the next
 * stage if there is one. The inherited `initData` runs `updateView` before `updateData`, so the
 * number view exists by the time a stage is written to it. The inherited `closeGaps` comes last
 * and takes the groups hidden here out of the layout.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { int } from '#core/globals';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { parseMarkup } from '#engine';
import { NumberView } from '../effects/NumberView.ts';
import { BaseTipsPopUI } from './BaseTipsPopUI.ts';
import type { WildTipVo } from './TipManager.ts';

const LAST_STAGE = 9;
const DIGIT_GAP = -4;

/** A stage of the wild tendons, and what the next one brings. */
export class WildTipsPopUI extends BaseTipsPopUI<WildTipVo> {
  private stageView: NumberView | null = null;

  override updateView(): void {
    super.updateView();
    this.bottomGroup.visible = false;
    Object.assign(this.quilityImg, { source: 'wildtendons_json.wildtendons_grade_bg_png', x: 10, y: 12 });
    this.nextLab.text = Language.getString('wildtendons04');
    // Made once and kept, since `updateView` runs again on each redraw and would otherwise stack
    // another number on the head group.
    this.stageView ??= this.headGroup.addChild(Object.assign(new NumberView(), { x: 40, y: 38 }));
  }

  override updateData(): void {
    const { fight, grade, currTemp } = this._skillVo!;
    if (!currTemp) return;
    const current = Math.max(grade - 1, 0);
    const { WILD_TENDONS_MAX_GRADE: top, WILD_TENDONS_STAGE_MAX_GRADE: size } = StaticData;
    // With 10 grades to a stage and a top of 100, grade 25 gives current 24 and stage 2; the next
    // stage begins at 31, so it is shown. Grade 91 gives stage 9, whose successor would begin at
    // 101, so nothing follows. Grades 0 and 1 both give stage 0.
    const stage = Math.min(int(current / size), LAST_STAGE);
    // The first grade only unlocks, so a stage begins one above a full one.
    const hasNext = (stage + 1) * size + 1 <= Math.min(currTemp.maxgrade || top, top);
    // The effects of the stages have consecutive ids from `p2` on: with a `p2` of 500, stage 2
    // reads 502. A missing row gives an empty text.
    const effectOf = (step: number) =>
      parseMarkup(TemplateManager.getAttriTempsById(Number(currTemp.p2) + step)?.desc ?? '');

    this.currAttrLab.textFlow = effectOf(stage);
    this.nextAttrLab.textFlow = effectOf(stage + 1);
    this.nextGroup.visible = current > 0 && hasNext;
    this.skillName.text = Language.getString('wildtendons06', currTemp.name ?? '', stage);
    this.capLabel.text = Language.getString('public018', fight);
    this.currLab.textFlow = parseMarkup(Language.getString(current > 0 ? 'wildtendons03' : 'wildtendons05'));
    this.stageView?.setNumber(stage, BitmapNumberType.FIGHTING_1_TYPE, DIGIT_GAP);
  }
}
