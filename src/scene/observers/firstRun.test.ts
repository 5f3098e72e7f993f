/*
 * Runs scripts of nodes through NewbieScene and MapNewbieObiter and watches how far they get. play
 * builds a map from a script and groups of monsters, enters it and returns the scene, whose
 * private state the helpers read by reflection. Each test starts a fresh game, then moves time by
 * clock.advance or game.advance and looks at the index and the monsters left. One test takes the
 * real map of the first run from mapData instead.
 */
import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { clock } from '#engine';
import { mapData } from '#server/core/maps';
import { startGame, type TestGame } from '#test/startGame';
import type { MapData, MapNode } from '../MapData.ts';
import { FIRST_RUN_MAP } from '../mapIds.ts';
import { SceneType } from '../SceneType.ts';
import { MapNewbieObiter } from './MapNewbieObiter.ts';
import { NewbieScene } from './NewbieScene.ts';
import type { ScriptNode } from './script.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
  // The tests count on the script starting within $enter. The last one turns this on, together
  // with a popup, and sees the script wait.
  App.scene.watched = false;
});

const START = { x: 1000, y: 1000 };

function play(script: ScriptNode[], groups: MapNode[] = [], more: Partial<MapData> = {}): NewbieScene {
  const data: MapData = {
    mapId: FIRST_RUN_MAP,
    type: SceneType.FIRST_RUN,
    w: 4000,
    h: 4000,
    role: { birth: [START], nodes: script },
    nodes: Object.fromEntries(groups.map((group) => [group.id, group])),
    ...more,
  };
  App.scene.$enter({ data, scene: NewbieScene, observer: MapNewbieObiter });
  return App.scene.scene as NewbieScene;
}

/**
 * Counts the nodes begun, so it is 1 while the first one runs and 2 once the second has started.
 */
const at = (scene: NewbieScene) => Reflect.get(scene, 'nodeIndex') as number;
/**
 * One group with a wolf for each x, on the player's own height: wolves(1060, 1090) stand 60 and 90
 * from START.
 */
const wolves = (...xs: number[]): MapNode => ({
  id: 1,
  type: 10,
  monsters: xs.map((x, id) => ({ id: id + 1, model: 'wolf', paths: [{ x, y: 1000 }] })),
});
const alive = (scene: NewbieScene) => Reflect.get(scene.newbie!, '_monsterDict').length as number;

describe('a node', () => {
  // Its pause is far longer than any time these tests let pass, so the script stops here.
  const REST: ScriptNode = { stopAtk: true, pause: 1e9 };

  it.each<[string, ScriptNode, number]>([
    ['with nothing in it leads on at once', {}, 0],
    ['with a story that nobody can tell leads on', { story: 'novice_1' }, 20],
    ['with a lesson that doesn’t start leads on', { guide: 123_456 }, 20],
    ['with a first skill that nobody teaches leads on', { dropskillId: 5 }, 20],
    ['shows the bar at the top and leads on', { fristcharge: true }, 20],
    ['with a quake waits until it has been seen', { eff: 'burst_red_1' }, 700],
    ['with a strike of somebody waits a second', { atkid: 1, skillid: 1 }, 1020],
    ['with a way waits until the player is there', { paths: [{ x: 1180, y: 1000 }] }, 700],
  ])('%s', (_, node, time) => {
    const scene = play([node, REST, REST]);
    // A time of 0 means that the node is over before play returns, so there is no moment at which
    // it could be seen running.
    if (time) {
      expect(at(scene)).toBe(1);
      clock.advance(time);
    }
    expect(at(scene)).toBe(2);
  });

  it('moves the camera exactly to its point, and holds it there', () => {
    // The point lies 300 from START, which is 30 steps of 10. After 29 * 17 = 493 ms the camera
    // must still be short of it.
    StaticData.CAMERA_MOVE_SPEED = 10;
    const scene = play([{ movecx: 1300, movecy: 1000 }, REST]);
    const camera = () => [Reflect.get(scene, '_cx'), Reflect.get(scene, '_cy')];
    clock.advance(29 * 17);
    expect([at(scene), camera()[0] < 1300]).toEqual([1, true]);
    clock.advance(50);
    expect([at(scene), camera()]).toEqual([2, [1300, 1000]]);
    // A resize must not shift the scene while the camera is held.
    const { x } = scene;
    DispatcherManager.dispatch(KsEvent.RESIZE);
    expect(scene.x).toBe(x);
  });

  it('that ends while somebody speaks leads on afterwards', () => {
    const scene = play([{ atkid: 1, skillid: 1, delay: 500 }, REST, REST]);
    // The node's 500 ms run out during this pause, yet the index stays at 1 until the pause is
    // lifted.
    scene.pause = true;
    clock.advance(1000);
    expect(at(scene)).toBe(1);
    scene.pause = false;
    clock.advance(300);
    expect(at(scene)).toBe(2);
  });

  it('waits for its foes to fall, at one blow each', () => {
    const scene = play([{ id: 1, paths: [{ x: 1010, y: 1000 }] }, {}, REST], [wolves(1060, 1090)]);
    clock.advance(200);
    // One wolf has fallen, but the node holds as long as the other lives.
    expect([at(scene), alive(scene)]).toEqual([1, 1]);
    clock.advance(2000);
    // The empty node leads on at once, so the index goes from 1 to 3.
    expect([at(scene), alive(scene)]).toEqual([3, 0]);
  });
});

