/*
 * Shows the seats of one `Seats` source as cards and keeps them current. `follow` stores the
 * source, listens to its events and draws; each event then rebuilds the cards and the button's dot
 * from the source, so no copy of the seats can go stale here. Seats are numbered from 1 and list
 * indexes from 0, hence the + 1 when they are compared or passed on.
 */
import { App } from '#core/App';
import { passes } from '#core/gates/passes';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { BaseUI } from '../../base/BaseUI.ts';
import { showDue } from '../../base/dots.ts';
import type { GalleryLook } from '../../bodies/GalleryCell.ts';
import { refreshCards } from '../../bodies/refreshCards.ts';
import { placeBest } from './placeBest.ts';
import { SeatPopup } from './SeatPopup.ts';
import { type Fighter, type Seat, type Seats, strongerOnes } from './seats.ts';

/**
 * The places in a fight with those who stand there. A tap on one chooses somebody else for it, and the button below
 * places the strongest:
 *
 *     <Part is="BattleSeats" id="battleGroup" fill />
 *     this.battleGroup.follow(gods);
 */
export class BattleSeats extends BaseUI {
  declare seatList: List;
  declare bestBtn: Button;
  private readonly cells = new ArrayCollection<GalleryLook>([]);
  /**
   * Undefined until `follow` is called; until then updates and taps on the button do nothing.
   */
  private row: Seats | undefined;

  follow(row: Seats): void {
    this.row = row;
    // `event` may be one name or several, and `flat` makes a plain list of either.
    this.listen([row.event].flat(), this.update);
    this.initData();
  }

  override initView(): void {
    this.seatList.dataProvider = this.cells;
  }

  override initEvent(): void {
    this.seatList.addEventListener(Events.ITEM_TAP, () => this.open(this.seatList.selectedIndex));
    this.bestBtn.addEventListener(Events.TOUCH_TAP, this.__bestHandler, this);
  }

  override initData(): void {
    // `follow` may come before the view is ready. The row is stored by then, so a later call draws
    // it.
    if (this.initFinish) this.update();
  }

  private update(): void {
    const { row } = this;
    if (!row) return;
    const fighters = row.fighters();
    const stronger = strongerOnes(row);
    refreshCards(
      this.cells,
      row.seats().map((seat, index) => ({
        ...cardOf(seat, fighters, row.sign),
        dot: stronger.some((one) => one.seat === index + 1),
      })),
    );
    showDue(this.bestBtn, stronger.length > 0);
  }

  private open(index: number): void {
    const { row } = this;
    // Leaves no card marked, so the same seat can be chosen again. The tapped index was passed in
    // before this reset.
    this.seatList.selectedIndex = -1;
    const seat = row?.seats()[index];
    if (seat && passes(seat.gate ?? false)) App.ui.popup(null, SeatPopup, null, row, index + 1);
  }

  private __bestHandler(): void {
    if (this.row) placeBest(this, this.row);
  }
}

/**
 * The occupant's look comes first, then a closed gate with what opens it, then the free sign.
 * Somebody who isn't among the fighters is drawn as if the seat had nobody.
 */
function cardOf({ who, gate, opens = '' }: Seat, fighters: readonly Fighter[], sign: string): GalleryLook {
  const { look } = fighters.find(({ id }) => id === who) ?? {};
  if (look) return { ...look, worn: false };
  if (gate && !gate.test()) return { name: opens, locked: true };
  return { name: Language.getString('seats_free'), relic: `icons/sign/${sign}.png` };
}
