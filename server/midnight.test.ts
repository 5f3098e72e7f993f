import { isDeepStrictEqual } from 'node:util';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { LEFT } from '#activities/sample';
import { game as sample } from '#content/load';
import { type Amount, amountsOf } from '#core/goods/enough';
import { reseed, seededRandom } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { TASK_KINDS } from '#core/tasks/kinds';
import { DAY_SECONDS } from '#core/time/dayStart';
import { Kind } from '#features/wars/fairyland/rules';
import { search } from '#features/wars/fairyland/sample/matches';
import { SceneType } from '#scene/SceneType';
import { give } from './core/bag.ts';
import { Deed, deed } from './core/deed.ts';
import { claimByMail, mailBook } from './core/mailBook.ts';
import { MapRoom } from './core/mapRoom.ts';
import { enterRoom, leaveRoom, roomOf } from './core/rooms.ts';
import { countDeed, keptTasks } from './core/taskBook.ts';
import { templates } from './core/templates.ts';
import type { WarRoom } from './core/warRoom.ts';
import ground from './core/world.ts';
import { defineWorld, slice, type WorldFeature } from './defineWorld.ts';
import { allFeatures } from './features.ts';
import { GameServer } from './GameServer.ts';
import type { Player } from './Player.ts';

/** A request that gave something for nothing. */
interface Claim {
  id: number;
  values: unknown[];
  goods: Amount[];
}

const COUNTS = [1, 2, 3, 4, 5, 6];
/** Requests for many boxes, and who knows of which kinds there are. */
const BOXES = new Map([
  [Outgoing.CommonMsgProxy.getBox, 'boxes'],
  [Outgoing.CommonMsgProxy.receiveStageBoxReward, 'stageBoxes'],
] as [number, 'boxes' | 'stageBoxes'][]);
/** Gifts for whoever comes in time, which nobody has earned. What lies in the mail is looked at by itself. */
const NOT_EARNED: readonly number[] = [
  Outgoing.ChatMsgProxy.sendOpenRedBag,
  Outgoing.WulinLeagueMsgProxy.sendYaoChiPlay,
  Outgoing.EmailMsgProxy.receiveEmailAnnex,
];
const HOUR = 3600_000;
/** `SEED=3` lets the player wander about first, and then finds what no deed leads to. So often each request is made. */
const { SEED } = process.env;
const STEPS = 10;
/** A fight that isn't won by then has no end of its own. */
const MOST_SECONDS = 30;
/** Operations that may follow each other, and what most of those that end a fight call a victory. */
const OPERATIONS = [...COUNTS, 7];
const TRIPLES = OPERATIONS.flatMap((first) =>
  OPERATIONS.flatMap((next) =>
    OPERATIONS.flatMap((last) => (first < next && next < last ? [[first, next, last]] : [])),
  ),
);
const WON = 1;
/** More than any task asks for. */
const PLENTY = 1e9;

/**
 * Whether something was paid for, fought for or drawn since this was set to `false`, or has failed: then what it brings is
 * no reward that waited. What draws bring that nobody has made differs from what they would have brought before.
 */
let isEarned = false;
const watcher = defineWorld({
  spent: () => {
    isEarned = true;
  },
  deeds: (_player, kind) => {
    isEarned ||= kind === Deed.BOSS || kind === Deed.DRAW;
  },
});

const fail = () => {
  isEarned = true;
};

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2027-03-01T09:05:00+08:00') });
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockImplementation(fail);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** What a request gives for nothing, whether it is shown or not. */
function given(player: Player, { id, values }: Omit<Claim, 'goods'>): Amount[] {
  const send = vi.spyOn(player, 'send').mockReturnValue();
  const { lastId } = mailBook(player);
  isEarned = false;
  claimByMail(player, () => player.game.answer(player, id, values));
  send.mockRestore();
  return isEarned ? [] : mailedSince(player, lastId);
}

function mailedSince(player: Player, lastId: number, letter?: string): Amount[] {
  const mails = mailBook(player).mails.filter(
    ({ eid, title }) => eid > lastId && (!letter || title === letter),
  );
  return amountsOf(mails.flatMap(({ goods }) => goods));
}

/** Draws that were earned are made when a run ends: a player and his twin then win the same. */
function sameLuck(): void {
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  reseed();
}

const enter = (player: Player) =>
  player.game.connect(player.game.players.issueKey(player), { send: () => {}, close: () => {} });

