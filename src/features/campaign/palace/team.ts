/*
 * Builds the callbacks through which the team widgets list, found, join and leave teams for a boss
 * map, and fills them in for the palace. Lists are read from App.team at the moment of the call,
 * while requests go out through TeamMsgProxy and their results show up later, with the events
 * named here. The damage bonus comes from the same team state.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { ComputeFormula } from '#scene/formulas/ComputeFormula';
import { GuestPopui } from '#widgets/teams/GuestPopui';
import type { OpenTeam, TeamKind } from '#widgets/teams/teams';
import { type TeamEntry, TeamType } from '../teams/TeamManager.ts';
import { TeamMsgProxy } from '../teams/TeamMsgProxy.ts';
import { PALACE_PAGE } from './scene.ts';

/** Whether somebody else can join the player's team. */
function hasRoom(type: number): boolean {
  const { ct, psnum } = App.team.myTeam;
  return passes(gate(() => (ct ?? psnum) < App.team.getMaxPlayerByType(type), 'teammsg6'));
}

/** Those without a team, the player left out. */
function guests(type: number) {
  // Ids are compared as text, so a number and a string with the same digits count as equal.
  const others = (App.team.noTeamPlayers ?? []).filter(({ uid }) => String(uid) !== String(App.playerVo.uid));
  return others.map((player) => ({
    player,
    note: ComputeFormula.getRevolveLifeName(player.relife || 1),
    // With a full team no request is sent.
    invite: () => hasRoom(type) && TeamMsgProxy.sendInvitePlayer(type, player.uid),
  }));
}

type Page = Required<Pick<TeamKind, 'pageKey' | 'openPage'>>;

/** The teams for a boss whom all fight who come to its map. Each other member makes one's blows stronger. */
export function bossTeams(type: number, mapId: number, page: Page): TeamKind {
  const openTeam = ({ tid, name, tcap = 0, ct = 0 }: TeamEntry): OpenTeam => ({
    teamId: tid,
    mapId,
    name,
    cap: tcap,
    num: ct,
  });
  const invite = () =>
    void App.ui.popup(null, GuestPopui, null, {
      guests: () => guests(type),
      ask: () => TeamMsgProxy.sendPlayers(),
      event: GEvent.NO_TEAM_PLAYERS,
      teamEvent: GEvent.MY_TEAM_UPDATE,
    });
  return {
    size: () => App.team.getMaxPlayerByType(type),
    maps: () => [mapId],
    own: () => {
      const { myTeam } = App.team;
      if (!(myTeam.tid > 0)) return undefined;
      // Sorts a copy, because sorting in place would reorder the shared team state. The captain
      // comes first and the others keep their order.
      const playerList = [...myTeam.ps].sort((a, b) => Number(!!b.iscap) - Number(!!a.iscap));
      return { mapId, captain: myTeam.isCaptain, playerList };
    },
    ask: () => TeamMsgProxy.sendTeamList(type),
    /** Those that have invited the player stand with the others. */
    open: () => {
      const teams = [...App.team.invitedTo(type), ...(App.team.teamList ?? [])];
      // A team that is both invited and listed appears once: it keeps its early place among the
      // invitations but takes its data from the list, which comes later.
      return [...new Map(teams.map((team) => [team.tid, openTeam(team)])).values()];
    },
    found: invite,
    join: ({ teamId }) => TeamMsgProxy.sendJoinTeam(type, Number(teamId)),
    leave: () => TeamMsgProxy.sendLeaveTeam(),
    invited: () => App.team.invitedTo(type).map(openTeam),
    refuse: ({ teamId }) => TeamMsgProxy.sendRefuse(Number(teamId)),
    ...page,
    invite,
    events: [GEvent.MY_TEAM_UPDATE, GEvent.TEAM_LIST_UPDATE],
  };
}

export const palaceTeams = bossTeams(TeamType.PALACE, StaticData.PALACE_BOSS_MAP_ID, {
  pageKey: 'palace_title',
  openPage: () => SwitchHelps.openBoss(PALACE_PAGE),
});

/** What the team adds to the player's damage, in percent. */
export const teamBonus = (): number => Math.max(0, App.team.myTeam.psnum - 1) * App.team.addHurt;
