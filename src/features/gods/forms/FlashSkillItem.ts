/*
 * Draws one skill of a form as a row with cell, name and description, and opens the matching popup
 * on a tap. The flag isMaj steers everything: which template is read, where the level comes from,
 * which words appear and which popup opens.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { canRaise } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import { formTemplate } from '../core/forms.ts';
import { passives } from '../core/growth/forms.ts';
import { FlashMainMajView } from '../memories/FlashMainMajView.ts';
import { FlashMainPavSkill } from '../memories/FlashMainPavSkill.ts';
import { passiveEffect } from '../memories/passiveEffect.ts';

/** Something that a form can do: its strike, or what it knows by itself. */
export interface FormSkill {
  /**
   * Numbered within its own kind, so it means nothing without isMaj; for a strike, FormPage takes
   * it from the p1 of the form's template.
   */
  subType: number;
  isMaj: 0 | 1;
  /** The form. */
  mainType: number;
}

/** One of a form's skills in words. A tap explains and raises it. */
export class FlashSkillItem extends BaseItemRenderer<FormSkill> {
  declare cell: GrowthCell;
  declare nameLab: Label;
  declare descLab: Label;
  /** Marks the strike. */
  declare majImg: DisplayObject;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.open, this);
    // Both events are needed: a strike follows the level of its form, a passive has a level of its
    // own.
    this.listen([GEvent.FLASH_UP, GEvent.FLASH_PAV_SKILL], this.dataChanged);
  }

  protected override draw({ subType, isMaj, mainType }: FormSkill): void {
    const master = isMaj ? MasterType.FEATURE_BATTLE_SKILL : MasterType.FLASH_PASSIVE_SKILL;
    const template = formTemplate(master, subType);
    // Without a template the row keeps whatever it showed before.
    if (!template) return;
    const level = isMaj ? App.flash.getUpLv(mainType) : App.flash.getMsLv(subType);
    // Level 0 gives a locked cell with an empty grade; level 4 gives an open one marked 4. The dot
    // is for passives alone, since a strike is not raised by itself.
    this.cell.look = {
      icon: IconManager.getFlashIcon(UpgradeTemplate.getSonTypeByTid(template.tid)),
      quality: template.qua,
      locked: !level,
      grade: level || '',
      dot: !isMaj && canRaise(passives, subType),
    };
    this.nameLab.text = template.name ?? '';
    this.descLab.text = isMaj ? Language.getString('flash_desc_9') : passiveEffect(subType, level);
    showPart(this.majImg, !!isMaj);
  }

  private open(): void {
    const { subType, isMaj, mainType } = this.data;
    if (isMaj) App.ui.popup(UIConst.FLASH, FlashMainMajView, subType, mainType);
    else App.ui.popup(UIConst.FLASH, FlashMainPavSkill, subType);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    FlashSkillItem: FlashSkillItem;
  }
}

// Runs when the file is loaded. FormPage therefore imports the file once more for its effect,
// because a type import alone is erased.
registerPart('FlashSkillItem', FlashSkillItem);
