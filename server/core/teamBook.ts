import { type Person, whoCould } from '#core/chat/sample/people';
import { isBlocked } from '#core/chat/world';
import { onceFor } from '#core/onceFor';
import type { Player } from '../Player.ts';
import { pace } from '../pace.ts';
import type { Realm } from '../Realm.ts';
import { BadRequest } from '../values.ts';
import { type MadeUpPlayer, madeUpPlayers } from './madeUpPlayers.ts';
import { attributesOf, heads, rebirth, role, settings } from './records.ts';
import { roomOf } from './rooms.ts';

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
  readonly id: number;
  /** The map that it is for. */
  mapId: number;
  readonly realm: Realm;
  members: TeamMember[];
  /** It is on its way, and takes nobody in. */
  isGone: boolean;
  /** Those of its players for whom the fight isn't over yet. */
  fighting: Player[];
  /** Made up at once for a single player. It takes nobody in, and ends with its fight. */
  isQuick: boolean;
  /** Players whose invitations hold, by their ids, each with a way to stop the time that they have. */
  readonly guests: Map<number, () => void>;
  /** Takes back what would happen next by itself. */
  stopNext: () => void;
}

/** Why a request came to nothing: of the team, of the player himself, or of the one whom he has invited. */
export type TeamRefusal = 'gone' | 'full' | 'started' | 'inTeam' | 'notCaptain' | 'closed' | 'taken' | 'away';

/** How a team ended for a player: by his own will, by the captain's, or with the whole team. */
export type TeamEnd = 'left' | 'removed' | 'dissolved';

interface TeamRules {
  /** Members of a full team. */
  size: number;
  /** The maps for which made-up people found teams that this player can join. */
  maps(player: Player): readonly number[];
  /** Whether the player may fight on a map, as captain or member. */
  mayFight?(player: Player, mapId: number): boolean;
  /** Tells the player's team as it is now, or that it is gone. */
  changed(player: Player, team: Team | undefined, end?: TeamEnd): void;
  /** The captain sets off: the player is to enter the map. Without it teams stay open, and members come as they like. */
  started?(player: Player, team: Team): void;
  /** Somebody invites the player into a team, or the invitation no longer holds. */
  invited?(player: Player, team: Team): void;
  uninvited?(player: Player, team: Team): void;
  /** Members wait on a page that opens as they accept, so that everybody is asked, whatever his settings say. */
  hasPage?: true;
  /** Tells a captain who won't come. */
  declined?(captain: Player, guest: Player): void;
  /** Tells the player which teams look for members. */
  listed?(player: Player): void;
  refused(player: Player, why: TeamRefusal): void;
}

/** Seconds until a made-up player joins: when no real one could come, and when one could. */
const JOINS = 2;
const GIVES_WAY = 10;
/** Seconds until a made-up captain sets off, and until a made-up player comes who was invited. */
const SETS_OFF = 4;
const COMES = 3;
/** Seconds for which an invitation holds, and the seat with it. */
const INVITED = 60;
/** Seconds for which the seat of somebody is kept who has lost his connection: before a fight, and during one. */
const AWAY = 20;
const AWAY_FIGHTING = 300;
/** Seconds until the page of somebody who has come back stands. */
const STANDS = 2;
/** Seconds for which somebody who has looked at the teams hears of others. */
const LOOKS = 600;
/** Those who can be invited, and the teams for each map that made-up people have open. */
const PEOPLE = 24;
const OPEN = 2;
/** Each invitation opens a window for whoever is invited. */
const mayInvite = pace<Player>(PEOPLE, 60_000);

/**
 * The teams of one kind of dungeon. Seats are for real players: they wait for those who were invited, and made-up people,
 * who fill the others after a while, leave when somebody needs theirs.
 *
 *     const teams = new TeamBook({ size: 3, maps: openMaps, changed: tellTeam, started: tellStart, refused: tellRefusal });
 *     requests: { [id]: (player, mapId) => teams.found(player, whole(mapId)) }
 *     leave: (player) => teams.lost(player)
 */
