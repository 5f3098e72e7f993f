/*
 * Builds the season beast's teams with the palace campaign's bossTeams, on the map that
 * beastMap(1) yields, and has openPage open the season window at its boss tab.
 */
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { bossTeams } from '../../campaign/palace/team.ts';
import { TeamType } from '../../campaign/teams/TeamManager.ts';
import { SeasonTab } from '../core/tabs.ts';
import { beastMap } from './scene.ts';

/** The teams for the beast, whichever season it is. */
export const seasonTeams = bossTeams(TeamType.SEASON, beastMap(1), {
  pageKey: 'season_boss',
  openPage: () => App.ui.open(UIConst.SEASON_BOSS, SeasonTab.BOSS),
});
