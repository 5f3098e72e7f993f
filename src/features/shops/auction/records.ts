// What the server tells of auction and market.

/** Kinds of auctions. */
export const WAR = 1;

/** What can be asked for: the lots of an auction, or what the player has on the market and could put there. */
export const Wanted = { LOTS: 1, SALES: 2 } as const;

/** Something to bid for. Prices are in jade. */
export interface Lot {
  onlyid: number;
  itemid: number;
  itemcount: number;
  startprice?: number;
  /** The highest bid, once there is one. */
  mprice?: number;
  /** The last one of the player's own. */
  lprice?: number;
  /** How many bid for it. */
  pcount?: number;
  /** The highest bid allowed. */
  itemMaxMoney?: number;
  /** For whom it is meant; for all when nobody is named. */
  allocation?: readonly (number | string)[];
}

/** Goods that a player sells on the market. */
export interface Sale {
  id: number;
  tid: number;
  count: number;
  /** Where bids begin. */
  startprice: number;
  currprice: number;
  /** For which they can be had at once. */
  price: number;
  /** The second at which the highest bid wins. */
  endtime: number;
  selleruid: number | string;
  /** Who has bid most; nobody when absent. */
  curruser?: number | string;
  /** What single pieces have besides, and their power. */
  rid?: number | string;
  cap?: number;
}

/** Goods in the player's bag that can be sold there: the stack, the goods and their row in `venduetemp`. */
export interface Sellable {
  id: number;
  tid: number;
  vid: number;
  rid?: number | string;
  cap?: number;
}

/** How the list of the market is narrowed: kind of goods, page, quality, sort and rebirth turn. */
export interface MarketFilter {
  v: number;
  n: number;
  q: number;
  s: number;
  r: number;
}

/** What the player does on the market. */
export const MarketOp = { LIST: 1, BID: 2, BUY: 3, SELL: 4, TAKE_BACK: 5 } as const;

/** The market, as the server has told of it. */
export class VenDueVo {
  /** The page that was asked for last, and how many there are. */
  auctiondict: Record<string, Sale> = {};
  page = 1;
  pages = 1;
  /** What the player sells. */
  saledict: Record<string, Sale> = {};
  /** What he could sell: fairy items, and gear. */
  yj: Sellable[] = [];
  jpe: Sellable[] = [];
}