export class TeamBook {
  private readonly shelf = onceFor((_realm: Realm) => ({
    teams: new Map<number, Team>(),
    lastId: 100,
    /** Who looks at the open teams, and until which second. */
    lookers: new Map<Player, number>(),
    isTelling: false,
  }));

  constructor(private readonly rules: TeamRules) {}

  // What players ask for

  /** Founds a team, which others join one by one. */
  found(player: Player, mapId: number): void {
    if (this.mayFound(player, mapId)) this.tell(this.add(player.realm, mapId, [memberOf(player, true)]));
  }

  join(player: Player, teamId: number): void {
    const team = this.shelf(player.realm).teams.get(teamId);
    const guests = [...(this.teamOf(player)?.guests.keys() ?? [])];
    if (!team) this.rules.refused(player, 'gone');
    else if (team.isGone) this.rules.refused(player, 'started');
    else if (!this.hasSeat(team, player)) this.rules.refused(player, 'full');
    else if (this.mayFound(player, team.mapId, team)) {
      for (const other of this.invitations(player)) this.withdraw(other, player);
      if (team.members.length >= this.rules.size) {
        const madeUp = team.members.findLastIndex(({ uid }) => !playerOf(team, uid));
        team.members.splice(madeUp, 1);
      }
      team.members.push(memberOf(player));
      this.tell(team);
      for (const uid of guests) this.askAlong(playerOf(team, uid)!, team);
    }
  }

  /** Somebody has followed an invitation whose own team ended with that: whom he had invited there is asked to come along. */
  private askAlong(guest: Player, team: Team): void {
    const mayCome = this.mayFight(guest, team.mapId) && this.hasSeat(team, guest);
    const isAsked = team.guests.has(guest.id) || !!this.refusalOf(team, guest);
    const captain = team.members.find(({ iscap }) => iscap);
    if (mayCome && !isAsked && !isBlocked(guest, captain?.uid ?? 0)) this.ask(guest, team);
  }

  /** Joins players who wait for company, or is the first to wait. */
  match(player: Player, mapId: number): void {
    const team = [...this.shelf(player.realm).teams.values()].find(
      (one) =>
        one.mapId === mapId &&
        this.hasSeat(one, player) &&
        playersOf(one).some((member) => !isBlocked(member, player.id) && !isBlocked(player, member.id)),
    );
    if (team) this.join(player, team.id);
    else this.found(player, mapId);
  }

  /** A full team at once, led by the player. */
  quick(player: Player, mapId: number): void {
    if (!this.mayFound(player, mapId)) return;
    const others = this.madeUp(player).slice(0, this.rules.size - 1);
    const team = this.add(player.realm, mapId, [memberOf(player, true), ...others]);
    team.isQuick = true;
    this.tell(team);
  }

  /** Whoever goes over to another team isn't told how this one ended for him. */
  leave(player: Player, end: TeamEnd | null = 'left'): void {
    const team = this.teamOf(player);
    if (!team) return;
    team.members = team.members.filter(({ uid }) => uid !== player.id);
    team.fighting = team.fighting.filter((one) => one !== player);
    if (!playersOf(team).length) this.dissolve(team);
    else if (team.isGone) this.comeBack(team);
    else this.tell(team);
    this.rules.changed(player, undefined, end ?? undefined);
  }

  /** The captain sends a member away. */
  remove(player: Player, uid: number): void {
    const team = this.teamOf(player);
    if (!team || !isCaptain(player, team)) {
      this.rules.refused(player, 'notCaptain');
      return;
    }
    if (uid === player.id || team.isGone || !team.members.some((one) => one.uid === uid)) return;
    const member = playerOf(team, uid);
    if (member) this.leave(member, 'removed');
    else {
      team.members = team.members.filter((one) => one.uid !== uid);
      this.tell(team);
    }
  }

