/*
 * Kills a boss on one server, stops it, and starts a second one from the same data file to see
 * that the boss is still gone and is back an hour later. Whether its room lets the player in
 * stands for whether it is there. The messages sent to the player show whether the return was
 * announced.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Incoming } from '#core/tables/messages';
import { beastMap } from '#features/season/boss/scene';
import { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';
import type { StartAs } from '../startAs.ts';
import { unpackMessage } from '../wire.ts';
import type { MapRoom } from './mapRoom.ts';
import { enterRoom } from './rooms.ts';
import { templates } from './templates.ts';

const HOUR = 3600_000;
const RETURNS = Incoming.CampaignMsgProxy.bossRelive;

beforeEach(() => {
  // Set before any server is made, so that the kill and the new start share one frozen moment.
  vi.useFakeTimers({ now: new Date('2027-03-01T12:05:00+08:00') });
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * The list goes on filling after it is returned, so it also holds what is sent later.
 */
function enter(player: Player): [id: number, body?: unknown][] {
  const told: [number, unknown][] = [];
  const { game } = player;
  game.connect(game.players.issueKey(player), {
    send: (frame) => void told.push(unpackMessage(frame) as [number, unknown]),
    close: () => {},
  });
  return told;
}

/**
 * Looks up the row, counted from 0, only once the case runs.
 */
const mapOf = (table: 'turnupboss' | 'multiboss', index: number) => () =>
  Number(Object.values(templates[table] ?? {})[index].mapid);

it.each<[what: string, startAs: StartAs, map: () => number, isNews: boolean]>([
  ['a boss of the reborn', { day: 10, chapter: 100 }, mapOf('turnupboss', 2), true],
  ['a boss of tales', { day: 10, chapter: 200 }, mapOf('multiboss', 1), true],
  ["the season's beast", { day: 30, chapter: 100 }, () => beastMap(1), false],
])('%s that has fallen returns, though the server began anew meanwhile', (_what, startAs, map, isNews) => {
  const dataFile = join(mkdtempSync(join(tmpdir(), 'world-')), 'world.jsonl');
  const former = new GameServer({ dataFile });
  const { id } = former.createRole(1, 'Wanderer', 1, startAs);
  const inRoom = (game: GameServer, act: (room: MapRoom | undefined, player: Player) => void) =>
    game.turns.run('a fight', () => {
      const player = game.players.get(id)!;
      act(enterRoom(player, map(), 5, 5) as MapRoom | undefined, player);
    });
  enter(former.players.get(id)!);
  // One blow has to kill, or the first look would find the room open. Map 12 would give target
  // 121.
  inRoom(former, (room, player) => room?.hit(player, map() * 10 + 1, 1, 1e12));
  former.stop();

  const game = new GameServer({ dataFile });
  const told = enter(game.players.get(id)!);
  const isEmpty: boolean[] = [];
  const look = () => inRoom(game, (room) => void isEmpty.push(!room));
  look();
  game.moveBy(HOUR);
  look();
  game.stop();
  // Closed at first, open after the hour.
  expect([isEmpty, told.some(([message]) => message === RETURNS)]).toEqual([[true, false], isNews]);
});
