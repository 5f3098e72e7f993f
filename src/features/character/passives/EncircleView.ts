/*
 * Shows the passive skills in four tabs by quality, along with the realm they add up to. The view
 * groups the templates once at the start; a change of tab then refills the list, the realm's line
 * and the dots. Later events refresh their own portion: skill news the power and the dots, goods
 * news the dots, and realm news the realm. Levels and points are read from App.skill whenever
 * something is drawn, and requests leave through SkillMsgProxy.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { toChars } from '#core/globals';
import { canRaise } from '#core/growth/raiseState';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { AttrTemp, UpgradeTemp } from '#core/tables/templates';
import { attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
  parseMarkup,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { SkillEffect } from '#scene/presentation/SkillEffect';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { PowerView } from '#widgets/base/PowerView';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { openTodaysGoal, paysToday } from '#widgets/goals/paysToday';
import type { RaiseAllButton } from '#widgets/growth/RaiseAllButton';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { guide } from '../skills/guide.ts';
import { SkillMsgProxy } from '../skills/SkillMsgProxy.ts';
import './EncircleItem.ts';
import { passiveSkills, realmAttributes, realmProgress, realmTemplate, skillRealm } from './passives.ts';

const { TYPE_PSKILL_UP_FRAME, STEP_3, STEP_5 } = GuideConst;
/** The kinds of skills, by the tab. */
const KINDS = ['skill052', 'skill053', 'skill054', 'skill055'] as const;
/**
 * The realm has a single part, so its growth is always asked about this one.
 */
const REALM = 1;
const PLAY_INTERVAL = 80;

/**
 * The default answers false for each day, and under it isGoal rests on paysToday alone.
 */
const goals = neighbour('goal' as string, { checkGoalOpenState: (_day: number): boolean => false });

const subTypeOf = ({ tid }: UpgradeTemp) => UpgradeTemplate.getSubTypeByTid(tid);
/**
 * A skill without an entry has level 0, the same reading as in the cells and the details frame.
 */
const levelOf = (skill: UpgradeTemp) => App.skill.getPasSkillInfoBySonType(subTypeOf(skill))?.grade ?? 0;

/** The page of the passive skills, by their quality, and the realm that they make up. */
export class EncircleView extends BaseUI {
  declare tabBtn1: ToggleButton;
  declare tabBtn2: ToggleButton;
  declare tabBtn3: ToggleButton;
  declare tabBtn4: ToggleButton;
  declare itemList: List;
  declare upgradeBtn: RaiseAllButton;
  declare fightView: PowerView;
  declare realmNameLab: Label;
  declare realmDescLab: Label;
  declare realmAttrLab: Label;
  declare realmBar: ProgressBar;
  declare advanceBtn: RaiseButton;
  declare notActiveLab: DisplayObject;
  declare playBtn: Button;
  declare goalBtn: Button;
  /**
   * Holds one template per skill under its quality; _qualityArr lists those qualities in tab
   * order.
   */
  private _qualityDict: Record<string, UpgradeTemp[]> = {};
  private _qualityArr: string[] = [];
  private readonly toggles = new ToggleButtonGroup();
  private readonly skills = new ArrayCollection<UpgradeTemp>();
  /**
   * Created at the first strike and used again for later ones.
   */
  private strike: SkillEffect | null = null;

  private get tabs(): ToggleButton[] {
    // The order counts: a button's index picks its quality in _qualityArr, its word in KINDS and
    // its entry in the realm's attributes.
    return [this.tabBtn1, this.tabBtn2, this.tabBtn3, this.tabBtn4];
  }

  get btnIndex(): number {
    // With no tab selected the index is negative, and the first tab is taken instead.
    return Math.max(this.toggles.selectedIndex, 0);
  }

