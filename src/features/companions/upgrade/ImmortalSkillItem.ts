import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { Events, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';
import { isSpecial } from './growth.ts';
import { SkillSpecialPopUI } from './SkillSpecialPopUI.ts';
import { SkillTipsPopUi } from './SkillTipsPopUi.ts';
import { iconOf, skillOf } from './skillTexts.ts';

/** Something about the skill, and its template. */
export type SkillPair = readonly [unknown, UpgradeTemp];

/** A skill of a companion in the list of them. Its place there is the place of the skill. */
export class ImmortalSkillItem extends GrowthRow<SkillPair> {
  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__clickHandler, this);
    this.listen([GEvent.IMM_INFO_UPDATE, GEvent.GOODS_UPDATE], this.dataChanged);
  }

  protected override lookOf([, template]: SkillPair): CellLook {
    const { companion, level } = skillOf(template, this.slot);
    return {
      icon: iconOf(template),
      quality: template.qua,
      locked: level <= 0,
      dot: RedPointUtils.checkImmSkill1(companion?.type ?? 0, this.slot, template),
      text: this.levelText(template, level),
    };
  }

  /** The level reached, or what opens the skill: a level of the companion, and for the last one all others. */
  private levelText(template: UpgradeTemp, level: number): string {
    if (level > 0 && (template.maxgrade === 1 || isSpecial(template))) return '';
    if (isSpecial(template)) return Language.getString('companions_all_others');
    return Language.getString('goaltype2', level > 0 ? level : App.imm.getNeedGrade(1, template));
  }

  private get slot(): number {
    return this.itemIndex + 1;
  }

  private __clickHandler(): void {
    const [, template] = this.data;
    const { companion, skills } = skillOf(template, this.slot);
    const record = App.tip.createTipsVo(skills?.master, companion?.type, template, this.slot);
    if (isSpecial(template)) App.ui.popup(null, SkillSpecialPopUI, null, record);
    else App.ui.popup(null, SkillTipsPopUi, null, record);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    ImmortalSkillItem: ImmortalSkillItem;
  }
}

registerPart('ImmortalSkillItem', ImmortalSkillItem);
