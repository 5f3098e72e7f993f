/*
 * Lists the guides and shows the chosen one, with buttons that lead to its skill, its suit, its
 * rise and the popup that raises it. The field guide holds the choice, and power the figure last
 * shown, which the chat button sends along. initData rebuilds the list, settles the choice and
 * runs updateGuide, which in turn calls updateSuit and updateAction. A tap in the list or a rise
 * with the souls goes straight to updateGuide.
 */
import { App } from '#core/App';
import { attributesAt, templateOf } from '#core/growth/attributes';
import { givenAt } from '#core/growth/givenAt';
import { costOf } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  Events,
  type Image,
  type Label,
  type List,
  type Scroller,
} from '#engine';
import { anyRed } from '#redpoint/anyRed';
import { ArrowList } from '#widgets/base/ArrowList';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { intoSight } from '#widgets/base/intoSight';
import { showInChat } from '#widgets/chat/showInChat';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import { noteOf } from '#widgets/growth/looks/figureOf';
import type { LookButton } from '#widgets/growth/looks/LookButton';
import { guideSuits, soulGuides } from '../core/growth/guides.ts';
import { gradeOf, knownGuides, membersOf, modelOf, suitOf } from './guides.ts';
import './SoulGuideItem.ts';
import type { GuideEntry } from './SoulGuideItem.ts';
import { SoulGuideSkillPopUi } from './SoulGuideSkillPopUi.ts';
import { SoulGuideSuitPopUi } from './SoulGuideSuitPopUi.ts';
import { SoulGuideUpPopUi } from './SoulGuideUpPopUi.ts';
import { SoulUpView } from './SoulUpView.ts';

const { SOUL_GUIDE_INFO_UPDATE, SOUL_GUIDE_SUIT_UPDATE, SOULUP_UPDATE, SOULUPSUIT_UPDATE } = GEvent;
/**
 * Events after which the dots on suitBtn and upBtn are checked again.
 */
const EVENTS = [SOUL_GUIDE_INFO_UPDATE, SOUL_GUIDE_SUIT_UPDATE, SOULUP_UPDATE, SOULUPSUIT_UPDATE];

type EntryButton = Button & { artImg: Image };

/** Those who guide the souls: all of them in a line, the chosen one with its skill and its suit. */
export class SoulGuideView extends BaseUI {
  declare itemScroller: Scroller;
  declare itemList: List;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare baseAttrLab: Label;
  declare sourceLab: Label;
  declare skillIcon: GrowthCell;
  declare suitNameLab: Label;
  declare memberList: List;
  declare suitBtn: EntryButton;
  declare upBtn: EntryButton;
  declare showBtn: EntryButton;
  declare costLine: CostLine;
  declare activationBtn: LookButton;
  private readonly entries = new ArrayCollection<GuideEntry>([]);
  private readonly members = new ArrayCollection<GuideEntry>([]);
  private guide = 0;
  /**
   * Written by updateGuide and read by __showHandler, so the chat gets the same figure as the
   * screen.
   */
  private power = 0;

  override initView(): void {
    this.itemList.dataProvider = this.entries;
    this.memberList.dataProvider = this.members;
    this.suitBtn.artImg.source = 'icons/sign/three-friends.png';
    this.upBtn.artImg.source = 'icons/sign/sunrise.png';
    this.showBtn.artImg.source = 'icons/sign/megaphone.png';
    this.activationBtn.shortText = () => Language.getString('public015');
  }