  override initView(): void {
    this.itemList.dataProvider = this.skills;
    for (const button of this.tabs) this.toggles.addToggleButton(button);
    const all = TemplateManager.upgradeTempCate?.getSubTempByMasType(MasterType.PASSIVE_SKILL) ?? {};
    // The templates of a skill are keyed by number, and the one under 1 stands for the skill. A
    // skill without it is left out of the page.
    for (const { 1: first } of Object.values(all)) {
      if (!first) continue;
      const quality = UpgradeTemplate.getQualityByTid(first.tid);
      this._qualityDict[quality] ??= [];
      this._qualityDict[quality].push(first);
    }
    // The keys are strings and sorted as text, which is number order for qualities of one digit.
    this._qualityArr = Object.keys(this._qualityDict).sort();
  }

  override initEvent(): void {
    // This handler fills the list, so it must be in place before initData selects a tab.
    this.toggles.addEventListener(Events.CHANGE, this.__tabHandler, this);
    this.playBtn.addEventListener(Events.TOUCH_TAP, this.playStrike, this);
    this.goalBtn.addEventListener(Events.TOUCH_TAP, openTodaysGoal);
    this.listen([GEvent.PAS_SKILLINFO_UPDATE, GEvent.GOODS_UPDATE], this.updateDots);
    this.listen(GEvent.PAS_SKILLINFO_UPDATE, this.updatePower);
    this.listen(GEvent.SKILL_REALM_UPDATE, this.updateRealm);
  }

  override initData(): void {
    // Where something can be done comes first.
    const lit = this.tabs.findIndex((_, index) => this.isLit(index));
    // findIndex gives -1 when no tab is lit, which becomes 0, the first tab. Selecting is what
    // leads to the list being filled: initData doesn't do it itself.
    this.toggles.selectedIndex = Math.max(lit, 0);
    this.updatePower();
    this.updateDots();
    showPart(this.goalBtn, isGoal());
    guide.execute(TYPE_PSKILL_UP_FRAME, STEP_3, this.itemList);
  }

  override dispose(): void {
    // The group is no child of the view, so it is disposed of here by name.
    this.toggles.dispose();
    super.dispose();
  }

  /** The skills of the chosen tab that can rise now, those that are behind first. */
  getCanUpGradeSubTypeArr(): number[] {
    // Starts from the whole group, secret skills included, and leaves it to canRaise to drop those
    // that can't rise.
    return this.group(this.btnIndex)
      .map(subTypeOf)
      .filter((skill) => canRaise(passiveSkills, skill))
      .sort((a, b) => App.skill.encircleSortByLevel(a, b));
  }

  private group(index: number): UpgradeTemp[] {
    // A tab without a quality behind it yields an empty group, so callers need no check of their
    // own.
    return this._qualityDict[this._qualityArr[index]] ?? [];
  }

  private isLit(index: number): boolean {
    return RedPointUtils.encircleUpGradeRedPoint(this._qualityDict, this._qualityArr, index);
  }

  private updateDots(): void {
    // Goes through every tab, since news of goods may light one that isn't chosen.
    for (const [index, button] of this.tabs.entries()) showDot(button, this.isLit(index));
    // Sends one request per skill, because sendUpPasSkill takes a single sub type.
    const ask = (skills: readonly number[]) => {
      for (const skill of skills) SkillMsgProxy.sendUpPasSkill(skill);
    };
    // The books differ: one skill may lack its own while another has them.
    this.upgradeBtn.raiseAll(passiveSkills, this.group(this.btnIndex).map(subTypeOf), ask, { past: true });
  }

  private updatePower(): void {
    this.fightView.update(App.skill.pasCap);
    // An entry may exist at grade 0, so the learnt skills are counted by grade and not by the
    // number of entries.
    const learnt = Object.values(App.skill._pasSkillInfos).filter(({ grade }) => grade > 0);
    // The total counts the skills of all qualities, secret ones too, not those of the chosen tab.
    const { length } = Object.values(this._qualityDict).flat();
    setScene(this, {
      note: Language.getString('skill_known'),
      value: Language.getString('public022', learnt.length, length),
    });
  }

