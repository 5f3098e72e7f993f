/*
 * Plays the client against the server of the test world and checks where a player ends up after a
 * lost page, a lost connection or a fight that has nothing left for him. The tests enter a map,
 * let time pass with advance, disturb something and look at the scene of the client, the room that
 * the server keeps, or both. A reload yields a new game object, which has to replace the old one.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import type { MapRoom } from '#server/core/mapRoom';
import { mapData } from '#server/core/maps';
import { role } from '#server/core/records';
import { enterRoom, maySweep, roomOf } from '#server/core/rooms';
import { startGame, type TestGame } from '#test/startGame';
import { MapMsgProxy } from './MapMsgProxy.ts';
import { chapterBossMapId, chapterMapId } from './mapIds.ts';
import type { MapSharedObiter } from './observers/MapSharedObiter.ts';

const MEETING = 9900;
const GARDEN = 37_001;

/** The life that the foes of the player's fight have left. */
const livesOf = ({ player }: TestGame) =>
  (roomOf(player) as unknown as { foes: { attr: { lefthp: number; maxhp: number } }[] }).foes.map(
    ({ attr }) => attr.lefthp,
  );

async function reloaded(game: TestGame, absent = 0): Promise<TestGame> {
  if (absent) {
    // The player has to be gone before the clock moves, so that the seconds count as his absence.
    App.socket.leave();
    game.world.game.moveBy(absent * 1000);
  }
  const next = await startGame({ reload: game });
  App.scene.enterWorld();
  await next.advance(4000);
  return next;
}

it('leads a new page back into the fight, which has its wounds', async () => {
  let game = await startGame({ startAs: { chapter: 60, day: 8 } });
  App.scene.enterWorld();
  await game.advance(500);
  App.scene.enter(MEETING);
  await game.advance(6000);
  const [before] = livesOf(game);
  expect(before).toBeGreaterThan(0);

  game = await reloaded(game);
  expect(App.scene.mapId).toBe(MEETING);
  // The foe may have been hit in the meantime, so its life can be lower, but it must not have
  // recovered.
  expect(livesOf(game)[0]).toBeLessThanOrEqual(before);
  expect(maySweep(game.player)).toBe(false);

  // After 120 seconds away the room is gone: he arrives on the map of his chapter, and may sweep
  // again.
  game = await reloaded(game, 120);
  expect(App.scene.mapId).toBe(chapterMapId(role(game.player).chapter));
  expect([roomOf(game.player), maySweep(game.player)]).toEqual([undefined, true]);
});

/** The player is on a map on which his friend may join him. */
async function meet() {
  const game = await startGame({ startAs: { chapter: 60, day: 8 } });
  const friend = await game.friend();
  App.scene.enterWorld();
  await game.advance(500);
  App.scene.enter(MEETING);
  await game.advance(3000);
  return { game, friend };
}

it('shows friends who come back after a lost connection, and none who have gone meanwhile', async () => {
  const { game, friend } = await meet();
  const sees = async () => {
    await game.advance(1500);
    return friend.player.id in (App.scene.scene!.obiter as MapSharedObiter).roleDict;
  };
  const seen: boolean[] = [];
  // The second round shows that a friend who has left and come back is seen like a new one.
  for (let time = 0; time < 2; time++) {
    enterRoom(friend.player, MEETING, 5, 5);
    seen.push(await sees());
    friend.leave();
    seen.push(await sees());
    friend.enter();
  }
  enterRoom(friend.player, MEETING, 5, 5);
  await game.loseConnection();
  seen.push(await sees());
  // He leaves while the player has no connection, so the news of it can't reach the client at that
  // moment; the list of roles has to be right after the return all the same.
  await game.loseConnection(() => friend.leave());
  seen.push(await sees());
  expect(seen).toEqual([true, false, true, false, true, false]);
});

