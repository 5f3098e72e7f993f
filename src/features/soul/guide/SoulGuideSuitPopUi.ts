/*
 * Shows one suit at a time in a popup, either by its own grade or, on the second toggle, by its
 * evolution. Opening, a tap in the list, a change of toggle and the soul events all end in
 * updateSuit, which reads grades, levels and powers afresh from App.soul and then hands the lower
 * half to offerSuit or offerEvolution. The popup itself keeps just the suit's number and the index
 * of the toggle, so a redraw at any moment shows the current state.
 */
import { App } from '#core/App';
import { attributesAt, templateOf } from '#core/growth/attributes';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  Events,
  type ItemEvent,
  type Label,
  type List,
  parseMarkup,
  type Scroller,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { ArrowList } from '#widgets/base/ArrowList';
import { showDot } from '#widgets/base/dots';
import { intoSight } from '#widgets/base/intoSight';
import { PopUI } from '#widgets/base/PopUI';
import type { PowerView } from '#widgets/base/PowerView';
import { showPart } from '#widgets/dialogs/showPart';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { evolutionFactor, guideSuits, soulGuides, suitEvolutions } from '../core/growth/guides.ts';
import { evolutionGuides, soulTemplate, suitGuides } from '../core/souls.ts';
import { knownSuits, membersOf, tokenOf } from './guides.ts';
import { multiplied, multipliedStyle } from './multiplied.ts';
import './SoulGuideItem.ts';
import type { GuideEntry } from './SoulGuideItem.ts';
import './SoulGuideSuitItem.ts';
import { suitEffects } from './suitEffects.ts';

/**
 * Position of btn2 in the toggle group; it holds as long as initView adds btn1 first.
 */
const EVOLUTION = 1;

/** The suits that guides make up: three of them each, which are activated, rise with them, and evolve. */
export class SoulGuideSuitPopUi extends PopUI {
  declare itemList: List;
  declare itemScroller: Scroller;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare btn1: ToggleButton;
  declare btn2: ToggleButton;
  declare nameLab: Label;
  declare fightView: PowerView;
  declare memberList: List;
  declare nowNext: NowNext;
  declare attrLab: Label;
  declare conLab: Label;
  declare activationBtn: RaiseButton;
  private readonly toggles = new ToggleButtonGroup();
  private readonly suits = new ArrayCollection<number>([]);
  private readonly members = new ArrayCollection<GuideEntry>([]);
  private suit = 0;

  /** Opens on a suit. */
  protected override draw(suit?: number): void {
    this.suit = suit ?? 0;
    const suits = knownSuits();
    this.suits.replaceAll(suits);
    // A suit that isn't known gives way to the first known one, or to 0 when there are none. If
    // that has no template, updateSuit leaves the view as it was.
    if (!suits.includes(this.suit)) this.suit = suits[0] ?? 0;
    // The index is a position in the list set just above, so the list has to be replaced first.
    this.itemList.selectedIndex = suits.indexOf(this.suit);
    intoSight(this.itemScroller, this.itemList);
    this.updateSuit();
  }

  override initView(): void {
    this.itemList.dataProvider = this.suits;
    this.memberList.dataProvider = this.members;
    for (const button of [this.btn1, this.btn2]) this.toggles.addToggleButton(button);
    this.toggles.selectedIndex = 0;
  }