  /** Invites somebody. A made-up player comes after some seconds. Answers whether the invitation is out. */
  invite(player: Player, uid: number): boolean {
    const team = this.teamOf(player);
    const guest = player.game.players.get(uid);
    const why = team ? this.refusalOf(team, guest) : 'gone';
    if (!team || why) {
      this.rules.refused(player, why ?? 'gone');
      return false;
    }
    if (!mayInvite(player, player.game.clock.now())) throw new BadRequest('nobody invites that fast');
    if (!guest) player.game.clock.after(COMES * 1000, () => this.seat(team, uid));
    // A blocked player isn't told that he is blocked.
    else if (isBlocked(guest, player.id)) return true;
    else if (this.comesUnasked(guest, team)) {
      this.join(guest, team.id);
      guest.notice('team_joined', player.name);
    } else this.ask(guest, team);
    return true;
  }

  /** Some have chosen to join whoever invites them. Nobody is called out of a fight. */
  private comesUnasked(guest: Player, team: Team): boolean {
    const mayCome = this.mayFight(guest, team.mapId) && this.hasSeat(team, guest);
    const isFree = !roomOf(guest) && !this.teamOf(guest);
    return !!settings.seen(guest).auto_agree && !this.rules.hasPage && mayCome && isFree;
  }

  private refusalOf(team: Team, guest: Player | undefined): TeamRefusal | undefined {
    if (team.isGone) return 'started';
    if (playersOf(team).length >= this.rules.size) return 'full';
    if (guest && !guest.session) return 'away';
    return guest && this.isTaken(guest) ? 'taken' : undefined;
  }

  /** A team asks a player to join. His seat is kept while the invitation holds. */
  ask(guest: Player, team: Team): void {
    team.guests.get(guest.id)?.();
    const stop = guest.game.clock.after(INVITED * 1000, () => this.withdraw(team, guest));
    team.guests.set(guest.id, stop);
    this.rules.invited?.(guest, team);
    this.goOn(team);
  }

  /** The player's team is for another map from now on. */
  turnTo(player: Player, mapId: number): void {
    const team = this.teamOf(player);
    if (!team || team.isGone || team.mapId === mapId) return;
    team.mapId = mapId;
    this.tell(team);
  }

  /** A player doesn't want to come. His seat is free for others, and the captain knows. */
  refuse(player: Player, teamId: number): void {
    const team = this.invitations(player).find(({ id }) => id === teamId);
    if (!team) return;
    this.withdraw(team, player);
    const captain = playersOf(team).find((one) => isCaptain(one, team));
    if (captain) this.rules.declined?.(captain, player);
  }

  /** The captain sets off with all members. */
  start(player: Player): void {
    const team = this.teamOf(player);
    if (!team) this.rules.refused(player, 'gone');
    else if (!isCaptain(player, team)) this.rules.refused(player, 'notCaptain');
    else if (!this.mayFight(player, team.mapId)) this.rules.refused(player, 'closed');
    else if (team.isGone) this.rules.refused(player, 'started');
    else this.setOff(team);
  }

  /** The fight is over for a member. Once it is for all, real players stay together, and can set off again. */
  back(player: Player): void {
    const team = this.teamOf(player);
    if (!team?.isGone) return;
    const players = playersOf(team);
    const isLed = players.some((one) => isCaptain(one, team));
    if (team.isQuick) this.leave(player);
    else if (!isLed && players.length === 1) this.leave(player, 'dissolved');
    else {
      team.fighting = team.fighting.filter((one) => one !== player);
      this.comeBack(team);
    }
  }

  /** A player has his connection again. He follows the others where they set off without him. */
  resume(player: Player): void {
    const team = this.teamOf(player);
    if (!team?.isGone || roomOf(player)) return;
    const isMissed = () => team.fighting.includes(player) && !roomOf(player) && this.isFighting(team);
    if (!isMissed()) this.back(player);
    else player.game.clock.after(STANDS * 1000, () => isMissed() && this.rules.started?.(player, team));
  }

