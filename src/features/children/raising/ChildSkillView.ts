/*
 * Shows the skills of a chosen child and raises them. ChildPage chooses the child and calls
 * showChild, which fills the skill list and hands over to showSkill for the details of one skill.
 * The chosen place is kept in skillDefaultIndex, so an update redraws the same skill, while
 * another child starts again at the first. Skills of quality 8 are fixed: they are described in
 * words and have neither a raise button nor a price.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { pairOf } from '#core/growth/pairs';
import { costOf } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List, parseMarkup } from '#engine';
import { Doors } from '#hud/base/doors';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import type { Lessons } from './ChildInfo.ts';
import { ChildPage } from './ChildPage.ts';
import type { SkillEntry } from './ChildSkillItem.ts';
import type { ChildTalentItem } from './ChildTalentItem.ts';
import { skillPower } from './ChildVO.ts';
import { childGrowth, childSkills, growTemplate, lineOf, skillIds } from './growth.ts';
import { childLines } from './lines.ts';
import { inWords } from './skillTexts.ts';

/** What children learn from books: the skills of their own, and those that their growth has brought. */
export class ChildSkillView extends ChildPage {
  declare skillList: List;
  declare talentItem: ChildTalentItem;
  declare skillName: Label;
  /** What a fixed one does, in words. */
  declare effectLab: Label;
  declare currAttrLab: Label;
  declare nextTitleLab: Label;
  declare nextAttrLab: Label;
  declare tipsLab: Label;
  declare costLine: CostLine;
  declare cultureBtn: RaiseButton;
  declare mergeBtn: Button;
  protected override readonly line = childLines.skills;
  private readonly skills = new ArrayCollection<SkillEntry>([]);
  /** The place of the chosen skill. */
  private skillDefaultIndex = 0;

  override initView(): void {
    super.initView();
    this.skillList.dataProvider = this.skills;
  }

  override initEvent(): void {
    super.initEvent();
    new Doors(this, {
      mergeBtn: {
        label: 'children_merge',
        art: 'icons/sign/bookmarklet.png',
        open: () => App.ui.popupByName(UIConst.CHILD_AGE, 'ChildSkillComposePop'),
      },
    });
    this.skillList.addEventListener(Events.CHANGE, this.__skillHandler, this);
    this.listen([GEvent.CHILD_SKILL_UPGRADE, GEvent.CHILD_GROW_UPDATE], this.updateView);
  }

  protected override __childHandler(): void {
    // Has to come before the redraw, since showChild picks the skill by this place.
    this.skillDefaultIndex = 0;
    super.__childHandler();
  }

  protected override showChild(child: UpgradeTemp): void {
    const { subType: skinSubType } = this;
    this.talentItem.data = { tid: child.tid };
    // The child's own skills come first, then those of its growth. The type marks the latter: it
    // brings up tipsLab in showSkill and keeps the dot off in ChildSkillItem.
    this.skills.replaceAll([
      ...skillIds(child).map((skillId) => ({ skinSubType, skillId })),
      ...skillIds(this.growTemp).map((skillId) => ({ skinSubType, skillId, type: MasterType.CHILD_GROWTH })),
    ]);
    // The list has just been refilled, so its choice is set anew; an empty list gets -1, which
    // means none.
    this.skillList.selectedIndex = Math.min(this.skillDefaultIndex, this.skills.length - 1);
    this.showSkill();
  }

  /** Of the skills alone: as they are, or as they would be at first. */
  protected override get power(): number {
    // A record counts even without a cap, as 0. Without a record the powers of the skills are
    // added up: 100 and 50 give 150. ChildPage reads this for the scene before showChild runs, so
    // it rests on currTemp and subType alone.
    if (this.lessons) return this.lessons.cap ?? 0;
    const ids = [this.currTemp, this.growTemp].flatMap(skillIds);
    return ids.reduce((sum, id) => sum + skillPower(id), 0);
  }

  /**
   * The record of kind 3 is found under cs_3; it is undefined for a child that has none yet.
   */
  private get lessons(): Lessons | undefined {
    return App.child.childInfo.skillUpGradeInfo[`cs_${this.subType}`];
  }

  /** How far the growth of the chosen child is, if it has one. */
  private get growTemp(): UpgradeTemp | undefined {
    // Growth is kept by line and not by kind, so the kind is translated first, for the grade as
    // well as for the template.
    const line = lineOf(this.subType);
    return growTemplate(line, childGrowth.grade(App.child.childInfo, line));
  }

  private __skillHandler(): void {
    // A list without a choice reports -1, which is taken as the first place.
    this.skillDefaultIndex = Math.max(this.skillList.selectedIndex, 0);
    this.showSkill();
  }

  private showSkill(): void {
    const { skillId, type } = this.skills.source[this.skillDefaultIndex] ?? {};
    const skill = TemplateManager.upgradeTempCate?.getGradeTempByTId(Number(skillId));
    const given = TemplateManager.getAttriTempsById(skill?.attrid ?? 0);
    // With no skill at this place, or no attributes for it, the details stay as they were.
    if (!skill || !given) return;
    const subType = UpgradeTemplate.getSubTypeByTid(skill.tid);
    // Grades are kept for child and skill together, so the same skill can stand at different
    // grades in two children.
    const part = pairOf(this.subType, subType);
    const { grade, is } = this.cultureBtn.raise(childSkills, part);
    const isFixed = skill.qua === GoodsQuality.QUALITY_8;
    const name = skill.name ?? '';
    // A skill that can be raised shows its own power beside its name, from the scap_ entry of the
    // record, or 0 while there is none.
    this.skillName.textFlow = parseMarkup(
      isFixed
        ? Language.getString('childage26', name)
        : Language.getString('childage16', name, this.lessons?.[`scap_${subType}`] ?? 0),
    );
    this.effectLab.textFlow = parseMarkup(isFixed ? inWords(given.desc)[1] : '');
    this.currAttrLab.textFlow = parseMarkup(isFixed ? '' : effectAt(skill, grade));
    // Filled in at the top grade and for fixed skills as well; the loop below hides it then.
    this.nextAttrLab.textFlow = parseMarkup(effectAt(skill, grade + 1));
    showPart(this.cultureBtn, !isFixed);
    // At the top nothing comes next, and nothing is paid for it.
    for (const shown of [this.nextTitleLab, this.nextAttrLab, this.costLine])
      showPart(shown, !isFixed && is !== 'top');
    this.costLine.cost = costOf(childSkills, part, grade);
    // Unlike the parts above, this one doesn't ask whether the skill is fixed, just whether growth
    // brings it and it isn't at the top.
    showPart(this.tipsLab, type === MasterType.CHILD_GROWTH && is !== 'top');
  }
}

/**
 * Serves for now and next alike: at grade 3 it is called with 3 and with 4.
 */
const effectAt = ({ attrid = 0, qua = 0 }: UpgradeTemp, grade: number): string =>
  AttributeUtil.getAttrAsStringArrByFormula(attrid, grade, MasterType.CHILD_SKILL, false, false, 0, qua);
