import { company, powerOfMadeUp } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { seededRandom } from '#core/seededRandom';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { BountyTemp } from '#core/tables/templates';
import { give } from '#server/core/bag';
import type { MadeUpPlayer } from '#server/core/madeUpPlayers';
import { heads, lastPowerOf, role } from '#server/core/records';
import { templates } from '#server/core/templates';
import { leaveWord } from '#server/core/word';
import { slice } from '#server/defineWorld';
import type { GameServer } from '#server/GameServer';
import { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { type Bounty, boardOpensOn, endOf, Kind, readLimits, State } from '../bounties.ts';

// The board of a realm at the sample server, and the people who keep it alive.

const { PayTaskMsgProxy: Tell } = Incoming;

/** What the server says of a bounty, by the numbers that the client has texts for. */
export const Said = {
  PUBLISHED: 1,
  TAKEN: 2,
  OWN: 3,
  NO_MORE_TO_PUBLISH: 4,
  NO_MORE_TO_TAKE: 5,
  TOO_POOR: 6,
  GONE: 7,
  LOST: 9,
  FULFILLED: 10,
  WITHDRAWN: 11,
  TOO_LATE: 13,
  HOLDS_ENOUGH: 16,
  TAKEN_BY_OTHERS: 17,
  ONE_OF_A_KIND: 18,
  TOO_FEW_CHALLENGES: 38,
} as const;
export type Said = (typeof Said)[keyof typeof Said];

/** What befalls bounties on players, which the house calls out to those whom it concerns. */
export const News = { PUBLISHED: 1, FULFILLED: 2, FAILED: 3, NEW_DAY: 4 } as const;

const LOOKS_EVERY = 5000;
/** Bounties that are always there to take. */
const OPEN = 8;
/**
 * Seconds after which a made-up player takes a bounty that a player has published: while others are there who could, and
 * when nobody is; and what he needs for it.
 */
const GIVES_WAY = 300;
const PATIENCE = 20;
const WORK = 40;
/** Bounties that nobody wants give way to others after so many seconds, and those that are over. */
const STALE = 1800;
/** Every so many is one of the house. */
const OF_THE_HOUSE = 4;
/** What a boss leaves to whoever had it beaten, for each jade of the price: as many as collecting them costs. */
const SPOILS = 1 / 3;

/** What all players of a realm share. */
const book = slice('bounties', () => ({ lastId: 0, tasks: [] as Bounty[] }));

/** What a player has done today. */
export const counts = slice('bountyCounts', () => ({
  taken: 0,
  published: 0,
  /** The bounty that he fights for, and since when. */
  fight: 0 as Bounty['id'],
  fightFrom: 0,
  /** The last announcement that he has read. */
  read: 0,
}));

export const tasksOf = (realm: Realm): Bounty[] => book(realm).tasks;

export const templateOf = ({ tid }: Bounty): BountyTemp => TemplateManager.getBoYoTempsById(tid)!;

export const isOpenFor = (player: Player): boolean => player.day >= (boardOpensOn() ?? Number.NaN);

// What players hear

export function say(player: Player | undefined, code: Said): void {
  player?.send(Tell.message1106, { code });
}

/** The whole board: a single record would not reach the list of a player's own. */
export function tellBoard(player: Player): void {
  const { canrec, canset } = readLimits();
  const { taken, published } = counts(player);
  const tasks = isOpenFor(player) ? tasksOf(player.realm) : [];
  const isFirst = ({ uid }: Bounty) => uid !== player.id && !!player.game.players.get(Number(uid));
  player.send(Tell.message1104, {
    i: tasks
      .filter(({ ruid }) => !ruid || ruid === player.id)
      .map((task) => (isFirst(task) ? { ...task, first: 1 as const } : task)),
    r: tasks.filter(({ uid }) => uid === player.id),
    bgc: canrec - taken,
    bsc: canset - published,
  });
}

export function tellAll(realm: Realm): void {
  for (const player of realm.game.players.online(realm.id)) if (isOpenFor(player)) tellBoard(player);
}

/** Who wants a player beaten, and who that is, hear how it goes. */
export function callOut({ game }: Realm, bt: number, { uid, name, rname, kuid, kname }: Bounty): void {
  for (const id of [uid, kuid]) {
    const player = game.players.get(Number(id));
    if (player?.session) player.send(Tell.message1105, { bt, rel: name, rec: rname, kname });
    else if (player) leaveNews(player, bt, { name, rname, kname });
  }
}

/** Whoever is away reads the same when he comes back. */
function leaveNews(player: Player, bt: number, { name = '', rname = '', kname = '' }: Partial<Bounty>): void {
  if (bt === News.PUBLISHED) leaveWord(player, 'paytask_chat01', name, kname);
  else leaveWord(player, bt === News.FULFILLED ? 'paytask_chat02' : 'paytask_chat03', rname, name, kname);
}

// What becomes of bounties

export function publish(realm: Realm, fields: Omit<Bounty, 'id' | 'lt'>): Bounty {
  const own = book(realm);
  const task = { ...fields, id: ++own.lastId, sc: 0, s: State.OPEN, lt: realm.game.clock.second() };
  own.tasks.push(task);
  return task;
}

export function remove(realm: Realm, task: Bounty): void {
  const tasks = tasksOf(realm);
  tasks.splice(tasks.indexOf(task), 1);
}

/** The work is done. Whoever has published the bounty gets what it was about. */
export function finish(realm: Realm, task: Bounty): void {
  const { mt, iid = 0, fj } = templateOf(task);
  const { c = 1, uid } = task;
  Object.assign(task, { s: State.DONE, sc: c });
  const publisher = realm.game.players.get(Number(uid));
  if (mt === Kind.FIGHT) callOut(realm, News.FULFILLED, task);
  if (!publisher) return;
  if (mt === Kind.COLLECT) give(publisher, { tid: iid, count: c }, { show: true });
  if (mt === Kind.ACT)
    give(publisher, { tid: StaticData.TID_GOODS_2, count: Math.round(SPOILS * fj * c) }, { show: true });
  if (mt !== Kind.FIGHT) leaveWord(publisher, 'paytask_tips10');
  tellBoard(publisher);
}

/** The names on the board are those of today. */
export function rename({ id, name, realm }: Player): void {
  for (const task of tasksOf(realm)) {
    if (task.uid === id) task.name = name;
    if (task.ruid === id) task.rname = name;
    if (task.kuid === id) task.kname = name;
  }
  tellAll(realm);
}

/** Somebody's time is over, and the bounty is there for others. */
function release(realm: Realm, task: Bounty): void {
  const taker = realm.game.players.get(Number(task.ruid));
  if (templateOf(task).mt === Kind.FIGHT) callOut(realm, News.FAILED, task);
  Object.assign(task, { ruid: undefined, rname: undefined, ct: undefined, sc: 0 });
  if (!taker) return;
  tellBoard(taker);
  leaveWord(taker, 'paytask_tips13');
}

// Made-up players who publish and take bounties

export function beginBounties(game: GameServer): void {
  game.clock.every(LOOKS_EVERY, () => {
    const players = game.players.online().filter(isOpenFor);
    for (const realm of new Set(players.map(({ realm }) => realm))) if (live(realm)) tellAll(realm);
  });
}

/** Lets time do its work. Answers whether the board looks different. */
export function live(realm: Realm): boolean {
  const isDue = book.seen(realm).tasks.some((task) => fateOf(realm, task));
  if (isDue) for (const task of [...tasksOf(realm)]) fateOf(realm, task)?.(task);
  return refill(realm) || isDue;
}

/** What time does to a bounty now, if anything. */
function fateOf(realm: Realm, task: Readonly<Bounty>): ((task: Bounty) => void) | undefined {
  const { uid, ruid, s, ct = 0, lt = 0 } = task;
  if (s === State.DONE) return undefined;
  const people = company(realm);
  const now = realm.game.clock.second();
  if (!s && people.some(({ id }) => id === ruid)) {
    if (now - ct < WORK) return undefined;
    return (task) => {
      finish(realm, task);
      task.s = State.REWARDED;
    };
  }
  if (!s && ruid) return now < endOf(task, templateOf(task)) ? undefined : (task) => release(realm, task);
  if (!s && realm.game.players.get(Number(uid))) {
    const couldTake = (player: Player) => player.id !== uid && isOpenFor(player);
    const isWanted = realm.game.players.online(realm.id).some(couldTake);
    if (now - lt < (isWanted ? GIVES_WAY : PATIENCE)) return undefined;
    const { id, name } = people[Number(task.id) % people.length];
    return (task) => Object.assign(task, { ruid: id, rname: name, ct: now });
  }
  return now - lt < STALE ? undefined : (task) => remove(realm, task);
}

/** Puts new bounties in the place of those that are taken. */
function refill(realm: Realm): boolean {
  const isOpen = ({ ruid, uid }: Pick<Bounty, 'ruid' | 'uid'>) =>
    !ruid && !realm.game.players.get(Number(uid));
  let lacks = OPEN - book.seen(realm).tasks.filter(isOpen).length;
  if (lacks <= 0) return false;
  const asker = realm.game.players.online(realm.id).find(isOpenFor);
  const all = Object.values(templates.bountyordertemp ?? {});
  const people = company(realm);
  let target: ReturnType<typeof someTarget> | undefined;
  for (; asker && lacks > 0; lacks--) {
    const next = book(realm).lastId + 1;
    const rolls = seededRandom(realm.id * 1000 + next);
    const temp = all[next % all.length];
    const publisher = people[rolls.index(people.length)];
    if (temp.mt === Kind.FIGHT) target ??= someTarget(people, asker);
    const c = Math.min(temp.maxc, temp.minc * (1 + rolls.index(3)));
    publish(realm, {
      tid: temp.tid,
      c,
      uid: 0,
      ...(next % OF_THE_HOUSE && seatOf(publisher)),
      ...(temp.mt === Kind.FIGHT && target),
    });
  }
  return true;
}

const seatOf = ({ id, name, sex, vip }: MadeUpPlayer) => ({ uid: id, name, sex, vip, head: 1, hfrm: 1 });

export function targetOf(one: Player | MadeUpPlayer, asker: Player) {
  const kcap = one instanceof Player ? lastPowerOf(one) : powerOfMadeUp(one, asker);
  return { kuid: one.id, kname: one.name, kcap };
}

/** Among equals either can win. */
const SURE_TO_WIN = 0.8;

/** The strongest one whom the player can beat; for beginners the weakest of all. */
function someTarget(people: readonly MadeUpPlayer[], asker: Player) {
  const cap = lastPowerOf(asker);
  const targets = people.map((one) => targetOf(one, asker)).sort((a, b) => b.kcap - a.kcap);
  return targets.find(({ kcap }) => kcap <= SURE_TO_WIN * cap) ?? targets.at(-1);
}

/** What the board shows of a player who publishes something. */
export function publisherOf(player: Player): Pick<Bounty, 'uid' | 'name' | 'sex' | 'head' | 'hfrm' | 'vip'> {
  const { currentHead: head, currentFrame: hfrm } = heads(player);
  return { uid: player.id, name: player.name, sex: player.sex, head, hfrm, vip: role(player).vipGrade };
}