  /** The fight doesn't wait for players who haven't entered the map. */
  private isFighting({ fighting, mapId }: Team): boolean {
    return fighting.some((one) => roomOf(one)?.map.mapId === mapId);
  }

  private comeBack(team: Team): void {
    if (!this.isFighting(team)) {
      const players = playersOf(team);
      team.isGone = false;
      // A made-up captain leaves.
      if (!players.some((one) => isCaptain(one, team)))
        team.members = team.members.filter(({ iscap }) => !iscap);
      for (const one of players) if (!one.session) this.lost(one);
    }
    this.tell(team);
  }

  /** A player's connection is gone. His seat is kept for a while. */
  lost(player: Player): void {
    const team = this.teamOf(player);
    if (!team) return;
    const patience = team.isGone && roomOf(player) ? AWAY_FIGHTING : AWAY;
    player.game.clock.after(patience * 1000, () => {
      if (!player.session && this.teamOf(player) === team) this.leave(player);
    });
  }

  // What there is

  teamOf(player: Player): Team | undefined {
    return [...this.shelf(player.realm).teams.values()].find(({ members }) =>
      members.some(({ uid }) => uid === player.id),
    );
  }

  /** Whom the player follows: the captain, or another player where the captain is made up. Without a team himself. */
  leaderOf(player: Player): Player {
    const team = this.teamOf(player);
    const players = team ? playersOf(team) : [];
    return players.find((one) => isCaptain(one, team!)) ?? players[0] ?? player;
  }

  /** The teams that have invited the player. */
  invitations(player: Player): Team[] {
    return [...this.shelf(player.realm).teams.values()].filter(({ guests }) => guests.has(player.id));
  }

  /** Tells of the invitations that still hold, to a client that has forgotten them. */
  tellInvitations(player: Player): void {
    for (const team of this.invitations(player)) this.rules.invited?.(player, team);
  }

  /** Tells the player which teams look for members, now and while he may still look at them. */
  show(player: Player): void {
    this.shelf(player.realm).lookers.set(player, player.game.clock.second() + LOOKS);
    this.rules.listed?.(player);
  }

  /** The player looks at them no longer. */
  hide(player: Player): void {
    this.shelf(player.realm).lookers.delete(player);
  }

  /** The teams that look for members: for one map, or for all. */
  open(player: Player, mapId?: number): Team[] {
    const { teams } = this.shelf(player.realm);
    const all = () => [...teams.values()].filter((team) => this.hasSeat(team, player));
    for (const map of this.rules.maps(player)) {
      if (mapId && map !== mapId) continue;
      for (let count = all().filter((team) => team.mapId === map).length; count < OPEN; count++) {
        const [captain] = this.madeUp(player);
        if (captain) this.add(player.realm, map, [{ ...captain, iscap: true }]);
      }
    }
    return all().filter((team) => !mapId || team.mapId === mapId);
  }

  /** A team as whoever could join it sees it, with its captain's name and power. */
  offer(team: Team) {
    const { name, cap } = team.members.find(({ iscap }) => iscap) ?? team.members[0];
    return { teamId: team.id, mapId: team.mapId, name, cap, num: this.taken(team) };
  }

  /** How many of its seats are taken for whoever wants one: made-up people give theirs up. */
  taken(team: Team): number {
    const isFull = playersOf(team).length >= this.rules.size;
    return isFull ? this.rules.size : Math.min(team.members.length, this.rules.size - 1);
  }

