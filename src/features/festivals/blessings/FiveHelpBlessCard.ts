/*
 * Turns the counting card into one to choose: a tap marks it and dispatches its id and place. It
 * doesn't unmark the others. FiveSeekHappiness does that when it hears the event.
 */
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { FiveBlessCard } from './FiveBlessCard.ts';

/** The card that was chosen, and its place among the five. */
export type ChosenCard = readonly [cardId: number, index: number];

/** One of the five cards to ask for. */
export class FiveHelpBlessCard extends FiveBlessCard {
  private index = 0;
  private _selected = false;

  get selected(): boolean {
    return this._selected;
  }

  set selected(selected: boolean) {
    // Kept even before initFinish, when selectImg can't be touched yet. initView shows the kept
    // value later.
    this._selected = selected;
    if (this.initFinish) this.selectImg.visible = selected;
  }

  override preData(cardId?: number, index = 0): void {
    if (!cardId) return;
    this.index = index;
    super.preData(cardId);
  }

  override initView(): void {
    this.bottomBg.visible = this.countLab.visible = this.maskImg.visible = false;
    this.selectImg.visible = this._selected;
  }

  override initData(): void {
    // The parent's initData would write the count and bring the mask back over a card the player
    // lacks.
    if (this.initFinish && this.cardId) this.showPicture();
  }

  protected override __tapHandler(): void {
    if (!this.cardId) return;
    this.selected = true;
    const chosen: ChosenCard = [this.cardId, this.index];
    DispatcherManager.dispatch(GEvent.FIVE_BLESS_CHOSE, chosen);
  }
}