/** Does something and takes it back, as a turn that fails. */
function tryOut<Result>(player: Player, work: () => Result): Result {
  let result: Result | undefined;
  player.game.turns.run('a try', () => {
    result = work();
    throw new Error('taken back');
  });
  return result as Result;
}

/** Values that a client may send: small numbers, as many as a request reads, and the numbers of boxes and tasks. */
function valuesFor(player: Player, id: number, tids: readonly number[]): unknown[][] {
  const table = BOXES.get(id);
  const kinds = table && player.game.contributions(table).flatMap((claims) => Object.keys(claims));
  if (kinds) return kinds.flatMap((kind) => [0, ...COUNTS].map((box) => [Number(kind), box]));
  const request = player.game.contributions('requests').find((all) => Object.hasOwn(all, id))?.[id];
  const reads = `${request}`.includes('...') ? 2 : (request?.length ?? 1) - 1;
  const firsts = [0, ...COUNTS].map((first) => [first]);
  if (reads < 1) return [[]];
  if (reads < 2) return [...firsts, ...tids.map((tid) => [tid])];
  const pairs = firsts.flatMap(([first]) => COUNTS.map((second) => [first, second]));
  return [...pairs, ...COUNTS.map((last) => [0, 0, last]), ...tids.map((tid) => [0, tid])];
}

const tasks = (player: Player) => TASK_KINDS.flatMap(({ key }) => keptTasks(player, key));
/** One of each kind: a request that takes none of these takes no tasks. */
const someTasks = (player: Player) => TASK_KINDS.flatMap(({ key }) => keptTasks(player, key).slice(0, 1));

/** All that can be claimed now, each once, however many requests lead to it. */
function claimsOf(player: Player): Claim[] {
  const ids = player.game.contributions('requests').flatMap((table) => Object.keys(table).map(Number));
  const few = someTasks(player);
  const find = (id: number, all: unknown[][]) =>
    all.filter((values) => tryOut(player, () => given(player, { id, values })).length);
  const found = ids.flatMap((id) => {
    if (NOT_EARNED.includes(id)) return [];
    const some = find(id, valuesFor(player, id, few));
    const isForTasks = some.some((values) => few.includes(Number(values.at(-1))));
    const all = isForTasks ? find(id, valuesFor(player, id, tasks(player))) : some;
    return all.map((values) => ({ id, values }));
  });
  return tryOut(player, () => found.map((claim) => ({ ...claim, goods: given(player, claim) }))).filter(
    ({ goods }) => goods.length,
  );
}

/** A player like another one, who has claimed all that there was: what he is sent comes to everybody. */
function twinOf(player: Player, claims: readonly Claim[]): Player {
  const twin = player.game.createRole(1, 'Twin', 1, { day: player.day });
  // The time online is counted as somebody leaves.
  player.game.left(player);
  twin.restore(JSON.parse(player.text).slices);
  for (const one of [player, twin]) enter(one);
  for (const claim of claims) given(twin, claim);
  mailBook(twin).mails = [];
  return twin;
}

interface Letter {
  /** What it names. */
  from: string;
  goods: Map<number, number>;
}

/** The letters of what was left, as each feature writes its own: otherwise all that ends at once comes together. */
function lettersOf(player: Player): Letter[] {
  const letters: Letter[] = [];
  Object.defineProperty(player, 'due', { get: () => undefined, set: () => {} });
  const send = player.send.bind(player);
  player.send = (id: number, ...bodies: unknown[]) => {
    const sent = (id === Incoming.EmailMsgProxy.emailListUpdate2 ? bodies[0] : []) as { eid: number }[];
    const mails = mailBook(player).mails.filter(
      ({ eid, title }) => title === LEFT.title && sent.some((mail) => mail.eid === eid),
    );
    if (mails.length)
      letters.push({ from: `${mails[0].params}`, goods: countsOf(mails.flatMap(({ goods }) => goods)) });
    send(id as never, ...(bodies as never[]));
  };
  return letters;
}

const countsOf = (goods: Amount[]) => new Map(amountsOf(goods).map(({ tid, count }) => [tid, count]));

/** What a player was sent, and his twin wasn't: anything more would hide what is lost. */
function lettersBeside(letters: readonly Letter[], usual: readonly Letter[]): Letter[] {
  const others = [...usual];
  const beside = letters.flatMap((letter) => {
    const same = others.findIndex((other) => isDeepStrictEqual(other, letter));
    if (same >= 0) others.splice(same, 1);
    return same >= 0 ? [] : [{ ...letter, goods: new Map(letter.goods) }];
  });
  // Beside what he hasn't claimed, a letter may hold what both were sent.
  for (const { from, goods } of others)
    takeFrom(
      beside.filter((letter) => letter.from === from),
      [...goods].map(([tid, count]) => ({ tid, count })),
    );
  return beside;
}

