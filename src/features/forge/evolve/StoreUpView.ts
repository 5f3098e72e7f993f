/*
 * Lets the player choose a turn and a star, offer NEED pieces and ask for the golden piece. The
 * choice is kept in App.store.currStoreVo, from which offersFor and recipeText take it, so it has
 * to be stored before they are called. Pieces arrive from offerAll or, through STORE_UP_CHECK,
 * from the popup, and both ways end in offer, which redraws the places and buttons. confirm sends
 * their ids and then empties the places.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { Bag } from '#core/goods/bags';
import { enough } from '#core/goods/enough';
import { GOODS_TAKEN } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List, type Scroller } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { showDue } from '#widgets/base/dots';
import { fadeEnds } from '#widgets/base/fadeEnds';
import { IconManager } from '#widgets/base/IconManager';
import type { Choice } from '#widgets/bodies/ChoiceCell';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import type { CellLook, GrowthCell } from '#widgets/growth/GrowthCell';
import { StoreMsgProxy } from '../core/StoreMsgProxy.ts';
import { SLOTS } from '../core/slots.ts';
import { ForgeView } from '../ForgeView.ts';
import { extraFor } from './goldenStars.ts';
import { offersFor, recipeText } from './offers.ts';
import { canMakeGolden, goldenStarsOf, goldenTurns } from './rules.ts';

const { STORE_UP_NEED_NUM: NEED } = StaticData;

/** A rebirth turn, or a star. */
type Numbered = Choice & { number: number };

/** Makes a golden piece for the chosen slot out of three spare ones. */
export class StoreUpView extends ForgeView {
  declare turnList: List;
  declare starList: List;
  declare offerList: List;
  declare productCell: GrowthCell;
  declare descLab: Label;
  declare extraLine: CostLine;
  declare oneKeyBtn: Button;
  declare confirmBtn: Button;
  /**
   * The getters turn and star look up the selected index in these collections, so their order has
   * to be that of the lists.
   */
  private readonly turns = new ArrayCollection<Numbered>();
  private readonly stars = new ArrayCollection<Numbered>();
  private readonly places = new ArrayCollection<CellLook>();
  private offered: GoodsInfo[] = [];
  /** What the offered pieces are for. */
  private target = 0;

  /**
   * The order matters: the turns are filled before one is selected, and one is selected before
   * chooseTurn, which lists the stars of that turn.
   */
  override initView(): void {
    this.turnList.dataProvider = this.turns;
    this.starList.dataProvider = this.stars;
    this.offerList.dataProvider = this.places;
    for (const { parent } of [this.turnList, this.starList]) fadeEnds(parent as Scroller);
    this.showTurns();
    // findIndex gives -1 when no turn has a dot, which Math.max turns into 0, the first turn.
    const lit = this.turns.source.findIndex(({ dot }) => dot);
    this.turnList.selectedIndex = Math.max(lit, 0);
    this.chooseTurn();
  }