test('monsters near the player are pushed away for good, and go once nobody sees them', () => {
  // At 100 and 101 from START the wolves stand on either side of the limit, so just one leaves the
  // dictionary.
  const scene = play([{ id: 1, shove: true, stopAtk: true, pause: 1e9 }], [wolves(1100, 1101)]);
  const [near] = Reflect.get(scene.newbie!, '_monsterDict');
  clock.advance(100);
  expect([alive(scene), near.disposed]).toEqual([1, false]);
  // Puts the player 2000 away on both axes, out of sight of the wolf.
  App.player.playerHandler!.initPos(3000, 3000);
  clock.advance(100);
  expect(near.disposed).toBe(true);
});

test('a staged attack beats everybody and is told to nobody', () => {
  const npcs = [{ id: 8, model: 'elder_61', x: 900, y: 900 }];
  const scene = play([{ id: 1, stopAtk: true, pause: 1e9 }], [{ ...wolves(1500, 1700), npcs }]);
  // Emptied so that only messages of the staged attack would show up.
  game.sent.length = 0;
  // No npc has the id 9, so nobody falls; 8 is the elder, whose blow fells both wolves.
  scene.newbie!.attackFake(9, 1);
  expect(alive(scene)).toBe(2);
  scene.newbie!.attackFake(8, 1);
  expect([alive(scene), game.sent]).toEqual([0, []]);
});

test('the dream ends with a word to the server, in the first chapter, and the player is who he was', async () => {
  // Replaced so that the call home can be counted without a change of map.
  const home = vi.spyOn(App.scene, 'enterChapter').mockImplementation(() => {});
  const begun = vi.spyOn(App.guide, 'do');
  const data = mapData(FIRST_RUN_MAP) as MapData;
  game.sent.length = 0;
  App.scene.$enter({ data, scene: NewbieScene, observer: MapNewbieObiter });
  // Skips each story as it comes up, for at most 90 seconds, and stops once the way home is
  // called.
  for (let second = 0; second < 90 && !home.mock.calls.length; second++) {
    await game.advance(1000);
    if (App.story.storyInfo.currNameId) App.story.skipStory();
  }
  expect(home).toHaveBeenCalledTimes(1);
  expect(game.sent.slice(-2)).toEqual([[Outgoing.CommonMsgProxy.newbie], [76, null]]);
  // The player's state and the guide are checked only after another map has taken the place of the
  // dream.
  App.scene.$enter({ data: { mapId: 7001, w: 100, h: 100 } });
  expect([App.playerVo.newbie, begun.mock.calls.at(-1)?.[0]]).toEqual([true, -1]);
});

test('the script waits for the player to enter the world, where something asks him to', async () => {
  App.scene.watched = true;
  vi.spyOn(App.ui, 'hasPopup').mockReturnValue(true);
  vi.spyOn(App.ui, 'popupByName').mockResolvedValue({} as never);
  const scene = play([{}, {}, { pause: 1e9, stopAtk: true }]);
  await game.advance(500);
  expect(at(scene)).toBe(0);
  // The two empty nodes pass within this dispatch, and the third one holds the script at 3.
  DispatcherManager.dispatch(GEvent.INTO_WORLD);
  expect(at(scene)).toBe(3);
});
