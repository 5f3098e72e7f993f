import { App } from '#core/App';
import type { RechargeCards } from '#core/player/PlayerManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { ChargeSubject, chargeOrder } from '#platform/game/chargeOrder';
import { type PrivilegeCard, pricesOf } from '../cards.ts';
import { SupremeMsgProxy } from '../SupremeMsgProxy.ts';

/** The week, the month and the lasting card: how long each lasts, and the jade that it brings on each day. */
export const TIME_CARDS = [
  { name: 'time_week', relic: 'hourglass', days: 'weekDays', taken: 'isGetWeek', lasts: 7, jade: 40 },
  { name: 'time_month', relic: 'calendar', days: 'monthTimeDays', taken: 'isGetMonth', lasts: 30, jade: 60 },
  { name: 'time_lasting', relic: 'sundial', days: 'foreverDays', taken: 'isGetForever', lasts: 0, jade: 80 },
] as const;

export type TimeCard = (typeof TIME_CARDS)[number];

const USUAL_PRICES = [299, 799, 2999];
/** The kind of their perks: jade of every day, and for how many days. */
const DAILY = 2;
const LASTS = 1;
const FOR_EVER = 2;

export const timePrice = (place: number) => pricesOf(ConfigConst.TIME_CARD, USUAL_PRICES)[place];

const daysLeft = (state: RechargeCards, { days }: TimeCard) => state[days] ?? 0;
const isWaiting = (state: RechargeCards, card: TimeCard) => daysLeft(state, card) > 0 && !state[card.taken];

/** As cards of the privilege hall. Their goods come every day. */
export const timeCards: readonly PrivilegeCard[] = TIME_CARDS.map((card, place) => {
  const { name, relic, lasts, jade } = card;
  const state = () => App.player.rechargeCardInfo;
  return {
    name,
    relic,
    quality: 4 + place,
    perks: () => [
      { type: DAILY, id: 3, num: jade, isCheck: false },
      { type: DAILY, id: lasts ? LASTS : FOR_EVER, num: lasts, isCheck: false },
      ...(lasts ? [{ type: DAILY, id: 4, num: lasts * jade, isCheck: false }] : []),
    ],
    price: () => timePrice(place),
    isHeld: () => daysLeft(state(), card) > 0,
    isWaiting: () => isWaiting(state(), card),
    reward: `time_card_${place + 1}`,
    order: () => void chargeOrder(timePrice(place), ChargeSubject.TIME_CARD + place),
    take: () => SupremeMsgProxy.sendCardPrivilege(place + 1),
    events: [GEvent.RECHARGE_CARD_UPDATE],
  };
});
