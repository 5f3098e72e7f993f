import { type Person, personOf, townsfolk } from '#core/chat/sample/people';
import type { Amount } from '#core/goods/enough';
import { seededRandom } from '#core/seededRandom';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { give } from '#server/core/bag';
import { openHours } from '#server/core/openHours';
import { ringAt } from '#server/core/ringAt';
import { leaveWord } from '#server/core/word';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { pace } from '#server/pace';
import {
  belongsTo,
  callRelatives,
  familyOf,
  familyOfFolk,
  isKin,
  kin,
} from '../../../family/state/sample/families.ts';
import {
  type DragonKVo,
  type DragonMineVo,
  type FloorFamily,
  MineLog,
  type MineLogEntry,
  type MineNews,
  MineState,
} from '../protocol.ts';
import {
  floors,
  getValueFromConfig,
  holdingTime,
  hourly,
  isSuper,
  minesOf,
  mineTemplate,
  PROTECTIONS,
} from '../rules.ts';
import { count, scoreOf } from './scores.ts';

// Who holds the mines, and how they come and go. Made-up players live on whenever somebody looks.

const Tell = Incoming.DragonMsgProxy.dragonCraftInfo;
const HOUR = 3600;

/** What each relative on a floor adds to the income, and the most, in tenths of a percent. */
const [PER_RELATIVE, MOST_PROFIT] = [30, 300];
/** Made-up players look around every so many seconds, so many of them. */
const [STEP, BUSY] = [600, 3];
/** How many of the mines are held when the gates open, in percent. */
const EARLY = 55;
/** The great mines open for so many seconds at the end of each war. */
const LATE_HOURS = 2 * HOUR;
/** What an attack that fails takes from a mine's strength, and a raid. */
export const WEAR = { attack: 10, raid: 25 } as const;
const LOGGED = 20;

export const hours = openHours('mines', 'BATTLE_ACTIVITY_TIME');

export interface Holding {
  floor: number;
  index: number;
  uid: number;
  since: number;
  hp: number;
  ptype: number;
}

/** Names change, so both sides are kept by their ids. Older entries have only names. */
interface Logged extends MineLogEntry {
  uid?: number;
  by?: number;
}

const book = slice('dragonMines', () => ({
  /** Beginning and end of the war that runs, or has run last, and up to when it is lived through. */
  start: 0,
  end: 0,
  lived: 0,
  held: {} as Record<string, Holding>,
  /** What has befallen the mines of a family. */
  logs: {} as Record<string, Logged[]>,
}));

/** What a player has of the mines. */
export const miner = slice('miner', () => ({
  left: getValueFromConfig(1),
  bought: 0,
  status: [] as number[],
  income: {} as Record<number, number>,
  log: [] as Logged[],
  /** Whose image he fights, for which mine, and how. */
  fight: { floor: 0, index: 0, uid: 0, kind: 0, from: 0 },
}));

const keyOf = (floor: number, index: number) => `${floor}_${index}`;
const nowOf = ({ game }: Player) => game.clock.second();

export const holdingAt = ({ realm }: Player, floor: number, index: number): Holding | undefined =>
  book(realm).held[keyOf(floor, index)];

export const holdingOf = ({ realm, id }: Player): Holding | undefined =>
  Object.values(book(realm).held).find(({ uid }) => uid === id);

/** Whether there is war now. */
export const isWar = ({ game }: Player): boolean => !!hours.run(game);

/** The great mines have their own time. */
export function isClosed({ realm, game }: Player, template: UpgradeTemp): boolean {
  return isSuper(template) && game.clock.second() < book(realm).end - LATE_HOURS;
}

// The family on a floor

const isSameFamily = (player: Player, one: number, other: number): boolean => {
  const role = player.game.players.get(one);
  const family = role ? kin(role).family : (familyOfFolk(player.realm, one)?.id ?? '');
  return !!family && belongsTo(player.realm, family, other);
};

/** Whoever of somebody's family holds a mine on a floor, with what they add to each other's income. */
function familyOn(player: Player, floor: number, uid = player.id): FloorFamily {
  const relatives = Object.values(book(player.realm).held).filter(
    (one) => one.floor === floor && (one.uid === uid || isSameFamily(player, uid, one.uid)),
  );
  return { fcount: relatives.length, fprofit: Math.min(relatives.length * PER_RELATIVE, MOST_PROFIT) };
}

