/*
 * Registers the auction: its service and message proxy, the configuration rows it reads, a frame
 * with two tabs, red point rules and an entry in the top bar. The two tabs carry the same label
 * and have opposite gates over one list of lots, so exactly one of them passes at any moment. The
 * dots of the lots tab and of the entry both come from checkAuctionRedPoint, which looks through
 * that same list.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { isFrameOpen } from '#core/gates/frameCheck';
import { gate } from '#core/gates/passes';
import { isopen } from '#core/gates/switches';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { AuctionMangager } from './AuctionMangager.ts';
import { AuctionMsgProxy } from './AuctionMsgProxy.ts';
import { checkSingleAuction } from './bidding.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    auction: AuctionMangager;
  }
}

declare module '#core/data/configShapes' {
  interface ConfigShapes {
    AUCTION_OPEN_TIME: 'rows';
    AUCTION_END_TIME: 'rows';
  }
}

const AUCTIONS = 1084;
/**
 * The lots tab and the entry share these, so that both dots are worked out again together; the
 * entry adds VENDUE_UPDATE.
 */
const events = [GEvent.AUCTION_UPDATE_DATA, GEvent.FAMILY_INFO_UPDATE, GEvent.POINT_CHANGE];

/**
 * A function and not a value, so that each gate sees the lots as they are when it is asked.
 */
const hasLots = () => App.auction.getWarAuctionData().length > 0;
const isOffered = () => isopen(AUCTIONS) && isFrameOpen(UIConst.AUCTION);

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkSingleAuction(record: object): boolean;
  }
}

export default defineFeature({
  services: { auction: AuctionMangager },
  proxies: [AuctionMsgProxy],
  config: { AUCTION_OPEN_TIME: 'rows', AUCTION_END_TIME: 'rows' },
  frames: { [UIConst.AUCTION]: () => import('./AuctionFrame.ts') },
  tabs: {
    [UIConst.AUCTION]: [
      {
        id: 'AuctionView',
        label: 'auction_lots',
        view: () => import('./AuctionView.ts'),
        gates: () => [gate(hasLots)],
        dot: { rule: () => RedPointUtils.checkAuctionRedPoint(), events },
      },
      {
        id: 'AuctionNoneView',
        label: 'auction_lots',
        view: () => import('./AuctionNoneView.ts'),
        gates: () => [gate(() => !hasLots())],
      },
    ],
  },
  rules: {
    // A single lot that passes checkSingleAuction is enough; without lots, `some` gives false and
    // no dot shows.
    checkAuctionRedPoint: () => App.auction.getWarAuctionData().some(checkSingleAuction),
    checkSingleAuction,
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.VENDUE,
      place: 720,
      label: 'auction_entry',
      open: UIConst.AUCTION,
      /** Whoever has goods or a bid on the market gets there in any case. */
      show: () => isOffered() || App.auction.isShowVenDue,
      dot: 'checkAuctionRedPoint',
      events: [...events, GEvent.VENDUE_UPDATE],
    },
  ],
});