  override initEvent(): void {
    // Another turn has stars of its own, so a star is chosen before the view begins again; begin
    // reads both.
    this.turnList.addEventListener(Events.CHANGE, () => {
      this.chooseTurn();
      this.beginAgain();
    });
    this.starList.addEventListener(Events.CHANGE, () => this.beginAgain());
    // The popup needs the slot to look up its pieces.
    this.offerList.addEventListener(Events.ITEM_TAP, () =>
      App.ui.popupByName(UIConst.STORE, 'StoreUpPopUi', this.equipType),
    );
    this.oneKeyBtn.addEventListener(Events.TOUCH_TAP, this.offerAll, this);
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, this.confirm, this);
    // The array sent is the one kept in App.store.currStoreCheckDict; the copy keeps offered apart
    // from it.
    this.listen(GEvent.STORE_UP_CHECK, (pieces: GoodsInfo[]) => this.offer([...pieces]));
    this.listen(GEvent.STORE_UP_UPDATE, this.redraw);
  }

  protected override updateView(): void {
    this.showTurns();
    const { turn: step, star } = this;
    // Stored before the recipe is written and the pieces are looked up, or both would still speak
    // of the previous choice.
    App.store.currStoreVo = { step, star };
    this.showStars();
    // The table leads from turn to star to slot to the id of the golden piece. A gap at any step
    // gives 0, for no target.
    const tid = App.store.storeUpLvDict[step]?.[star]?.[this.equipType] ?? 0;
    // Pieces offered for one target do not fit another, so both the places and the ticks of the
    // popup are emptied. A redraw with the same target keeps them.
    if (tid !== this.target) {
      this.target = tid;
      this.offered = App.store.currStoreCheckDict = [];
    }
    const template = TemplateManager.getGoodsTempsById(tid);
    this.productCell.look = template
      ? { icon: IconManager.getGoodsIconURL(template.icon), quality: template.qua, grade: `★${star}` }
      : {};
    this.descLab.text = recipeText();
    this.extraLine.cost = extraFor(template ?? {});
    // What was offered may have been worn or smelted since.
    const held = new Set(offersFor(this.equipType));
    // The set compares the objects themselves, not their ids, so a piece stays if offersFor
    // returns the very same object.
    this.offer(this.offered.filter((piece) => held.has(piece)));
  }

  /**
   * Falls back to turn 1 while nothing is selected.
   */
  private get turn(): number {
    return this.turns.source[this.turnList.selectedIndex]?.number ?? 1;
  }

  private get star(): number {
    return this.stars.source[this.starList.selectedIndex]?.number ?? 1;
  }

  private showTurns(): void {
    // Turns past the normal ones count from 1 again under a text of their own: with a normal limit
    // of 10, turn 12 would show as 2.
    const normal = MaxLevel.REVOLVE_LEFE_NORMAL_STEP;
    this.turns.replaceAll(
      goldenTurns().map((turn) => ({
        number: turn,
        text: turn > normal ? Language.getString('517', turn - normal) : Language.getString('store133', turn),
        dot: RedPointUtils.checkStoreUpStepRedPoint(turn),
      })),
    );
  }

  /**
   * Depends on the selected turn, so the turns have to be in place first.
   */
  private showStars(): void {
    this.stars.replaceAll(
      goldenStarsOf(this.turn).map((star) => ({
        number: star,
        text: `★${star}`,
        dot: RedPointUtils.checkStoreUpStarRedPoint(this.turn, star),
      })),
    );
  }

  /** Begins with the first star that can be made. */
  private chooseTurn(): void {
    // The stars of the new turn have to be listed before the search for a dot, which would
    // otherwise run over those of the turn before.
    this.showStars();
    const lit = this.stars.source.findIndex(({ dot }) => dot);
    this.starList.selectedIndex = Math.max(lit, 0);
  }

  /**
   * Takes from none to NEED pieces and replaces what was offered before.
   */
  private offer(pieces: GoodsInfo[]): void {
    this.offered = pieces;
    // The row has NEED places however few pieces there are: with NEED at 3 and one piece, the
    // first shows its icon and the other two a plus.
    const looks = Array.from({ length: NEED }, (_, place): CellLook => {
      const piece = pieces[place];
      return piece
        ? { icon: IconManager.getGoodsIconURL(piece.icon), quality: piece.quality }
        : { grade: '+' };
    });
    this.places.replaceAll(looks);
    const { step = 0, star = 0 } = App.store.currStoreVo ?? {};
    const isFull = pieces.length === NEED;
    const canMake = canMakeGolden(step, star, this.equipType);
    // The two buttons lie on the same spot in the skin, so exactly one of them is shown.
    showPart(this.confirmBtn, isFull);
    showPart(this.oneKeyBtn, !isFull);
    for (const button of [this.confirmBtn, this.oneKeyBtn]) showDue(button, canMake);
  }

  /**
   * Offers the first NEED pieces in the order of offersFor, in place of those picked before. If
   * there are fewer, they are still laid out, and a message says so.
   */
  private offerAll(): void {
    const pieces = offersFor(this.equipType).slice(0, NEED);
    this.offer(pieces);
    if (pieces.length < NEED) msgTip(Language.getString('store143'));
  }

  private confirm(): void {
    const { target, offered } = this;
    // The extra cost is checked before sending; on a shortage the offered pieces stay where they
    // are.
    if (!enough(extraFor(TemplateManager.getGoodsTempsById(target) ?? {}))) {
      msgTip(Language.getString('store147'));
      return;
    }
    // The ids are gathered before the places are emptied below, so the request keeps them.
    const cost = offered.map(({ id }) => id);
    const ask = () => StoreMsgProxy.sendStoreUpOk(1, target, { cost });
    // If sendOnce declines, the method ends here and the pieces stay offered.
    if (!sendOnce(this, ask, [GEvent.STORE_UP_UPDATE, GOODS_TAKEN])) return;
    msgTip(Language.getString('store148'));
    App.store.currStoreCheckDict = [];
    this.offer([]);
  }

  override get power(): number {
    const worn = App.goods.getGoodsListByBagType(Bag.EQUIPMENT);
    // With nothing worn the sum is 0.
    return worn.reduce((sum, piece) => sum + App.goods.getEquipTotalFight(piece), 0);
  }

  override begin(): number | undefined {
    const { turn, star } = this;
    // slotLook reads the choice from the store, so it is put there before the slots are looked at.
    App.store.currStoreVo = { step: turn, star };
    // The current slot is tried first and so kept if it can make the piece; otherwise the first
    // fitting one of SLOTS is taken, or undefined if there is none.
    return [this.equipType, ...SLOTS].find((slot) => canMakeGolden(turn, star, slot));
  }

  override slotLook(slot: number): Pick<CellLook, 'grade' | 'dot'> {
    // Until a choice is stored, the dots are those of turn 1, star 1.
    const { step, star } = App.store.currStoreVo ?? { step: 1, star: 1 };
    return { dot: canMakeGolden(step, star, slot) };
  }
}