// Income

/** What a mine has brought since a second, all goods of an hour in their order. */
function yields(player: Player, { floor, index, uid }: Holding, seconds: number): Amount[] {
  const bonus = 1 + familyOn(player, floor, uid).fprofit / 1000;
  return hourly(mineTemplate(floor, index)?.qua).map(({ tid, count }) => ({
    tid,
    count: Math.floor((count * bonus * Math.max(seconds, 0)) / HOUR),
  }));
}

const isScore = ({ tid }: Amount) => tid === StaticData.DRAGON_JF;
const scoreIn = (amounts: readonly Amount[]) => amounts.find(isScore)?.count ?? 0;

const endOf = ({ since }: Holding, { end }: { end: number }) => Math.min(since + holdingTime(), end);

/** What the player's mine has brought so far. It is paid as the holding ends. */
function pending(player: Player): Amount[] {
  const own = holdingOf(player);
  if (!own) return [];
  return yields(player, own, Math.min(nowOf(player), endOf(own, book(player.realm))) - own.since);
}

export const pendingScore = (player: Player): number => scoreIn(pending(player));
export const dayScore = (player: Player): number => scoreOf(player, 'days') + pendingScore(player);

/** Pays out what a mine has brought, or a share of what it brings in an hour. */
export function earn(player: Player, amounts: readonly Amount[], show = true): void {
  const { income } = miner(player);
  const won = amounts.filter(({ count }) => count > 0);
  for (const one of won) income[one.tid] = (income[one.tid] ?? 0) + one.count;
  count(player, scoreIn(won));
  const goods = won.filter((amount) => !isScore(amount));
  if (goods.length) give(player, goods, { show });
}

/** What is carried off from somebody's mine: so many minutes of its income. */
export const spoils = (player: Player, at: Holding, minutes: number): Amount[] =>
  yields(player, at, minutes * 60);

// What has happened

export function note(
  player: Player,
  type: number,
  { floor, index }: Pick<Holding, 'floor' | 'index'>,
  by?: number,
): void {
  const entry = { type, time: nowOf(player), floor, index, uid: player.id, by };
  miner(player).log = [entry, ...miner(player).log].slice(0, LOGGED);
  const family = familyOf(player)?.id;
  if (!family) return;
  const { logs } = book(player.realm);
  logs[family] = [entry, ...(logs[family] ?? [])].slice(0, LOGGED);
}

const nameOf = (player: Player, uid = 0): string | undefined => personOf(player, uid)?.name;

const read = (player: Player, log: readonly Logged[] = []): MineLogEntry[] =>
  log.map(({ uid, by, ...entry }) => ({
    ...entry,
    name: nameOf(player, uid) ?? entry.name,
    foe: nameOf(player, by) ?? entry.foe,
  }));

export const ownLog = (player: Player): MineLogEntry[] => read(player, miner(player).log);

export const familyLog = (player: Player): MineLogEntry[] =>
  read(player, book(player.realm).logs[familyOf(player)?.id ?? '']);

// Taking and losing

/** Somebody no longer holds a mine: a player is paid for the time. */
export function release(
  player: Player,
  at: Holding,
  until = nowOf(player),
  type: number = MineLog.ENDED,
  by = 0,
): void {
  const { realm, game } = player;
  const holder = game.players.get(at.uid);
  if (holder) {
    const seconds = Math.min(until, endOf(at, book(realm))) - at.since;
    earn(holder, yields(holder, at, seconds));
    note(holder, type, at, by);
    if (type === MineLog.LOST && holder !== player)
      leaveWord(holder, 'mines_taken', nameOf(player, by) ?? '');
  }
  delete book(realm).held[keyOf(at.floor, at.index)];
  if (holder && holder !== player) tellOwn(holder);
}

/** A mine changes hands. Whoever takes it leaves his old one. */
export function seize(player: Player, floor: number, index: number, uid = player.id): void {
  const { realm } = player;
  const { held } = book(realm);
  const before = held[keyOf(floor, index)];
  if (before) release(player, before, nowOf(player), MineLog.LOST, uid);
  const old = Object.values(held).find((one) => one.uid === uid);
  if (old) release(player, old);
  held[keyOf(floor, index)] = { floor, index, uid, since: nowOf(player), hp: 100, ptype: 0 };
  if (uid === player.id) {
    note(player, MineLog.SEIZED, { floor, index }, before?.uid);
    awaitEnd(player);
  }
}

