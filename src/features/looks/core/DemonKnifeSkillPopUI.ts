/*
 * Shows one art, a skill with the talents around it, and lets the player raise the chosen one or
 * fill the chosen slot. draw() picks the art and its talents and starts listening; from then on
 * updateView() repaints from art and chosen, after events and after each tap through choose(). It
 * branches on the kind of the choice: the skill and raised talents go to showRaise(), slots to
 * showSlot(). Placed looks and talent grades are read from App.skinManager.
 */
import { App } from '#core/App';
import { areOpen, passes } from '#core/gates/passes';
import { partsOf, templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { costOf, player } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Image, type Label, type List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { figureOf } from '#widgets/growth/looks/figureOf';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import type { GreatState } from './greatState.ts';
import { SkinSelectList } from './SkinSelectList.ts';
import { type Art, allTalents, artBy, knifeArt, TalentKind, talentKind } from './talents.ts';

/**
 * The part number of the skill within its growth. As chosen is 0 for the skill, chosen || SKILL
 * turns that into this part.
 */
const SKILL = 1;

/** With each grade of the skill its strike grows by a tenth. That is no attribute, and is shown like one. */
const strengthOf = (skill: Growth<GreatState>): Growth<GreatState> => ({
  ...skill,
  // Grade 1 gives 1000 and grade 3 gives 1200, so a step is a tenth of the value at grade 1.
  attributes: (_part, grade) => ({ crdamrate: 900 + 100 * grade }),
});

/** The art of a line: its skill, and around it the talents, some of which are slots for other looks. */
export class DemonKnifeSkillPopUI extends PopUI {
  declare titleLab: Label;
  declare talentList: List;
  declare skillBtn: Button & { artImg: Image };
  declare ownView: SubjectView;
  declare nameLab: Label;
  declare descLab: Label;
  declare nowNext: NowNext;
  declare costLine: CostLine;
  declare raiseBtn: RaiseButton;
  declare placeBtn: Button;
  private readonly cells = new ArrayCollection<CellLook>([]);
  private art: Art = knifeArt;
  /**
   * Runs parallel to cells: the index of a tapped cell finds its talent here, so both must keep
   * the same order.
   */
  private talents: number[] = [];
  /** The talent on show; 0 for the skill. */
  private chosen = 0;

  override initView(): void {
    this.talentList.dataProvider = this.cells;
  }

  override initEvent(): void {
    this.talentList.addEventListener(Events.ITEM_TAP, () =>
      this.choose(this.talents[this.talentList.selectedIndex]),
    );
    this.skillBtn.addEventListener(Events.TOUCH_TAP, () => this.choose(0));
    this.placeBtn.addEventListener(Events.TOUCH_TAP, () => this.__placeHandler());
  }

  protected override draw(skillMaster: number): void {
    // An unknown master keeps the art from before, at first the knife's.
    this.art = artBy(skillMaster) ?? this.art;
    const { talents, events, look, skill } = this.art;
    this.talents = allTalents(talents.master);
    this.titleLab.text = templateOf(skill, SKILL)?.name ?? '';
    this.skillBtn.artImg.source = `icons/looks/${skill.master}.png`;
    this.ownView.show({ figure: this.bearer() });
    this.listen([...events, look.event, GEvent.GOODS_UPDATE].flat(), this.updateView);
    this.updateView();
  }

  /** The player with the best of the line, or with the first while there is none. */
  private bearer() {
    const { look } = this.art;
    const grades = look.state() as { sgradeDict?: Record<string, number> };
    const parts = partsOf(look.raise);
    // Best means last in the order of parts, not highest in grade: with grades 4, 0 and 1 for
    // three parts, the third is taken.
    const best = parts.findLast((part) => grades.sgradeDict?.[part]) ?? parts[0];
    const template = templateOf(look.raise, best);
    return template && figureOf(look, template);
  }

  private choose(talent: number): void {
    this.chosen = talent;
    if (!talent) this.talentList.selectedIndex = -1;
    this.updateView();
  }

  private updateView(): void {
    const { art, chosen } = this;
    const { skill, talents } = art;
    this.cells.replaceAll(this.talents.map((talent) => this.cellOf(talent)));
    // Set again after the refill; for the skill, indexOf(0) gives -1, which selects nothing.
    this.talentList.selectedIndex = this.talents.indexOf(chosen);
    this.skillBtn.label = Language.getString('465', skill.grade(App.skinManager, SKILL));
    // Stays 0 for the skill, as the && stops at chosen; noteOn() relies on this.
    const kind = chosen && talentKind(talents.master, chosen);
    // Holds as long as the kinds above RAISED are slots; a new kind that is raised must not be
    // numbered higher.
    const isSlot = kind > TalentKind.RAISED;
    const growth = chosen ? talents : skill;
    this.nameLab.text = templateOf(growth, chosen || SKILL)?.name ?? '';
    // Has to come before showSlot(), which replaces the note with the name of the look once the
    // slot holds one.
    this.descLab.text = Language.getString(this.noteOn(kind));
    for (const part of [this.nowNext, this.raiseBtn, this.costLine]) showPart(part, !isSlot);
    showPart(this.placeBtn, isSlot);
    if (isSlot) this.showSlot(chosen);
    else this.showRaise(growth, chosen || SKILL);
  }

  private noteOn(kind: number) {
    if (!kind) return 'looks_art_skill';
    if (kind === TalentKind.RAISED) return 'looks_art_talent';
    return kind === TalentKind.IMMORTAL_SLOT ? 'looks_art_shrine' : 'looks_art_slot';
  }

  private cellOf(talent: number): CellLook {
    const { talents, slots, grades, look } = this.art;
    const { qua = 1 } = templateOf(talents, talent) ?? {};
    const placed = App.skinManager[slots][talent];
    const grade = App.skinManager[grades][talent];
    // The quality of a placed look wins over the talent's own; with neither known it is 1.
    const template = placed ? App.skinManager.getSkinInfo(look.master)?.stempDict[placed] : undefined;
    const isOpen = areOpen(...this.art.opens(player, talent));
    return {
      icon: `icons/looks/${talents.master}_${talent}.png`,
      quality: template?.qua ?? qua,
      locked: !isOpen,
      grade: grade || '',
      worn: !!placed,
      dot: this.isDue(talent),
    };
  }

  private isDue(talent: number): boolean {
    const template = templateOf(this.art.talents, talent);
    // Whatever is not the knife's art is judged by the wing rule, so a third art would need a case
    // here.
    const rule = this.art === knifeArt ? 'knifeTalentByTemp' : 'wingTalentByTemp';
    return !!template && RedPointUtils[rule](template);
  }

  private showRaise(growth: Growth<GreatState>, part: number): void {
    const { is, grade } = this.raiseBtn.raise(growth, part);
    this.raiseBtn.label = Language.getString(grade ? '422' : 'public012');
    // strengthOf() returns a copy, so only nowNext gets it; the button and the cost use the growth
    // itself, and this comparison by identity would fail for the copy.
    if (growth === this.art.skill)
      this.nowNext.follow(strengthOf(growth), part, {
        names: { crdamrate: Language.getString('looks_art_strength') },
      });
    else this.nowNext.follow(growth, part, { attack: attackMean });
    const cost = costOf(growth as Growth, part, grade);
    this.costLine.cost = cost;
    // Hidden at the top, and also when the step costs nothing.
    showPart(this.costLine, is !== 'top' && cost.length > 0);
  }

  private showSlot(slot: number): void {
    const { slots, look } = this.art;
    const placed = App.skinManager[slots][slot];
    // An empty slot or an unknown look yields undefined, and the general note stays.
    const name = App.skinManager.getSkinInfo(look.master)?.stempDict[placed]?.name;
    if (name) this.descLab.text = Language.getString('looks_in_slot', name);
    showDot(this.placeBtn, this.isDue(slot));
  }

  private __placeHandler(): void {
    const { art, chosen } = this;
    // Asks for the same conditions as the lock in cellOf(), and opens no list when they fail.
    if (!passes(...art.opens(player, chosen))) return;
    const kind = talentKind(art.talents.master, chosen);
    App.ui.popup(UIConst.NINE_IMMORTAL, SkinSelectList, null, art.look.master, kind, chosen);
  }
}
