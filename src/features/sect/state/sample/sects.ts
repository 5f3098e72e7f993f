import { type Person, personOf, townsfolk } from '#core/chat/sample/people';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { refill } from '#core/time/refill';
import type { MadeUpPlayer } from '#server/core/madeUpPlayers';
import { tellAttributes } from '#server/core/records';
import { inTongueOf } from '#server/core/tongue';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { DUTIES, type ProvokeLog, type SectMember } from '../protocol.ts';
import { GIFTS, PURCHASES, prestigeTitle, SEAT_TRIES } from '../rules.ts';

const Tell = Incoming.MartialArtMsgProxy;

/** What a sect means to a player. */
export const disciple = slice('sect', () => ({
  /** 0 without a sect. */
  sect: 0,
  grade: 1,
  feats: 0,
  merit: 0,
  /** Today: the score, its boxes, provocations bought, each gift, and whether the salary is paid. */
  score: 0,
  boxes: 0,
  bought: 0,
  gifts: [] as number[],
  salary: 0 as 0 | 1,
  /** The day on which a made-up head has last given him spoils. */
  spoils: 0,
  tries: StaticData.MARTIALT_PROVOKE_MAX,
  since: 0,
  rivals: [] as { uid: number; lv: number }[],
  log: [] as ProvokeLog[],
  /** Fights for the head seat left. */
  seatTries: SEAT_TRIES,
  seatSince: 0,
  /** Whom the player fights now, in which kind of fight, and since when. */
  fight: { uid: 0, kind: 0, from: 0, lv: 0 },
}));

/** What the sects of a realm keep. */
export const registry = slice('sects', () => ({
  /** Offices and chosen disciples by sect. */
  duties: {} as Record<number, Record<number, number>>,
  elite: {} as Record<number, number[]>,
  /** The roles of each sect that were there last, the newest first. */
  roles: {} as Record<number, number[]>,
  /** The last contest for the head seats that was decided; the one that is fought, and the victories of roles in it. */
  decided: -1,
  contest: -1,
  wins: {} as Record<number, number>,
  /** What the roles of each sect have provoked together on one day. */
  day: 0,
  scores: {} as Record<number, number>,
  /** And what each of them alone. */
  players: {} as Record<number, number>,
  /** The sect that won the last war, the first second of its hours, the boxes that are left of it, and who has one. */
  winner: 0,
  war: 0,
  boxes: {} as Record<number, number>,
  given: {} as Record<number, Record<number, 1>>,
}));

/** The player's sect; 0 without one. */
export const sectOf = (player: Player): number => disciple.seen(player).sect;

/** The sect of a made-up player. */
export const sectOfFolk = ({ id }: Pick<MadeUpPlayer, 'id'>): number =>
  1 + (id % StaticData.MARTIALART_LIST.length);

const MOST_GRADE = MaxLevel.PRESTIGE_MAX_LEVELA;
/** They rise with the days of the server. */
const gradeOfFolk = ({ strength }: MadeUpPlayer, day: number) =>
  Math.min(MOST_GRADE, 1 + Math.floor(strength * (2 + Math.sqrt(day) * 2)));

export const gradeOf = ({ role, madeUp }: Person, { day }: Player): number =>
  role ? disciple.seen(role).grade : gradeOfFolk(madeUp!, day);

export const sectOfPerson = ({ role, madeUp }: Person): number => (role ? sectOf(role) : sectOfFolk(madeUp!));

/** Somebody's office in his sect; 0 without one. */
export function dutyOf(realm: Realm, sect: number, uid: number): number {
  const duties = registry.seen(realm).duties[sect] ?? {};
  return DUTIES.find((duty) => duties[duty] === uid) ?? 0;
}

/** Of a sect that many play, only those are listed who were there lately. */
const LISTED = 40;

