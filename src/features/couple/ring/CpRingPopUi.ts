/*
 * Shows the couple's ring with its grade, its luck, its skills and two blocks of attributes. All
 * numbers come from App.cp at each updateView, which runs on opening and again on news of the ring
 * or its skills. The skill cells listen for themselves, so their list is filled just once.
 */
import { App } from '#core/App';
import { attributesAt, partsOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List, type ProgressBar } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { RingAttributes } from './CpRingAttributeRenderer.ts';
import './CpRingAttributeRenderer.ts';
import './CpRingItem.ts';
import { ringSkills } from './growth.ts';
import { luckFor, TOP_RING } from './luck.ts';

/** The couple's ring: how far its luck has brought it, its skills around it, and what all of that gives. */
export class CpRingPopUi extends PopUI {
  declare skillList: List;
  declare gradeLab: Label;
  declare luckBar: ProgressBar;
  declare attributeList: List;
  private readonly attributes = new ArrayCollection<RingAttributes>([]);

  override initView(): void {
    this.skillList.dataProvider = new ArrayCollection([...partsOf(ringSkills)]);
    this.attributeList.dataProvider = this.attributes;
  }

  override initEvent(): void {
    this.listen([GEvent.RING_UPDATEINFO, GEvent.RING_SKILL_UPDATEINFO], this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { grade, goodmanValue: luck, sumAtk, sumHp } = App.cp.ringInfo;
    this.gradeLab.text = Language.getString('ring_grade', grade);
    // The bar measures luck within the present grade, not from zero. Grade 2 begins at 300 and
    // grade 3 at 600, so luck of 450 fills it to 50.
    const [from, to] = [luckFor(grade), luckFor(grade + 1)];
    const isTop = grade >= TOP_RING;
    this.luckBar.labelFunction = () =>
      isTop ? Language.getString('ring_luck_top', luck) : Language.getString('ring_luck', luck, to);
    // Luck may go on growing at the top grade, where no next goal exists, so the bar is simply
    // full.
    this.luckBar.value = isTop ? 100 : Math.floor(((luck - from) / (to - from)) * 100);
    // Unlearned skills take part with grade 0, so the list has one entry for each skill.
    const skills = partsOf(ringSkills).map((skill) =>
      attributesAt(ringSkills, skill, App.cp.skillInfo[skill] ?? 0),
    );
    // The ring info holds a single sum of attack, which serves for both atk and atkmax.
    const given = { tid: 0, atk: sumAtk, atkmax: sumAtk, hp: sumHp };
    this.attributes.replaceAll([
      { title: Language.getString('ring_gives'), content: inWords(given) },
      { title: Language.getString('ring_skills'), content: inWords(AttributeUtil.multiAttrAdd2(skills)) },
    ]);
  }
}

/**
 * This stands below the class that uses it, which works because it is called only once a popup is
 * drawn, after the module has run.
 */
const inWords = (given: Parameters<typeof attributeLines>[0]): string =>
  attributeLines(given)
    .map((line) => `${line.name} +${shownValue(line)}`)
    .join('   ');
