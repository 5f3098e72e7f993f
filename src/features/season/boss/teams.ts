import { bossTeams } from '../../campaign/palace/team.ts';
import { TeamType } from '../../campaign/teams/TeamManager.ts';
import { beastMap } from './scene.ts';

/** The teams for the beast, whichever season it is. */
export const seasonTeams = bossTeams(TeamType.SEASON, beastMap(1));