/** A mine wears off as it is fought for. Without any strength left nobody can hold it. */
export function wear(player: Player, at: Holding, by: number): void {
  at.hp = Math.max(at.hp - by, 0);
  if (!at.hp) release(player, at, nowOf(player), MineLog.LOST, player.id);
}

// The others

/** The strongest dig deepest. */
const homeOf = (place: number, people: number) => {
  const all = floors();
  return all[all.length - 1 - Math.floor((place * all.length) / people)];
};

function enter(player: Player, start: number, end: number): void {
  const { realm } = player;
  const rolls = seededRandom(start + realm.id);
  Object.assign(book(realm), { start, end, lived: start, held: {} });
  const people = townsfolk(realm);
  for (const [place, { id: uid }] of people.entries()) {
    const floor = homeOf(place, people.length);
    const free = freeMines(player, floor);
    if (!free.length || !rolls.chance(EARLY)) continue;
    const index = free[rolls.index(free.length)];
    // They didn't all come at the same minute.
    const since = start - rolls.index(holdingTime() / 2);
    book(realm).held[keyOf(floor, index)] = { floor, index, uid, since, hp: 100, ptype: 0 };
  }
}

const freeMines = (player: Player, floor: number): number[] =>
  minesOf(floor).flatMap((template, place) =>
    holdingAt(player, floor, place + 1) || isClosed(player, template) ? [] : place + 1,
  );

const strongerBy = (ptype: number) =>
  1 + (PROTECTIONS.find(({ type }) => type === ptype)?.stronger ?? 0) / 100;

/** Some of those without a mine take a free one, or try to take a player's. */
function stir(player: Player, second: number): void {
  const { realm } = player;
  const { held } = book(realm);
  const rolls = seededRandom(second + realm.id);
  const people = townsfolk(realm);
  const busy = new Set(Object.values(held).map(({ uid }) => uid));
  for (let turn = 0; turn < BUSY; turn++) {
    const place = rolls.index(people.length);
    const { id: uid } = people[place];
    if (busy.has(uid)) continue;
    busy.add(uid);
    const floor = homeOf(place, people.length);
    const prey = Object.values(held).find(
      (one) => one.floor === floor && player.game.players.get(one.uid) && !isSameFamily(player, uid, one.uid),
    );
    const free = freeMines(player, floor);
    if (prey && rolls.chance(30)) raidBy(player, prey, uid, rolls.between(0.7, 1.2));
    else if (free.length) {
      const index = free[rolls.index(free.length)];
      held[keyOf(floor, index)] = { floor, index, uid, since: second, hp: 100, ptype: 0 };
    }
  }
}

/** A made-up player comes for a player's mine. */
function raidBy(player: Player, at: Holding, uid: number, luck: number): void {
  const holder = player.game.players.get(at.uid);
  const attacker = personOf(player, uid);
  const defender = personOf(player, at.uid);
  if (!holder || !attacker || !defender) return;
  if (attacker.power * luck > defender.power * strongerBy(at.ptype)) seize(player, at.floor, at.index, uid);
  else {
    note(holder, MineLog.DEFENDED, at, uid);
    at.hp = Math.max(at.hp - WEAR.attack, WEAR.attack);
  }
}

/** Lets the mines live up to now: holdings end, others come and go, and a new war begins. */
export function liveOn(player: Player): void {
  passTime(player);
  const run = hours.run(player.game);
  if (!run || run.start === book(player.realm).start) return;
  enter(player, run.start, run.end);
  passTime(player);
}

function passTime(player: Player): void {
  const mines = book(player.realm);
  const now = nowOf(player);
  while (mines.lived + STEP <= Math.min(now, mines.end)) {
    mines.lived += STEP;
    endHoldings(player, mines.lived);
    stir(player, mines.lived);
  }
  endHoldings(player, now);
}

function endHoldings(player: Player, now: number): void {
  const mines = book(player.realm);
  for (const one of Object.values(mines.held)) {
    const end = endOf(one, mines);
    if (end <= now) release(player, one, end);
  }
}

/** A player is paid at the end, also if he only looks on. */
function awaitEnd(player: Player): void {
  const own = holdingOf(player);
  if (own) ringAt(player, 'a mine', endOf(own, book(player.realm)) + 1, () => look(player));
}

