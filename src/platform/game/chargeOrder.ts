import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';

/** What can be bought for real money. */
export const ChargeSubject = {
  /** An amount of the recharge screen. */
  JADE: 1,
  /** A bag of an activity, by its id. */
  BAG: 5,
  /** The time cards follow each other: 7, 8, 9. */
  TIME_CARD: 7,
  /** The gift of an exclusive card, by its sub type. */
  EXCLUSIVE_CARD: 10,
  /** By its sub type. */
  ANCESTOR: 11,
  /** By a text: a kind, a comma and its argument. */
  OFFER: 13,
} as const;

/**
 * Orders something for real money. The price is in currency units, as configured: what a channel shows instead never
 * gets here. The server answers the order, the platform takes the money and says how that went, and what was bought
 * comes with the server's own messages. Answers false for a price of 0, which is no purchase: such things are claimed.
 */
export function chargeOrder(price: number | string, subject: number, levelId?: number | string): boolean {
  const total_fee = Math.round(100 * Number(price));
  if (!(total_fee > 0)) return false;
  PlayerMsgProxy.sendCreatCharge(
    levelId === undefined ? { total_fee, subject } : { total_fee, subject, levelId },
  );
  return true;
}
