/*
 * Checks how the things a game needs are loaded: first the arithmetic of the percentage, the
 * joining of template parts and the address they come from, then mostly whole item lists in a
 * sample world. Those run through the shared `LoadingFrame` or straight through `loadItem`. Tests
 * move time on with `login.advance`, answer alerts by tapping, and read the outcome from `done`
 * and `gameTemplates`, which are shared and so emptied before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { LoaderManager } from '#core/loading/LoaderManager';
import { resources } from '#engine';
import { startLogin, type TestLogin } from '#test/startLogin';
import { gameCode } from '../gameCode.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { platform, type ZipRequest } from '../platform.ts';
import { gameTemplates } from './gameTemplates.ts';
import { LoadingFrame } from './LoadingFrame.ts';
import { LoadProgress } from './LoadProgress.ts';
import { gameItems } from './loadGame.ts';
import { type LoadItem, loadItem, templateBase } from './loadItems.ts';

test('the way is shared by weight, also with items that come late, and never goes back', () => {
  const progress = new LoadProgress();
  progress.total = 40;
  // Of the 60 left, a weight of 1 in 6 takes 10, which gives 50. The next call takes 5/20 of the
  // remaining 50, another 12.5.
  progress.next(1, 6);
  expect(progress.total).toBe(50);
  // The first item has named more.
  progress.next(5, 20);
  expect(progress.total).toBe(62.5);

  progress.share = 0.2;
  // Ten seconds are over 33 times the 300 ms of the follow curve, so `shown` all but reaches its
  // target: 50 + 12.5 * 0.2 = 52.5.
  progress.advance(10_000);
  expect(progress.shown).toBeCloseTo(52.5);
  progress.next(15, 15);
  // With nothing of the last item there, the target is where its way begins, 62.5, though `total`
  // is already 100.
  progress.share = 0;
  progress.advance(10_000);
  expect(progress.shown).toBeCloseTo(62.5);
  expect(progress.total).toBe(100);
});

test('parts of the templates join record by record', () => {
  gameTemplates.clear();
  gameTemplates.add({ goods: { 1: 'old', 2: 'kept' } });
  gameTemplates.add({ goods: { 1: 'new', 3: 'more' }, bosses: { 9: 'big' } });
  expect(gameTemplates.all).toEqual({ goods: { 1: 'new', 2: 'kept', 3: 'more' }, bosses: { 9: 'big' } });
});

test('templates come from the server that was chosen, or from the phone app itself', () => {
  const server = { id: 1, tpurl: 'files.example/one' };
  expect(templateBase(server)).toBe('http://files.example/one');
  LoadingConst.ISHTTPS = true;
  expect(templateBase(server)).toBe('https://files.example/one');
  // Both conditions must hold for the app's own files. They are asked before the protocol, so
  // ISHTTPS, still true, no longer matters.
  Object.assign(LoadingConst, { IS_NATIVE_APP: true, VER_TEMP: LoadingConst.LOCAL_VER_TEMP });
  expect(templateBase(server)).toBe('.');
});

// ── with the sample world ──

const TEMPLATES: LoadItem = {
  type: 9,
  url: 'http://localhost/temp/temp_md5_1_en_us.json',
  ver: '1',
  index: 1,
  base: 'http://localhost',
};
let login: TestLogin;
const done = vi.fn();

// At the top level, this runs before the tests above as well. Template data is read through
// `gameCode.LoaderManager`, and `loadItem` rejects without it.
beforeEach(async () => {
  login = await startLogin();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  gameCode.LoaderManager = LoaderManager.instance;
  gameTemplates.clear();
  done.mockClear();
});

/**
 * Comes back after a second of advanced time, not at the end of the list, so each test still waits
 * for `done` or the alert.
 */
const load = async (...items: LoadItem[]) => {
  LoadingFrame.instance.load(items, done);
  await login.advance(1000);
};

test('the list of templates brings its parts, after all that stood in the list', async () => {
  await load(TEMPLATES, { type: 1, groupName: LoadingConst.USERAGREE_GROUP });
  await login.until(() => done.mock.calls.length, 'the end');
  expect(gameTemplates.all).toMatchObject({ itemtemp: expect.anything(), attrtemp: expect.anything() });
  expect(resources.isGroupLoaded(LoadingConst.USERAGREE_GROUP)).toBe(true);
});

test.each([
  ['the list', 'temp_md5'],
  ['a part', 'tempInfos2'],
])('the game does not start without %s of the templates; OK loads it again', async (_, path) => {
  const repair = login.world.faults.add({ path, kind: 'down' });
  await load(TEMPLATES);
  // It might have been for a moment.
  await login.advance(15_000);
  await login.until(() => login.alert, 'the alert');
  expect(done).not.toHaveBeenCalled();
  repair();
  // OK runs the failed item again, not the whole list, so parts that joined earlier stay.
  await login.tap('confirmBtn');
  await login.until(() => done.mock.calls.length, 'the end');
  expect(Object.keys(gameTemplates.all!).length).toBeGreaterThan(5);
});

test('a platform that reads archives is asked first; its failure costs nothing', async () => {
  const asked: string[] = [];
  const answers: ((request: ZipRequest) => void)[] = [
    (request) => request.success({ goods: { 1: 'zipped' } }),
    (request) => request.fail(),
  ];
  platform.loadJsonZip = (request) => {
    asked.push(request.url);
    answers.shift()!(request);
    return true;
  };
  const [part] = await loadItem(TEMPLATES);
  await loadItem(part);
  expect(gameTemplates.all).toEqual({ goods: { 1: 'zipped' } });
  await loadItem(part);
  // `goods` is left from the zipped answer; a further table must come from the plain file, read
  // once the archive failed.
  expect(Object.keys(gameTemplates.all!).length).toBeGreaterThan(1);
  expect(asked[0]).toMatch(/\/temp\/tempInfos1_\w+\.zip$/);
});

test('a group that lacks a picture is offered again, but stops nobody', async () => {
  login.world.faults.add({ path: 'selectrole.json', kind: 'missing' });
  await load({ type: 1, groupName: LoadingConst.SELECTROLE });
  await login.until(() => login.alert, 'the alert');
  // The fault still stands, so OK leads back to the alert. Cancel moves on to the next item, here
  // the end.
  await login.tap('confirmBtn');
  await login.until(() => login.alert, 'the alert');
  await login.tap('cancelBtn');
  await login.until(() => done.mock.calls.length, 'the end');
});

test('a second list takes the place of the first', async () => {
  const first = vi.fn();
  // This list never begins: its start waits 100 ms on the frame's one timer, which the second call
  // clears before time moves on.
  LoadingFrame.instance.load([TEMPLATES], first);
  await load({ type: 1, groupName: LoadingConst.LOADING });
  await login.until(() => done.mock.calls.length, 'the end');
  expect(first).not.toHaveBeenCalled();
});

test('only who has finished the introduction loads what comes after it', () => {
  const groups = (newbie: number) =>
    gameItems({ newbie }).flatMap((item) => (item.type === 1 ? item.groupName : []));
  expect([groups(0), groups(1)]).toEqual([['preload'], ['preload', 'games']]);
});
