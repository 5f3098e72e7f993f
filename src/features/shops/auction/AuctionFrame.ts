import { GEvent } from '#core/tables/GEvent';
import { TabFrame } from '#widgets/base/TabFrame';
import { AuctionMsgProxy } from './AuctionMsgProxy.ts';
import { Wanted } from './records.ts';

/** The auction house: lots of the family, and whatever else is traded between players. */
export class AuctionFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.AUCTION_UPDATE_DATA, this.updateTabs);
    AuctionMsgProxy.sendAuctionData(Wanted.LOTS);
  }
}
