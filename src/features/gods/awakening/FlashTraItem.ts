/*
 * Draws one lesson in the list of the training page. The list hands each cell a lesson number, and
 * lessonNeeds decides from it whether the cell is locked and says what it waits for, or shows the
 * lesson's name with its level. A tap opens FlashTraSkill with the same number. Three events draw
 * the cell anew.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { templateOf } from '#core/growth/attributes';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { Events, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { trainingSkills } from '../core/growth/awakening.ts';
import { FlashTraSkill, lessonNeeds } from './FlashTraSkill.ts';
import { NamedCell } from './NamedCell.ts';

/** A lesson of the training, by its number. It opens with a stage. */
export class FlashTraItem extends NamedCell<number> {
  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(UIConst.FLASH, FlashTraSkill, this.data));
    // GOODS_UPDATE belongs here because the dot depends on the goods in the bag, not just on
    // levels.
    this.listen([GEvent.FLASH_TRA_SKILL, GEvent.FLASH_TRA, GEvent.GOODS_UPDATE], this.dataChanged);
  }

  protected override nameOf(skill: number): string {
    const needs = lessonNeeds(skill);
    // Set both ways, since the same cell is drawn again when its lesson opens and would otherwise
    // keep the waiting colour.
    this.nameLab.textColor = needs ? Color.C : Color.F;
    return (
      needs ||
      Language.getString(
        'flash12',
        templateOf(trainingSkills, skill)?.name ?? '',
        App.flash.getTraSkillLv(skill),
      )
    );
  }

  protected override lookOf(skill: number): CellLook {
    const { tid = 0, qua = 1 } = templateOf(trainingSkills, skill) ?? {};
    return {
      icon: IconManager.getFlashIcon(UpgradeTemplate.getSonTypeByTid(tid)),
      quality: qua,
      locked: !!lessonNeeds(skill),
      dot: RedPointUtils.checkFlashTraOneSkill(skill),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    FlashTraItem: FlashTraItem;
  }
}

// Runs on import. The training page imports this module for that effect, so that its skin can name
// the part as an item renderer.
registerPart('FlashTraItem', FlashTraItem);
