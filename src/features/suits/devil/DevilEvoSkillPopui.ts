/*
 * Shows one skill of a devil suit part in a popup, with its values, whether it is unlocked, and
 * the button and cost of the evolution until then. The first drawing brings the skill, which is
 * kept, so that the events of the suit can draw it again without arguments.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { type DevilSkill, devilEvolution } from './growth.ts';
import { skillGives } from './power.ts';

/** What a skill of the devil suit gives, and the evolution that leads to it. */
export class DevilEvoSkillPopui extends PopUI {
  declare titleLab: Label;
  declare cell: GrowthCell;
  declare attrLab: Label;
  declare stateLab: Label;
  declare costLine: CostLine;
  declare evoBtn: RaiseButton;
  private skill: DevilSkill | null = null;

  protected override draw(part?: number, id?: number, from?: number, attribute?: number): void {
    // `from` is compared with undefined because 0 is a valid value there, while a 0 in the others
    // counts as missing. An incomplete call keeps the skill shown before.
    if (part && id && from !== undefined && attribute) this.skill = { part, id, from, attribute };
    const { skill } = this;
    if (!skill) return;
    const record = TemplateManager.getAttriTempsById(skill.attribute);
    const isUnlocked = !!App.superSuit.devilEvoSKillStatus[skill.id];
    // While the part has no grade yet, the plain attribute record stands in for what the skill
    // would give at the player's state.
    const given = App.superSuit.devilGradeInfo[skill.part] ? skillGives(skill, App.superSuit) : record;
    this.titleLab.text = String(record?.desc ?? '');
    this.cell.look = { icon: IconManager.getDevilevoSkillIcon(skill.id), quality: 6, locked: !isUnlocked };
    this.attrLab.text = AttributeUtil.getAttrStringArrByAttrTemp(given, 'attrType3').join('\n');
    this.stateLab.text = isUnlocked
      ? Language.getString('devil_skill_open')
      : Language.getString('devil_skill_from', skill.from);
    showPart(this.evoBtn, !isUnlocked);
    showPart(this.costLine, !isUnlocked);
    // What is raised is the evolution of the whole part, not the skill, and the button's result
    // also supplies the cost to show.
    this.costLine.cost = this.evoBtn.raise(devilEvolution, skill.part).cost;
  }

  override initEvent(): void {
    // The part's own grade counts too, since it decides which values are shown.
    this.listen(
      [GEvent.DEVISUIT_EVO_UPDATE, GEvent.DEVISUIT_EVO_SKILL_UPDATE, GEvent.DEVILSUIT_GRADE_UPDATE],
      this.redraw,
    );
  }
}
