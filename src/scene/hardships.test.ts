/*
 * Throws a long random series of events at a running game, then checks that the player still kills
 * foes at home. `hardships` offers the events and a seeded chance picks one at a time, so a
 * failing seed can be played again with the same choices.
 */
import { expect, test } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { seededRandom } from '#core/seededRandom';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Incoming } from '#core/tables/messages';
import { startGame, type TestGame } from '#test/startGame';
import { PlayerSKillAI } from './battle/skills/PlayerSKillAI.ts';
import { chapterBossMapId } from './mapIds.ts';

const { MapMsgProxy: In } = Incoming;
const CHAPTER = 30;

/** What can come between a player and the next blow, for one of six others whom chance names. */
const hardships = (game: TestGame, id: number): (() => void)[] => [
  () => DispatcherManager.dispatch(KsEvent.GAME_RECONNECTION),
  () => DispatcherManager.dispatch(GEvent.SKILL_INLAY_UPDATE),
  () => PlayerSKillAI.instance.addSkill(901),
  () => Object.assign(App.player.playerHandler!.data!.attr, { kssz: App.clock.serverTime + 800 }),
  () => game.receive(In.mapAddRole, [{ id, name: 'Li', x: 900, y: 900, pet: 'fox_2', attr: { hp: 80 } }]),
  () => game.receive(In.message31019, [id]),
  () => game.receive(In.message31020, { id, h: 40 * (id % 2) }),
  () => game.receive(In.message31021, { id, x: 20 * id, y: 900 }),
  () => game.receive(In.mapAttack, { u: id, s: 10_001, pas: [1], d: [{ id: 50, l: id }] }),
  () => game.receive(In.mapMainBoss, chapterBossMapId(CHAPTER)),
  () => game.receive(In.mapResult, { win: id % 2, goods: [{ tid: 100101401, count: 3 }] }),
  () => App.scene.enter(chapterBossMapId(CHAPTER)),
  () => App.scene.scene!.exit(),
];

test.each([1, 2, 3, 4])('whatever happens on a map, the fight goes on at home (%i)', async (seed) => {
  const game = await startGame({ startAs: { chapter: CHAPTER, level: 60 } });
  const chance = seededRandom(seed);
  const home = App.scene.getMapIdByChapter();
  // Seeds 2 and 4 run with the scene watched, 1 and 3 without.
  App.scene.watched = seed % 2 === 0;
  App.scene.enter(home);
  await game.until(() => App.scene.mapId === home, 'the first map');
  for (let time = 0; time < 150; time++) {
    // The list is built anew at each step, so that its closures hold the id drawn for it, from 50
    // to 55. The same few ids come up again and again, and may be added twice or removed before
    // they were added.
    const all = hardships(game, 50 + chance.index(6));
    all[chance.index(all.length)]();
    // A wait may be 0, so events can also follow each other with no time between them.
    await game.advance(chance.index(900));
  }
  // The series may stop in the middle of a boss fight. A lost result, some time and closed screens
  // come before the way home.
  game.receive(In.mapResult, { win: 0 });
  await game.advance(3000);
  App.ui.closeAll();
  App.scene.enterChapter();
  let kills = 0;
  // Listens only from here, so kills during the series don't count.
  DispatcherManager.addListener(GEvent.MAP_KILL_NPC, () => kills++);
  await game.advance(20_000);
  // At least three kills are needed, and no warning from the whole run is let through.
  expect([kills > 2, game.warnings]).toEqual([true, []]);
});