it('lets a player stand up who was without connection when his time on the ground was over', async () => {
  const { game, friend } = await meet();
  // The fight goes on for him.
  enterRoom(friend.player, MEETING, 5, 5);
  const { fighters, foes } = roomOf(game.player) as unknown as {
    fighters: Map<number, { life: number }>;
    foes: { attr: { lefthp: number } }[];
  };
  // With this much life the foes outlast the wait, however hard the friend strikes.
  for (const { attr } of foes) attr.lefthp = Number.MAX_SAFE_INTEGER;
  const own = fighters.get(game.player.id)!;
  for (let second = 0; second < 60 && own.life > 0; second++) {
    // Set back to 1 each second, his life ends with the next blow that hits; the loop stops at 0
    // or after 60 seconds.
    own.life = 1;
    await game.advance(1000);
  }
  const { playerHandler } = App.player;
  expect([own.life, playerHandler?.isDie]).toEqual([0, true]);
  await game.loseConnection(() => game.advance(12_000));
  await game.advance(500);
  expect([own.life > 0, playerHandler?.isDie]).toEqual([true, false]);
});

it('has the boss of a chapter come back to the road as it was', async () => {
  let game = await startGame({ startAs: { chapter: 60, day: 8 } });
  App.scene.enterWorld();
  await game.advance(500);
  const boss = chapterBossMapId(60);
  MapMsgProxy.mapEnter(boss, 500, 500);
  await game.advance(5000);
  const [before] = livesOf(game);
  expect(before).toBeGreaterThan(0);
  game = await reloaded(game);
  expect([role(game.player).chapter, roomOf(game.player)?.map.mapId]).toEqual([60, boss]);
  const [after] = livesOf(game);
  expect(after).toBeLessThanOrEqual(before);

  // It falls in the moment in which the page is lost: the next one tells of it.
  const room = roomOf(game.player) as MapRoom;
  const [{ id }] = (room as unknown as { foes: { id: number }[] }).foes;
  App.socket.leave();
  // The server deals the blow after the socket is closed, with all the life that the boss has
  // left, so the old page can't be told of it.
  game.world.game.turns.run('the last blow', () => room.hit(game.player, id, 10_000, after));
  game = await reloaded(game);
  await game.advance(3000);
  expect(game.part('goodsList')).toBeDefined();
  expect(roomOf(game.player)).toBeUndefined();
});

it('tries the way home until it is open, since nothing is left to do where the fight was', async () => {
  const game = await startGame({ startAs: { chapter: 60, day: 8 } });
  App.scene.enter(MEETING);
  await game.until(() => App.scene.mapId === MEETING, 'the map');
  const home = chapterMapId(60);
  // While the map of the chapter is down he stays where he is. After mend the test doesn't call
  // resultsReturn again, so arriving there proves that the client has kept trying.
  const mend = game.world.faults.add({ kind: 'down', path: String(home) });
  App.scene.resultsReturn();
  await game.advance(12_000);
  expect(App.scene.mapId).toBe(MEETING);
  mend();
  await game.advance(12_000);
  expect(App.scene.mapId).toBe(home);
});

it('leaves whoever rests in the garden there, and speaks of no fight', async () => {
  const game = await startGame({ startAs: { chapter: 60, day: 20 } });
  App.scene.enter(GARDEN);
  await game.advance(4000);
  // Spied on after the arrival, so tips from entering the garden don't count.
  const tips = vi.spyOn(App.msgtip, 'show');
  await game.loseConnection(() => game.advance(75_000));
  expect([App.scene.mapId, tips.mock.calls]).toEqual([GARDEN, []]);
});

it.each([
  ['a lair in the mountains', 18_501],
  ['the ark', StaticData.DEMONS_INVADE_MAP_ID],
  ['a garden', GARDEN],
  ['a raid', 9540],
])('leads home whoever has nothing to do in %s', async (_where, map) => {
  const game = await startGame({ startAs: { chapter: 60, day: 8 } });
  App.scene.enterWorld();
  await game.advance(500);
  const home = App.scene.mapId;
  const { type } = mapData(map);
  const rows = [...game.player.game.contributions('rooms'), ...game.player.game.contributions('wars')];
  // Rooms and wars are tables by the type of a map. The one that knows this type is made to refuse
  // the player, which leaves him nothing to do there.
  vi.spyOn(rows.find((table) => type in table)![type], 'refusal').mockReturnValue('boss8');
  const seen = vi.spyOn(App.scene, 'resultsReturn');
  App.scene.enter(map);
  await game.advance(5000);
  expect([seen.mock.calls.length, App.scene.mapId]).toEqual([1, home]);
  vi.restoreAllMocks();
});
