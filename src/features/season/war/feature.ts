/*
 * Contributes the war order's tab to the season screen; parts.ts is imported just for its
 * registration.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { seasonTab } from '../core/seasonTab.ts';
import { SeasonTab } from '../core/tabs.ts';
import './parts.ts';

export default defineFeature({
  tabs: {
    [UIConst.SEASON_BOSS]: [
      seasonTab({
        id: 'SeasonWarRewardView',
        index: SeasonTab.ORDER,
        label: 'season_order_tab',
        // Imported on call, so the view isn't loaded along with the feature.
        view: () => import('./SeasonWarRewardView.ts'),
        // Looked up on each call, so it follows the current season.
        record: () => App.season.warVo(App.funny.currSeasonNum()),
      }),
    ],
  },
});
