import { Channel } from '#core/chat/channels';
import { type Person, personOf, speaker, townsfolk } from '#core/chat/sample/people';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Incoming } from '#core/tables/messages';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import type { MadeUpPlayer } from '#server/core/madeUpPlayers';
import { forgetTalk, tellLine } from '#server/core/news';
import { tellAttributes } from '#server/core/records';
import { inTongueOf } from '#server/core/tongue';
import { leaveWord } from '#server/core/word';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { pace } from '#server/pace';
import type { Realm } from '#server/Realm';
import { type Applicant, Log, type LogEntry, type Member, Office } from '../protocol.ts';
import { altarTemplate, gradeTemplate, priceOf, worthTo } from '../rules.ts';
import { emblemsOfGrade, WELFARE } from './templates.ts';

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Runs for whoever has just joined a family, or has none any more: then `former` is the one that he has left. */
    familied?: (player: Player, former?: string) => void;
    /** Runs after a member has given something to the family. */
    contributed?: (player: Player) => void;
  }
}

const Tell = Incoming.FamilyMsgProxy;

/** A family as the realm keeps it. Its members may be roles, or made-up people. */
export interface Family {
  id: string;
  name: string;
  grade: number;
  altar: number;
  /** What the treasury holds. */
  funds: number;
  badge: number;
  badges: Record<number, 1>;
  /** The day on which the emblem was last changed. */
  badgeDay: number;
  notice: string;
  logs: LogEntry[];
  /** Offices by the ids of the members. */
  offices: Record<number, number>;
  /** Seconds at which people have asked to join, by their ids. */
  requests: Record<number, number>;
  limitCap: number;
  autoPermit: number;
  renamed: number;
  noticed: number;
  /** What members have given in this week and in all, for the rankings. */
  week: number;
  total: number;
}

interface Beginning extends Partial<Family> {
  name: string;
  /** Whoever wants to join has to be as strong as the weakest members. */
  proud?: true;
}

/** Those that are there from the first day, and who belongs to them: people in the order of their strength. */
const FIRST: readonly Beginning[] = [
  { name: 'Nine Peaks', grade: 3, altar: 4, badge: 2, proud: true, notice: 'Up early, up high.' },
  { name: 'First Lantern', grade: 2, altar: 2, badge: 1, notice: 'There is soup. Come in.' },
  { name: 'Quiet River', grade: 2, altar: 1, badge: 7, notice: 'Nobody shouts here.' },
  { name: 'Iron Crane', grade: 1, altar: 1, badge: 3, notice: 'Feathers are for cushions!' },
  { name: 'Plum Gate', grade: 1, altar: 1, badge: 6, notice: '' },
];
const FREE = FIRST.length;
const DEALT = [0, 1, 2, 3, 4, FREE, 0, 1, 2, 3, FREE, FREE];

const LOG_ENTRIES = 20;
/** No treasury is larger. */
const MOST_FUNDS = 999_999;
/** Of each day that somebody lives in the family, by strength. */
const gives = ({ strength }: MadeUpPlayer) => Math.round(40 + 80 * strength);

const registry = slice('families', () => ({
  lastId: 0,
  all: {} as Record<string, Family>,
  /** Up to which day of the server they have lived. */
  day: 1,
}));

/** What families mean to a player. */
export const kin = slice('kin', () => ({
  family: '',
  joined: 0,
  left: 0,
  /** Families left today. */
  exits: 0,
  /** Contribution to spend, and what this week has brought. */
  offer: 0,
  week: 0,
  /** Weekly rewards that are claimed, a bit each. */
  claimed: 0,
  /** What today's welfare has brought. */
  welfare: 0,
  /** How often today each gift was made, and recruits were sought. */
  gifts: [] as number[],
  recruits: 0,
  skills: {} as Record<number, number>,
  /** The last week of the server that the player has seen. */
  weeks: 0,
  /** The second of the last log-out. */
  seen: 0,
  /** The week in which he last changed his family, and the one that he had until then. */
  moved: 0,
  former: '',
}));

/** All families of a realm, by their ids. */
export function familiesOf(realm: Realm): Record<string, Family> {
  const book = registry(realm);
  if (!book.lastId) settle(realm);
  return book.all;
}

