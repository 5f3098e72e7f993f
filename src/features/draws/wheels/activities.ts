import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    one_twelfthFunny: FunnyVo[];
    cumulativeRechargeVo: FunnyVo | null;
  }
}

/** The festival at which they stand. */
export const PLENTY = 8;

/** Twelve beasts of the years, each of which brings its present once. */
export const zodiac: Activity = {
  type: 20083,
  group: PLENTY,
  list: ['funnyList', 'one_twelfthFunny'],
  inMoney: true,
  page: () => import('./OneTwelfthView.ts'),
  dot: (record) => record.isProcessing && (App.funny.oneTwelfthData?.canGetAward ?? 0) > 0,
  settleOn: [GEvent.ONE_TWELFTH_UPDATE],
};

/** The moon rabbit's kitchen: when all cakes of a tray are gone, a better one comes out of the oven. */
export const bakery: Activity = {
  type: 31171,
  group: PLENTY,
  slot: 'cumulativeRechargeVo',
  inMoney: true,
  list: 'funnyList',
  page: () => import('./CumulativeRechargeView.ts'),
  dot: (record) => record.isProcessing && chancesOf(record) > 0,
};

/** Draws that are earned and not made yet. */
export const chancesOf = ({ actData }: Pick<FunnyVo, 'actData'>): number =>
  (actData.p1 ?? 0) - (actData.p2 ?? 0);

/** The bags that were won so far, the oldest first. */
export const wonBags = ({ actData }: Pick<FunnyVo, 'actData'>): readonly number[] =>
  (actData.p5 as number[] | undefined) ?? [];
