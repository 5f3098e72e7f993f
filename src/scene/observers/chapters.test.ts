/*
 * Plays the chapter road, its boss fights and the exits of special maps in a started test game,
 * with the server's record of the player at hand. Each test enters a map through App.scene, lets
 * time pass in steps and then compares what the client shows with what was told or stored.
 * playUntil drives the long waits and claims finished tasks on the way. The drop test needs no map
 * and asks roadDrops directly.
 */
import { expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { contributedTable } from '#core/contributions';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { loadClass } from '#core/loadClass';
import { seededRandom } from '#core/seededRandom';
import { GEvent } from '#core/tables/GEvent';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { KsEvent } from '#core/tables/KsEvent';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Deed } from '#core/tasks/deeds';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import { role } from '#server/core/records';
import { roadDrops } from '#server/core/roadDrops';
import { startGame, type TestGame } from '#test/startGame';
import { gameFeatures } from '../../gameFeatures.ts';
import { rolls } from '../battle/rolls.ts';
import type { MapData } from '../MapData.ts';
import { chapterBossMapId, chapterMapId } from '../mapIds.ts';
import type { BossNode } from './bossNodes.ts';
import type { DropEntry } from './DroppedGoods.ts';
import type { MapBattleObiter } from './MapBattleObiter.ts';
import { trial } from './sample/roads.ts';

const { MapMsgProxy: In } = Incoming;

/** Lets time pass until something has come about; whoever plays claims what can be claimed. */
async function playUntil(game: TestGame, done: () => boolean, seconds: number, what: string): Promise<void> {
  // The condition is looked at after each step, so even one that already holds costs a second.
  // With a limit of 10 it is tried ten times before the error.
  for (let second = 0; second < seconds; second++) {
    const { tid, taskOver } = App.task.taskVo;
    // Claimed before time moves on, because the chapter's tasks must advance for the road to reach
    // its boss.
    if (taskOver) TaskMsgProxy.taskComplete(tid);
    await game.advance(1000);
    if (done()) return;
  }
  throw new Error(`${what} took more than ${seconds} seconds`);
}

/**
 * Ten seconds are allowed for the map's id to change.
 */
const arrive = (game: TestGame, mapId: number) =>
  playUntil(game, () => App.scene.mapId === mapId, 10, `The way to map ${mapId}`);

test('a chapter leads past its groups to the boss, and on into the next one', async () => {
  const game = await startGame({ startAs: { chapter: 1 } });
  // A fixed seed gives the same rolls in every run, so the time limits below don't depend on luck.
  rolls.seed = 1;
  App.scene.watched = false;
  App.scene.enter(chapterMapId(1));
  await arrive(game, chapterMapId(1));
  const bossWaits = () => App.task.taskVo.taskTemplate.type === Deed.CHAPTER_BOSS;
  // Nobody answers the welcome, which goes after a minute.
  await playUntil(game, bossWaits, 120, 'The road');
  // This does nothing while isCanSwitc() is false, and the arrival below would then run out of
  // time.
  SwitchHelps.gotoMainBoss(1);
  await arrive(game, chapterBossMapId(1));
  await playUntil(game, () => App.scene.mapId === chapterMapId(2), 100, 'The boss');
  // The chapter and the warnings are compared together, so a failure shows both.
  expect([App.playerVo.chapter, game.warnings]).toEqual([2, []]);
});

test('a boss that was left by a lost connection is as wounded as before', async () => {
  const game = await startGame({ startAs: { level: 5, chapter: 2 } });
  rolls.seed = 1;
  App.scene.watched = false;
  App.scene.enter(chapterBossMapId(2));
  await arrive(game, chapterBossMapId(2));
  // Undefined until the boss is there. The wait below uses its truth, so a life of 0 wouldn't
  // count as arrived either.
  const life = () => (App.scene.scene!.obiter as MapBattleObiter).getMonster(0, 0)?.data?.attr?.lefthp;
  await playUntil(game, () => !!life(), 20, 'The way to the boss');
  const whole = life();
  await playUntil(game, () => life() !== whole, 20, 'The first blow');
  // The player is taken out on the server's side. The life read right after is the most that the
  // server may tell later.
  game.player.game.left(game.player);
  const before = life();
  await game.advance(5000);
  const told: (number | undefined)[] = [];
  // Listens before the reconnection is dispatched, so that the first answer is caught. Only the
  // first boss of each message counts.
  DispatcherManager.addListener(GEvent.MAP_BOSS_NODES, ([boss]: BossNode[]) => told.push(boss.attr?.lefthp));
  DispatcherManager.dispatch(KsEvent.GAME_RECONNECTION);
  // Waits for a life below the first one told: if 900 was told, 900 on the client isn't enough,
  // but 850 shows that the fight goes on.
  await playUntil(
    game,
    () => told.length > 0 && life() !== undefined && life()! < told[0]!,
    20,
    'A new blow',
  );
  // Not whole again, and hurt further.
  expect(told[0]).toBeLessThanOrEqual(before!);
});

