/*
 * Draws one skill of the ring, whose position is the item's data. Nothing is kept here: grades are
 * read anew from App.cp at each redraw, so the listed events are what keeps a cell right. lookOf
 * supplies picture, quality, lock and dot, while dataChanged writes the line below, and a tap
 * opens the skill's popup.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { Events, type Label, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { RingCell } from '#widgets/bodies/RingCell';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { ringSkills } from './growth.ts';
import { RingTipPopUI } from './RingTipPopUI.ts';

/** A skill around the ring, by its position. */
export class CpRingItem extends RingCell<number> {
  declare gradeLab: Label;

  override initEvent(): void {
    // A grade costs goods and waits for a grade of the ring, so a change in either redraws the
    // cell as well.
    this.listen(
      [GEvent.RING_SKILL_UPDATEINFO, GEvent.RING_UPDATEINFO, GEvent.GOODS_UPDATE],
      this.dataChanged,
    );
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  override dataChanged(): void {
    super.dataChanged();
    // A position of 0 would count as no data; the ring's skills begin at 1.
    if (!this.initFinish || !this.data) return;
    const grade = App.cp.skillInfo[this.data] ?? 0;
    // The row of the next grade names the ring grade it waits for. With needgrade 4 and a ring of
    // grade 3, an unlearned skill shows the 4. At the top there is no such row, but then the grade
    // itself is shown.
    const { needgrade = 0 } = templateOf(ringSkills, this.data, grade + 1) ?? {};
    const isOpen = App.cp.ringInfo.grade >= needgrade;
    if (grade) this.gradeLab.text = Language.getString('Cp118', grade);
    else
      this.gradeLab.text = isOpen ? Language.getString('public012') : Language.getString('Cp119', needgrade);
  }

  protected override lookOf(skill: number): CellLook {
    const grade = App.cp.skillInfo[skill] ?? 0;
    // Without a next grade there is no dot.
    const next = templateOf(ringSkills, skill, grade + 1);
    return {
      icon: `cptask_json.cp_skill${skill}_png`,
      quality: templateOf(ringSkills, skill)?.qua,
      locked: !grade,
      dot: !!next && RedPointUtils.checkRingSkillRedPoint(next, skill),
    };
  }

  private __tapHandler(): void {
    App.ui.popup(
      UIConst.CPFRAME,
      RingTipPopUI,
      App.tip.createTipsVo(undefined, undefined, undefined, this.data),
    );
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    CpRingItem: CpRingItem;
  }
}

registerPart('CpRingItem', CpRingItem);
