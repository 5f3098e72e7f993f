import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type Amount, amountsOf } from '#core/goods/enough';
import { seededRandom } from '#core/seededRandom';
import { Incoming, Outgoing } from '#core/tables/messages';
import { TASK_KINDS } from '#core/tasks/kinds';
import { give } from './core/bag.ts';
import { Deed, deed } from './core/deed.ts';
import { mailBook } from './core/mailBook.ts';
import { keptTasks } from './core/taskBook.ts';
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
const HOUR = 3600_000;
/** `SEED=3` lets the player wander about first, and then finds what no deed leads to. So often each request is made. */
const { SEED } = process.env;
const STEPS = 10;
const WON = Incoming.GoodsMsgProxy.goodsWon;

/** Whether something was paid or fought for since this was set to `false`: then what it brings is no reward that waited. */
let isEarned = false;
const watcher = defineWorld({
  spent: () => {
    isEarned = true;
  },
  deeds: (_player, kind) => {
    isEarned ||= kind === Deed.BOSS;
  },
});

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2027-03-01T22:30:00+08:00') });
  for (const way of ['warn', 'error'] as const) vi.spyOn(console, way).mockReturnValue();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** What a request gives for nothing. */
function given(player: Player, { id, values }: Omit<Claim, 'goods'>): Amount[] {
  const send = vi.spyOn(player, 'send').mockReturnValue();
  isEarned = false;
  player.game.answer(player, id, values);
  const won = send.mock.calls.flatMap(([message, goods]) => (message === WON ? (goods as Amount[]) : []));
  send.mockRestore();
  return isEarned ? [] : amountsOf(won);
}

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
function valuesFor(player: Player, id: number): unknown[][] {
  const table = BOXES.get(id);
  const kinds = table && player.game.contributions(table).flatMap((claims) => Object.keys(claims));
  if (kinds) return kinds.flatMap((kind) => [0, ...COUNTS].map((box) => [Number(kind), box]));
  const request = player.game.contributions('requests').find((all) => Object.hasOwn(all, id))?.[id];
  const reads = `${request}`.includes('...') ? 2 : (request?.length ?? 1) - 1;
  const firsts = [0, ...COUNTS].map((first) => [first]);
  if (reads < 1) return [[]];
  if (reads < 2) return [...firsts, ...tasks(player).map((tid) => [tid])];
  const pairs = firsts.flatMap(([first]) => COUNTS.map((second) => [first, second]));
  pairs.push(
    ...tasks(player).flatMap((tid) => [
      [tid, 0],
      [0, tid],
    ]),
  );
  return [...pairs, ...COUNTS.map((last) => [0, 0, last])];
}

const tasks = (player: Player) => TASK_KINDS.flatMap(({ key }) => keptTasks(player, key));

/** All that can be claimed now, each once, however many requests lead to it. */
function claimsOf(player: Player): Claim[] {
  const ids = player.game.contributions('requests').flatMap((table) => Object.keys(table).map(Number));
  const found = ids.flatMap((id) =>
    valuesFor(player, id)
      .filter((values) => tryOut(player, () => given(player, { id, values })).length)
      .map((values) => ({ id, values })),
  );
  return tryOut(player, () => found.map((claim) => ({ ...claim, goods: given(player, claim) }))).filter(
    ({ goods }) => goods.length,
  );
}

/** What could be claimed before, and neither can be now nor lies in the mail. */
function lostOf(player: Player, claims: readonly Claim[], known: number): string[] {
  const mailed = new Map(
    amountsOf(
      mailBook(player)
        .mails.filter(({ eid }) => eid > known)
        .flatMap(({ goods }) => goods),
    ).map(({ tid, count }) => [tid, count]),
  );
  const gone = claims.filter((claim) => !tryOut(player, () => given(player, claim)).length);
  return gone.flatMap(({ id, values, goods }) => {
    const lacks = goods.some(({ tid, count }) => (mailed.get(tid) ?? 0) < count);
    for (const { tid, count } of goods) mailed.set(tid, (mailed.get(tid) ?? 0) - count);
    return lacks ? [`${nameOf(id)}(${values}): ${goods.map(({ tid, count }) => `${tid}x${count}`)}`] : [];
  });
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
    const values = valuesFor(player, id);
    game.answer(player, id, values[luck.index(values.length)]);
  }
  for (const { deliver } of sales) game.turns.run('an order', () => deliver(player, 0, 0));
}

const wanderer = { day: 14, chapter: 300, vip: 10, married: 40, pupil: 4, family: 1, sect: 1, shares: 9 };

/** What a player loses who has done a lot, and doesn't claim it by midnight, or within a month. */
function lossesOf(features: readonly WorldFeature[]): { claims: Claim[]; lost: string[][] } {
  const game = new GameServer({ features: [...features, watcher] });
  const player = game.createRole(1, 'Wanderer', 1, wanderer);
  const enter = () => game.connect(game.players.issueKey(player), { send: () => {}, close: () => {} });
  game.calendar.openDays(player.opened);
  enter();
  if (SEED) wander(player, Number(SEED));
  for (const kind of Object.values(Deed)) deed(player, kind, 300);
  // Some tasks bring nothing but a step towards a box.
  const steps = tasks(player).map((tid) => ({ id: Outgoing.TaskMsgProxy.taskComplete, values: [0, tid] }));
  for (const step of steps)
    if (!tryOut(player, () => given(player, step)).length) game.answer(player, step.id, step.values);
  const claims = claimsOf(player);
  const known = mailBook(player).lastId;
  game.moveBy(2 * HOUR);
  const atMidnight = lostOf(player, claims, known);
  game.left(player);
  game.moveBy(30 * 24 * HOUR);
  enter();
  const later = lostOf(player, claims, known);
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
