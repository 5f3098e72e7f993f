import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { TextKey } from '#core/text/TextTable';
import { role } from '#server/core/records';
import { type Team, TeamBook, type TeamRefusal } from '#server/core/teamBook';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { BadRequest, whole } from '#server/values';
import { TeamType } from './TeamManager.ts';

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

const nameOf = ({ members }: Team) => members.find(({ iscap }) => iscap)?.name ?? '';

/** The maps that the teams are for. That of the season differs from one to the next. */
const MAPS: Record<number, () => number> = {
  [TeamType.PALACE]: () => StaticData.PALACE_BOSS_MAP_ID,
  [TeamType.SEASON]: () => 0,
};

/** Members come to the boss's map as they like: a team there makes its members stronger. */
function bookFor(type: number, invitation: TextKey): TeamBook {
  const entryOf = (team: Team) => ({
    tid: team.id,
    type,
    name: nameOf(team),
    ct: book.taken(team),
    tcap: team.members.reduce((sum, { cap }) => sum + cap, 0),
    sex: team.members[0]?.sex,
  });
  const book: TeamBook = new TeamBook({
    size: SIZE,
    maps: () => [MAPS[type]()],
    mayFight: (player) => role.seen(player).chapter >= StaticData.PALACEBOSS_CH,
    changed: (player, team, end) => {
      player.send(Tell.myTeamInfo, team ? { tid: team.id, ps: team.members, mapId: team.mapId } : { tid: 0 });
      if (end) player.send(Tell.teamOpBack, { s: ENDS[end] });
    },
    // The map shows who has invited the player, so he has to know where to look.
    invited: (player, team) => {
      player.send(Tell.invitedList, entryOf(team));
      player.notice(invitation, nameOf(team));
    },
    uninvited: (player, team) => player.send(Tell.invitedList, { ...entryOf(team), over: 1 }),
    listed: (player) => player.send(Tell.allTeamList, book.open(player).map(entryOf)),
    refused: (player, why) => player.send(Tell.teamOpBack, { s: REFUSALS[why] }),
  });
  return book;
}

/** The teams of the palace and of the season, for their maps. */
export const bossTeams: Record<number, TeamBook> = {
  [TeamType.PALACE]: bookFor(TeamType.PALACE, 'team_invited_palace'),
  [TeamType.SEASON]: bookFor(TeamType.SEASON, 'team_invited_season'),
};

function bookOf(type: unknown): TeamBook {
  const book = bossTeams[whole(type)];
  if (!book) throw new BadRequest('there are no such teams');
  return book;
}

/** The book with the player's team, whichever it is. */
const ownBook = (player: Player) =>
  Object.values(bossTeams).find((book) => book.teamOf(player)) ?? bossTeams[TeamType.PALACE];

export default defineWorld({
  login: {
    counters: (player) => {
      const team = ownBook(player).teamOf(player);
      player.send(Tell.myTeamInfo, team ? { tid: team.id, ps: team.members, mapId: team.mapId } : { tid: 0 });
      for (const book of Object.values(bossTeams)) book.tellInvitations(player);
    },
  },
  leave: (player) => {
    for (const book of Object.values(bossTeams)) book.lost(player);
  },

  requests: {
    [Ask.sendPlayers]: (player) => player.send(Tell.noTeamPlayers, ownBook(player).free(player)),
    [Ask.sendTeamList]: (player, _none, type) => bookOf(type).show(player),
    // Whoever invites somebody leads a team from then on.
    [Ask.sendInvitePlayer]: (player, _none, type, uid) => {
      const book = bookOf(type);
      if (!book.teamOf(player)) book.found(player, MAPS[whole(type)]());
      if (book.invite(player, whole(Number(uid)))) player.send(Tell.teamOpBack, { s: INVITED });
    },
    [Ask.sendJoinTeam]: (player, _none, type, _empty, id) => bookOf(type).join(player, whole(id)),
    [Ask.sendRemovePlayer]: (player, _none, uid) => ownBook(player).remove(player, whole(Number(uid))),
    [Ask.sendLeaveTeam]: (player) => ownBook(player).leave(player),
  },
});