  /** Those who can be invited. */
  free(player: Player, fits = (_one: Person) => true): TeamMember[] {
    const busy = this.busy(player.realm);
    const mapId = this.teamOf(player)?.mapId;
    const mayCome = ({ id, role: one }: Person) =>
      one ? !this.isTaken(one) && (!mapId || this.mayFight(one, mapId)) : !busy.has(id);
    return whoCould(player, { count: PEOPLE, fits: (one) => mayCome(one) && fits(one) }).map((one) =>
      one.role ? memberOf(one.role) : companion(one.madeUp!, player),
    );
  }

  /** Made-up players who fight along, for the `company` of a room: those of the team, and others where there are to be more. */
  company(player: Player, count = 0): MadeUpPlayer[] {
    const members = this.teamOf(player)?.members ?? [];
    const isMember = ({ id }: MadeUpPlayer) => members.some(({ uid }) => uid === id);
    const team = madeUpPlayers(player.realm, PEOPLE).filter(isMember);
    const others = madeUpPlayers(player.realm, count + team.length).filter((one) => !isMember(one));
    return [...team, ...others.slice(0, Math.max(0, count - team.length))];
  }

  // How a team goes on

  private add(realm: Realm, mapId: number, members: TeamMember[]): Team {
    const shelf = this.shelf(realm);
    const team: Team = {
      id: ++shelf.lastId,
      mapId,
      realm,
      members,
      isGone: false,
      fighting: [],
      isQuick: false,
      guests: new Map(),
      stopNext: () => {},
    };
    shelf.teams.set(team.id, team);
    return team;
  }

  /** A team has changed: all of it hear so, it has a captain, and goes on. */
  private tell(team: Team): void {
    const players = playersOf(team);
    if (!team.members.some(({ iscap }) => iscap)) {
      for (const one of team.members) one.iscap = one.uid === players[0]?.id;
      // Invitations have the captain's name.
      for (const uid of team.guests.keys()) this.rules.invited?.(playerOf(team, uid)!, team);
    }
    for (const player of players) this.rules.changed(player, team);
    if (players.length >= this.rules.size) this.withdrawAll(team);
    this.goOn(team);
    this.tellLookers(team.realm);
  }

  /** What a team does without anybody's request: made-up people join it, and one of them who leads it sets off. */
  private goOn(team: Team): void {
    team.stopNext();
    const [player] = playersOf(team);
    if (!player || team.isGone || team.isQuick) return;
    const { clock } = player.game;
    const isFull = team.members.length >= this.rules.size;
    const isLed = playersOf(team).some((one) => isCaptain(one, team));
    if (isFull && !isLed && this.rules.started)
      team.stopNext = clock.after(SETS_OFF * 1000, () => this.setOff(team));
    else if (team.members.length + team.guests.size < this.rules.size)
      team.stopNext = clock.after(this.patience(team, player) * 1000, () => {
        const [one] = this.madeUp(player);
        if (one) this.seat(team, one.uid);
      });
  }

  /** The first made-up player waits a little where real ones could come. */
  private patience(team: Team, player: Player): number {
    const hasCompany = team.members.some(({ uid }) => !playerOf(team, uid));
    const couldCome = ({ role: one }: Person) => !!one && !this.teamOf(one) && this.mayFight(one, team.mapId);
    return !hasCompany && whoCould(player, { count: 1, fits: couldCome, madeUp: [] }).length
      ? GIVES_WAY
      : JOINS;
  }

  /** A made-up player comes, if there is a seat that nobody else waits for. */
  private seat(team: Team, uid: number): void {
    const [player] = playersOf(team);
    const one = player && this.madeUp(player).find((free) => free.uid === uid);
    if (!one || team.isGone || team.members.length + team.guests.size >= this.rules.size) return;
    team.members.push(one);
    this.tell(team);
  }

  private setOff(team: Team): void {
    for (const player of playersOf(team)) {
      if (this.mayFight(player, team.mapId)) continue;
      this.rules.refused(player, 'closed');
      this.leave(player);
    }
    team.stopNext();
    team.isGone = true;
    team.fighting = playersOf(team);
    this.withdrawAll(team);
    for (const player of team.fighting) this.rules.started?.(player, team);
    this.tellLookers(team.realm);
  }