  private updateRealm(): void {
    const { realmGrade: grade, realmGp: points } = App.skill;
    // A grade without a template leaves name and description empty, and the labels are blanked.
    const { name = '', desc = '' } = realmTemplate(grade) ?? {};
    this.realmNameLab.text = name;
    setScene(this, { name });
    this.realmDescLab.text = Language.getString('skill103', desc.replace('{}', toChars(points)));
    // The realm's attributes are listed by kind of skill, so this line depends on the chosen tab
    // and is redrawn when it changes.
    const line = this.realmLine(realmAttributes(grade)[this.btnIndex]);
    this.realmAttrLab.textFlow = parseMarkup(line);
    const { have, need } = realmProgress({ stateOf: (growth) => growth.state() });
    // Rounding down keeps the bar short of full until the need is met: 30 of 40 gives 75, and 199
    // of 200 gives 99. Without a need the bar is full and reads MAX.
    this.realmBar.value = need ? Math.trunc((have / need) * 100) : 100;
    this.realmBar.labelFunction = () => (need ? Language.getString('public022', have, need) : 'MAX');
    this.advanceBtn.raise(skillRealm, REALM);
    // An undefined need means that there is nothing to advance to, so the button goes.
    showPart(this.advanceBtn, need !== undefined);
    // At grade 0 the label for an inactive realm shows and the play button is hidden; from grade 1
    // on it is the other way round.
    showPart(this.notActiveLab, !grade);
    showPart(this.playBtn, grade > 0);
  }

  /** What the realm adds for the chosen kind of skills: the attack, or else the last attribute that there is. */
  private realmLine(attributes: AttrTemp | undefined): string {
    // Lines that carry a rate are left out before one is picked.
    const lines = attributeLines(attributes).filter(({ rate }) => !rate);
    // With lines hp, atk and def the atk one is taken; with hp and def it is def. No lines at all
    // give an empty text.
    const line = lines.find(({ key }) => key.startsWith('atk')) ?? lines.at(-1);
    const kind = Language.getString(KINDS[this.btnIndex]);
    return line ? Language.getString('skill089', kind, shownValue(line), line.name) : '';
  }

  private __tabHandler(): void {
    const shown = this.group(this.btnIndex).filter((skill) => !this.checkTemp(skill));
    // The filter made a new array, so sorting it leaves the group in _qualityDict as it was.
    this.skills.replaceAll(shown.sort(UpgradeTemplate.smallToLargeBySort));
    // With nothing to show in this tab the lesson has no cell to point at, so it is sent STEP_5,
    // the step that the details frame sends on leaving.
    if (!shown.length) guide.execute(TYPE_PSKILL_UP_FRAME, STEP_5);
    this.updateRealm();
    this.updateDots();
  }

  /** Some stay secret until they are learnt. */
  private checkTemp(skill: UpgradeTemp): boolean {
    // A hidden skill shows up once its level is above 0.
    return !!skill.hide && levelOf(skill) <= 0;
  }

  /** Shows what the realm strikes with. */
  private playStrike(): void {
    // A realm without a template or p1 gives NaN, which finds no entry; the empty object then
    // leaves attack undefined and nothing is played.
    const { attack } = StaticData.SKILL_INFO[Number(realmTemplate(App.skill.realmGrade)?.p1)] ?? {};
    if (!attack) return;
    this.strike ??= this.addChild(new SkillEffect());
    // Placed anew for each strike, since the page's size or the list's position may have changed
    // since the last one.
    Object.assign(this.strike, { x: this.width / 2, y: this.itemList.parent?.parent?.y ?? 0 });
    this.strike.play(attack, PLAY_INTERVAL, 1);
  }
}

function isGoal(): boolean {
  // The button shows for either reason: the goal is open, or today pays in these goods.
  return goals.checkGoalOpenState(StaticData.GOAL_OPEN_SEALEDBOOK) || paysToday(StaticData.TID_GOODS_10);
}