/** Takes goods out of the letter that they fill best. Answers whether there is one that has them all. */
function takeFrom(letters: readonly Letter[], goods: readonly Amount[]): boolean {
  const rest = (letter: Letter) => goods.map(({ tid, count }) => (letter.goods.get(tid) ?? 0) - count);
  const fitting = letters.filter((one) => rest(one).every((count) => count >= 0));
  const [letter] = fitting.sort((a, b) => Math.max(...rest(a)) - Math.max(...rest(b)));
  for (const { tid, count } of letter ? goods : [])
    letter.goods.set(tid, (letter.goods.get(tid) ?? 0) - count);
  return !!letter;
}

const sumOf = (goods: readonly Amount[]) => goods.reduce((sum, { count }) => sum + count, 0);

/** What could be claimed before, and neither can be now nor lies in a letter. */
function lostOf(player: Player, claims: readonly Claim[], letters: readonly Letter[]): string[] {
  const gone = claims.filter((claim) => !tryOut(player, () => given(player, claim)).length);
  // Large ones fit into few letters, and each goes into the one that it fills best.
  const inOrder = gone.sort((a, b) => b.goods.length - a.goods.length || sumOf(b.goods) - sumOf(a.goods));
  return inOrder.flatMap(({ id, values, goods }) =>
    takeFrom(letters, goods)
      ? []
      : [`${nameOf(id)}(${values}): ${goods.map(({ tid, count }) => `${tid}x${count}`)}`],
  );
}

const nameOf = (id: number) =>
  Object.entries(Outgoing).flatMap(([proxy, messages]) =>
    Object.entries(messages).flatMap(([name, number]) => (number === id ? `${proxy}.${name}` : [])),
  )[0] ?? id;

/** Asks for whatever a client may, without a plan, and pays for all that is sold. */
function wander(player: Player, seed: number): void {
  const { game } = player;
  const luck = seededRandom(seed);
  const ids = game.contributions('requests').flatMap((table) => Object.keys(table).map(Number));
  const sales = game.contributions('sales').flatMap((table) => Object.values(table));
  for (let step = 0; step < STEPS * ids.length; step++) {
    const id = ids[luck.index(ids.length)];
    const values = valuesFor(player, id, someTasks(player));
    game.answer(player, id, values[luck.index(values.length)]);
  }
  for (const { deliver } of sales) game.turns.run('an order', () => deliver(player, 0, 0));
}

/** Opens all that has its hours, whatever the time. */
function openHours({ game }: Player): void {
  for (const windows of game.contributions('windows'))
    for (const [name, window] of Object.entries(windows(game)))
      if (!('days' in window)) game.calendar.openNow(name);
}

/** Wins a fight on each kind of map that the server runs, as far as it lets the player in, and a match of each kind. */
function winAll(player: Player): void {
  const { game } = player;
  const types = [...game.contributions('rooms'), ...game.contributions('wars')].flatMap(Object.keys);
  const fight = (type: string) => {
    const maps = Object.values(sample.world.maps).filter((map) => map.type === Number(type));
    if (maps.some(({ mapId }) => enterRoom(player, mapId, 0, 0))) win(player);
  };
  for (const type of types) fight(type);
  for (const kind of [Kind.BATTLE, ...game.contributions('matchKinds').flatMap(Object.keys)]) {
    search(player, Number(kind));
    game.moveBy(20_000);
    fight(String(SceneType.FAIRYLAND));
  }
}

interface Foe {
  id: number;
  attr: { lefthp?: number };
  /** Of a fighter who isn't a foe of the server. */
  life?: number;
}

/** Strikes down all who stand there, until it is won or its time is over. */
function win(player: Player): void {
  const { game } = player;
  const room = roomOf(player) as MapRoom | WarRoom;
  const foes = (): Foe[] =>
    room instanceof MapRoom ? Reflect.get(room, 'foes') : [...room.posts, ...room.warriors.values()];
  for (let second = 0; second < MOST_SECONDS && room.isFighting(player); second++) {
    for (const { id, attr, life = attr.lefthp ?? 0 } of foes())
      if (life > 0 && id !== player.id) room.hit(player, id, 1, life);
    game.moveBy(1000);
  }
  const endsAt: number = Reflect.get(room, 'endsAt');
  if (room.isFighting(player) && endsAt) game.moveBy(1000 * (endsAt - game.clock.second()) + 1000);
  leaveRoom(player);
  // Nobody wins faster than that.
  game.moveBy(5000);
}

