/*
 * Shows one card of a row at a time and lets the player move between them. The chosen index leads
 * to the card, from which showCard fills the face, the perks and the goods; showButtons then
 * settles what can be pressed. Updates from outside redo only the buttons, as the rest depends on
 * the card chosen. Subclasses supply the rows and may replace the handler of the button.
 */
import { App } from '#core/App';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { isSold } from '#platform/game/isSold';
import { showPart } from '#widgets/dialogs/showPart';
import type { CardFace } from '../CardFace.ts';
import { CardTab, goodsOf, labelCard, pressCard } from '../CardTab.ts';
import { FIGHTS } from '../offers/FightOffers.ts';

/** Cards of which one shows all that it allows, what comes with it, and its button. */
export abstract class CardPage extends CardTab {
  declare face: CardFace;
  declare itemList: List;
  declare rewardGroup: List;
  declare buyBtn: Button;
  declare gotImg: DisplayObject;
  /** What speaks for the card, until it is held. */
  declare descLabel: Label;

  override initEvent(): void {
    super.initEvent();
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
  }

  override preData(index?: number): void {
    if (index === undefined) return;
    // Before the view is ready there are no parts to fill, so the index is merely kept for
    // initData; afterwards the page turns at once.
    if (this.initFinish) this.turnTo(index);
    else this.currIndex = index;
  }

  override initData(): void {
    // A non-zero index that is already set stands. Otherwise the first red card is taken, and the
    // -1 of a search without a match becomes 0.
    this.currIndex ||= Math.max(
      0,
      this.rows.findIndex((card) => this.isRed(card)),
    );
    this.toggles.selectedIndex = this.currIndex;
    this.showCard();
    this.__updateState();
  }

  protected override showCard(): void {
    const { card } = this;
    this.face.show(card);
    // Perks of the FIGHTS type are left out while their fight is not on offer; other types pass
    // unasked.
    const perks = card.perks().filter(({ type, id }) => type !== FIGHTS || App.privilege.offersFight(id));
    this.itemList.dataProvider = new ArrayCollection(perks);
    this.rewardGroup.dataProvider = new ArrayCollection(goodsOf(card));
    this.showButtons();
  }

  override __updateState(): void {
    super.__updateState();
    this.showButtons();
  }

  protected showButtons(): void {
    const { card } = this;
    const isDone = card.isHeld() && !card.isWaiting();
    labelCard(this.buyBtn, card);
    // A reward that waits keeps the button even where nothing is sold. A card not yet held shows
    // it only while sales are open, and a finished card gives way to gotImg.
    showPart(this.buyBtn, !isDone && (card.isWaiting() || isSold()));
    showPart(this.gotImg, isDone);
    showPart(this.descLabel, !card.isHeld());
  }

  protected __buyHandler(): void {
    pressCard(this, this.card);
  }
}