  override initEvent(): void {
    const { itemScroller: scroller, leftBtn: back, rightBtn: on } = this;
    new ArrowList({ scroller, back, on });
    this.itemList.addEventListener(Events.CHANGE, () => {
      this.guide = (this.itemList.selectedItem as GuideEntry).guide;
      this.updateGuide();
    });
    this.showBtn.addEventListener(Events.TOUCH_TAP, this.__showHandler, this);
    // The functions read the guide at the moment of the tap, so they needn't be bound again when
    // the choice changes. A tap on the members does the same as suitBtn.
    const opens = [
      [this.skillIcon, () => App.ui.popup(UIConst.SOUL, SoulGuideSkillPopUi, null, this.guide)],
      [this.suitBtn, () => App.ui.popup(UIConst.SOUL, SoulGuideSuitPopUi, null, suitOf(this.guide))],
      [this.memberList, () => App.ui.popup(UIConst.SOUL, SoulGuideSuitPopUi, null, suitOf(this.guide))],
      [this.upBtn, () => App.ui.popup(UIConst.SOUL, SoulUpView, null, this.guide)],
    ] as const;
    for (const [part, open] of opens) part.addEventListener(Events.TOUCH_TAP, open);
    // New guide info can change which guides are known and their order, so the list is built
    // again. A rise with the souls just needs the chosen guide redrawn.
    this.listen(SOUL_GUIDE_INFO_UPDATE, this.initData);
    this.listen(SOULUP_UPDATE, this.updateGuide);
    // upBtn also follows the goods, because a rise is paid with them.
    dots(
      this,
      { on: this.suitBtn, rule: anyRed('checkSoulSuitRedPoint', 'checkSoulEvoAllRedPoint'), events: EVENTS },
      { on: this.upBtn, rule: anyRed('checkSoulUpAllRedPoint'), events: [...EVENTS, GEvent.GOODS_UPDATE] },
    );
  }

  /** The one on show stays, wherever it stands now. */
  override initData(): void {
    if (!this.initFinish) return;
    const guides = knownGuides();
    this.entries.replaceAll(guides.map((guide) => ({ guide })));
    // The choice is kept by number, not by position. With guide 1 on show, a list of 1, 2, 3 that
    // becomes 7, 2, 1, 3 moves the selection from index 0 to 2. A guide no longer listed gives way
    // to the first.
    if (!guides.includes(this.guide)) this.guide = guides[0] ?? 0;
    this.itemList.selectedIndex = guides.indexOf(this.guide);
    intoSight(this.itemScroller, this.itemList);
    this.updateGuide();
  }

  /**
   * Draws the chosen guide. Grade 0 means that the player doesn't have it yet; it is then locked,
   * names its source, and shows power and attributes as they would be at grade 1.
   */
  private updateGuide(): void {
    const { guide } = this;
    const template = templateOf(soulGuides, guide);
    if (!this.initFinish || !template) return;
    const grade = gradeOf(guide);
    const { capDic } = App.soul.soulGuideInfo;
    // The last fallback covers both cases: an active guide without a stored power, and one without
    // attributes at grade 1.
    this.power = (grade ? capDic[guide] : attributesAt(soulGuides, guide, 1)?.p1) ?? 0;
    setScene(this, { name: template.name, note: noteOf(grade), value: this.power, beast: modelOf(guide) });
    this.baseAttrLab.text = givenAt(soulGuides, guide, Math.max(grade, 1));
    this.sourceLab.text = Language.getString('public019', template.desc ?? '');
    // Where to get a guide matters only until it is there.
    showPart(this.sourceLab, !grade);
    this.skillIcon.look = {
      icon: IconManager.getSoulGuideSkillIcon(guide),
      quality: template.qua,
      locked: !grade,
    };
    this.updateSuit();
    this.updateAction(grade);
  }

  private updateSuit(): void {
    const suit = suitOf(this.guide);
    this.suitNameLab.text = Language.getString('soul55', templateOf(guideSuits, suit)?.name ?? '');
    // The flag tells these entries apart from those in the list above, which use the same
    // renderer.
    this.members.replaceAll(membersOf(suit).map((guide) => ({ guide, isMember: true })));
  }

  private updateAction(grade: number): void {
    const { guide } = this;
    const { is } = this.activationBtn.raise(soulGuides, guide);
    this.activationBtn.label = Language.getString(grade ? 'store087' : 'public012');
    // For an active guide the button opens the popup that raises it. With null a tap activates the
    // guide directly.
    this.activationBtn.opens = grade ? () => App.ui.popup(UIConst.SOUL, SoulGuideUpPopUi, null, guide) : null;
    this.costLine.cost = costOf(soulGuides, guide, grade);
    // At the top there is no further grade to pay for.
    showPart(this.costLine, is !== 'top');
    // Only a guide that the player has can be shown to others.
    showPart(this.showBtn, grade > 0);
  }

  private __showHandler(): void {
    const { guide, power } = this;
    // A power of 0 is sent as 1.
    showInChat({ mt: MasterType.SOUL_GUIDE, st: guide, gr: gradeOf(guide), cap: power || 1 });
  }
}
