/*
 * Raises the grade of one bone through two buttons: the popup's own works on `boneGrades`, the
 * added one feeds through `boneFeeding`. The base class supplies the part, its grade and the
 * redrawing; each redraw then sets up the second button, the bar and the cost here. Both buttons
 * disappear once the feeding is at its top.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { costToNext } from '#core/growth/pointsProgress';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showPart } from '#widgets/dialogs/showPart';
import type { Scene } from '#widgets/figure/SceneView';
import type { LevelBar } from '#widgets/growth/LevelBar';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { RaisePopup } from '#widgets/growth/RaisePopup';
import { floating } from './bones.ts';
import { boneFeeding, boneGrades, boneStages } from './growth.ts';

/** Feeds a bone: piece by piece, or all that the next grade takes. */
export class SoulBoneGradeView extends RaisePopup {
  declare levelBar: LevelBar;
  declare feedBtn: RaiseButton;
  /** The bone whose way the bar shows. */
  private fed = 0;
  protected override readonly growth = boneGrades;
  protected override readonly style = {
    attack: attackMean,
    grade: (grade: number) => Language.getString('imm26', grade),
  };

  override initEvent(): void {
    super.initEvent();
    // A dot promises a whole grade.
    const isDue = () => {
      const template = templateOf(boneFeeding, this.part);
      return !!template && RedPointUtils.checkSingleSoulBoneGradePoint(template);
    };
    this.upgradeBtn.isDue = isDue;
    // Feeding a single piece may fall short of a grade, so this button never asks for a dot; the
    // one for the whole grade does.
    this.feedBtn.isDue = () => false;
  }

  /**
   * Without a template the name is undefined and the figure is left out, while note and power
   * still show.
   */
  protected override sceneOf(bone: number, grade: number): Scene {
    const template = templateOf(boneStages, bone);
    return {
      name: template?.name,
      note: Language.getString('imm26', grade),
      value: App.soulBone.soulBoneInfo.gradeCapDic[bone] ?? 0,
      ...(template && { figure: floating(template) }),
    };
  }

  protected override updateView(): void {
    super.updateView();
    const { part, grade } = this;
    // Redraws can come before the view is ready or before a bone is set, so nothing below runs
    // until both are there.
    if (!this.initFinish || !part) return;
    // The bar is pointed at a bone when the bone changes, not at every redraw. `fed` starts at 0
    // and a part of 0 has already returned, so the first bone counts as a change.
    if (this.fed !== part) this.levelBar.follow(boneFeeding, part);
    this.fed = part;
    const { is } = this.feedBtn.raise(boneFeeding, part);
    this.upgradeBtn.label = Language.getString('bones_feed_on', grade + 1);
    this.costLine.cost = costToNext(boneFeeding, part);
    for (const button of [this.feedBtn, this.upgradeBtn]) showPart(button, is !== 'top');
  }
}