/** Brings a player up to date. */
export function look(player: Player): void {
  liveOn(player);
  tellAll(player);
  awaitEnd(player);
}

/** Who has the screen of the mines open, and hears of all that happens there. */
export const watchers = new WeakSet<Player>();

export function tellWatchers({ realm, id }: Player): void {
  const online = realm.game.players.online(realm.id);
  for (const one of online) if (one.id !== id && watchers.has(one)) tellAll(one);
}

/** Nobody comes again and again. */
const mayCall = pace<Player>(1, 600_000);
const MOST_COME = 3;

/** Relatives whom the player calls to his floor read of it, and some made-up players come. */
export function call(player: Player): void {
  const own = holdingOf(player);
  if (!own || !familyOf(player)) player.notice(own ? 'dragoncraft52' : 'dragoncraft80');
  else if (!mayCall(player, player.game.clock.now())) player.notice('mines_called');
  else {
    const holders = Object.values(book(player.realm).held).map(({ uid }) => uid);
    const free = freeMines(player, own.floor).slice(0, MOST_COME);
    const coming = callRelatives(player, {
      words: 'Come to floor {} of the dragon mines!',
      place: String(own.floor),
    }).filter(({ id }) => !holders.includes(id));
    for (const [place, index] of free.entries())
      if (coming[place]) seize(player, own.floor, index, coming[place].id);
    player.notice('dragoncraft69');
  }
}

// What players are told

const seatOf = ({ id: userid, name, sex, card, power: cap }: Person): Partial<DragonKVo> => ({
  userid,
  name,
  sex,
  cap,
  head: card.head ?? 1,
  hfrm: card.hfrm ?? 1,
});

function familyOfPerson(player: Player, uid: number): Pick<DragonKVo, 'fid' | 'fname'> {
  const role = player.game.players.get(uid);
  const family = role ? familyOf(role) : familyOfFolk(player.realm, uid);
  return { fid: family?.id ?? '', fname: family?.name ?? '' };
}

function recordOf(player: Player, at: Holding): Partial<DragonKVo> {
  const { uid, since: owntime, ...mine } = at;
  const person = personOf(player, uid);
  return {
    ...mine,
    owntime,
    state: MineState.HELD,
    ...familyOn(player, at.floor, uid),
    ...(person && { ...seatOf(person), ...familyOfPerson(player, uid) }),
  };
}

function minesFor(player: Player): NonNullable<MineNews['mines']> {
  const all: NonNullable<MineNews['mines']> = {};
  for (const floor of floors()) {
    all[floor] = {};
    for (const [place, template] of minesOf(floor).entries()) {
      const index = place + 1;
      const at = holdingAt(player, floor, index);
      if (at) all[floor][index] = recordOf(player, at);
      else if (isClosed(player, template)) all[floor][index] = { floor, index, state: MineState.CLOSED };
    }
  }
  return all;
}

function ownOf(player: Player): Partial<DragonMineVo> {
  const own = holdingOf(player);
  const income = { ...miner(player).income };
  for (const { tid, count } of pending(player)) income[tid] = (income[tid] ?? 0) + count;
  return { ...(own && recordOf(player, own)), dayscore: dayScore(player), income };
}

export const countsOf = (player: Player): MineNews => {
  const { left, bought, status } = miner(player);
  return { buyc: left, remain: getValueFromConfig(2) - bought, status };
};

export const tell = (player: Player, news: MineNews): void => player.send(Tell, news);
export const tellOwn = (player: Player): void => tell(player, { own: ownOf(player), ...countsOf(player) });

/** All that the screen of the mines shows. */
export function tellAll(player: Player): void {
  const own = floors().map((floor) => [floor, familyOn(player, floor)] as const);
  const families = Object.fromEntries(own.filter(([, { fcount }]) => fcount > 0));
  const points = familyFloors(player);
  tell(player, {
    floors: families,
    mines: minesFor(player),
    own: ownOf(player),
    points,
    ...countsOf(player),
  });
}

export const isRelative = (player: Player, uid: number): boolean => uid === player.id || isKin(player, uid);

/** The floors on which the family digs. */
export const familyFloors = (player: Player): NonNullable<MineNews['points']> =>
  floors().flatMap((floor) => {
    const family = familyOn(player, floor);
    return family.fcount && familyOf(player) ? { floor, ...family } : [];
  });