test.each(['send', 'onmessage'])(
  'goods of the road are neither lost nor doubled by a connection whose %s has gone silent',
  async (way) => {
    const game = await startGame({ startAs: { level: 30, chapter: 10 } });
    rolls.seed = 1;
    App.scene.watched = false;
    // Their rewards would count, too.
    const claims = vi.spyOn(TaskMsgProxy, 'taskComplete').mockImplementation(() => {});
    // Gold is summed over the messages, while drops counts the messages themselves, whatever goods
    // they hold.
    let told = 0;
    let drops = 0;
    DispatcherManager.addListener(GEvent.MAP_DROP_GOODS, (goods: DropEntry[]) => {
      drops++;
      for (const { id, count } of goods) if (id === StaticData.TID_GOLD_ID) told += count;
    });
    App.scene.enter(chapterMapId(10));
    await arrive(game, chapterMapId(10));
    // The server's gold before the groups fall. Its growth is the measure for the sum told to the
    // client.
    const before = role(game.player).gold;
    // Looks the observer up on every call, so a new one after the return is read too.
    const groups = () => Reflect.get(App.scene.scene!.obiter!, '_nodeIndex') as number;
    await playUntil(game, () => drops === 2, 30, 'The first groups');

    const socket = Reflect.get(Reflect.get(game, 'wire'), 'socket');
    // Only this one function of the socket goes dumb, and nothing is closed here. The loop below
    // gives the client up to 200 * 100 ms, 20 seconds, to notice by itself.
    socket[way] = () => {};
    // The next try comes within half a second.
    for (let tenth = 0; tenth < 200 && App.socket.isConnected(); tenth++) await game.advance(100);
    // Groups passed without a drop message: an index of 4 after 2 messages gives 2. It must be
    // above zero, or the return would have nothing to make good.
    const lost = groups() - drops;
    expect(lost).toBeGreaterThan(0);
    await playUntil(game, () => App.socket.isConnected() && groups() === drops, 10, 'The return');
    // Lost goods would leave the sum below the growth on the server, doubled ones above it.
    expect(told).toBe(role(game.player).gold - before);
    claims.mockRestore();
  },
);

test('the road leaves gear for every slot, and goods of many qualities', async () => {
  const { player } = await startGame({ startAs: { level: 20, chapter: 10 } });
  const luck = seededRandom(1);
  // A thousand draws from a seeded source of its own, so the outcome is the same each time and
  // independent of the rolls of battle.
  const tids = Array.from({ length: 1000 }, () => roadDrops(player, luck)).flatMap((goods) =>
    goods.map(({ tid }) => tid),
  );
  // The digits above the last five name the kind: 100101401 gives 1001.
  const kinds = new Set(tids.map((tid) => Math.floor(tid / 100_000)));
  expect(GoodsSonList.EQUIP_TYPE_ARRAY.every((kind) => kinds.has(kind))).toBe(true);
  const qualities = new Set(tids.map((tid) => TemplateManager.getGoodsTempsById(tid)?.qua));
  expect([1, 2, 3, 4, 5, 6, 7, 8].every((quality) => qualities.has(quality))).toBe(true);
});

/** Kinds of maps that the game knows, with those that only change the damage. */
const KINDS = [1, 45, 48, 54];
/**
 * Object.keys gives strings, hence Number. Features without maps add nothing.
 */
const kinds = Object.values(gameFeatures).flatMap(({ maps }) => Object.keys(maps ?? {}).map(Number));

// The set drops types that stand in both lists, so that each is tried once.
test.each([...new Set([...KINDS, ...kinds])])(
  'a map of type %i is left by its exit, a victory, a defeat and after a reconnection',
  async (type) => {
    const game = await startGame();
    // Read before any trial map is entered, as every way out must lead back to it.
    const home = App.scene.getMapIdByChapter();
    const ends: Record<string, () => void> = {
      exit: () => {},
      victory: () => game.receive(In.mapResult, { win: 1, goods: [{ tid: 100101401, count: 1 }] }),
      defeat: () => game.receive(In.mapResult, { win: 0 }),
      reconnection: () => DispatcherManager.dispatch(KsEvent.GAME_RECONNECTION),
    };
    // A type without a row gets an empty one, and then scene and observer stay undefined below.
    const row = contributedTable('maps')[type] ?? {};
    const [scene, observer] = await Promise.all([
      row.scene && loadClass(row.scene),
      row.observer && loadClass(row.observer),
    ]);
    for (const [end, bring] of Object.entries(ends)) {
      // Type 45 becomes map 7045, and the message that follows names the same id.
      App.scene.$enter({ data: trial(7000 + type, type) as MapData, row, scene, observer });
      game.receive(In.mapEnterOver, { mapid: 7000 + type });
      await game.advance(1000);
      bring();
      await game.advance(3000);
      // Called after every kind of end, so leaving must also work once a result or a reconnection
      // has come in. For the plain exit it is the only cause.
      App.scene.scene!.exit();
      await game.advance(1000);
      await game.until(() => App.scene.mapId === home, `home after ${end}`);
    }
    // Looked at once, after all four ends, so a warning from any of them fails the type.
    expect(game.warnings).toEqual([]);
  },
);
