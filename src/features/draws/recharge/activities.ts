import type { Activity } from '#activities/Activity';
import type { DrawData } from '#activities/draws/DrawData';
import type { DrawRules } from '#activities/draws/DrawRules';
import type { FunnyVo } from '#activities/FunnyVo';
import { GEvent } from '#core/tables/GEvent';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    rechargeTurntableData: DrawData;
    rechargeTreasurData: DrawData;
    realRechargeTurntableData: DrawData;
    realRechargeTurntableVo: FunnyVo | null;
  }
}

type Draw = Activity & { draw: DrawRules };

/** The festival of those who recharge. */
export const CARNIVAL = 7;

/** The configuration value with the draws after which a box waits, and the one with what has to be recharged. */
export const BOX_NEEDS = { draws: 'CARNIVAL_DRAWS', charge: 'CARNIVAL_CHARGE' } as const;

/** A carousel, on which a horse goes round. */
export const carousel = {
  type: 31161,
  group: CARNIVAL,
  list: 'funnyList',
  page: () => import('./RechargeTurntableView.ts'),
  draw: {
    data: 'rechargeTurntableData',
    event: GEvent.RECHARGE_TURNTABLE_UPDATE,
    earned: { price: 10 },
    records: { own: 'DialPeopleMsg7', others: 'DialServerMsg7' },
    ladder: { kind: 105, needs: BOX_NEEDS.draws, preview: 2105 },
  },
} satisfies Draw;

/** Stones in a river, over which a turtle crosses. */
export const river = {
  type: 31162,
  group: CARNIVAL,
  list: 'funnyList',
  page: () => import('./RechargeTreasureView.ts'),
  draw: {
    data: 'rechargeTreasurData',
    event: GEvent.RECHARGE_TREASURE_UPDATE,
    earned: { price: 6, saved: true },
    records: { own: 'DialPeopleMsg2', others: 'DialServerMsg2' },
    ladder: { kind: 7, needs: BOX_NEEDS.charge, preview: 2107 },
  },
} satisfies Draw;

/** Embers on which a dragon lies curled up. */
export const embers = {
  type: 31163,
  group: CARNIVAL,
  list: 'funnyList',
  slot: 'realRechargeTurntableVo',
  page: () => import('./RealRechargeTurntableView.ts'),
  draw: {
    data: 'realRechargeTurntableData',
    event: GEvent.REAL_RECHARGE_TURNTABLE_UPDATE,
    earned: { price: 30 },
    records: { own: 'DialPeopleMsg8', others: 'DialServerMsg8' },
    ladder: { kind: 106, needs: BOX_NEEDS.draws, preview: 2106 },
  },
} satisfies Draw;
