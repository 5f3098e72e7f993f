/*
 * Checks fights that begin shortly before midnight and end after it: they must still pay, and must
 * not use up a try of the new day. The clock is faked, and each test moves it between entering a
 * room and felling the foes there. `fightAt` puts the player into a map, and `win` needs that
 * room, so it has to run before `leaveRoom`.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { MapData } from '#content/define';
import { game as sample } from '#content/load';
import { DEVIL_MAP } from '#features/bosses/fudevil/rules';
import { CAVE_MAP, SPIRIT_MAP } from '#features/campaign/spirits/scene';
import { SWORD_MAP } from '#features/campaign/sword/scene';
import { TOWER_MAP } from '#features/campaign/tower/scene';
import { CP_COPY_MAP } from '#features/couple/copy/scene';
import { MOUSE_MAP } from '#features/mouse/rules';
import { SceneType } from '#scene/SceneType';
import type { MapRoom } from './core/mapRoom.ts';
import { enterRoom, leaveRoom, roomOf } from './core/rooms.ts';
import { GameServer } from './GameServer.ts';
import type { Player } from './Player.ts';

// Ten seconds before midnight at UTC+8: a move of 20 seconds crosses into the next day.
beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2027-03-01T23:59:50+08:00') });
});
afterEach(() => {
  vi.useRealTimers();
});

/** Enters the first map of such a kind that is open to the player now, among those from an id on. */
function fightAt(player: Player, type: number, from: number): MapData | undefined {
  // A kind of map without a row, or a row without `refusal`, counts as open.
  const row = player.game.contributions('rooms').find((rows) => rows[type])?.[type];
  const map = Object.values(sample.world.maps).find(
    (one) => one.type === type && one.mapId >= from && !row?.refusal?.(player, one),
  );
  if (map) enterRoom(player, map.mapId, 0, 0);
  return map;
}

/**
 * Strikes each foe for all the health it has left, then reads what the room noted for this player.
 * `Reflect.get` takes the fields by name, past the type checker.
 */
function win(player: Player): object | undefined {
  const room = roomOf(player) as MapRoom;
  const foes = Reflect.get(room, 'foes') as { id: number; attr: { lefthp: number } }[];
  for (const { id, attr } of foes) room.hit(player, id, 1, attr.lefthp);
  return (Reflect.get(room, 'results') as Map<Player, object>).get(player);
}

it.each([
  ['the gold mouse', MOUSE_MAP, 0, 8],
  ['devils that have broken out again', DEVIL_MAP, 73_000, 11],
])('pays for the second fight of %s as well when it outlasts the last midnight', (_what, type, from, day) => {
  // Two runs on servers of their own: one ends at 23:59:50, the other at 00:00:10. The map's id
  // goes along with the prize, so that the same fight is compared.
  const prizes = [0, 20].map((late) => {
    const game = new GameServer();
    const player = game.createRole(1, 'Wanderer', 1, { day, chapter: 400, vip: 15 });
    game.connect(game.players.issueKey(player), { send: () => {}, close: () => {} });
    fightAt(player, type, from);
    win(player);
    leaveRoom(player);
    const map = fightAt(player, type, from);
    game.clock.moveBy(1000 * late);
    const prize = win(player);
    game.stop();
    return [map?.mapId, prize];
  });
  expect(prizes[1]).toEqual(prizes[0]);
});

it.each([
  ['the raids', SceneType.ACTIVITY_TEAM, 'raids', 'cc'],
  ['the god spirits', SPIRIT_MAP, 'godSpirit', 'bigAwardCount'],
  ['the dark cave', CAVE_MAP, 'darkCave', 'bigAwardCount'],
  ['the sword tower', SWORD_MAP, 'sword', 'count'],
  ['the beast towers', TOWER_MAP, 'beastTowers', 'mc1_1'],
  ['the devils', DEVIL_MAP, 'devils', 'used'],
  ['the bridge of couples', CP_COPY_MAP, 'coupleCopy', 'left'],
])('takes no try of the new day for a fight of %s that began the day before', (_what, type, name, field) => {
  const game = new GameServer();
  const player = game.createRole(1, 'Wanderer', 1, { day: 3, chapter: 150, vip: 5, married: 2 });
  game.connect(game.players.issueKey(player), { send: () => {}, close: () => {} });
  // A field that has not been written yet counts as 0.
  const count = () => (player.record.slices[name] as Record<string, number>)[field] ?? 0;
  const fight = (late: number) => {
    const before = count();
    fightAt(player, type, 0);
    game.clock.moveBy(1000 * late);
    win(player);
    leaveRoom(player);
    // Some fields count tries used and others tries left, so only the size of the change matters.
    return Math.abs(before - count());
  };
  // The order matters, as both fights share one clock: the first carries it to 00:00:10, and the
  // second then lies wholly in the new day and costs one try.
  expect([fight(20), fight(5)]).toEqual([0, 1]);
  game.stop();
});
