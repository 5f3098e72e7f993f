/*
 * Lists the kinds of evolution and shows the selected one, with either the means to raise it or a
 * way to what it still lacks. The selection in itemList is the only choice kept here: kind and
 * level are derived from it and from App.imm on every read. A change of selection and
 * IMM_INFO_UPDATE both lead to updateView, which redraws the whole page.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { partsOf, templateOf } from '#core/growth/attributes';
import { costOf, player } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { evolutionAt, evolutionNeeds } from '../core/spirits.ts';
import { spiritEvolution, spiritOf } from './growth.ts';
import { SpiritUpPreView } from './SpiritUpPreView.ts';
import './SpiritUpItem.ts';
import { STARS } from './pages.ts';
import { ownFigure, type Shape, shapeAt } from './shapes.ts';

/** The evolutions of the spirits: what each has become, and what its next level waits for. */
export class SpiritUpView extends PopUI {
  declare itemList: List;
  declare numView: Label;
  declare costItem: CostLine;
  declare preLab: Label;
  declare conLab: Label;
  declare actionGroup: DisplayObject;
  declare upBtn: RaiseButton;
  declare preBtn: Button;
  declare goBtn: Button;

  /**
   * The list shows this collection, and the kind getter looks up the selected index in it, so both
   * must keep the same order.
   */
  private readonly kinds = new ArrayCollection<number>([]);

  override initView(): void {
    this.itemList.dataProvider = this.kinds;
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.updateView, this);
    this.preBtn.addEventListener(Events.TOUCH_TAP, this.preview, this);
    this.goBtn.addEventListener(Events.TOUCH_TAP, this.go, this);
    this.listen(GEvent.IMM_INFO_UPDATE, this.updateView);
  }

  override initData(): void {
    // Kinds whose template is marked as hidden are left out here, just as their dots are
    // suppressed in the rules.
    const listed = partsOf(spiritEvolution).filter((kind) => !templateOf(spiritEvolution, kind)?.hide);
    this.kinds.replaceAll(listed);
    // The list has to be filled and an entry selected before updateView runs, because it reads the
    // kind through the selected index.
    this.itemList.selectedIndex = 0;
    this.updateView();
  }

  private get kind(): number {
    // With nothing selected or an empty list the lookup gives undefined, and the kind becomes 0.
    return this.kinds.source[this.itemList.selectedIndex] ?? 0;
  }

  private get level(): number {
    return App.imm.getSpiritEvoLv(this.kind);
  }

  private updateView(): void {
    const { kind, level } = this;
    // A kind not yet evolved has no shape of its own, so level 1 supplies the name, power and
    // growth, while the figure below stays the spirit's own.
    const shape = shapeAt(kind, level || 1);
    if (!shape) return;
    setScene(this, {
      name: Language.getString('ssuit1', shape.temp.name ?? '', level),
      note: Language.getString('power_held'),
      value: shape.power,
      figure: level ? shape.figure : ownFigure(shape.spirit),
    });
    this.numView.text = Language.getString('spirit_growth', shape.growth);
    const isTop = level >= spiritEvolution.top(kind);
    const { next, isOpen } = this.conditions(shape);
    // Raising is offered only below the top and with all needs met. Otherwise conLab takes its
    // place, with the needs or the note that the top is reached. At level 4 of 4 only that note is
    // left, and the action group is hidden.
    const isOffered = !isTop && isOpen;
    this.upBtn.raise(spiritEvolution, kind);
    this.costItem.cost = costOf(spiritEvolution, kind, level);
    for (const part of [this.upBtn, this.costItem, this.preLab]) showPart(part, isOffered);
    showPart(this.conLab, !isOffered);
    // Missing stars can be sought on the star page at any time. If only the bodies hold the level
    // back, the button appears only where the fairyland is registered.
    const canGo = !isTop && !isOpen && (this.lacksStars || App.uiset.isRegistered(UIConst.FAIRYLAND));
    showPart(this.goBtn, canGo);
    showPart(this.actionGroup, isOffered || canGo);
    this.conLab.text = isTop ? Language.getString('soul74') : next;
    this.conLab.textColor = isTop ? Color.x2bff21 : Color.C;
  }

  /** What the next level asks for, in words, and whether all of it is reached. */
  private conditions({ spirit }: Shape): { next: string; isOpen: boolean } {
    const { kind, level } = this;
    // The level is held at the top, so a finished kind still finds a template: at 4 of 4 it reads
    // level 4 again instead of level 5.
    const temp = evolutionAt(kind, Math.min(level + 1, spiritEvolution.top(kind)));
    const needs = temp ? evolutionNeeds(temp) : [];
    const { stars, bodies } = player.stateOf(spiritEvolution);
    // The order must match that of evolutionNeeds: stars, first body, second body. The two lists
    // are compared by position, so needs of [9, 0, 0] against [5, 3, 2] fail at the stars alone.
    const reached = [stars[spiritOf(kind)] ?? 0, ...bodies];
    const [star, first, second] = needs;
    // A need of 0 is falsy and drops out in the filter, so only what is really asked for is put
    // into words.
    const words = [
      star && Language.getString('spiritEvo9', spirit?.name ?? '', star),
      first && Language.getString('spiritEvo5', first),
      second && Language.getString('spiritEvo6', second),
    ].filter(Boolean);
    return {
      next: Language.getString('spiritEvo4') + words.join(' '),
      isOpen: needs.every((need, index) => need <= reached[index]),
    };
  }

  /** The next level waits for stars of its spirit. */
  private get lacksStars(): boolean {
    const { kind, level } = this;
    // If there is no next level, the stars needed default to 0 and nothing counts as lacking.
    const next = evolutionAt(kind, level + 1);
    const [star = 0] = next ? evolutionNeeds(next) : [];
    return (player.stateOf(spiritEvolution).stars[spiritOf(kind)] ?? 0) < star;
  }

  /** Stars are won on a page of the spirits; goddess bodies rise in the fairyland. */
  private go(): void {
    // Stars go first when both stars and bodies are missing. The spirit is passed along, not the
    // kind of evolution, because the star page deals in spirits.
    if (this.lacksStars) App.ui.open('SpiritPages', STARS, spiritOf(this.kind));
    else SwitchHelps.openFairylandFrame(1);
  }

  private preview(): void {
    // At the top there is no next shape to show, so a message takes the place of the popup.
    if (this.level >= spiritEvolution.top(this.kind)) msgTip(Language.getString('soul74'));
    else App.ui.popup(UIConst.ROLE, SpiritUpPreView, null, this.kind);
  }
}