  override initEvent(): void {
    const { itemScroller: scroller, leftBtn: back, rightBtn: on } = this;
    new ArrowList({ scroller, back, on });
    this.itemList.addEventListener(Events.CHANGE, () => {
      this.suit = this.itemList.selectedItem as number;
      this.updateSuit();
    });
    this.memberList.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) => {
      // The details are those of the goods that call the guide, so its number is first turned into
      // their tid.
      App.goods.showGoodsDetailsTid(tokenOf((item as GuideEntry).guide));
    });
    this.toggles.addEventListener(Events.CHANGE, this.updateSuit, this);
    const { SOUL_GUIDE_SUIT_UPDATE, SOULUPSUIT_UPDATE, SOUL_GUIDE_INFO_UPDATE } = GEvent;
    this.listen([SOUL_GUIDE_SUIT_UPDATE, SOULUPSUIT_UPDATE, SOUL_GUIDE_INFO_UPDATE], this.updateSuit);
  }

  override dispose(): void {
    // The group was made here and is disposed of here; the check keeps a second call from doing it
    // again.
    if (this.destory) return;
    this.toggles.dispose();
    super.dispose();
  }

  /** The type by which the suit on show evolves; 0 for one that doesn't. */
  private get type(): number {
    // The evolution type stands in p3 of the suit's template. updateSuit takes a 0 from here as
    // the sign to hide the toggles.
    const type = Number(templateOf(guideSuits, this.suit)?.p3);
    return App.soul.canShowEvolutBtn(type) ? type : 0;
  }

  private updateSuit(): void {
    // The getter is read once, so that the whole update works with the same type.
    const { suit, type } = this;
    const template = templateOf(guideSuits, suit);
    if (!this.initFinish || !template) return;
    // Without an evolution there is nothing to choose between, so both toggles go, not just the
    // second.
    for (const button of [this.btn1, this.btn2]) showPart(button, type > 0);
    // The list can move to a suit that doesn't evolve while the second toggle is on. Going back to
    // the first one counts on its CHANGE event to run this method again, hence the return.
    if (!type && this.toggles.selectedIndex === EVOLUTION) {
      this.toggles.selectedIndex = 0;
      return;
    }
    const members = membersOf(suit);
    this.members.replaceAll(members.map((guide) => ({ guide, isMember: true })));
    const isEvolution = this.toggles.selectedIndex === EVOLUTION;
    const grade = guideSuits.grade(App.soul, suit);
    const level = App.soul.getSoulEvolutLv(type);
    // On the first toggle the factor is 1, so the power further down shows as it is.
    const factor = isEvolution ? evolutionFactor(type, level) : 1;
    const name = isEvolution ? soulTemplate(MasterType.SOUL_GUIDE_SUIT_EVOLUTION, type)?.name : template.name;
    const shown = isEvolution ? level : grade;
    // At 0 the bare name is shown, without a number.
    this.nameLab.text = shown ? Language.getString('soul63', name ?? '', shown) : (name ?? '');
    this.fightView.fightTxt(grade ? 1 : 2);
    // On the second toggle the power is shown multiplied: 1000 at a factor of 1.05 gives 1050.
    this.fightView.update(this.powerOf(members, grade) * factor);
    // The first toggle passes undefined instead of 1, so suitEffects can tell that no evolution is
    // meant.
    this.attrLab.text = suitEffects(suit, isEvolution ? factor : undefined).join('\n');
    if (isEvolution) this.offerEvolution(type, level);
    else this.offerSuit(grade);
    // Both dots are set whichever toggle is on, so that the page not on show can still call for
    // attention. This check goes by the template's tid, not by the suit's number.
    showDot(this.btn1, App.soul.isSoulGuideCanUp(template.tid));
    showDot(this.btn2, type > 0 && RedPointUtils.checkSoulEvoOneRedPoint(type));
  }

  /** One that isn't active yet shows what it would bring, with all its guides. */
  private powerOf(members: readonly number[], grade: number): number {
    const { suitCapDic, gradeDic, capDic } = App.soul.soulGuideInfo;
    if (grade) return suitCapDic[this.suit] ?? 0;
    // Guides that the player has count with their real power, the others with that of grade 1.
    // With 300 and 200 for two active guides, 100 for a missing one and 50 for the suit itself,
    // the result is 650.
    const powers = members.map((guide) =>
      gradeDic[guide] ? (capDic[guide] ?? 0) : (attributesAt(soulGuides, guide, 1)?.p1 ?? 0),
    );
    return powers.reduce((sum, power) => sum + power, attributesAt(guideSuits, this.suit, 1)?.p1 ?? 0);
  }

  /**
   * Fills the lower half for the first toggle: the button raises the suit, and the condition
   * counts the guides that have reached the target grade.
   */
  private offerSuit(grade: number): void {
    const { suit } = this;
    const template = templateOf(guideSuits, suit);
    const { is } = this.activationBtn.raise(guideSuits, suit);
    this.nowNext.follow(guideSuits, suit, { attack: attackMean });
    const { have, need, all } = suitGuides(App.soul, template);
    const colour = all ? Color.B_S : Color.C_S;
    this.tellNeed(
      is,
      grade,
      Language.getString('soul64', template?.name ?? '', this.target(grade), colour, have, need),
    );
  }

  /**
   * Fills the same parts as offerSuit, but button and comparison go by the evolution type; the
   * suit is needed just for the attributes that get multiplied.
   */
  private offerEvolution(type: number, level: number): void {
    const { suit } = this;
    const { is } = this.activationBtn.raise(suitEvolutions, type);
    // A function, so the suit's grade is looked up when the attributes are asked for. A suit not
    // yet active counts as grade 1, or there would be nothing to multiply.
    const gives = () => attributesAt(guideSuits, suit, Math.max(guideSuits.grade(App.soul, suit), 1));
    this.nowNext.follow(multiplied(suitEvolutions, gives, evolutionFactor), type, multipliedStyle);
    const { have, need, all } = evolutionGuides(App.soul, type, level);
    const colour = all ? Color.B_S : Color.C_S;
    this.tellNeed(
      is,
      level,
      Language.getString('soul78', this.evolutionNeed(type, level), colour, have, need),
    );
  }

  /**
   * On the second toggle the grade passed in is the evolution level. At 0 the button offers to
   * activate, after that to raise; at the top it goes and a fixed text replaces the condition.
   */
  private tellNeed(is: string, grade: number, need: string): void {
    this.activationBtn.label = Language.getString(grade ? 'store087' : 'public012');
    showPart(this.activationBtn, is !== 'top');
    this.conLab.textFlow = parseMarkup(is === 'top' ? Language.getString('public014') : need);
  }

  /** How high the guides stand for the next evolution. */
  private evolutionNeed(type: number, level: number): string {
    // At the top there is no next level, which gives an empty name and 0. tellNeed doesn't use the
    // text then.
    const { name = '', p4 = 0 } = soulTemplate(MasterType.SOUL_GUIDE_SUIT_EVOLUTION, type, level + 1) ?? {};
    return Language.getString('soul63', name, Number(p4));
  }

  /** The grade that the condition names: the next one, or the first that a guide is still missing for. */
  private target(grade: number): number {
    const lowest = App.soul.getCanUpPatMinGrade(templateOf(guideSuits, this.suit)?.tid ?? 0);
    // With grade 1 and a lowest guide at 3 the target is 2. With grade 1 and a lowest of 1 it is 2
    // as well, now because a guide has to rise first. With a lowest of 0 it is 1.
    return lowest > 0 && grade < lowest ? grade + 1 : lowest + 1;
  }
}