function settle(realm: Realm): void {
  const people = townsfolk(realm);
  for (const [index, { proud, ...begins }] of FIRST.entries()) {
    const members = people.filter((_, place) => DEALT[place % DEALT.length] === index);
    const family = found(realm, begins);
    for (const [place, { id }] of members.entries())
      family.offices[id] = place ? (place < 3 ? Office.DEPUTY : Office.MEMBER) : Office.LEADER;
    if (proud) family.limitCap = 1;
    family.week = family.total = members.reduce((sum, one) => sum + gives(one), 0);
  }
}

/** A new family without members. */
export function found(realm: Realm, begins: Partial<Family> & { name: string }): Family {
  const book = registry(realm);
  const id = `${realm.id}-${++book.lastId}`;
  const grade = begins.grade ?? 1;
  const badges = Object.fromEntries([...emblemsOfGrade(grade), begins.badge ?? 1].map((one) => [one, 1]));
  const none = { badgeDay: 0, logs: [], offices: {}, requests: {}, limitCap: 0, renamed: 0, noticed: 0 };
  const fresh = { altar: 1, funds: 0, badge: 1, notice: '', autoPermit: 0, week: 0, total: 0 };
  const family = structuredClone({ ...none, ...fresh, ...begins, id, grade, badges }) as Family;
  book.all[id] = family;
  return family;
}

export const familyOf = (player: Player): Family | undefined => {
  const { family } = kin.seen(player);
  return family ? familiesOf(player.realm)[family] : undefined;
};

/** The family of a made-up player. */
export const familyOfFolk = (realm: Realm, uid: number): Family | undefined =>
  Object.values(familiesOf(realm)).find(({ offices }) => uid in offices);

/** Whether somebody, played or not, belongs to a family. */
export const belongsTo = (realm: Realm, family: string, uid: number): boolean =>
  uid in (familiesOf(realm)[family]?.offices ?? {});

/** Whether somebody belongs to the player's own family. */
export const isKin = (player: Player, uid: number): boolean =>
  belongsTo(player.realm, kin(player).family, uid);

export const isMember = (player: Player): boolean => !!kin.seen(player).family;
export const officeOf = (player: Player): number => familyOf(player)?.offices[player.id] ?? Office.MEMBER;
/** May act for the family. */
export const isOfficer = (player: Player): boolean => officeOf(player) >= Office.DEPUTY;

export type Relative = Person & { office: number; family: string };

/** The members of a family, in the eyes of a player: his own unless told otherwise. */
export function membersOf(player: Player, family = familyOf(player)): Relative[] {
  return Object.entries(family?.offices ?? {}).flatMap(([id, office]) => {
    const person = personOf(player, Number(id));
    // No copy: power is reckoned only when it is asked for.
    return person ? [Object.assign(person, { office, family: family!.id })] : [];
  });
}

/** Members who are there now, among them the player: of his own family unless told otherwise. */
export const relativesOnline = (player: Player, family = kin.seen(player).family): Player[] =>
  player.game.players.online(player.realm.id).filter((one) => kin.seen(one).family === family);

/** Members whom somebody plays, there or not: each hears what is said, now or later. */
export const relativesPlayed = (player: Player): Player[] =>
  Object.keys(familyOf(player)?.offices ?? {}).flatMap((id) => player.game.players.get(Number(id)) ?? []);

/** The fighting power of all members together. */
export const forceOf = (player: Player, family = familyOf(player)): number =>
  membersOf(player, family).reduce((sum, { power }) => sum + power, 0);

/** Up to two hours each day a made-up player is there; who it is changes with the hours. */
function isAround({ id }: MadeUpPlayer, second: number): boolean {
  return (id * 7 + Math.floor(second / 3600)) % 3 !== 0;
}

/** The second at which somebody was last seen; now for whoever is there. */
function lastSeen({ role, madeUp }: Pick<Person, 'role' | 'madeUp'>, second: number): number {
  if (role) return role.session ? second : kin.seen(role).seen || role.record.created;
  if (!madeUp || isAround(madeUp, second)) return second;
  return Math.floor(second / 3600) * 3600 - (madeUp.id % 5) * 600;
}

