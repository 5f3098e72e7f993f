/*
 * Draws a talent as a named cell and marks the one that is next on its page. nextTalent makes that
 * choice, and the talent view uses it too, so the light and the button agree. A tap opens the
 * popup of the talent.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { templateOf } from '#core/growth/attributes';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { mostAwake, pageOfTalent } from '../core/forms.ts';
import { talents } from '../core/growth/awakening.ts';
import { FlashTalSkill } from './FlashTalSkill.ts';
import { NamedCell } from './NamedCell.ts';

/** The talent of a page that rises next; 0 when all of them are at the top, or none is open. */
export function nextTalent(page: number): number {
  // The list may be empty, which gives 0. A talent that has reached its top gives 0 as well, so 0
  // can't serve as the number of a talent.
  const [next = 0] = App.flash.getFlashTalInfo(page);
  return next && App.flash.getTalSkillLv(next) < talents.top(next) ? next : 0;
}

/** A talent, by its number. The one that rises next stands in a light. */
export class FlashTalItem extends NamedCell<number> {
  declare bg: DisplayObject;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(UIConst.FLASH, FlashTalSkill, this.data));
  }

  protected override nameOf(talent: number): string {
    // The light is set along with the name, so it follows whenever the name is drawn again.
    this.bg.visible = nextTalent(pageOfTalent(talent)) === talent;
    return Language.getString(
      'flash12',
      templateOf(talents, talent)?.name ?? '',
      App.flash.getTalSkillLv(talent),
    );
  }

  protected override lookOf(talent: number): CellLook {
    const { tid = 0, qua = 1, p2 = 0 } = templateOf(talents, talent) ?? {};
    // The lock depends on the form that is awakened furthest, not on the one being shown. If p2 is
    // 3, a best level of 2 keeps the talent locked and 3 opens it. Without p2 it needs nothing.
    return {
      icon: IconManager.getFlashIcon(UpgradeTemplate.getSonTypeByTid(tid)),
      quality: qua,
      locked: mostAwake(App.flash) < Number(p2),
      dot: RedPointUtils.checkFlashTalOneSkill(talent, pageOfTalent(talent)),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    FlashTalItem: FlashTalItem;
  }
}

// Has to run before a list asks for this cell by its name.
registerPart('FlashTalItem', FlashTalItem);
