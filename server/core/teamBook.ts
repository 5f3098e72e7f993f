import type { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';
import { pace } from '../pace.ts';
import type { Realm } from '../Realm.ts';
import { BadRequest } from '../values.ts';
import { type MadeUpPlayer, madeUpPlayers } from './madeUpPlayers.ts';
import { attributesOf, heads, role } from './records.ts';

/** A member as clients see him. */
export interface TeamMember {
  uid: number;
  name: string;
  sex: number;
  head: number;
  hfrm: number;
  vip: number;
  cap: number;
  relife: number;
  /** Set for the captain. */
  iscap: boolean;
}

export interface Team {
  id: number;
  /** The map that it is for. */
  mapId: number;
  members: TeamMember[];
  /** It is on its way, and takes nobody in. */
  isGone: boolean;
}

/** Why a request came to nothing. */
export type TeamRefusal = 'gone' | 'full' | 'started' | 'inTeam' | 'notCaptain' | 'closed';

/** How a team ended for a player: by his own will, by the captain's, or with the whole team. */
export type TeamEnd = 'left' | 'removed' | 'dissolved';

interface TeamRules {
  /** Members of a full team. */
  size: number;
  /** The maps for which others found teams that this player can join. */
  maps(player: Player): readonly number[];
  /** Whether the player may fight on a map, as captain or member. */
  mayFight?(player: Player, mapId: number): boolean;
  /** Tells the player's team as it is now, or that it is gone. */
  changed(player: Player, team: Team | undefined, end?: TeamEnd): void;
  /** The captain sets off: the player is to enter the map. Without it teams stay open, and members come as they like. */
  started?(player: Player, team: Team): void;
  /** Somebody invites the player into a team. */
  invited?(player: Player, team: Team): void;
  refused(player: Player, why: TeamRefusal): void;
}

export interface TeamBook {
  /** Founds a team. Others join it, one by one. */
  found(player: Player, mapId: number): void;
  join(player: Player, teamId: number): void;
  /** A full team at once, led by the player. */
  quick(player: Player, mapId: number): void;
  leave(player: Player): void;
  /** Sends a member away. */
  remove(player: Player, uid: number): void;
  /** Invites somebody, who comes after some seconds. */
  invite(player: Player, uid: number): void;
  /** The captain sets off with all members. */
  start(player: Player): void;
  /** The fight is over: the team stays together, and can set off again. */
  back(player: Player): void;
  teamOf(player: Player): Team | undefined;
  /** The teams that look for members: for one map, or for all. */
  open(player: Player, mapId?: number): Team[];
  /** Those who can be invited. */
  free(player: Player): TeamMember[];
  /** Made-up players who fight along, for the `company` of a room. */
  company(player: Player): MadeUpPlayer[];
}

/** Seconds until somebody joins, until a captain whom nobody plays sets off, and until one who was invited comes. */
const JOINS = 2;
const SETS_OFF = 4;
const COMES = 3;
/** People who found, join and are invited, and the teams for each map that they have open. */
const PEOPLE = 24;
const OPEN = 2;
/** Each invitation opens a window for whoever is invited. */
const mayInvite = pace<Player>(PEOPLE, 60_000);

/**
 * The teams of one kind of dungeon. Made-up players found some, join others, and one of them always leaves again:
 *
 *     const teams = teamBook({ size: 3, maps: openMaps, changed: tellTeam, started: tellStart, refused: tellRefusal });
 *     requests: { [id]: (player, mapId) => teams.found(player, whole(mapId)) }
 */
export function teamBook(rules: TeamRules): TeamBook {
  const books = new WeakMap<Realm, { teams: Map<number, Team>; lastId: number }>();
  /** Those who have left already: it happens once to each captain. */
  const wasLeft = new WeakSet<Player>();

  function bookOf({ realm }: Player) {
    const known = books.get(realm) ?? { teams: new Map<number, Team>(), lastId: 100 };
    books.set(realm, known);
    return known;
  }

  const teamOf = (player: Player) =>
    [...bookOf(player).teams.values()].find(({ members }) => members.some(({ uid }) => uid === player.id));
  const isFull = ({ members }: Team) => members.length >= rules.size;
  const playersOf = (game: GameServer, { members }: Team) =>
    members.flatMap(({ uid }) => game.players.get(uid) ?? []);
  const isCaptain = (player: Player, team: Team) =>
    team.members.some((one) => one.uid === player.id && one.iscap);

  function people(player: Player): TeamMember[] {
    const { teams } = bookOf(player);
    const busy = new Set([...teams.values()].flatMap(({ members }) => members.map(({ uid }) => uid)));
    const cap = attributesOf(player).cap ?? 0;
    return madeUpPlayers(player.realm, PEOPLE)
      .filter(({ id }) => !busy.has(id))
      .map((one) => companion(one, cap, role(player).relife));
  }

  function add(player: Player, mapId: number, members: TeamMember[]): Team {
    const book = bookOf(player);
    const team: Team = { id: ++book.lastId, mapId, members, isGone: false };
    book.teams.set(team.id, team);
    return team;
  }

  function tell(player: Player, team: Team): void {
    for (const member of playersOf(player.game, team)) rules.changed(member, team);
  }

  /** Whoever fits the team comes after a while, as long as it waits for somebody. */
  function wait(player: Player, team: Team): void {
    player.game.clock.after(JOINS * 1000, () => {
      if (teamOf(player) !== team || team.isGone || isFull(team)) return;
      const [one] = people(player);
      if (!one) return;
      team.members.push(one);
      tell(player, team);
      if (isFull(team) && !wasLeft.has(player)) {
        wasLeft.add(player);
        player.game.clock.after(JOINS * 1000, () => drop(player, team, one.uid));
      }
      wait(player, team);
    });
  }

  function drop(player: Player, team: Team, uid: number): void {
    const index = team.members.findIndex((one) => one.uid === uid);
    if (index < 0 || team.isGone) return;
    team.members.splice(index, 1);
    tell(player, team);
    wait(player, team);
  }

  function setOff(player: Player, team: Team): void {
    team.isGone = true;
    for (const member of playersOf(player.game, team)) rules.started?.(member, team);
  }

  function enter(player: Player, team: Team): void {
    team.members.push(own(player, false));
    while (!isFull(team)) {
      const [one] = people(player);
      if (!one) break;
      team.members.push(one);
    }
    tell(player, team);
    const leader = team.members.find(({ iscap }) => iscap);
    if (!rules.started || player.game.players.get(leader?.uid ?? 0)) return;
    player.game.clock.after(SETS_OFF * 1000, () => {
      if (teamOf(player) === team && !team.isGone) setOff(player, team);
    });
  }

  function mayFound(player: Player, mapId: number): boolean {
    const why = teamOf(player) ? 'inTeam' : rules.mayFight?.(player, mapId) === false ? 'closed' : undefined;
    if (why) rules.refused(player, why);
    return !why;
  }

  return {
    found(player, mapId) {
      if (!mayFound(player, mapId)) return;
      const team = add(player, mapId, [own(player, true)]);
      tell(player, team);
      wait(player, team);
    },

    quick(player, mapId) {
      if (!mayFound(player, mapId)) return;
      const others = people(player).slice(0, rules.size - 1);
      tell(player, add(player, mapId, [own(player, true), ...others]));
    },

    join(player, teamId) {
      const team = bookOf(player).teams.get(teamId);
      if (!team) rules.refused(player, 'gone');
      else if (team.isGone) rules.refused(player, 'started');
      else if (isFull(team)) rules.refused(player, 'full');
      else if (mayFound(player, team.mapId)) enter(player, team);
    },

    leave(player) {
      const team = teamOf(player);
      if (!team) return;
      const { teams } = bookOf(player);
      const others = playersOf(player.game, team).filter((one) => one !== player);
      team.members = team.members.filter(({ uid }) => uid !== player.id);
      if (!others.length) teams.delete(team.id);
      else {
        if (!team.members.some(({ iscap }) => iscap))
          for (const one of team.members) one.iscap = one.uid === others[0].id;
        tell(others[0], team);
      }
      rules.changed(player, undefined, 'left');
    },

    remove(player, uid) {
      const team = teamOf(player);
      if (!team || !isCaptain(player, team)) return rules.refused(player, 'notCaptain');
      if (uid === player.id || !team.members.some((one) => one.uid === uid)) return;
      drop(player, team, uid);
      const gone = player.game.players.get(uid);
      if (gone) rules.changed(gone, undefined, 'removed');
    },

    invite(player, uid) {
      const team = teamOf(player);
      if (!team) return rules.refused(player, 'gone');
      if (isFull(team)) return rules.refused(player, 'full');
      if (!mayInvite(player, player.game.clock.now())) throw new BadRequest('nobody invites that fast');
      const invited = player.game.players.get(uid);
      if (invited) return rules.invited?.(invited, team);
      player.game.clock.after(COMES * 1000, () => {
        const one = people(player).find((free) => free.uid === uid);
        if (!one || teamOf(player) !== team || team.isGone || isFull(team)) return;
        team.members.push(one);
        tell(player, team);
      });
    },

    start(player) {
      const team = teamOf(player);
      if (!team) rules.refused(player, 'gone');
      else if (!isCaptain(player, team)) rules.refused(player, 'notCaptain');
      else if (!team.isGone) setOff(player, team);
    },

    back(player) {
      const team = teamOf(player);
      if (!team?.isGone) return;
      team.isGone = false;
      if (isCaptain(player, team)) return tell(player, team);
      // Whoever has led it has other plans now, unless somebody plays him.
      if (team.members.some(({ uid, iscap }) => iscap && player.game.players.get(uid))) return;
      bookOf(player).teams.delete(team.id);
      rules.changed(player, undefined, 'dissolved');
    },

    teamOf,

    open(player, mapId) {
      const { teams } = bookOf(player);
      const all = () => [...teams.values()].filter((team) => !team.isGone && !isFull(team));
      for (const map of rules.maps(player)) {
        if (mapId && map !== mapId) continue;
        for (let count = all().filter((team) => team.mapId === map).length; count < OPEN; count++) {
          const [captain] = people(player);
          if (captain) add(player, map, [{ ...captain, iscap: true }]);
        }
      }
      return all().filter((team) => !mapId || team.mapId === mapId);
    },

    free: people,

    company(player) {
      const members = teamOf(player)?.members ?? [];
      return madeUpPlayers(player.realm, PEOPLE).filter(({ id }) => members.some(({ uid }) => uid === id));
    },
  };
}

function own(player: Player, iscap: boolean): TeamMember {
  const { currentHead, currentFrame } = heads(player);
  return {
    uid: player.id,
    name: player.name,
    sex: player.sex,
    head: currentHead,
    hfrm: currentFrame,
    iscap,
    vip: role(player).vipGrade,
    cap: attributesOf(player).cap ?? 0,
    relife: role(player).relife,
  };
}

/** Somebody of about the strength of a player who has so much power. */
function companion(
  { id, name, sex, vip, strength }: MadeUpPlayer,
  power: number,
  relife: number,
): TeamMember {
  const cap = Math.ceil(power * (0.5 + strength / 2));
  return { uid: id, name, sex, head: 1, hfrm: 1, vip, cap, relife, iscap: false };
}
