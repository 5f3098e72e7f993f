/*
 * Draws one of the shared suit skills as a growth cell and opens its popup on a tap. The row's
 * data is the bare skill id; lookOf reads template, level and dot from it anew, so nothing is kept
 * here that could grow stale. Importing the module also registers the class by name, which lets a
 * skin name it as an item renderer.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Events, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';
import { darkSkills } from './growth.ts';
import { DarkSuitSkillPopui } from './popups.ts';

/** One of the skills that all suits have together. A tap raises it. */
export class DarkSkillItem extends GrowthRow<number> {
  override initEvent(): void {
    // The levels of the suits gate the skills, so an answer about a suit can change the dot here
    // too.
    this.listen([GEvent.DARK_SKILL_RETURN, GEvent.DARK_SUIT_RETURN], this.dataChanged);
    this.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.DARK_SUIT, DarkSuitSkillPopui, null, this.data),
    );
  }

  protected override lookOf(skill: number): CellLook {
    const { tid, qua } = templateOf(darkSkills, skill) ?? {};
    const level = App.darkSeries.getDarkSkillLevel(skill);
    // Level 0 gives a locked cell with an empty grade, level 3 an open one that shows 3.
    return {
      icon: IconManager.getDarkSuitSkillItem(tid),
      quality: qua,
      locked: !level,
      grade: level || '',
      dot: RedPointUtils.darkSkillUpRedPoint(skill),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    DarkSkillItem: DarkSkillItem;
  }
}

registerPart('DarkSkillItem', DarkSkillItem);