/**
 * State that all of a family share, kept with the realm:
 *
 *     const ship = familySlice('ship', () => ({ grade: 0 }));
 *     ship(player).grade++;
 *     ship(player, rival.id).grade;
 *
 * Without a family it is a fresh one, which nobody keeps.
 */
export function familySlice<State extends object>(
  name: string,
  fresh: () => State,
): (player: Player, family?: string) => State {
  const all = slice(`family/${name}`, () => ({ of: {} as Record<string, State> }));
  return (player, family = kin(player).family) => {
    if (!family) return fresh();
    const { of } = all(player.realm);
    // It stays the same record, however often it is asked for.
    of[family] = Object.assign(of[family] ?? {}, { ...fresh(), ...of[family] });
    return of[family];
  };
}

export function log(family: Family, entry: LogEntry): void {
  family.logs.push(entry);
  family.logs.splice(0, family.logs.length - LOG_ENTRIES);
}

/** A gift to the family, which counts for the player, too: contribution to spend, the week's rewards, the treasury. */
export function contribute(player: Player, worth: number): void {
  const family = familyOf(player);
  if (!family) return;
  const amount = worthTo(family.grade, worth);
  const own = kin(player);
  own.offer += amount;
  own.week += amount;
  gather(family, amount);
  tellAltar(player);
  tellFamily(player);
  for (const one of relativesOnline(player)) if (one !== player) tellFunds(one, family);
  for (const run of player.game.contributions('contributed')) run(player);
}

function gather(family: Family, amount: number): void {
  family.funds = Math.min(family.funds + amount, MOST_FUNDS);
  family.week += amount;
  family.total += amount;
}

/** Raises a family, or its altar, if the treasury holds enough. */
export function raiseGrade(family: Family): boolean {
  const price = priceOf(gradeTemplate(family.grade));
  if (!gradeTemplate(family.grade + 1) || family.funds < price) return false;
  family.funds -= price;
  family.grade++;
  for (const emblem of emblemsOfGrade(family.grade)) family.badges[emblem] = 1;
  log(family, { type: Log.GRADE, grade: family.grade });
  return true;
}

export function raiseAltar(family: Family): boolean {
  const next = altarTemplate(family.altar + 1);
  if (!next || family.funds < priceOf(next)) return false;
  family.funds -= priceOf(next);
  family.altar++;
  log(family, { type: Log.ALTAR, grade: family.altar });
  return true;
}

/** The altar's grade that the treasury could pay for now. */
function reachable({ altar, funds }: Family): number {
  let grade = altar;
  let left = funds;
  for (let next = altarTemplate(grade + 1); next && priceOf(next) <= left; next = altarTemplate(grade + 1)) {
    left -= priceOf(next);
    grade++;
  }
  return grade;
}

/** Whether somebody is a role, there or not. */
export const isPlayed = (player: Player, id: number): boolean => !!player.game.players.get(id);

export const leaderOf = ({ offices }: Family): number =>
  Number(Object.keys(offices).find((id) => offices[Number(id)] === Office.LEADER) ?? 0);

/** Lets families live up to the player's day: members give, and made-up leaders raise what they can. */
export function liveOn(player: Player): void {
  const all = Object.values(familiesOf(player.realm));
  const book = registry(player.realm);
  const people = new Map(townsfolk(player.realm).map((one) => [one.id, one]));
  for (; book.day < player.day; book.day++) {
    for (const family of all) {
      const folk = Object.keys(family.offices).flatMap((id) => people.get(Number(id)) ?? []);
      for (const one of folk) gather(family, gives(one));
      if (isPlayed(player, leaderOf(family))) {
        replaceAbsent(player, family);
        continue;
      }
      // The altar is cheaper, and rises between the grades of the family.
      while (family.altar < 2 * family.grade && raiseAltar(family));
      raiseGrade(family);
    }
    if (book.day % WEEK_DAYS === 0) endWeek(player.realm, book.day / WEEK_DAYS);
  }
}

