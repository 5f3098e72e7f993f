/*
 * Hooks the season boss into the game: its frame, two of the season's tabs, its team rules and its
 * map. Frame, pages and observer are loaded by import() when their functions are called, whereas
 * parts.ts is imported at once for its effect, so the row renderers are registered before a list
 * asks for them.
 */
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { SceneType } from '#scene/SceneType';
import { teamBonus } from '../../campaign/palace/team.ts';
import { recordOf } from '../core/records.ts';
import { seasonTab } from '../core/seasonTab.ts';
import { SeasonTab } from '../core/tabs.ts';
import { seasonTeams } from './teams.ts';
import './parts.ts';

/**
 * The map's hurtAdd asks teamBonus at each call, so it follows the team: a bonus of 5 percent
 * gives 50.
 */
export default defineFeature({
  frames: { [UIConst.SEASON_BOSS]: () => import('./SeasonBossFrame.ts') },
  tabs: {
    [UIConst.SEASON_BOSS]: [
      seasonTab({
        id: 'SeasonBossView',
        index: SeasonTab.BOSS,
        label: 'season_boss',
        view: () => import('./SeasonBossView.ts'),
        record: () => recordOf(30516),
        dot: (season) => RedPointUtils.CheckSeasonBossFightPoint(season),
      }),
      seasonTab({
        id: 'SeasonBossTradeView',
        index: SeasonTab.TRADE,
        label: 'season_trade',
        view: () => import('./SeasonBossTradeView.ts'),
        // The same record type that SeasonBossTradeView takes its data from; the two have to stay
        // alike.
        record: () => recordOf(30523),
        dot: (season) => RedPointUtils.CheckSeasonBossFunnyPoint(season),
      }),
    ],
  },
  teams: { season: seasonTeams },
  maps: {
    [SceneType.SEASON_BOSS]: {
      server: true,
      observer: () => import('./MapSeasonBossObiter.ts'),
      exitText: 'exit_try',
      bars: ['MainToolBar', 'BottomToolsBar'],
      dungeon: {
        list: 'team',
        // Percents as thousandths.
        hurtAdd: () => 10 * teamBonus(),
        revival: () => ({ waiting: 'pboss27' }),
      },
    },
  },
});
