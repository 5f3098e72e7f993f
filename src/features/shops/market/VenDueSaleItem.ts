/*
 * Draws a row of the player's own stall and lets him recall the goods. Whether there is a bidder
 * decides which of two parts the row shows, the button or the note.
 */
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { type Button, type DisplayObject, Events } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { AuctionMsgProxy } from '../auction/AuctionMsgProxy.ts';
import { MarketOp } from '../auction/records.ts';
import { SaleRow } from './SaleRow.ts';

/** Goods that the player sells. As long as nobody has bid he can take them back. */
export class VenDueSaleItem extends SaleRow {
  declare takeBtn: Button;
  declare bidImg: DisplayObject;

  override initEvent(): void {
    super.initEvent();
    this.takeBtn.addEventListener(Events.TOUCH_TAP, this.__takeHandler, this);
  }

  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    const { curruser } = this.data;
    showPart(this.takeBtn, !curruser);
    showPart(this.bidImg, !!curruser);
  }

  private __takeHandler(): void {
    const { data } = this;
    if (!data) return;
    // Holds on to the sale that was tapped, so the request names it even if the row gets other
    // data.
    const send = () => AuctionMsgProxy.sendVendueData(MarketOp.TAKE_BACK, data.id);
    sendOnce(this, send, GEvent.VENDUE_SALE_UPDATE);
  }
}