/** Members whom somebody plays, and who have been there within a week. */
function relativesLately(player: Player, family = familyOf(player)): Relative[] {
  const now = player.game.clock.second();
  const since = now - WEEK_DAYS * DAY_SECONDS;
  return membersOf(player, family).filter((one) => one.role && lastSeen(one, now) > since);
}

/**
 * A leader who hasn't come for a week changes places with the highest member who has: nobody else can raise anything.
 * Where no player comes, nobody minds.
 */
function replaceAbsent(player: Player, family: Family): void {
  const [heir] = relativesLately(player, family).sort((a, b) => b.office - a.office || b.power - a.power);
  const leader = membersOf(player, family).find(({ office }) => office === Office.LEADER);
  if (!heir?.role || !leader?.role || heir.office === Office.LEADER) return;
  family.offices[leader.id] = heir.office;
  family.offices[heir.id] = Office.LEADER;
  log(family, { type: Log.LEADER, name: heir.name });
  leaveWord(heir.role, 'family_leads', family.name);
  leaveWord(leader.role, 'family_succeeded', heir.name, family.name);
  tellAll(player, family);
}

/** The days of a server on which a week ends. */
export const WEEK_DAYS = 7;

/** The last second of the player's week. */
export const weekEndOf = (player: Player): number =>
  dayStart(player.opened) + WEEK_DAYS * weekOf(player) * DAY_SECONDS - 1;

/** The week of the server, from 1. */
export const weekOf = ({ day }: Player): number => Math.ceil(day / WEEK_DAYS);

interface WeekResult {
  place: number;
  score: number;
}

/** How families ended their weeks: members are paid when they come back, be it months later. */
export function weekResults(name: string) {
  const book = slice(`family/${name}_weeks`, () => ({
    weeks: {} as Record<number, Record<string, WeekResult>>,
  }));
  return {
    note(realm: Realm, week: number, results: Record<string, WeekResult>): void {
      book(realm).weeks[week] = results;
    },
    /** Of the family that the player had in a week that has ended. He may have been away, and been sent away since. */
    of(player: Player, week: number): Readonly<WeekResult> | undefined {
      const { family, moved, former } = kin.seen(player);
      return book.seen(player.realm).weeks[week]?.[week < moved ? former : family];
    },
  };
}

export const altarWeeks = weekResults('altar');

function endWeek(realm: Realm, week: number): void {
  const ranked = Object.values(familiesOf(realm)).sort((a, b) => b.week - a.week);
  const results = ranked.map(({ id, week: score }, index) => [id, { place: index + 1, score }]);
  altarWeeks.note(realm, week, Object.fromEntries(results));
  for (const family of ranked) family.week = 0;
}

/** Takes somebody in: a role, or a made-up player. */
export function admit(player: Player, family: Family, uid: number, office: number = Office.MEMBER): void {
  const person = personOf(player, uid);
  if (!person) return;
  for (const other of Object.values(familiesOf(player.realm))) {
    if (!(uid in other.requests)) continue;
    delete other.requests[uid];
    if (other !== family) tellOfficers(player, other);
  }
  family.offices[uid] = office;
  log(family, { type: Log.JOINED, name: person.name });
  const { role } = person;
  if (role) {
    noteFormer(role);
    Object.assign(kin(role), { family: family.id, joined: role.game.clock.second() });
    changed(role);
  }
  tellAll(player, family);
}

/** Somebody leaves, or is sent away. A family without a leader gets one. */
export function release(player: Player, family: Family, uid: number, type: number = Log.LEFT): void {
  const person = personOf(player, uid);
  delete family.offices[uid];
  if (person) log(family, { type, name: person.name });
  if (person?.role) {
    const now = player.game.clock.second();
    const own = kin(person.role);
    noteFormer(person.role);
    Object.assign(own, { family: '', left: now, exits: own.exits + 1 });
    forgetTalk(person.role, Channel.FAMILY);
    changed(person.role, family.id);
  }
  const heir = membersOf(player, family).sort((a, b) => b.office - a.office || b.power - a.power)[0];
  if (!heir) delete familiesOf(player.realm)[family.id];
  else if (!leaderOf(family)) {
    family.offices[heir.id] = Office.LEADER;
    log(family, { type: Log.LEADER, name: heir.name });
    if (heir.role) leaveWord(heir.role, 'family_leads', family.name);
  }
  tellAll(player, family);
}