/**
 * Wins the fights that clients reckon themselves: three requests of one kind begin, fight and win one. What leads to no map
 * was something else, and is taken back.
 */
function winAlone(player: Player): void {
  const { game } = player;
  for (const [id, request] of game.contributions('requests').flatMap(Object.entries)) {
    if (request.length < 3) continue;
    const before = JSON.parse(player.text).slices;
    const send = vi.spyOn(player, 'send');
    for (const [begin, fight, end] of TRIPLES) {
      for (const step of [begin, fight]) game.answer(player, Number(id), [step, WON]);
      game.moveBy(1000);
      game.answer(player, Number(id), [end, WON]);
    }
    const isFight = send.mock.calls.some(([message]) => message === Incoming.MapMsgProxy.mapEnterOver);
    send.mockRestore();
    if (!isFight) player.restore(before);
  }
}

/** Does what any task asks for: some features have types of their own. */
function doAll(player: Player): void {
  const types = Object.values(templates.tasktemp ?? {}).map(({ type }) => type);
  const kinds = [...new Set<number>([...Object.values(Deed), ...types])];
  for (const kind of kinds) deed(player, kind, 300);
  countDeed(player, kinds, PLENTY);
}

const wanderer = { day: 14, chapter: 300, vip: 10, married: 40, pupil: 4, family: 1, sect: 1, shares: 9 };

/** What a player loses who has done a lot, and doesn't claim it by midnight, or within a month. */
function lossesOf(features: readonly WorldFeature[]): { claims: Claim[]; lost: string[][] } {
  const game = new GameServer({ features: [...features, watcher] });
  vi.spyOn(game.turns, 'blame').mockImplementation(fail);
  const player = game.createRole(1, 'Wanderer', 1, wanderer);
  game.calendar.openDays(player.opened);
  enter(player);
  if (SEED) wander(player, Number(SEED));
  winAlone(player);
  openHours(player);
  winAll(player);
  doAll(player);
  // Some tasks bring nothing but a step towards a box.
  const steps = tasks(player).map((tid) => ({ id: Outgoing.TaskMsgProxy.taskComplete, values: [0, tid] }));
  for (const step of steps)
    if (!tryOut(player, () => given(player, step)).length) game.answer(player, step.id, step.values);
  openHours(player);
  const claims = claimsOf(player);
  const twin = twinOf(player, claims);
  const [letters, usual] = [player, twin].map(lettersOf);
  game.moveBy(1000 * (game.clock.today() + DAY_SECONDS) - game.clock.now() + HOUR / 2);
  const atMidnight = lostOf(player, claims, lettersBeside(letters, usual));
  for (const one of [player, twin]) game.left(one);
  game.moveBy(30 * 24 * HOUR);
  for (const one of [player, twin]) {
    sameLuck();
    enter(one);
  }
  const later = lostOf(player, claims, lettersBeside(letters, usual));
  game.stop();
  return { claims, lost: [atMidnight, later] };
}

it('leaves all that could be claimed before midnight to be claimed, or sends it by mail', {
  timeout: 400_000,
}, () => {
  const { claims, lost } = lossesOf(allFeatures);
  expect(claims.length).toBeGreaterThan(SEED ? 40 : 80);
  expect(lost).toEqual([[], []]);
});

const chest = slice('midnight_chest', () => ({ isFull: false }));

function open(player: Player): void {
  if (!chest(player).isFull) return;
  chest(player).isFull = false;
  give(player, { tid: 300100001, count: 1 }, { show: true });
}

const forgetful = defineWorld({
  requests: { 40001: open },
  deeds: (player, kind) => {
    if (kind === Deed.BOSS) chest(player).isFull = true;
  },
  newDay: (player) => {
    chest(player).isFull = false;
  },
});

it('finds a feature that forgets what was reached, unless it says until when that can be claimed', () => {
  const loss = ['40001(): 300100001x1'];
  expect(lossesOf([ground, forgetful]).lost).toEqual([loss, loss]);
  const careful = { ...forgetful, lapses: { chest: { claim: open } } };
  expect(lossesOf([ground, careful]).lost).toEqual([[], []]);
});
