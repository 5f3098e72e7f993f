/*
 * Draws one row in a list of star skills and opens the popup of that skill when it is tapped. The
 * row reads its data at the tap, so the popup shows the skill that the row holds then.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { Events, registerPart } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';
import { ImmorStarSkillPopui } from './ImmorStarSkillPopui.ts';
import type { StarSkill } from './starSkills.ts';

/** A skill that a companion learns with one of its stars. */
export class ImmorStarSkillItem extends GrowthRow<StarSkill> {
  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, ImmorStarSkillPopui, null, this.data));
  }

  /**
   * At star 7 a skill of grade 8 is locked; from star 8 on it is not.
   */
  protected override lookOf({ mainType, sonType, grade, attrId }: StarSkill): CellLook {
    return {
      icon: IconManager.getStarSkill(attrId),
      quality: ImmorStarSkillPopui.QUALITY,
      locked: grade > App.imm.getStartGrade(mainType, sonType),
      text: Language.getString('companions_star', grade),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ImmorStarSkillItem: ImmorStarSkillItem;
  }
}

registerPart('ImmorStarSkillItem', ImmorStarSkillItem);
