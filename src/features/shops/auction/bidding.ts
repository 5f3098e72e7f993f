import { App } from '#core/App';
import { type Gate, gate } from '#core/gates/passes';
import { enough } from '#core/goods/enough';
import { StaticData } from '#core/tables/StaticData';
import { type Lot, WAR } from './records.ts';

/** By how much a tap raises a bid. */
export const STEP = 100;

/** Bids are paid in jade, when they are placed. */
export const jade = (count: number) => ({ tid: StaticData.TID_JADE_ID, count });

/** What a lot costs so far. */
export const priceOf = ({ mprice, startprice = 0 }: Lot): number => mprice || startprice;

/** The highest bid is the player's own. */
export const leads = ({ mprice, lprice }: Lot): boolean => !!mprice && lprice === mprice;

/**
 * The least that the player is offered to bid: a step above the highest bid, as far as that is allowed. Whoever leads
 * would only outbid himself, and has to raise the price first.
 */
export function leastBid(lot: Lot): number {
  const { mprice, itemMaxMoney = Number.POSITIVE_INFINITY } = lot;
  return mprice && !leads(lot) ? Math.min(mprice + STEP, itemMaxMoney) : priceOf(lot);
}

/** What a bid takes from the purse: whoever leads has paid a part of it. */
export const costOf = (lot: Lot, bid: number) => jade(bid - (leads(lot) ? priceOf(lot) : 0));

/** Whether the player may bid at all, and for whom the lot is meant. */
export const auctionGates = (): Gate[] => [
  gate(() => App.auction.checkAuctionOpen(WAR), 'auction14'),
  gate(() => !!App.auction.canJoin, 'auction15'),
];
export const meantForPlayer = ({ allocation = [] }: Lot): Gate =>
  gate(
    () => !allocation.length || allocation.some((uid) => String(uid) === String(App.playerVo.uid)),
    'auction13',
  );

/** The player can take the lead now. */
export function checkSingleAuction(lot: Lot): boolean {
  const { mprice = 0 } = lot;
  const next = leastBid(lot);
  const mayBid = [...auctionGates(), meantForPlayer(lot)].every(({ test }) => test());
  return mayBid && !leads(lot) && (!mprice || next > mprice) && enough(jade(next));
}
