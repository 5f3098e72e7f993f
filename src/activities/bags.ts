import { App } from '#core/App';
import { type Gate, gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import type { Owner } from '#core/time/later';
import { ChargeSubject, chargeOrder } from '#platform/game/chargeOrder';
import { isSold } from '#platform/game/isSold';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { canPay } from '#widgets/dialogs/canPay';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { Price } from './Activity.ts';
import type { FunnyBagData } from './FunnyBagData.ts';
import { FunnyMsgProxy } from './FunnyMsgProxy.ts';
import type { FunnyVo } from './FunnyVo.ts';
import { BagStatus } from './records.ts';

// What a player does with the bags of activities. Each refuses with the reason, has room in the player's bags first,
// and waits for the answer before it asks again.

interface Options {
  /** What else it takes. */
  gates?: readonly (Gate | false)[];
  /** The page itself knows that the bag is earned, whatever the server has marked. */
  isDue?: boolean;
  /** How often at once. */
  count?: number;
  /** For kinds that are claimed by a request of their own. */
  send?: (bag: number, count?: number) => void;
}

const ANSWERS = [GEvent.FUNNY_USER_UPDATE, GEvent.PAY_SUCCESS];

export const recordOf = ({ activity }: FunnyBagData): FunnyVo | undefined =>
  App.funny.findFunnyVoById(activity);

/** What a bag costs; nothing for one that is earned. */
export function priceOf(bag: FunnyBagData): Price | undefined {
  const record = recordOf(bag);
  return record && App.funny.rowOf(record)?.price?.(bag);
}

/** How far a bag is, and how much it takes, by the row of its activity. */
export function amountIn(bag: FunnyBagData): ((amount: number) => string) | undefined {
  const record = recordOf(bag);
  return record && App.funny.isInMoney(record) ? TolvaneUtil.moneyText : undefined;
}

/** How many times its price is in a bag; 0 where nobody says so. */
export function worthOf(bag: FunnyBagData): number {
  const record = recordOf(bag);
  return Number(record && App.funny.rowOf(record)?.worth?.(bag)) || 0;
}

/** Whether a bag that is sold has a red dot, by the row of its activity. */
export function calls(bag: FunnyBagData): boolean {
  const record = recordOf(bag);
  return (record && App.funny.rowOf(record)?.calls?.(bag)) ?? false;
}

/** Who may have it, by the row of its activity. */
export function gatesOf(bag: FunnyBagData): readonly Gate[] {
  const record = recordOf(bag);
  return (record && App.funny.rowOf(record)?.gates?.(bag)) ?? [];
}

/** Whether it can be had here: not everywhere anything is sold for real money. */
export function isOffered(price: Price): boolean {
  return 'goods' in price || !Number(price.money) || isSold();
}

/** Whether there is anything to be had of an activity here: not where all of it is for real money and nothing is sold. */
export const hasOffers = ({ bagList }: FunnyVo): boolean =>
  isSold() ||
  !bagList.length ||
  bagList.some((bag) => {
    const price = priceOf(bag);
    return !price || isOffered(price) || bag.status === BagStatus.CLAIMABLE;
  });

/** Whether a bag that is sold can be bought here and now. What is free can be taken as long as it is on show. */
export function isOnSale(bag: FunnyBagData): boolean {
  const price = priceOf(bag);
  const record = recordOf(bag);
  return !!price && isOffered(price) && !!record?.isExist && (isGift(price) || !record.isExpired);
}

const isGift = (price?: Price): boolean => !!price && 'money' in price && !Number(price.money);

const isOn = (record?: FunnyVo | null): record is FunnyVo => !!record?.isExist && !record.isExpired;

/** Where the player comes closer to a bag, by its number in `jumps`. Once the time is over nothing leads there. */
export function wayTo(bag: FunnyBagData): number | undefined {
  const record = recordOf(bag);
  const isThere = isOn(record) && (isSold() || !App.funny.isInMoney(record));
  return isThere ? Number(App.funny.rowOf(record)?.way?.(bag)) || undefined : undefined;
}

/** Leads to recharging for what an activity gives for it. Nobody pays for what can't be reached any more. */
export const wayToPay = (record?: FunnyVo | null): (() => void) | undefined =>
  isOn(record) && isSold() ? () => SwitchHelps.openRecharge() : undefined;

/** Claims a bag that was earned, also after the activity's end as long as it is on show. */
export function claimBag(
  view: Owner,
  bag: FunnyBagData,
  { gates = [], isDue = false, count, send = claim }: Options = {},
): void {
  const isOpen = passes(
    gate(() => !!recordOf(bag)?.isExist, 'public035'),
    gate(() => isDue || bag.status === BagStatus.CLAIMABLE, 'funny2'),
    ...gatesOf(bag),
    ...gates,
  );
  if (isOpen)
    withBagRoom(
      bag.getGoods(),
      () => void sendOnce(view, () => send(bag.id, count), ANSWERS, { isQuick: true }),
    );
}

/**
 * Buys a bag at the price that the row of its activity names: for real money, for goods and money of the game, or for
 * nothing, which is a claim.
 */
export function buyBag(
  view: Owner,
  bag: FunnyBagData,
  { gates = [], count = 1, send = claim }: Options = {},
): void {
  const price = priceOf(bag);
  const record = recordOf(bag);
  const gift = isGift(price) && record && App.funny.rowOf(record)?.gift;
  const isOpen = passes(
    gate(() => !!recordOf(bag)?.isExist, 'public035'),
    // A present can be taken as long as it is on show, like all that is claimed.
    gate(() => isGift(price) || !recordOf(bag)?.isExpired, 's4'),
    gate(() => !bag.isExhausted && bag.status !== BagStatus.DONE, 'funny40'),
    ...gatesOf(bag),
    ...gates,
  );
  if (!isOpen || (price && 'goods' in price && !canPay(price.goods, count))) return;
  const order = () => {
    const isCharged = price && 'money' in price && chargeOrder(price.money, ChargeSubject.BAG, bag.id);
    if (!isCharged) (gift || send)(bag.id, count);
  };
  withBagRoom(bag.getGoods(), () => void sendOnce(view, order, ANSWERS, { isQuick: isGift(price) }));
}

function claim(bag: number, count = 1): void {
  if (count > 1) FunnyMsgProxy.sendReceiveReward(bag, count);
  else FunnyMsgProxy.sendReceiveReward(bag);
}