/** Weeks that were over before still count for the family that he had then. */
function noteFormer(player: Player): void {
  const own = kin(player);
  const week = weekOf(player);
  if (own.moved < week) Object.assign(own, { moved: week, former: own.family });
}

function changed(player: Player, former?: string): void {
  for (const run of player.game.contributions('familied')) run(player, former);
  tellAttributes(player);
  tellFamily(player);
  tellAltar(player);
}

/** Tells all members who are there how the family stands, who belongs to it, and who would like to. */
export function tellAll(player: Player, family: Family): void {
  for (const one of player.game.players.online(player.realm.id)) {
    if (kin.seen(one).family !== family.id) continue;
    tellFamily(one);
    tellAltar(one);
    tellMembers(one);
    tellRequests(one);
  }
}

const face = ({ id: uid, name, sex, vip, card, power: cap }: Person) => ({
  uid,
  name,
  sex,
  vip,
  cap,
  head: card.head ?? 1,
  hfrm: card.hfrm ?? 1,
});

export function tellMembers(player: Player): void {
  const now = player.game.clock.second();
  const list: Member[] = membersOf(player).map((one) => {
    const lastOt = lastSeen(one, now);
    const days = Math.min(7, player.day);
    const week = one.role ? kin(one.role).week : gives(one.madeUp!) * days;
    // Whoever leaves now isn't there any more.
    const isOnline = one.role ? !!one.role.session : lastOt === now;
    return { ...face(one), jobType: one.office, isOnline, lastOt, week };
  });
  player.send(Tell.familyMemberListInfo, { list });
}

export function tellRequests(player: Player): void {
  const requests = isOfficer(player) ? (familyOf(player)?.requests ?? {}) : {};
  const list: Applicant[] = Object.entries(requests).flatMap(([id, applyTime]) => {
    const person = personOf(player, Number(id));
    return person ? [{ ...face(person), applyTime }] : [];
  });
  player.send(Tell.familyMemberAplly, { list });
}

/** Somebody else has asked a family, or waits for it no longer. */
export function tellOfficers({ game, realm }: Player, family: Family): void {
  for (const one of game.players.online(realm.id)) if (kin.seen(one).family === family.id) tellRequests(one);
}

/** The power that a family asks for, as the player sees it: the proud want people who could keep up with them. */
export function demandOf(player: Player, family: Family): number {
  if (family.limitCap !== 1) return family.limitCap;
  const powers = membersOf(player, family).map(({ power }) => power);
  return powers.sort((a, b) => a - b)[Math.floor(powers.length / 3)];
}

export function tellFamily(player: Player): void {
  const own = kin(player);
  const family = familyOf(player);
  const personal = {
    exitTime: own.left,
    dayExitCount: own.exits,
    trc: own.recruits,
    gifts: own.gifts,
    frgi: WELFARE.tid,
    frgr: { min: WELFARE.min, max: WELFARE.max },
    frgs: own.welfare ? 1 : 0,
    frgc: own.welfare,
  };
  if (!family) {
    const nothing = { isJoin: false, familyId: '', name: '', grade: 0, useBadge: 0, badges: {}, jobType: 0 };
    player.send(Tell.familyInfoUpdate, { ...nothing, membersNum: 0, joinMsgNum: 0, logs: [], ...personal });
    return;
  }
  const leader = personOf(player, leaderOf(family));
  const offices = Object.values(family.offices);
  player.send(Tell.familyInfoUpdate, {
    isJoin: true,
    familyId: family.id,
    name: family.name,
    grade: family.grade,
    funds: family.funds,
    useBadge: family.badge,
    badges: family.badges,
    notice: inTongueOf(player, family.notice),
    logs: family.logs,
    tcbc: family.badgeDay === player.game.clock.today() ? 1 : 0,
    jobType: officeOf(player),
    membersNum: membersOf(player).length,
    managerNum: offices.filter((office) => office === Office.DEPUTY).length,
    joinMsgNum: isOfficer(player) ? Object.keys(family.requests).length : 0,
    limitCap: demandOf(player, family),
    autoPermit: family.autoPermit,
    ltcTime: family.renamed,
    lcnTime: family.noticed,
    bossUid: leader?.id ?? 0,
    bossName: leader?.name ?? '',
    bossSex: leader?.sex ?? 0,
    bossHead: leader?.card.head ?? 1,
    bossHF: leader?.card.hfrm ?? 1,
    bossVip: leader?.vip ?? 0,
    ...personal,
  });
}

