import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { gate } from '#core/gates/passes';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** Lists of small purchases. */
    workFunnyA: FunnyVo[];
    teamBuyVoList: FunnyVo[];
    tenTimesVo: FunnyVo | null;
  }
}

/** Somebody who has a seat. */
export interface Guest {
  head: number | string;
  sex: number;
  vip?: number;
}

const money: Activity['price'] = ({ conditionList: [price] }) => ({ money: price?.value ?? 0 });
const worth: Activity['worth'] = ({ conditionList: [price] }) => price?.p3;

const WORKSHOP = 11;

export const workFunny: Activity = {
  type: 20164,
  group: 0,
  list: 'workFunnyA',
  price: money,
  worth,
  page: () => import('./WorkFunnySView.ts'),
};

/** Its record has the titles of the bags. */
export const workshop: Activity = {
  type: 20164,
  group: WORKSHOP,
  list: 'workFunnyA',
  price: money,
  worth,
  page: () => import('./WorkFunnyView.ts'),
};

/** Those who sit at the table. */
export const guestsOf = (record?: FunnyVo): readonly Guest[] => (record?.actData.p5 as Guest[]) ?? [];

/** How many guests a dish is cooked for. */
export const seatsOf = ({ conditionList: [terms] }: FunnyBagData): number => terms?.p1 ?? 0;

export const SEATS = 4;

/** The more sit at the table, the more there is to order. */
export const specialOffer: Activity = {
  type: 31395,
  list: 'funnyList',
  price: money,
  gates: (bag) => [
    gate(
      () => guestsOf(App.funny.findFunnyVoById(bag.activity)).length >= seatsOf(bag),
      'offer_seats',
      seatsOf(bag),
    ),
  ],
  page: () => import('./SpecialOfferView.ts'),
};

export const smallOffers = [workFunny, workshop, specialOffer];

// Teams: whoever buys a pack waits for others, and all of them get something for that

export const TEAM = 5;
/** Between one member and the next, in seconds. */
export const JOINS = 15;

/** The teams by the places of their packs: since when, and who is in them. */
export type Teams = Record<number, { since: number; guests: Guest[] } | undefined>;

export const teamBuy: Activity = {
  type: 20241,
  list: 'teamBuyVoList',
  price: (bag) => (isBonus(bag) ? undefined : { goods: bag.getConditionGoods() }),
  page: () => import('./TeamBuyView.ts'),
};

/** Behind each pack stands what its team gets. */
export const isBonus = ({ sort }: Pick<FunnyBagData, 'sort'>): boolean => sort % 2 === 1;

export function membersAt({ since, guests }: { since: number; guests: Guest[] }, now: number): Guest[] {
  return guests.slice(0, 1 + Math.floor((now - since) / JOINS));
}

export const tenTimes: Activity = {
  type: 30000,
  slot: 'tenTimesVo',
  price: money,
  page: () => import('./TenTimesView.ts'),
};

/** A present waits. */
export const isWaiting = ({ status }: Pick<FunnyBagData, 'status'>): boolean =>
  status === BagStatus.CLAIMABLE;
