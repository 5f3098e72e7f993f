/*
 * Checks how the player gets from map to map, how a map asks for its next step, and how a map run
 * by the server is entered and left. A new game is started before each test, and time passes in it
 * only as a test advances it. Tests that call `$enter` have their map at once, without loading or
 * cover; those that call `enter` or `enterChapter` start an asynchronous switch and have to wait
 * for it. `game.sent` and `game.receive` take the place of the server, and small observers count
 * how often the scene asks for a step.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { startGame, type TestGame } from '#test/startGame';
import { enterMap } from './enterMap.ts';
import type { MapData } from './MapData.ts';
import { MultiScene } from './MultiScene.ts';
import { MapObiter } from './observers/MapObiter.ts';
import type { MapRoadObiter } from './observers/MapRoadObiter.ts';
import { SceneType } from './SceneType.ts';
import { TestScene } from './TestScene.ts';

const { MapMsgProxy: In } = Incoming;
const { MapMsgProxy: Out, ArenaMsgProxy: Arena } = Outgoing;

const back = [UIConst.CAMPAIGN] as const;

/**
 * The road's first point, 600, 700, is where the player stands on entering; the expectations below
 * count on it. Without a `type` the map passes for one of a chapter.
 */
const map = (data: Partial<MapData> = {}): MapData => ({
  mapId: 7001,
  w: 2000,
  h: 2000,
  role: { nodes: [{ paths: [{ x: 600, y: 700 }] }] },
  ...data,
});

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});

describe('the way to a map', () => {
  /** The stage is covered first, which takes half a second. */
  const arrived = async <T>(found: () => T, what: string) => {
    await game.advance(600);
    await game.until(found, what);
  };
  const at = (mapId: number) => arrived(() => App.scene.mapId === mapId, `map ${mapId}`);

  test('is told first when the scene stands, then when it is the current one', async () => {
    const heard: unknown[] = [];
    // Adds where the player stands at the moment of the event: 600 shows that he had been placed
    // before anybody was told.
    const tell = (...values: unknown[]) => heard.push([...values, App.player.playerHandler?.x]);
    DispatcherManager.addListener(KsEvent.SCENE_SWITCH, tell);
    DispatcherManager.addListener(GEvent.SCENE_SWITCH, () => heard.push(App.scene.sceneType));
    App.scene.$enter({ data: map({ type: 7 }) });
    expect(heard).toEqual([[7001, 7, 1, 600], 7]);
  });

  test('leads home only after whoever leaves has finished', async () => {
    App.playerVo.chapter = 3;
    App.scene.$enter({ data: map() });
    App.scene.enterChapter();
    // Read in the same tick as `enterChapter`: the goal is set, which already forbids another
    // switch, but the old map and its player are untouched.
    expect([App.scene.mapId, App.scene.isCanSwitc(), App.player.playerHandler?.x]).toEqual([
      7001,
      false,
      600,
    ]);
    await at(App.scene.getMapIdByChapter());
    expect([App.scene.sceneType, App.scene.isCanSwitc()]).toEqual([SceneType.CHAPTER, true]);
  });

  test('changes with the player’s mind', async () => {
    // The loading of 8001 isn't called off. Its result is dropped because `goal` is another object
    // by then, so no event may name 8001.
    const entered: number[] = [];
    DispatcherManager.addListener(KsEvent.SCENE_SWITCH, (mapId: number) => entered.push(mapId));
    App.scene.enter(8001);
    App.scene.enter(8002);
    await at(8002);
    expect(entered).toEqual([8002]);
  });

  test('ends where it began when there is no such map', async () => {
    App.scene.$enter({ data: map() });
    App.scene.enter(-1);
    await arrived(() => App.scene.isCanSwitc(), 'the refusal');
    expect(App.scene.mapId).toBe(7001);
    expect(game.warnings.join()).toContain('Map -1 could not be entered');
    // A refusal must clear both the goal and the cover, or this next switch would never arrive.
    App.scene.enter(8001);
    await at(8001);
  });

  const [BEFORE, FIGHT] = [917_001, 922_001];
  const fight = () => {
    App.ui.closeAll();
    App.ui.enterMapOpenUI(FIGHT, ...back);
    App.scene.enter(FIGHT);
  };

  // Each row brings the game into another state and ends by asking for the fight; the checks after
  // that are the same for all.
  test.each([
    [
      'from another one',
      async () => {
        enterMap(BEFORE, { back });
        await at(BEFORE);
        fight();
      },
    ],
    [
      'while a screen loads',
      async () => {
        // The screen is asked for and closed again without a wait between, so it must not appear
        // over the fight once it has loaded.
        App.playerVo.chapter = 60;
        expect(App.ui.open(back[0])).toBe(true);
        fight();
      },
    ],
    [
      'after one that can’t be had',
      async () => {
        enterMap(-1, { back });
        await arrived(() => App.scene.isCanSwitc(), 'the refusal');
        fight();
      },
    ],
    [
      'on the way to another one',
      async () => {
        // The fight is asked for while the first map is still the goal. `go` then forgets the way
        // back of the map that is given up, and that of the fight has to survive.
        enterMap(BEFORE, { back });
        fight();
      },
    ],
    [
      'as the road comes to the next chapter',
      async () => {
        App.scene.enterChapter();
        await at(App.scene.getMapIdByChapter());
        App.playerVo.chapter++;
        fight();
        // Comes while the fight is the goal. If the road's end sent the player to the next chapter
        // now, that would replace the goal and `at(FIGHT)` would fail.
        (App.scene.scene!.obiter as MapRoadObiter).toNode(99);
      },
    ],
  ])('to a fight shows that alone, and the screen afterwards: %s', async (_name, go) => {
    await go();
    await at(FIGHT);
    // Leaves time for a screen that opens late to show itself.
    await game.advance(500);
    expect(App.ui.existUI).toBe(false);
    App.scene.enterChapter();
    await arrived(() => App.ui.hasUI(back[0]), 'the way back');
  });
});

