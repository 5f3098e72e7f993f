import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { isCollected } from './seals.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** Groups of things to wake, each for a reward. */
    sealOfGods: FunnyVo[];
    /** Gods to call, each for some gifts. */
    callGodList: FunnyVo[];
  }
}

export const sealOfGods: Activity = {
  type: 31436,
  list: 'sealOfGods',
  dot: isCollected,
  page: () => import('./SealOfGodsView.ts'),
};

export const callGod: Activity = {
  type: 20123,
  list: 'callGodList',
  settle: (record) => App.callGod.setCallGodVo(record),
  page: () => import('./CallGodView.ts'),
};