/** The player is there, and so leads the list of his sect. */
export function enlist(player: Player): void {
  const { roles } = registry(player.realm);
  const sect = sectOf(player);
  if (sect)
    roles[sect] = [player.id, ...(roles[sect] ?? []).filter((id) => id !== player.id)].slice(0, LISTED);
}

/** The members of a sect, in the eyes of a player: his own unless told otherwise. */
export function membersOf(player: Player, sect = sectOf(player)): Person[] {
  const { roles, duties, elite } = registry(player.realm);
  const folk = townsfolk(player.realm).filter((one) => sectOfFolk(one) === sect);
  // However many come after them, these are seen.
  const always = [player.id, ...Object.values(duties[sect] ?? {}), ...(elite[sect] ?? [])];
  return [...new Set([...always, ...(roles[sect] ?? []), ...folk.map(({ id }) => id)])]
    .flatMap((id) => personOf(player, id) ?? [])
    .filter((one) => sectOfPerson(one) === sect);
}

export const fellowsOnline = (player: Player): Player[] =>
  player.game.players.online(player.realm.id).filter((one) => sectOf(one) === sectOf(player));

/** Those who are there, and those who were there lately: each hears what is said, now or later. */
export function fellowsPlayed(player: Player): Player[] {
  const lately = registry(player.realm).roles[sectOf(player)] ?? [];
  const listed = lately.flatMap((id) => player.game.players.get(id) ?? []);
  return [...new Set([...fellowsOnline(player), ...listed])];
}

/** A member as lists show him. */
export function memberOf(person: Person, asker: Player): SectMember & { fid: number } {
  const { id: uid, name, sex, vip, card, power: cap, body: b } = person;
  const [fid, fgrade] = [sectOfPerson(person), gradeOf(person, asker)];
  const fsname = inTongueOf(asker, prestigeTitle(fid, fgrade)?.name ?? '');
  return { uid, name, sex, vip, b, cap, fid, fgrade, fsname, head: card.head ?? 1, hfrm: card.hfrm ?? 1 };
}

// What the player hears

/** Tries that have come back meanwhile are there. */
export function refillTries(player: Player): void {
  const own = disciple(player);
  const now = player.game.clock.second();
  const { MARTIALT_PROVOKE_MAX: most, MARTIALT_PROVOKE_TIME: period } = StaticData;
  const tries = refill({ count: own.tries, most, since: own.since, period }, now);
  const seat = refill(
    { count: own.seatTries, most: SEAT_TRIES, since: own.seatSince, period: StaticData.MARTIALT_LEADER_TIME },
    now,
  );
  own.tries = tries.count;
  own.since = tries.since;
  own.seatTries = seat.count;
  own.seatSince = seat.since;
}

export function tellInfo(player: Player): void {
  refillTries(player);
  const own = disciple(player);
  player.send(Incoming.PlayerMsgProxy.initPlayerInfo, { fid: own.sect });
  player.send(Tell.martialtInfo, {
    fid: own.sect,
    fgrade: own.grade,
    feats: own.feats,
    fm: own.merit,
    score: own.score,
    boxv: own.boxes,
    foct: own.tries,
    foclt: own.since,
    fobct: PURCHASES - own.bought,
    duty_chall: own.seatTries,
    duty_time: own.seatSince,
  });
}

/** What lasts for today only. */
export function tellDay(player: Player): void {
  const { salary: dayfeat, gifts } = disciple(player);
  player.send(Tell.message31054, { dayfeat, gifts: GIFTS.map((_, index) => gifts[index] ?? 0) });
}

/** Feats that a new disciple brings along: enough to rise at once. */
const WELCOME = 40;

export function join(player: Player, sect: number): void {
  const own = disciple(player);
  if (own.sect) return;
  own.sect = sect;
  own.feats += WELCOME;
  enlist(player);
  for (const run of player.game.contributions('sected')) run(player);
  tellAttributes(player);
}

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Runs for whoever has just joined a sect. */
    sected?: (player: Player) => void;
  }
}
