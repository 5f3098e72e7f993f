/*
 * Lists the fighters for one seat and sends the player's choice. `draw` receives the row and the
 * seat number, listens to the row's events and calls `update`, which rebuilds the cards, settles
 * the selection and sets the buttons. Placing and taking out both end in `place`, which closes the
 * popup only if the request went out.
 */
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  type EngineEvent,
  Events,
  type List,
} from '#engine';
import { PopUI } from '../../base/PopUI.ts';
import type { GalleryLook } from '../../bodies/GalleryCell.ts';
import { refreshCards } from '../../bodies/refreshCards.ts';
import { showPart } from '../../dialogs/showPart.ts';
import { GALLERY } from '../../look/index.ts';
import type { Fighter, Seats } from './seats.ts';

const COLUMNS = 3;
const ROOM_FOR_DOTS = 6;

/** Chooses who stands in a place of the fight. Whoever stands in one already can't be chosen. */
export class SeatPopup extends PopUI {
  declare cellGroup: DisplayObject;
  declare itemList: List;
  declare battleBtn: Button;
  declare leaveBtn: Button;
  private readonly cells = new ArrayCollection<GalleryLook>([]);
  private row: Seats | undefined;
  /**
   * Counts from 1, as `row.place` expects; `update` subtracts 1 to find the seat in the array.
   */
  private seat = 0;
  /**
   * In the order of the cards, so that a list index finds its fighter. Both must be refilled
   * together.
   */
  private fighters: readonly Fighter[] = [];

  override initView(): void {
    this.itemList.dataProvider = this.cells;
  }

  override initEvent(): void {
    // Runs before the selection changes, so a fighter who stands in any seat, this one included,
    // is refused and the earlier choice stays.
    this.itemList.addEventListener(Events.CHANGING, (event: EngineEvent<number>) => {
      if (!this.isPlaced(this.fighters[event.data])) return;
      event.preventDefault();
      msgTip(Language.getString('seats_placed'));
    });
    this.battleBtn.addEventListener(Events.TOUCH_TAP, this.__battleHandler, this);
    this.leaveBtn.addEventListener(Events.TOUCH_TAP, () => this.place(0));
  }

  protected override draw(row: Seats, seat: number): void {
    Object.assign(this, { row, seat });
    this.listen([row.event].flat(), this.update);
    this.update();
  }

  private isPlaced(fighter: Fighter | undefined): boolean {
    return !!this.row?.seats().some(({ who }) => who === fighter?.id);
  }

  private update(): void {
    // Must be read before the fighters are replaced, as the index belongs to the old array. If
    // fighter 7 moves from index 2 to 0, the id still finds him.
    const chosen = this.fighters[this.itemList.selectedIndex]?.id;
    this.fighters = this.row?.fighters() ?? [];
    refreshCards(
      this.cells,
      this.fighters.map((fighter) => ({ ...fighter.look, worn: this.isPlaced(fighter) })),
    );
    this.fitCells();
    showPart(this.leaveBtn, !!this.row?.vacates && !!this.row.seats()[this.seat - 1]?.who);
    const free = this.fighters.filter((fighter) => !this.isPlaced(fighter));
    // Keeps the earlier choice while it is free, else takes the first free fighter. With nobody
    // free the index becomes -1, and a tap on the button only brings a message.
    const next = free.find(({ id }) => id === chosen) ?? free[0];
    this.itemList.selectedIndex = next ? this.fighters.indexOf(next) : -1;
    this.battleBtn.skinState = next ? undefined : 'later';
  }

  /** Few stand in the middle. */
  private fitCells(): void {
    const { width, height, gap } = GALLERY;
    const count = this.fighters.length;
    const columns = Math.min(Math.max(count, 1), COLUMNS);
    this.cellGroup.width = columns * (width + gap) - gap;
    // Four fighters or forty get the height of two rows; three or fewer, even none, get one.
    this.cellGroup.height = (count > COLUMNS ? 2 : 1) * (height + gap) - gap + ROOM_FOR_DOTS;
  }

  private __battleHandler(): void {
    const fighter = this.fighters[this.itemList.selectedIndex];
    if (!fighter) msgTip(Language.getString('seats_nobody'));
    else if (this.place(fighter.id)) msgTip(Language.getString('fairy_18'));
  }

  private place(who: number): boolean {
    const { row, seat } = this;
    const isSent = !!row && sendOnce(this, () => row.place(seat, who), row.event);
    if (isSent) GObj.disposeObject(this);
    return isSent;
  }
}
