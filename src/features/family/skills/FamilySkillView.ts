/*
 * Shows the family's skills as a list and, for the chosen one, its texts, the change to the next
 * level and the cost. `updateView` refreshes the rows and then the details through `updateSkill`,
 * which also runs alone when another row is chosen. What a member holds and knows is read anew
 * from the shared state each time, so the events need to carry nothing.
 */
import { App } from '#core/App';
import { HELD_EVENTS } from '#core/goods/held';
import { partsOf, templateOf } from '#core/growth/attributes';
import { canRaise, costOf } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import type { CellLook } from '#widgets/growth/GrowthCell';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { familySkills } from '../state/growth.ts';

/** What the elders teach, around their scrolls. The family's grade says how far. */
export class FamilySkillView extends BaseUI {
  declare skillList: List;
  declare nameLab: Label;
  declare descLab: Label;
  declare limitLab: Label;
  declare nowNext: NowNext;
  declare costLine: CostLine;
  declare raiseBtn: RaiseButton;
  private readonly skills = new ArrayCollection<CellLook>([]);

  /**
   * Without a selection the index is -1, which is raised to 0 so that the first skill stands in.
   */
  private get chosen(): number {
    return partsOf(familySkills)[Math.max(0, this.skillList.selectedIndex)];
  }

  override initView(): void {
    this.skillList.dataProvider = this.skills;
  }

  override initEvent(): void {
    this.skillList.addEventListener(Events.CHANGE, this.updateSkill, this);
    this.listen([...HELD_EVENTS, GEvent.FAMILY_SKILL_UPDATE, GEvent.FAMILY_INFO_UPDATE], this.updateView);
  }

  override initData(): void {
    this.updateView();
    // Opens on the first skill that can be raised now; if there is none, -1 becomes 0.
    const due = partsOf(familySkills).findIndex((skill) => canRaise(familySkills, skill));
    this.skillList.selectedIndex = Math.max(0, due);
    this.updateSkill();
  }

  private updateView(): void {
    const { familySkillInfo, info } = App.family;
    const looks = partsOf(familySkills).map((skill): CellLook => {
      const level = familySkillInfo[skill] ?? 0;
      const { qua } = templateOf(familySkills, skill) ?? {};
      const dot = canRaise(familySkills, skill);
      return { icon: `icons/familyskill/${skill}.png`, quality: qua, grade: level, dot };
    });
    // Rows are replaced one by one once the list is filled, so a refresh doesn't rebuild it.
    if (this.skills.length !== looks.length) this.skills.replaceAll(looks);
    else for (const [index, look] of looks.entries()) this.skills.replaceItemAt(look, index);
    this.limitLab.text = Language.getString('family_skill_top', info.skillLimit);
    // On the first call nothing may be chosen yet; `initData` then shows the details itself.
    if (this.skillList.selectedIndex >= 0) this.updateSkill();
  }

  private updateSkill(): void {
    const { chosen } = this;
    const { name = '', desc = '' } = templateOf(familySkills, chosen) ?? {};
    this.nameLab.text = name;
    this.descLab.text = desc;
    this.nowNext.follow(familySkills, chosen, {
      grade: (level) => Language.getString('family_skill_level', level),
    });
    // Comes before the cost, which depends on the grade returned here.
    const { grade } = this.raiseBtn.raise(familySkills, chosen);
    this.costLine.cost = costOf(familySkills, chosen, grade);
  }
}
