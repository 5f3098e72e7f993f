/*
 * Shows one set of plants at a time: its cards, the power they give, and the skills that rise with
 * them. Control runs from showSet through update to showSkill, each calling the next, and a change
 * enters at the step that covers it: a new set at the first, new grades or goods at the second, a
 * picked skill at the last. The set on show is kept nowhere but in the selected index of setList,
 * so the methods read it through the set getter.
 */
import { App } from '#core/App';
import { partsOf, templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, Events, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { CellLook } from '#widgets/growth/GrowthCell';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { bookCards, bookSkills, skillBonus, towardsSkill } from './growth.ts';
import './HandBookBtn.ts';
import type { HandBookVo } from './HandBookVo.ts';
import './HandbookCardItem.ts';
import { setTemplate, skillsOfSet } from './rules.ts';

/** The handbook of plants: its sets, the cards of one, and the skills that rise with them. */
export class HandbookFrame extends BaseUI {
  declare setList: List;
  declare cardList: List;
  declare skillList: List;
  declare skillLab: Label;
  declare effectLab: Label;
  declare needLab: Label;
  declare skillBtn: RaiseButton;
  /**
   * The lists are bound to these collections once, in initView; later changes replace only the
   * contents.
   */
  private readonly sets = new ArrayCollection<string>([]);
  private readonly cards = new ArrayCollection<HandBookVo>([]);
  private readonly skills = new ArrayCollection<CellLook>([]);

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.sets.replaceAll(Object.keys(App.handbook.allDict));
    this.setList.dataProvider = this.sets;
    this.cardList.dataProvider = this.cards;
    this.skillList.dataProvider = this.skills;
  }

  override initEvent(): void {
    this.setList.addEventListener(Events.CHANGE, this.showSet, this);
    this.skillList.addEventListener(Events.CHANGE, this.showSkill, this);
    // Updates enter below showSet, which would choose a skill afresh and undo the player's pick.
    this.listen([GEvent.HANDBOOK_UPDATE, GEvent.GOODS_UPDATE], this.update);
  }

  /** Opens on a set where there is something to do. */
  override initData(): void {
    // With no set calling, findIndex gives -1, which becomes the first set.
    const calling = this.sets.source.findIndex((set) => RedPointUtils.checkHandBookItemRed(Number(set)));
    this.setList.selectedIndex = Math.max(calling, 0);
    this.showSet();
  }

  /**
   * An index of -1, with nothing picked, reads as the first set; an item that gives no number
   * reads as 0.
   */
  private get set(): number {
    return Number(this.sets.getItemAt(Math.max(this.setList.selectedIndex, 0))) || 0;
  }

  /** Cards keep their places while their set is on show. */
  private showSet(): void {
    const { handbook } = App;
    this.cards.replaceAll((handbook.allDict[this.set] ?? []).toSorted((a, b) => a.subType - b.subType));
    const skills = skillsOfSet(this.set);
    // The first skill that can rise is picked before update runs, because showSkill at its end
    // reads this index.
    this.skillList.selectedIndex = Math.max(
      skills.findIndex((skill) => RedPointUtils.checkHandBookSkillRed(skill)),
      0,
    );
    this.update();
  }

  private update(): void {
    const { handbook } = App;
    const cards = handbook.allDict[this.set] ?? [];
    // On equal grades the card that comes first in the set's list wins, as the sort is stable. A
    // set without cards leaves best undefined, and the scene without a relic.
    const [best] = cards.toSorted(handbook.datasNum);
    setScene(this, {
      name: setTemplate(this.set)?.name ?? '',
      note: Language.getString('power_held'),
      value: partsOf(bookCards).reduce((sum, card) => sum + handbook.powerOf(card), 0),
      relic: best && IconManager.getHandbookIcon(best.temp.tid),
    });
    this.skills.replaceAll(skillsOfSet(this.set).map(skillLook));
    this.showSkill();
  }

  private showSkill(): void {
    const skill = skillsOfSet(this.set)[Math.max(this.skillList.selectedIndex, 0)];
    const { handbook } = App;
    const level = handbook.bookSkillDict[skill] ?? 0;
    const towards = towardsSkill(handbook, skill);
    const { name = '' } = templateOf(bookSkills, skill) ?? {};
    this.skillLab.text = level ? `${name} ${Language.getString('public028', level)}` : name;
    // An unlearned skill shows what its first level would give, not 0 percent.
    this.effectLab.text = Language.getString('handbook_bonus', skillBonus(skill, Math.max(level, 1)));
    // The count stops at what is needed: three ready cards where two are asked for read 2/2.
    this.needLab.text = towards
      ? Language.getString(
          'handbook_needs',
          towards.grade,
          Math.min(towards.have, towards.need),
          towards.need,
        )
      : Language.getString('handbook_7');
    this.skillBtn.raise(bookSkills, skill);
    this.skillBtn.label = Language.getString(level ? 'handbook_raise' : 'handbook_learn', name);
    // At the top level towardsSkill gives undefined, and the button goes.
    showPart(this.skillBtn, !!towards);
  }
}

/**
 * Level 0 means not learned: the cell is locked and its grade is left empty instead of showing a
 * 0.
 */
function skillLook(skill: number): CellLook {
  const { tid = 0, qua } = templateOf(bookSkills, skill) ?? {};
  const level = App.handbook.bookSkillDict[skill] ?? 0;
  return {
    icon: IconManager.getHandbookIcon(tid),
    quality: qua,
    locked: !level,
    grade: level || '',
    dot: RedPointUtils.checkHandBookSkillRed(skill),
  };
}
