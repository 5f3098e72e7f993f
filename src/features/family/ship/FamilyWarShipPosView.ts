import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { type Button, Events, type Group, type Image, type Scroller } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import { FamilyWarShipPosItem } from './FamilyWarShipPosItem.ts';
import { DECK } from './measures.ts';
import { deckOf, seatsOf } from './rules.ts';
import './parts.ts';

/** From the top of a seat to the middle of the head, which stands on its place. */
const HEAD = 48;

/** The deck from above, with the seats of the crew. */
export class FamilyWarShipPosView extends BaseUI {
  declare deckScroller: Scroller;
  declare tileGroup: Group;
  declare deckGroup: Group;
  declare attrBtn: Button;
  private readonly seats: FamilyWarShipPosItem[] = [];

  override initEvent(): void {
    this.attrBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popupByName(UIConst.BATTLESHIP, 'FamilyWarShipAttrPop'),
    );
    this.deckScroller.addEventListener(Events.CHANGE, this.keepInside, this);
    this.listen(GEvent.FAMILY_WAR_SHIP_INFO, this.updateDeck);
  }

  override initData(): void {
    App.family.refreshMembers();
    this.makeSeats();
    this.deckGroup.once(Events.LAYOUT_COMPLETE, this.showMiddle, this);
  }

  /** As many as the ship has when the deck comes on show. */
  makeSeats(): void {
    const count = App.family.getFamilyWarShipConfig();
    while (this.seats.length < count) this.seats.push(this.deckGroup.addChild(new FamilyWarShipPosItem()));
    this.updateDeck();
  }

  private updateDeck(): void {
    const deck = deckOf(App.family.shipInfo.grade);
    for (const [index, tile] of this.tileGroup.children.entries())
      (tile as Image).source = IconManager.getFamilyShipIcon(deck, index);
    const places = seatsOf(deck);
    for (const [index, seat] of this.seats.entries()) {
      const place = places[index];
      if (place) Object.assign(seat, { x: place.x - seat.width / 2, y: place.y - HEAD, data: place });
    }
  }

  /** What the player sees first. */
  private showMiddle(): void {
    const { deckScroller: view } = this;
    view.scrollH = (DECK.width - view.width) / 2;
    view.scrollV = (DECK.height - view.height) / 2;
  }

  /** A drag stops at the edges of the picture. */
  private keepInside(): void {
    const { deckScroller: view } = this;
    view.scrollH = Math.min(Math.max(view.scrollH, 0), DECK.width - view.width);
    view.scrollV = Math.min(Math.max(view.scrollV, 0), DECK.height - view.height);
  }
}