// Both waits would be due within the 1000 ms, but `later` ties each to the scene that was current.
// Entering again disposes the first scene, even though the map's id is the same.
test('a wait of a map ends with it', async () => {
  const ended: string[] = [];
  App.scene.$enter({ data: map() });
  App.scene.later(1000, () => ended.push('first'));
  App.scene.$enter({ data: map() });
  App.scene.later(1000, () => ended.push('second'));
  await game.advance(1000);
  expect(ended).toEqual(['second']);
});

// The shifts of `shake` add up: 5 and then -5 make 0. The camera ends at 600, 700, where the
// player stands, so only the 5 remains in between.
test('a quake moves the picture, whatever the camera does meanwhile, and leaves it where it was', () => {
  App.scene.$enter({ data: map() });
  const scene = App.scene.scene!;
  const calm = scene.x;
  scene.shake(5, 5);
  scene.moveCamera(700, 700);
  scene.moveCamera(600, 700);
  expect(scene.x).toBe(calm + 5);
  scene.shake(-5, -5);
  expect(scene.x).toBe(calm);
});

describe('the next step', () => {
  // Answering false means that no action was begun, so the scene has to ask again: 5 or 6 times in
  // 1000 ms, about every 200 ms.
  class Idle extends MapObiter {
    steps = 0;
    override actionNext(): boolean {
      this.steps++;
      return false;
    }
  }
  const steps = () => (App.scene.scene!.obiter as Idle).steps;

  test('is asked for again while the player stands about, but not in a pause', async () => {
    App.scene.$enter({ data: map(), observer: Idle });
    await game.advance(1000);
    const asked = steps();
    expect(asked).toBeGreaterThanOrEqual(5);
    expect(asked).toBeLessThanOrEqual(6);
    App.scene.scene!.pause = true;
    await game.advance(1000);
    expect(steps()).toBe(asked);
  });

  test('leads round and round where nobody fights', async () => {
    const stops = [100, 200, 300];
    const nodes = stops.map((x) => ({ paths: [{ x, y: 100 }] }));
    App.scene.$enter({ data: map({ role: { nodes } }), scene: TestScene });
    const visited: number[] = [];
    App.enterFrame.registeRender(() => {
      const { x } = App.player.playerHandler!;
      // Counts a stop only when a frame finds the player exactly on it, and once however long he
      // stays.
      if (stops.includes(x) && x !== visited.at(-1)) visited.push(x);
    });
    await game.advance(2000);
    expect(visited.slice(0, 5)).toEqual([100, 200, 300, 100, 200]);
  });
});

describe('a map that the server runs', () => {
  const enter = (data: Partial<MapData>) => {
    // Emptied in place, so the first entry afterwards is the first request of this map.
    game.sent.length = 0;
    App.scene.$enter({ data: map(data), scene: MultiScene });
    return game.sent;
  };

  // Type 5 has no entrance of its own and sends the player's place. Fairyland and the season copy
  // send 0, 0, the latter with its activity, still 0 here. The arena gets 3, since its status
  // isn't that of the finals.
  test.each([
    ['any', 5, [Out.mapEnter, 7001, 600, 700]],
    ['the cross-server arena', SceneType.CROSS_ARENA, [Arena.crossArenaRequest, 3]],
    ['fairyland', SceneType.FAIRYLAND, [Out.mapEnter, 7001, 0, 0]],
    ['the season copy', SceneType.SEASON_COPY, [Out.mapEnter, 7001, 0, 0, 0]],
  ])('is entered by its kind: %s', (_name, type, request) => {
    // The bars that come with the first map ask for things of their own.
    expect(enter({ type })[0]).toEqual(request);
  });

  test('begins a moment after the server’s yes to this very map, and is left with a word', async () => {
    let steps = 0;
    class Counting extends MapObiter {
      override actionNext(): boolean {
        steps++;
        return true;
      }
    }
    App.scene.$enter({ data: map(), scene: MultiScene, observer: Counting });
    // Neither another map's id nor a missing one counts as the yes.
    game.receive(In.mapEnterOver, { mapid: 7002 });
    game.receive(In.mapEnterOver, {});
    await game.advance(1000);
    expect(steps).toBe(0);
    game.receive(In.mapEnterOver, { mapid: 7001 });
    // 300 ms is short of the 400 that `MultiScene` waits; the next 100 complete them.
    await game.advance(300);
    expect(steps).toBe(0);
    await game.advance(100);
    expect(steps).toBe(1);
    // After a reconnection the server says it once more, in the middle of whatever the player does.
    App.player.playerHandler!.paths = [{ x: 5000, y: 700 }];
    game.receive(In.mapEnterOver, { mapid: 7001 });
    await game.advance(500);
    expect(steps).toBe(1);
    game.sent.length = 0;
    // Disposing the old scene sends the exit. The new one is a plain `BattleScene`, which sends
    // nothing, so the exit stands alone.
    App.scene.$enter({ data: map() });
    expect(game.sent).toEqual([[Out.mapExit]]);
  });
});
