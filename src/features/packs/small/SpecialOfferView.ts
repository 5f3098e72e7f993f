import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { ArrayCollection, type List } from '#engine';
import { type Guest, guestsOf, SEATS, specialOffer } from './activities.ts';

/** A table at which others take a seat, one after the other. Dishes are cooked for so many guests. */
export class SpecialOfferView extends ActivityPage {
  declare seatList: List;
  private readonly seats = new ArrayCollection<Partial<Guest>>();

  override initView(): void {
    super.initView();
    this.seatList.dataProvider = this.seats;
  }

  override initEvent(): void {
    super.initEvent();
    this.askAnew(specialOffer.type);
  }

  protected override draw(record: FunnyVo): void {
    const guests = guestsOf(record);
    this.seats.replaceAll(Array.from({ length: SEATS }, (_, seat) => guests[seat] ?? {}));
  }
}
