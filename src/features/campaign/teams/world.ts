import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import type { RoomRow } from '#server/core/mapRoom';
import { role } from '#server/core/records';
import { goBeside } from '#server/core/rooms';
import { type Team, TeamBook, type TeamRefusal } from '#server/core/teamBook';
import { leaveWord } from '#server/core/word';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BadRequest, whole } from '#server/values';
import { TeamType } from './TeamManager.ts';
import { REFUSE } from './TeamMsgProxy.ts';

const { TeamMsgProxy: Ask } = Outgoing;
const { TeamMsgProxy: Tell } = Incoming;

/** The notices of the teams, by the number in their keys. */
const INVITED = 4;
const REFUSALS: Record<TeamRefusal, number> = {
  gone: 2,
  started: 2,
  full: 6,
  inTeam: 5,
  taken: 5,
  notCaptain: 7,
  away: 9,
  closed: 10,
};
const ENDS = { left: 3, removed: 8, dissolved: 2 };

const SIZE = 3;

/** How somebody is invited, by the kind of boss. Its number stands for the map, which differs from one season to the next. */
const INVITATIONS: Record<number, TextKey> = {
  [TeamType.PALACE]: 'team_invited_palace',
  [TeamType.SEASON]: 'team_invited_season',
};

function kindOf(type: unknown): number {
  const kind = whole(type);
  if (!INVITATIONS[kind]) throw new BadRequest('there are no such teams');
  return kind;
}

/** The kind whose teams a player looks at. */
const looksAt = new WeakMap<Player, number>();

const nameOf = ({ members }: Team) => members.find(({ iscap }) => iscap)?.name ?? '';

const entryOf = (team: Team) => ({
  tid: team.id,
  type: team.mapId,
  name: nameOf(team),
  ct: bossTeams.taken(team),
  tcap: team.members.reduce((sum, { cap }) => sum + cap, 0),
  sex: team.members[0]?.sex,
});

const tellTeam = (player: Player, team?: Team): void =>
  player.send(Tell.myTeamInfo, {
    tid: team?.id ?? 0,
    ...(team && { ps: team.members, ct: bossTeams.taken(team) }),
  });

/**
 * The teams for the bosses of the palace and of the season. Members come to the boss's map as they like, where the team makes
 * them stronger, and stay together for the next one.
 */
export const bossTeams: TeamBook = new TeamBook({
  size: SIZE,
  maps: () => Object.values(TeamType),
  mayFight: (player) => role.seen(player).chapter >= StaticData.PALACEBOSS_CH,
  changed: (player, team, end) => {
    tellTeam(player, team);
    if (team) followLeader(player);
    if (end) player.send(Tell.teamOpBack, { s: ENDS[end] });
  },
  // The map shows who has invited the player, so he has to know where to look.
  invited: (player, team) => {
    player.send(Tell.invitedList, entryOf(team));
    leaveWord(player, INVITATIONS[team.mapId], nameOf(team));
  },
  uninvited: (player, team) => player.send(Tell.invitedList, { ...entryOf(team), over: 1 }),
  declined: (captain, { name }) => leaveWord(captain, 'team_declined', name),
  listed: (player) => player.send(Tell.allTeamList, bossTeams.open(player, looksAt.get(player)).map(entryOf)),
  refused: (player, why) => player.send(Tell.teamOpBack, { s: REFUSALS[why] }),
});

const followLeader = (player: Player): void => goBeside(player, bossTeams.leaderOf(player));

/** How many made-up people fight along. */
export const COMPANY = 3;

/** Who meets on a boss's map: those who can fight the same one, and teams, however far their members are from each other. */
export const meeting = {
  shared: (player) => Math.floor(2 * Math.log2(role(bossTeams.leaderOf(player)).chapter)),
  company: (player) => bossTeams.company(player, COMPANY),
  isThere: followLeader,
} satisfies Partial<RoomRow>;

export default defineWorld({
  login: {
    counters: (player) => {
      tellTeam(player, bossTeams.teamOf(player));
      bossTeams.tellInvitations(player);
    },
  },
  leave: (player) => bossTeams.lost(player),

  requests: {
    [Ask.sendPlayers]: (player) => player.send(Tell.noTeamPlayers, bossTeams.free(player)),
    [Ask.sendTeamList]: (player, _none, type) => {
      looksAt.set(player, kindOf(type));
      bossTeams.turnTo(player, kindOf(type));
      bossTeams.show(player);
    },
    // Whoever invites somebody leads a team from then on.
    [Ask.sendInvitePlayer]: (player, _none, type, uid) => {
      if (bossTeams.teamOf(player)) bossTeams.turnTo(player, kindOf(type));
      else bossTeams.found(player, kindOf(type));
      if (bossTeams.invite(player, whole(Number(uid)))) player.send(Tell.teamOpBack, { s: INVITED });
    },
    [Ask.sendJoinTeam]: (player, _none, _type, _empty, id) => bossTeams.join(player, whole(id)),
    [Ask.sendRemovePlayer]: (player, _none, uid) => bossTeams.remove(player, whole(Number(uid))),
    [Ask.sendLeaveTeam]: (player) => bossTeams.leave(player),
    [REFUSE]: (player, id) => bossTeams.refuse(player, whole(id)),
  },
});
