/*
 * Shows the talents page by page as constellations, with the next one to raise, its cost and its
 * button. Events lead through update, which refills the page list and redraws the chosen page;
 * picking a page goes straight to showPage. That one places the stars and leaves the rest to
 * showNext. The numbers come from App.flash and the templates, and the view itself keeps just the
 * pages and the contents of its two lists.
 */
import { App } from '#core/App';
import type { Growth } from '#core/growth/Growth';
import { costOf } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { ArrayCollection, Events, type Label, type List, type Path } from '#engine';
import { spots } from '#engine/skin/layouts';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import type { Choice } from '#widgets/bodies/ChoiceCell';
import type { Laurels } from '#widgets/bodies/Laurels';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { formTemplate, mostAwake, nameOf, pageOfTalent, subTypesOf } from '../core/forms.ts';
import { talents } from '../core/growth/awakening.ts';
import { nextTalent } from './FlashTalItem.ts';
import { showOwnForm } from './showOwnForm.ts';

const { FLASH_TALENT_SKILL } = MasterType;

/** The stars of a page's constellation, x and y in turn: a few of them, or as many as a page can have. */
const FEW = [64, 196, 138, 72, 222, 188, 306, 64, 384, 168, 312, 264];
/**
 * Ten pairs, where the list above has six. A page with more than ten talents would need more pairs
 * here first.
 */
const MANY = [52, 120, 106, 238, 138, 58, 196, 162, 222, 268, 262, 58, 306, 178, 346, 270, 384, 64, 394, 170];

/** The talents that all forms share. Each page is a constellation whose stars rise in turn. */
export class FlashTalView extends BaseUI {
  declare pageList: List;
  declare wayPath: Path;
  declare itemList: List;
  declare nextLab: Label;
  declare maxLab: Laurels;
  declare talentLab: Label;
  declare upBtn: RaiseButton;
  declare costLine: CostLine;
  private readonly choices = new ArrayCollection<Choice>([]);
  private readonly stars = new ArrayCollection<number>([]);
  private pages: number[] = [];

  override initView(): void {
    // A set keeps the order in which its values came, so the pages stand as their first talents do
    // in the templates.
    this.pages = [...new Set(subTypesOf(FLASH_TALENT_SKILL).map(pageOfTalent))];
    this.pageList.dataProvider = this.choices;
    this.itemList.dataProvider = this.stars;
  }

  override initEvent(): void {
    this.pageList.addEventListener(Events.CHANGE, () => this.showPage());
    const { FLASH_UP, FLASH_TAL_SKILL, FLASH_GOD, GOODS_UPDATE } = GEvent;
    this.listen([FLASH_UP, FLASH_TAL_SKILL, FLASH_GOD, GOODS_UPDATE], this.update);
  }

  /**
   * The choices must be filled before one of them is selected. The first page with a dot is taken;
   * without one, findIndex gives -1, which becomes page 0.
   */
  override initData(): void {
    this.update();
    this.pageList.selectedIndex = Math.max(this.pages.findIndex(pageCalls), 0);
    this.showPage();
  }

  private update(): void {
    showOwnForm(this, { note: Language.getString('flash45', mostAwake(App.flash)), value: '' });
    this.choices.replaceAll(
      this.pages.map((page) => ({
        text: Language.getString('forms_talent_page', page),
        dot: pageCalls(page),
      })),
    );
    this.showPage();
  }

  private showPage(): void {
    // With no selection the index is -1, so the first page stands in.
    const page = this.pages[Math.max(this.pageList.selectedIndex, 0)];
    const own = talentsOf(page);
    // Two numbers make a star. Six talents need 12 and use the short list; seven need 14 and take
    // the first 14 of the long one.
    const places = (own.length * 2 > FEW.length ? MANY : FEW).slice(0, 2 * own.length);
    this.itemList.layout = spots(places);
    // In path data, pairs after the first M draw lines. Three talents give "M64 196 138 72 222
    // 188", a line through their stars in the order they rise.
    this.wayPath.d = `M${places.join(' ')}`;
    this.stars.replaceAll(own);
    this.showNext(page);
  }

  private showNext(page: number): void {
    this.nextLab.text = nextUnlock();
    // 0 stands for two cases that the block below tells apart: everything learnt, or the rest
    // still closed.
    const talent = nextTalent(page);
    for (const part of [this.talentLab, this.upBtn, this.costLine]) showPart(part, talent > 0);
    showPart(this.maxLab, !talent);
    if (!talent) {
      // The levels of awakening that are still out of reach. The lowest is named, as it comes
      // first: with 3 and 5 left, the label asks for 3. If none is left, the page is won.
      const closed = talentsOf(page)
        .map(opensAt)
        .filter((level) => level > mostAwake(App.flash));
      this.maxLab.won = !closed.length;
      this.maxLab.text = closed.length
        ? Language.getString('forms_awake_first', Math.min(...closed))
        : Language.getString('store009');
      return;
    }
    // From here on there is a talent to raise, so its cost can be asked for at its present level.
    this.upBtn.raise(talents, talent);
    // The button says the same for each, so that whoever taps on learns on.
    this.talentLab.text = nameOf(FLASH_TALENT_SKILL, talent);
    this.costLine.cost = costOf(talents as Growth, talent, App.flash.getTalSkillLv(talent));
  }
}

/**
 * Keeps the order of the templates, which decides the star that a talent gets.
 */
const talentsOf = (page: number): number[] =>
  subTypesOf(FLASH_TALENT_SKILL).filter((talent) => pageOfTalent(talent) === page);

/** The level of the awakening that a talent needs. */
const opensAt = (talent: number): number => Number(formTemplate(FLASH_TALENT_SKILL, talent)?.p2) || 0;

/**
 * One talent with a dot is enough to mark its page.
 */
const pageCalls = (page: number): boolean =>
  talentsOf(page).some((talent) => RedPointUtils.checkFlashTalOneSkill(talent, page));

/** The next level of the awakening that opens talents, with their names. Open ones that nobody has learnt are no news. */
function nextUnlock(): string {
  const { flash } = App;
  const reached = mostAwake(flash);
  // Goes from one level that opens talents to the next, starting from the best one reached. An
  // empty subArr ends the search, so tarLv has to move on from round to round.
  for (
    let next = flash.getTalActSkill(reached);
    next.subArr.length;
    next = flash.getTalActSkill(next.tarLv)
  ) {
    // Drops talents whose level is already reached. If the best level is 4 and a round brings
    // talents that open at 3 and 5, just the latter is named; a round without such a one is passed
    // over.
    const fresh = next.subArr
      .filter((talent) => opensAt(talent) > reached)
      .map((talent) => nameOf(FLASH_TALENT_SKILL, talent));
    if (fresh.length) return Language.getString('forms_next_talents', next.tarLv, fresh.join(', '));
  }
  // Nothing more will open, so the label stays empty.
  return '';
}