export function tellAltar(player: Player): void {
  const family = familyOf(player);
  const { offer: fc, week: wfc, claimed: status } = kin(player);
  player.send(Tell.familylarInfoUpdate, {
    fc,
    wfc,
    status,
    total_force: family ? forceOf(player, family) : 0,
    bg: family?.altar ?? 0,
    tg: family ? reachable(family) : 0,
  });
}

/** Whoever may raise family or altar waits for what others bring. */
function tellFunds(player: Player, family: Family): void {
  player.send(Tell.familyInfoUpdate, { funds: family.funds });
  player.send(Tell.familylarInfoUpdate, { tg: reachable(family) });
}

const freePlaces = ({ grade, offices }: Family): number =>
  Number(gradeTemplate(grade)?.p1 ?? 0) - Object.keys(offices).length;

/** Whether a family has a place. */
export const hasPlace = (family: Family): boolean => freePlaces(family) > 0;

/** So many places made-up people leave free: the friends of the members come later. */
const FOR_FRIENDS = 5;

/** Whether somebody whom nobody plays may ask for a place. */
export const hasPlaceToSpare = (family: Family): boolean => freePlaces(family) > FOR_FRIENDS;

export const mayRecruit = (player: Player): boolean =>
  officeOf(player) > Office.MEMBER && kin(player).recruits < MaxLevel.FAMILY_RECRUIT_MAX_COUNT;

/** People who belong to no family, and haven't asked this one yet. */
export function strangersTo(player: Player, family: Family): MadeUpPlayer[] {
  return townsfolk(player.realm).filter(
    ({ id }) => !familyOfFolk(player.realm, id) && !(id in family.requests),
  );
}

/**
 * Made-up people take back after a day what nobody has answered; players wait, as long as they come back within a week.
 * Answers whether there was anything.
 */
export function dropOldRequests(player: Player, { requests }: Family): boolean {
  const now = player.game.clock.second();
  const isOld = (id: number) => {
    const role = player.game.players.get(id);
    if (role) return lastSeen({ role }, now) < now - WEEK_DAYS * DAY_SECONDS;
    return requests[id] < now - DAY_SECONDS || !personOf(player, id);
  };
  const old = Object.keys(requests).map(Number).filter(isOld);
  for (const id of old) delete requests[id];
  return old.length > 0;
}

/** Where a member calls his family to. */
export interface Calling {
  /** What relatives read in their chat, in English; `{}` stands for the place. */
  words: string;
  place?: string;
}

/** Nobody reads the same call again and again. */
const mayCall = pace<Player>(5, 60_000);

/**
 * A member calls his family. Those who are there read it in their chat, and some made-up ones come: the answer is
 * who, about half of those around, the strongest first.
 */
export function callRelatives(player: Player, { words, place = '' }: Calling): MadeUpPlayer[] {
  const line = { ...speaker(player), op: Channel.FAMILY };
  const hearers = mayCall(player, player.game.clock.now()) ? relativesOnline(player) : [];
  for (const one of hearers)
    tellLine(player.realm, { ...line, text: inTongueOf(one, words.replace('{}', place)) }, [one]);
  const around = folkAround(player).sort((a, b) => b.strength - a.strength);
  return around.slice(0, Math.ceil(around.length / 2));
}

/** Made-up members, and who are there now. */
export function folkAround(player: Player): MadeUpPlayer[] {
  const now = player.game.clock.second();
  return membersOf(player).flatMap(({ madeUp }) => (madeUp && isAround(madeUp, now) ? [madeUp] : []));
}
