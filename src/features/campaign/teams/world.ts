import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { type Team, type TeamBook, type TeamRefusal, teamBook } from '#server/core/teamBook';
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
  notCaptain: 7,
  closed: 10,
};
const ENDS = { left: 3, removed: 8, dissolved: 2 };

const SIZE = 3;

const entryOf = ({ id, members }: Team) => ({
  tid: id,
  name: members.find(({ iscap }) => iscap)?.name ?? '',
  ct: members.length,
  tcap: members.reduce((sum, { cap }) => sum + cap, 0),
  sex: members[0]?.sex,
});

/** Members come to the boss's map as they like: a team there makes its members stronger. */
const bookFor = (mapId: () => number): TeamBook =>
  teamBook({
    size: SIZE,
    maps: () => [mapId()],
    changed: (player, team, end) => {
      player.send(Tell.myTeamInfo, team ? { tid: team.id, ps: team.members, mapId: team.mapId } : { tid: 0 });
      if (end) player.send(Tell.teamOpBack, { s: ENDS[end] });
    },
    invited: (player, team) => player.send(Tell.invitedList, entryOf(team)),
    refused: (player, why) => player.send(Tell.teamOpBack, { s: REFUSALS[why] }),
  });

/** The teams of the palace and of the season, for their maps. */
export const bossTeams: Record<number, TeamBook> = {
  [TeamType.PALACE]: bookFor(() => StaticData.PALACE_BOSS_MAP_ID),
  [TeamType.SEASON]: bookFor(() => 0),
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
      if (team) player.send(Tell.myTeamInfo, { tid: team.id, ps: team.members, mapId: team.mapId });
    },
  },

  requests: {
    [Ask.sendPlayers]: (player) => player.send(Tell.noTeamPlayers, ownBook(player).free(player)),
    [Ask.sendTeamList]: (player, _none, type) =>
      player.send(Tell.allTeamList, bookOf(type).open(player).map(entryOf)),
    // Whoever invites somebody leads a team from then on.
    [Ask.sendInvitePlayer]: (player, _none, type, uid) => {
      const book = bookOf(type);
      if (!book.teamOf(player)) book.found(player, StaticData.PALACE_BOSS_MAP_ID);
      book.invite(player, whole(Number(uid)));
      player.send(Tell.teamOpBack, { s: INVITED });
    },
    [Ask.sendJoinTeam]: (player, _none, type, _empty, id) => bookOf(type).join(player, whole(id)),
    [Ask.sendRemovePlayer]: (player, _none, uid) => ownBook(player).remove(player, whole(Number(uid))),
    [Ask.sendLeaveTeam]: (player) => ownBook(player).leave(player),
  },
});
