/*
 * Drives the boot path against a scripted network and a clock moved by hand. The first tests call
 * the configuration and version steps alone; the later ones run from the engine's start until the
 * start button shows or an alert holds the log-in up. `tavrel`, `page` and `LoadingConst` are
 * shared by all of them, so each test sets the values it depends on. Both `beforeEach` hooks stand
 * at the top level and therefore run before every test, also before those written above the second
 * one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page as browser, clock, type Label, type List } from '#engine';
import { serve, settle } from '#test/network';
import { startLogin, type TestLogin } from '#test/startLogin';
import { LoadingConst } from '../LoadingConst.ts';
import { type PlatformUser, platform } from '../platform.ts';
import { page, type Tavrel, tavrel } from '../tavrel.ts';
import { SmallLoading } from './SmallLoading.ts';
import { requestVersion, takeConfiguration } from './startPage.ts';

const SERVER = 'https://login.example';
const CONFIG = { loginServer: '', resource: 'resource/', language: 'en_us' };

/**
 * Empties the object in place: other modules hold the same `tavrel`, and a new object would never
 * reach them.
 */
function forgetPage(values: Tavrel = {}): void {
  for (const key of Object.keys(tavrel)) delete tavrel[key as keyof Tavrel];
  Object.assign(tavrel, values);
}

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Fixes the cache-breaking query at `ran=0.5`, so that the addresses given to `serve` match.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
});

test('the page knows some addresses better than the configuration', () => {
  page.tavrel_config = { loginServer: SERVER, errorReport: `${SERVER}/error` };
  forgetPage({ loginServer: 'https://mine.example' });
  takeConfiguration();
  expect(tavrel).toMatchObject({ loginServer: 'https://mine.example', errorReport: `${SERVER}/error` });
});

// A missing `xver` becomes 0. The empty record is still valid JSON, so it is accepted without
// versions and not asked for again.
test.each([
  ['{"ver":2645,"tver":132}', { version: 2645, tversion: 132, tempver: 132, xversion: 0 }],
  ['{"ver":2645,"tver":132,"xver":160}', { version: 2645, xversion: 160 }],
  ['{}', { version: undefined, tversion: undefined }],
])('the reply %s names the versions', async (reply, versions) => {
  forgetPage({ loginServer: SERVER });
  serve({ [`${SERVER}/ver/get?ran=0.5`]: reply });
  await requestVersion();
  expect(tavrel).toMatchObject(versions);
});

test.each([
  ['a web page', '<html></html>'],
  ['an error', 500],
  ['silence', null],
])('after ten times %s there is no eleventh question', async (_, answer) => {
  forgetPage({ loginServer: SERVER });
  const asked = serve({ [`${SERVER}/ver/get?ran=0.5`]: answer });
  // Both outcomes are handled at once, so the rejection can't go unhandled while the clock is
  // being moved.
  const outcome = requestVersion().then(
    () => 'answered',
    () => 'given up',
  );
  // Each round covers one whole attempt, 10,000 ms of time-out and the 100 ms pause. Twenty rounds
  // are twice what ten attempts need, so an eleventh request would show in `asked`.
  for (let i = 0; i < 2 * 10; i++) {
    await settle();
    clock.advance(10_100);
  }
  expect([await outcome, asked.length]).toEqual(['given up', 10]);
});

// ── from the engine's start to the log-in ──

let login: TestLogin;

async function arrive(config: object = CONFIG): Promise<void> {
  page.tavrel_config = config;
  // `LoadingConst` outlives a test; a language left there could spare the next one its choice.
  Object.assign(LoadingConst, { LANGUAGE: '', IS_LANGUAGE: false });
  login.stage.addChild(new SmallLoading());
  await login.settle();
}

beforeEach(async () => {
  forgetPage({ version: 1, tversion: 1 });
  login = await startLogin();
});

test('a configured language leads straight to the servers', async () => {
  await arrive();
  expect(await login.find('startGameBtn')).toBeTruthy();
  expect(login.asked).not.toContain('getlanguage');
  expect({ ...LoadingConst }).toMatchObject({ VER: '1', VER_TEMP: '_1', res_url: 'resource_en_us//' });
});

test('who has no language chooses one, and is not asked again', async () => {
  await arrive({ ...CONFIG, language: undefined });
  const list = await login.find<List>('languageList');
  await login.until(() => list.getRendererAt(1), 'the languages');
  login.stage.tap(list.getRendererAt(1)!);
  await login.tap('openBtn');
  await login.find('startGameBtn');
  expect(LoadingConst.res_url).toBe('resource_de_de//');

  // The same world stands for a second visit. Nobody touches the list this time, so the language
  // can only come from what the first visit left.
  login = await startLogin({ world: login.world });
  await arrive({ ...CONFIG, language: undefined });
  await login.find('startGameBtn');
  expect(LoadingConst.res_url).toBe('resource_de_de//');
});

test.each(['down', 'html', 'missing'] as const)(
  'without its texts (%s) the log-in waits for a second try',
  async (kind) => {
    const repair = login.world.faults.add({ path: 'loading.res', kind });
    await arrive();
    // It might have been for a moment.
    await login.advance(15_000);
    await login.until(() => login.alert, 'the alert');
    expect(login.part('startGameBtn')).toBeUndefined();
    // The fault must be gone before the tap, which starts the second try.
    repair();
    await login.tap('confirmBtn');
    expect(await login.find('startGameBtn')).toBeTruthy();
  },
);

test('a platform that does not know its player is asked again', async () => {
  // One entry goes with each question: two failures, each confirmed by a tap, then a known player.
  // The empty list at the end proves that exactly three questions were enough.
  const users: (PlatformUser | undefined)[] = [undefined, undefined, { extend: { platformID: '7' } }];
  platform.getUserInfoCompat = (_width, answer) => answer(users.shift());
  await arrive();
  await login.tap('confirmBtn');
  expect(login.part<Label>('contentLab')).toBeTruthy();
  await login.tap('confirmBtn');
  expect(await login.find('startGameBtn')).toBeTruthy();
  expect(users).toEqual([]);
});

test('a browser keeps the secret that stands for its player', async () => {
  const told = vi.spyOn(browser, 'alert');
  const ids = [];
  for (let visit = 0; visit < 2; visit++) {
    login = await startLogin({ params: { openid: '' } });
    await arrive();
    await login.find('startGameBtn');
    ids.push(tavrel.urlParam?.openid);
  }
  // 24 random bytes at two hex digits each make 48 characters.
  expect(ids[0]).toMatch(/^[\da-f]{48}$/);
  expect(ids[1]).toBe(ids[0]);
  expect(told).not.toHaveBeenCalled();
});
