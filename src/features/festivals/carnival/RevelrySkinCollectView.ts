/*
 * Lets the player choose a suit and shows its figure, its parts, its rewards and how its goal
 * stands. The selected index of the list decides what is drawn: suit turns it into a suit number,
 * and updateView reads the rest afresh from there. The same redraw serves a new selection and the
 * events about suits and fashion. The button has two uses, claiming a reached goal or opening the
 * window for combinations.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import { CombinationPopUi } from '../../character/fashion/CombinationPopUi.ts';
import { figureOf, showMember } from '../../character/fashion/showMember.ts';
import { membersOf, suits } from '../../character/fashion/suits.ts';
import { datesOf } from './calendar.ts';
import { claimGoal } from './claims.ts';
import { goalsOf, goodsOf, Kind, State } from './goals.ts';

/** Suits of a fashion, a weapon and wings: whoever completes one is rewarded. */
export class RevelrySkinCollectView extends BaseUI {
  declare timeLab: Label;
  declare itemList: List;
  declare preview1: GrowthCell;
  declare preview2: GrowthCell;
  declare preview3: GrowthCell;
  declare awardGroup: List;
  declare getBtn: Button;
  declare getedImg: DisplayObject;
  /**
   * Goals whose suit has no template are dropped. The list is filled from this very array, so a
   * selected index of the list is also an index here.
   */
  private readonly skinDatas = [...goalsOf(Kind.SKIN).keys()].filter((suit) => templateOf(suits, suit));

  override initView(): void {
    this.timeLab.text = datesOf();
    this.itemList.dataProvider = new ArrayCollection(this.skinDatas);
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.updateView, this);
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.listen([GEvent.SKINSCOLLECT_UPDATE, GEvent.SUIT_UPDATE, GEvent.FASHION_UPDATE], this.updateView);
  }

  /** What can be claimed comes first. */
  override initData(): void {
    // Without a suit to claim findIndex answers -1, which Math.max turns into the first suit.
    const due = this.skinDatas.findIndex((suit) => App.revelry.getSkinState(suit) === State.REACHED);
    this.itemList.selectedIndex = Math.max(0, due);
    this.updateView();
  }

  private get suit(): number {
    // With nothing selected or an empty list the answer is 0, on which updateView stops before it
    // reads any members.
    return this.skinDatas[this.itemList.selectedIndex] ?? 0;
  }

  private updateView(): void {
    const { suit, getBtn, preview1, preview2, preview3 } = this;
    if (!suit) return;
    const members = membersOf(suit);
    const state = App.revelry.getSkinState(suit);
    // A part counts from grade 1 on: grades 2, 1 and 0 give the numbers 2 and 3 for the text.
    const [note, have] = [Language.getString('revelry_parts'), members.filter(({ grade }) => grade > 0)];
    const value = Language.getString('public022', have.length, members.length);
    setScene(this, { name: templateOf(suits, suit)?.name ?? '', note, value, figure: figureOf(members) });
    // There are three cells: a suit of two parts hands undefined to the third, and a fourth part
    // would not be shown.
    for (const [index, cell] of [preview1, preview2, preview3].entries()) showMember(cell, members[index]);
    this.awardGroup.dataProvider = new ArrayCollection(
      goodsList(goodsOf(goalsOf(Kind.SKIN).get(suit) ?? {})),
    );
    // The button stays for an open goal too, as it then leads to the combinations. Label and dot
    // tell the two uses apart.
    showPart(getBtn, state !== State.CLAIMED);
    showPart(this.getedImg, state === State.CLAIMED);
    getBtn.label = Language.getString(state === State.REACHED ? '104' : '103');
    showDot(getBtn, state === State.REACHED);
  }

  private __getHandler(): void {
    const { suit } = this;
    const goal = goalsOf(Kind.SKIN).get(suit);
    // The state is read again at the tap, so the choice doesn't rest on what was last drawn.
    if (goal && App.revelry.getSkinState(suit) === State.REACHED) claimGoal(this, Kind.SKIN, goal, suit);
    else App.ui.popup(null, CombinationPopUi);
  }
}
