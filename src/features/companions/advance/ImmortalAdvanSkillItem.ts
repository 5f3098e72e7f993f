/*
 * Draws one waking skill as a cell with a lock and opens its popup on a tap.
 */
import { App } from '#core/App';
import { Events, registerPart } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';
import { ImmorWakeSkillPopui } from './ImmorWakeSkillPopui.ts';
import { WAKE_QUALITY, type WakeSkill } from './wakeSkills.ts';

/** A skill that wakes as a companion advances. */
export class ImmortalAdvanSkillItem extends GrowthRow<WakeSkill> {
  override initEvent(): void {
    // The data is read at the tap, not when the listener is added, so the popup gets the skill
    // that the row holds by then.
    this.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, ImmorWakeSkillPopui, null, this.data));
  }

  /**
   * With 2 advances made, the skills of grades 1 and 2 are open and that of grade 3 is locked.
   */
  protected override lookOf({ subType, sonType, grade }: WakeSkill): CellLook {
    return {
      icon: IconManager.getWakeSkill(grade),
      quality: WAKE_QUALITY,
      locked: grade > App.imm.getWakeGrade(subType, sonType),
      text: App.imm.getWaketemp(subType, sonType, grade)?.name,
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ImmortalAdvanSkillItem: ImmortalAdvanSkillItem;
  }
}

// The skin names its item renderer by this string, so the two must match.
registerPart('ImmortalAdvanSkillItem', ImmortalAdvanSkillItem);
