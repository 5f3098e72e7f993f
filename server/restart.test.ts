/*
 * Checks what a player keeps when the server goes down in the middle of something: the tries of a
 * fight under way, and the card of a victory not yet turned. Each test builds a world on a data
 * file, leaves the matter unfinished, and has `restart` open a second server on the same file. The
 * first test also needs a plain server, to measure how many tries each kind of fight allows.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { game as sample } from '#content/load';
import { mailBook } from './core/mailBook.ts';
import { enterRoom, leaveRoom } from './core/rooms.ts';
import { VictoryCards } from './core/victoryCards.ts';
import ground from './core/world.ts';
import { GameServer } from './GameServer.ts';
import type { Player } from './Player.ts';

/** Whoever may fight so often may do so all day. */
const MANY = 12;
const PRIZE = { tid: 300100001, count: 2 };

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2027-03-06T12:05:00+08:00') });
});
afterEach(() => {
  vi.useRealTimers();
});

const fighter = { day: 14, chapter: 300, vip: 10, family: 1, sect: 1 };

/**
 * Each call makes a new directory, so no test reads the world of another.
 */
const dataFile = () => join(mkdtempSync(join(tmpdir(), 'restart-')), 'world.jsonl');

const enter = (player: Player) =>
  player.game.connect(player.game.players.issueKey(player), { send: () => {}, close: () => {} });

/** The process is gone, and another one takes its place. */
function restart(game: GameServer, options: ConstructorParameters<typeof GameServer>[0]): GameServer {
  // Only the clock is stopped. The old game gets no `stop()`, as a process that is gone couldn't
  // have ended in good order.
  game.clock.stop();
  return new GameServer(options);
}

/** The player comes while everything is open. */
function comeToAll(player: Player): void {
  const { calendar } = player.game;
  calendar.openDays(player.opened);
  for (const windows of player.game.contributions('windows'))
    for (const [name, window] of Object.entries(windows(player.game)))
      if (!('days' in window)) calendar.openNow(name);
  enter(player);
}

/** Begins a fight on the first map of a kind that lets the player in. */
const begin = (player: Player, type: number) =>
  Object.values(sample.world.maps).some((map) => map.type === type && enterRoom(player, map.mapId, 0, 0));

/**
 * Counting uses the tries up. A result of `MANY` means that the loop gave up, not that 12 is the
 * limit.
 */
function fightsLeft(player: Player, type: number): number {
  let fights = 0;
  while (fights < MANY && begin(player, type)) {
    // The room has to be left before the next fight can be counted.
    leaveRoom(player);
    fights++;
  }
  return fights;
}

it('takes no try for a fight that ends because the server begins anew', () => {
  const options = { dataFile: dataFile() };
  const create = (game: GameServer, name: string) => game.createRole(1, name, 1, fighter);
  const usual = new GameServer();
  const player = create(usual, 'Usual');
  comeToAll(player);
  const all = usual.contributions('rooms').flatMap((rows) => Object.keys(rows).map(Number));
  const tries = all.map((type) => [type, fightsLeft(player, type)]);
  usual.stop();
  // Keeps counts from 1 to 11: at 0 the player doesn't get in, and at 12 no limit was found.
  const limited = tries.filter(([, count]) => count > 0 && count < MANY);
  // Without this the test would pass on an empty list.
  expect(limited.length).toBeGreaterThan(8);

  const before = new GameServer(options);
  // One role for each kind, so that no fight uses up or blocks another. Ids are kept because the
  // player objects belong to the old server.
  const ids = limited.map(([type]) => create(before, `Fighter ${type}`).id);
  for (const [index, [type]] of limited.entries()) {
    const one = before.players.get(ids[index])!;
    comeToAll(one);
    // The room is not left, so the fight is still going on when the server ends.
    begin(one, type);
  }
  const after = restart(before, options);
  const left = limited.map(([type], index) => {
    const one = after.players.get(ids[index])!;
    comeToAll(one);
    // A kind with 3 tries must still give 3, though one fight had begun.
    return [type, fightsLeft(one, type)];
  });
  after.stop();
  expect(left).toEqual(limited);
});

it('sends the card of a victory by mail when the server begins anew before it was turned', () => {
  const options = { dataFile: dataFile(), features: [ground] };
  const game = new GameServer(options);
  const { id } = game.createRole(1, 'Winner');
  enter(game.players.get(id)!);
  // The cards are dealt but never turned.
  const cards = new VictoryCards([PRIZE], () => {});
  game.turns.run('a victory', () => cards.deal(game.players.get(id)!));
  const later = restart(game, options);
  const player = later.players.get(id)!;
  // The second entry must not bring the prize again: exactly one is expected in the mail.
  for (let times = 0; times < 2; times++) enter(player);
  expect(mailBook(player).mails.flatMap(({ goods }) => goods)).toEqual([PRIZE]);
  later.clock.stop();
});
