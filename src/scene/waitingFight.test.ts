import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import type { MapRoom } from '#server/core/mapRoom';
import { mapData } from '#server/core/maps';
import { role } from '#server/core/records';
import { maySweep, roomOf } from '#server/core/rooms';
import { startGame, type TestGame } from '#test/startGame';
import { MapMsgProxy } from './MapMsgProxy.ts';
import { chapterBossMapId, chapterMapId } from './mapIds.ts';

const MEETING = 9900;

/** The life that the foes of the player's fight have left. */
const livesOf = ({ player }: TestGame) =>
  (roomOf(player) as unknown as { foes: { attr: { lefthp: number; maxhp: number } }[] }).foes.map(
    ({ attr }) => attr.lefthp,
  );

async function reloaded(game: TestGame, absent = 0): Promise<TestGame> {
  if (absent) {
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
  expect(livesOf(game)[0]).toBeLessThanOrEqual(before);
  expect(maySweep(game.player)).toBe(false);

  game = await reloaded(game, 120);
  expect(App.scene.mapId).toBe(chapterMapId(role(game.player).chapter));
  expect([roomOf(game.player), maySweep(game.player)]).toEqual([undefined, true]);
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
  const mend = game.world.faults.add({ kind: 'down', path: String(home) });
  App.scene.resultsReturn();
  await game.advance(12_000);
  expect(App.scene.mapId).toBe(MEETING);
  mend();
  await game.advance(12_000);
  expect(App.scene.mapId).toBe(home);
});

it.each([
  ['a lair in the mountains', 18_501],
  ['the ark', StaticData.DEMONS_INVADE_MAP_ID],
  ['a garden', 37_001],
  ['a raid', 9540],
])('leads home whoever has nothing to do in %s', async (_where, map) => {
  const game = await startGame({ startAs: { chapter: 60, day: 8 } });
  App.scene.enterWorld();
  await game.advance(500);
  const home = App.scene.mapId;
  const { type } = mapData(map);
  const rows = [...game.player.game.contributions('rooms'), ...game.player.game.contributions('wars')];
  vi.spyOn(rows.find((table) => type in table)![type], 'refusal').mockReturnValue('boss8');
  const seen = vi.spyOn(App.scene, 'resultsReturn');
  App.scene.enter(map);
  await game.advance(5000);
  expect([seen.mock.calls.length, App.scene.mapId]).toEqual([1, home]);
  vi.restoreAllMocks();
});
