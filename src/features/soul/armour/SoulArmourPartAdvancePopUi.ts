/*
 * Plugs the armour parts into RaisePopup, with armourParts as growth, gradeStyle as style and a
 * scene of its own, and adds a button that shows the first cost at the current grade.
 */
import { attributesAt, templateOf } from '#core/growth/attributes';
import { costOf } from '#core/growth/raiseState';
import { type Button, Events } from '#engine';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import type { Scene } from '#widgets/figure/SceneView';
import { noteOf } from '#widgets/growth/looks/figureOf';
import { RaisePopup } from '#widgets/growth/RaisePopup';
import { armourParts } from '../core/growth/armour.ts';
import { gradeStyle, pictureOf } from './armour.ts';

/** Activates and advances a part of the armour. */
export class SoulArmourPartAdvancePopUi extends RaisePopup {
  declare seeBtn: Button;
  protected override readonly growth = armourParts;
  protected override readonly style = gradeStyle;

  override initEvent(): void {
    super.initEvent();
    this.seeBtn.addEventListener(Events.TOUCH_TAP, () => {
      // Worked out at each tap, so it follows the grade; where there is no cost, the tap does
      // nothing.
      const [cost] = costOf(this.growth, this.part, this.grade);
      if (cost) OutputAlert.show(cost.tid, cost.count);
    });
  }

  /**
   * At grade 0 the value is that of grade 1, since Math.max(0, 1) is 1, and it is 0 when no
   * attributes are found.
   */
  protected override sceneOf(part: number, grade: number): Scene {
    return {
      name: templateOf(armourParts, part)?.name,
      note: noteOf(grade),
      value: attributesAt(armourParts, part, Math.max(grade, 1))?.p1 ?? 0,
      relic: pictureOf(part),
    };
  }
}
