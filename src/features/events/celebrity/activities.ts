import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { ownNumber } from '#core/reserve';
import { GEvent } from '#core/tables/GEvent';
import { feats, settlePayouts } from './payouts.ts';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    /** The grades. The record's `p2` is the grade that was reached, its `p3` the bits of those that were claimed. */
    celebrityVo: FunnyVo | null;
    /** What the places of the ranking bring: each bag up to the place in its `totalFinish`. */
    celebrityRankVo: FunnyVo | null;
    // Investments. `p1` is 1 once bought, `p2` has the bits of the payouts that were claimed, `p3` the VIP grade that
    // buys it, `p4` the price, and behind it what there is to win.
    investLoginVo: FunnyVo | null;
    investFeatVo: FunnyVo | null;
    investGrowVo: FunnyVo | null;
  }
}

export const celebrity: Activity = {
  type: 31041,
  slot: 'celebrityVo',
  settle: (record) => App.celebrity.updateClock(record),
  page: () => import('./CelebrityView.ts'),
};

export const celebrityRank: Activity = {
  type: ownNumber('activity', 'places of celebrities'),
  slot: 'celebrityRankVo',
};

/** Pays as the days with a log-in grow. */
export const investLogin: Activity = {
  type: 31043,
  slot: 'investLoginVo',
  settle(record) {
    App.celebrity.days = record.actData.p1 ?? 0;
    settlePayouts(record, App.celebrity.days);
  },
};

/** Pays as the feats for the sect grow. */
export const investFeat: Activity = {
  type: 31044,
  slot: 'investFeatVo',
  settle: (record) => settlePayouts(record, feats()),
  settleOn: [GEvent.MARTIALT_INFO],
};

/** Pays as the player's level grows. */
export const investGrow: Activity = {
  type: 31045,
  slot: 'investGrowVo',
  settle: (record) => settlePayouts(record, App.playerVo.grade),
  settleOn: [GEvent.LEVEL_CHANGE],
};
