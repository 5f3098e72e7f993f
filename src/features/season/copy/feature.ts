/*
 * Adds the climb to the season window as a tab and describes its map type to the scene. The view
 * and the map's observer are imported through functions, so their code loads only when asked for.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { SceneType } from '#scene/SceneType';
import { recordOf } from '../core/records.ts';
import { seasonTab } from '../core/seasonTab.ts';
import { SeasonTab } from '../core/tabs.ts';

export default defineFeature({
  tabs: {
    [UIConst.SEASON_BOSS]: [
      seasonTab({
        id: 'SeasonCopyView',
        index: SeasonTab.COPY,
        label: 'season_copy_tab',
        view: () => import('./SeasonCopyView.ts'),
        record: () => recordOf(30515),
      }),
    ],
  },
  maps: {
    [SceneType.SEASON_COPY]: {
      server: true,
      observer: () => import('#scene/observers/DungeonObiter'),
      exitText: 'exit_try',
    },
  },
});
