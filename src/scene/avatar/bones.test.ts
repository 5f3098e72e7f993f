/*
 * Checks the shared store of armatures and the figures drawn from it, with a loader that serves
 * one small skeleton for every name. The answers come in a microtask, so a test has to advance the
 * game before it looks. The store is a single instance that the tests reach through cache, and use
 * different names in to count loads. For whole figures, the height of the one picture tells which
 * animation is playing.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GcManager } from '#core/loading/GcManager';
import { LoaderManager } from '#core/loading/LoaderManager';
import type { LoaderVO } from '#core/loading/LoaderVO';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GConfig } from '#core/tables/GConfig';
import { KsEvent } from '#core/tables/KsEvent';
import { type SkeletonDisplay, Texture } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { BonesCache } from './BonesCache.ts';
import { BonesView } from './BonesView.ts';

const { ACTION_STAND, ACTION_ATTACK, ACTION_DIE, ACTION_WALK, L_L, R_B } = AvatarConsts;
/**
 * How long each animation lasts; waiting three times as long is sure to pass its end.
 */
const MOMENT = 100;

/** An armature whose one picture shows which animation plays: each moves it to another height. */
const heights = { [ACTION_STAND]: 0, [ACTION_ATTACK]: 10, [ACTION_DIE]: 20, [ACTION_WALK]: 30 };
const skeleton = {
  version: 5,
  armatures: {
    [GConfig.BONES_AVATAR]: {
      bones: [{ name: 'root' }],
      slots: [{ name: 'body', bone: 'root', pictures: [{ name: 'body' }] }],
      animations: Object.fromEntries(
        Object.entries(heights).map(([name, y]) => [
          name,
          { duration: MOMENT, bones: { root: { y: [[0, y]] } } },
        ]),
      ),
    },
  },
};
const atlas = { frames: { body: { x: 0, y: 0, w: 40, h: 80 } } };

let game: TestGame;
let loads: string[];
let isMissing: boolean;
const given: (SkeletonDisplay | null)[] = [];
/**
 * One function for asking and giving back, so that the store can match the two; what it receives
 * is gathered in given.
 */
const take = (display: SkeletonDisplay | null) => given.push(display);

beforeEach(async () => {
  game = await startGame();
  loads = [];
  given.length = 0;
  isMissing = false;
  vi.spyOn(LoaderManager, 'load').mockImplementation((url, complete, receiver, _priority, args) => {
    // The bars of the game may load pictures at any time.
    if (/^[a-e]\//.test(url)) loads.push(url);
    const file = url.slice(url.lastIndexOf('/') + 1);
    // The file name alone decides what comes back: skeleton, atlas, or a picture for anything
    // else.
    const data =
      file === GConfig.BONES_DATA_FILE
        ? skeleton
        : file === GConfig.BONES_TEXTURE_DATA_FILE
          ? atlas
          : Texture.from({ width: 40, height: 80 });
    const record = { url, args, data: isMissing ? undefined : data, dispose() {} };
    // Answers after load has returned, as a real one would, with the data chosen when the load was
    // asked for.
    queueMicrotask(() => complete?.call(receiver, record as unknown as LoaderVO<never, never>));
  });
});

const cache = () => BonesCache.instance;
/**
 * Looks into the private map, since asking the store for a display would itself start a load.
 */
const isLoaded = (name: string) => (Reflect.get(cache(), 'armatures') as Map<string, unknown>).has(name);

test('an armature is loaded once for all its figures, and not within the call', async () => {
  cache().getBonesDisplay('a', true, take);
  cache().getBonesDisplay('a', true, take);
  expect(loads).toEqual([]);
  await game.advance(100);
  // Two requests cost one set of three files, yet each gets a display of its own.
  expect(loads).toHaveLength(3);
  expect(new Set(given).size).toBe(2);
});

test('those that nobody uses stay until there are four, or the map is left', async () => {
  const use = async (...names: string[]) => {
    for (const name of names) cache().getBonesDisplay(name, true, take);
    await game.advance(100);
    for (const name of names) cache().clearBonesDisplay(name, take);
    await game.advance(100);
  };
  await use('a', 'b', 'c');
  expect(['a', 'b', 'c'].map(isLoaded)).toEqual([true, true, true]);
  // Emptied so that only the second use of a counts; it must be served from the store.
  loads = [];
  await use('a');
  expect(loads).toEqual([]);
  // The fourth unused armature, after a, b and c, makes the store drop them all, itself included.
  await use('d');
  expect(['a', 'b', 'c', 'd'].some(isLoaded)).toBe(false);

  // Loaded anew and alone, too few to be dropped for their number, so it is the collection that
  // removes it.
  await use('a');
  GcManager.instance.execGC();
  await game.advance(100);
  expect(isLoaded('a')).toBe(false);

  cache().getBonesDisplay('e', false, take);
  cache().clearBonesDisplay('e', take);
  expect(isLoaded('e')).toBe(false);
});

/** Somebody on bones who has entered the map, and how high the picture lies. */
async function enter(model = 'dragon') {
  const view = new BonesView();
  view.updatePart(model);
  // An empty part after the model must not take the figure away; the tests below still find its
  // skeleton.
  view.updatePart(null);
  game.stage.addChild(view);
  view.show();
  // Added again after show, so that the stage is the parent whatever show did with the view.
  game.stage.addChild(view);
  await game.advance(100);
  const pose = () => (view.children.at(-1) as SkeletonDisplay).children[0]?.y;
  return { view, pose };
}

test('a figure comes back from its actions to standing, but not from death, and walks on and on', async () => {
  const { view, pose } = await enter();
  const played: (number | undefined)[] = [];
  for (const action of [ACTION_ATTACK, ACTION_WALK, ACTION_DIE]) {
    view.setAction(action);
    played.push(pose());
    await game.advance(MOMENT * 3);
    played.push(pose());
  }
  // Pairs of at once and 300 later: attack goes from 10 back to standing at 0, walking stays at
  // 30, and death stays at 20. Death comes last because nothing leads back from it by itself.
  expect(played).toEqual([10, 0, 30, 30, 20, 20]);
  view.direction8 = L_L;
  expect(view.direction8).toBe(R_B);
  expect(view.heady).toBeGreaterThan(0);
});

test('one whose files are missing has a stand-in until the connection brings them', async () => {
  isMissing = true;
  const { view } = await enter();
  expect(view.numChildren).toBe(0);
  await game.advance(1000);
  expect(view.numChildren).toBe(1);
  isMissing = false;
  // The figure asks for its files again at this event, and by now the loader has them.
  DispatcherManager.dispatch(KsEvent.GAME_RECONNECTION);
  await game.advance(200);
  expect((view.children[0] as SkeletonDisplay).animations).toContain(ACTION_STAND);
  expect(view.numChildren).toBe(1);
  view.dispose();
  expect(view.parent).toBeNull();
});