  private dissolve(team: Team): void {
    team.stopNext();
    this.withdrawAll(team);
    this.shelf(team.realm).teams.delete(team.id);
    this.tellLookers(team.realm);
  }

  private withdraw(team: Team, guest: Player): void {
    const stop = team.guests.get(guest.id);
    if (!stop) return;
    stop();
    team.guests.delete(guest.id);
    this.rules.uninvited?.(guest, team);
    this.goOn(team);
  }

  private withdrawAll(team: Team): void {
    for (const uid of [...team.guests.keys()]) this.withdraw(team, playerOf(team, uid)!);
  }

  /** Those who look at the open teams hear of all changes of a second at once. */
  private tellLookers(realm: Realm): void {
    const shelf = this.shelf(realm);
    if (shelf.isTelling || !this.rules.listed || !shelf.lookers.size) return;
    shelf.isTelling = true;
    realm.game.clock.after(1000, () => {
      shelf.isTelling = false;
      const now = realm.game.clock.second();
      for (const [player, until] of shelf.lookers) {
        if (now > until || !player.session) shelf.lookers.delete(player);
        else if (!this.teamOf(player)) this.rules.listed?.(player);
      }
    });
  }

  // Who may what

  private mayFight(player: Player, mapId: number): boolean {
    return this.rules.mayFight?.(player, mapId) ?? true;
  }

  /** For a team of his own, or for one that he joins. */
  private mayFound(player: Player, mapId: number, joined?: Team): boolean {
    const isCalled = !!joined?.guests.has(player.id) && !this.isTaken(player);
    const isBound = !!this.teamOf(player) && !isCalled;
    const why = isBound ? 'inTeam' : this.mayFight(player, mapId) ? undefined : 'closed';
    if (why) this.rules.refused(player, why);
    else this.leave(player, null);
    return !why;
  }

  /** Teams that never set off last: whoever was left there with made-up people alone is free for his friends. */
  private isTaken(player: Player): boolean {
    const team = this.teamOf(player);
    return !!team && (!!this.rules.started || playersOf(team).length > 1);
  }

  /** Whether a real player can join. Seats are kept for those who were invited. */
  private hasSeat(team: Team, player: Player): boolean {
    const kept = team.guests.has(player.id) ? 0 : team.guests.size;
    return !team.isGone && !team.isQuick && playersOf(team).length + kept < this.rules.size;
  }

  private busy(realm: Realm): Set<number> {
    const teams = [...this.shelf(realm).teams.values()];
    return new Set(teams.flatMap(({ members }) => members.map(({ uid }) => uid)));
  }

  private madeUp(player: Player): TeamMember[] {
    const busy = this.busy(player.realm);
    const free = madeUpPlayers(player.realm, PEOPLE).filter(({ id }) => !busy.has(id));
    return free.map((one) => companion(one, player));
  }
}

const playerOf = ({ realm }: Team, uid: number): Player | undefined => realm.game.players.get(uid);

const playersOf = (team: Team): Player[] => team.members.flatMap(({ uid }) => playerOf(team, uid) ?? []);

/** Whether the player leads the team. */
export const isCaptain = (player: Player, team: Team): boolean =>
  team.members.some(({ uid, iscap }) => uid === player.id && iscap);

function memberOf(player: Player, iscap = false): TeamMember {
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
    relife: rebirth(player)[1],
  };
}

/** A made-up player is about as strong as the one whom he accompanies. */
function companion({ id, name, sex, vip, strength }: MadeUpPlayer, player: Player): TeamMember {
  const cap = Math.ceil((attributesOf(player).cap ?? 0) * (0.5 + strength / 2));
  return { uid: id, name, sex, head: 1, hfrm: 1, vip, cap, relife: rebirth(player)[1], iscap: false };
}
