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

/** The least that the player is offered to bid: a step above the highest bid, as far as that is allowed. */
export function leastBid(lot: Lot): number {
  const { mprice, itemMaxMoney = Number.POSITIVE_INFINITY } = lot;
  return mprice ? Math.min(mprice + STEP, itemMaxMoney) : priceOf(lot);
}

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
  const { mprice = 0, lprice } = lot;
  const next = leastBid(lot);
  const leads = !!mprice && lprice === mprice;
  const mayBid = [...auctionGates(), meantForPlayer(lot)].every(({ test }) => test());
  return mayBid && !leads && (!mprice || next > mprice) && enough(jade(next));
}
