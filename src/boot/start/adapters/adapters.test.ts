/*
 * Checks the adapters through which the engine gets skins, images, JSON and packed files, against
 * a network that answers from a table. The table and the skinScript object are shared by the
 * tests, so both are emptied before each one. themeOf runs a whole request for a theme and returns
 * what came of it; the other tests call their adapter directly.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { clock, engineLog, resources } from '#engine';
import { type Answers, serve, settle } from '#test/network';
import { AssetAdapter } from './AssetAdapter.ts';
import { NativeUrlController } from './NativeUrlController.ts';
import { skinScript, ThemeAdapter } from './ThemeAdapter.ts';
import { ZupJsonProcessor } from './ZupJsonProcessor.ts';

let answers: Answers;
let asked: string[];
/**
 * Goes into the file names, so each theme has addresses of its own and can't be served by what an
 * earlier one loaded.
 */
let run = 0;

beforeEach(() => {
  answers = {};
  // The table is handed over before it is filled; answers that a test adds later count as well.
  asked = serve(answers);
  skinScript.skins = skinScript.fromJson = undefined;
  engineLog.set(() => {});
});

async function themeOf(
  loadJsonZip: ConstructorParameters<typeof ThemeAdapter>[1]['loadJsonZip'] = () => false,
) {
  const version = { res_url: 'r/', VER: ++run };
  answers[`r/gameEui${run}.json`] = '{"plain": {}}';
  answers[`r/default.thm${run}.json`] = 'the text';
  let theme: unknown = 'waiting';
  const failed = () => {
    theme = 'failed';
  };
  const adapter = new ThemeAdapter(version, { loadJsonZip });
  adapter.getTheme(`r/default.thm${run}.json`, (found) => (theme = found), failed);
  // No callback may come during the call itself, even when the skins are already there.
  expect(theme).toBe('waiting');
  await settle();
  // Skins from a script are passed on by a timer of the engine's clock, which stands still unless
  // it is moved.
  clock.advance(1);
  return theme;
}

test('skins that a script has brought need no request', async () => {
  skinScript.skins = { script: { kind: 'Skin' } };
  expect(await themeOf()).toBe(skinScript.skins);
  expect(asked).toEqual([]);
});

test('skin data comes from the platform, or else from its plain file', async () => {
  skinScript.fromJson = (data) => data as never;
  const zipped = (request: { unpath: string; success(data: unknown): void }) => {
    request.success({ [request.unpath]: {} });
    // Returning true says that the platform has taken the request, so the plain file isn't loaded
    // as well.
    return true;
  };
  expect(await themeOf(zipped)).toEqual({ [`gameEui${run}.json`]: {} });
  expect(await themeOf(() => false)).toEqual({ plain: {} });
  // Here the platform takes the request and then fails, so the plain file is reached through fail
  // and not through the returned value.
  const broken = (request: { fail(): void }) => {
    request.fail();
    return true;
  };
  expect(await themeOf(broken)).toEqual({ plain: {} });
});

test('without a script the theme is its text; a missing one is an error', async () => {
  expect(await themeOf()).toBe('the text');
  const failed = vi.fn();
  new ThemeAdapter({ res_url: 'r/', VER: 0 }, { loadJsonZip: () => false }).getTheme(
    'r/none',
    vi.fn(),
    failed,
  );
  await settle();
  expect(failed).toHaveBeenCalledOnce();
});

test('an image source is a key or an address', async () => {
  answers['r/config.json'] = JSON.stringify({
    resources: [{ name: 'help_txt', type: 'text', url: 'help.txt' }],
    groups: [],
  });
  answers['r/help.txt'] = 'help';
  await resources.loadConfig('r/config.json', 'r/');
  const heard: unknown[] = [];
  const adapter = new AssetAdapter();
  adapter.getAsset('help_txt', (...values) => heard.push(values));
  await settle();
  adapter.getAsset('help_txt', (...values) => heard.push(values));
  adapter.getAsset('r/none.png', (...values) => heard.push(values));
  // Read before settling: the second request for the loaded key has been answered within its call,
  // while the unknown address is still on its way.
  expect(heard).toEqual([
    ['help', 'help_txt'],
    ['help', 'help_txt'],
  ]);
  await settle();
  expect(heard[2]).toEqual([undefined, 'r/none.png']);
});

// In the first row both markers become quotes and give {"a":1}. A marker needs at least one
// character between its dashes, so /--/ stays as it is. Broken text gives null instead of an
// exception.
test.each([
  [true, '{/-x-/a/-yz-/:1}', { a: 1 }],
  [false, '{"a":"/-x-/"}', { a: '/-x-/' }],
  [true, '{"a":"/--/"}', { a: '/--/' }],
  [true, '{broken', null],
])('JSON with markers read: %s, %s', async (replace, text, value) => {
  const host = { load: async () => text, fetch: vi.fn() };
  const file = { name: 'a', type: 'json', root: 'r/', url: 'a.json' };
  expect(await new ZupJsonProcessor(replace).onLoadStart(host, file)).toEqual(value);
});

test.each([
  ['resource_en_us//img/a.png?v=7', 'resource_en_us//packed/1.png?v=7'],
  ['https://host/resource_en_us//img\\a.png', 'resource_en_us//packed/1.png'],
  ['resource_en_us//img/b.png', 'resource_en_us//img/b.png'],
])('the address %s leads to %s', async (url, loaded) => {
  NativeUrlController.versionInfo = { 'https://host/img/a.png': 'packed/1.png', 'img/a.png': 'packed/1.png' };
  const controller = new NativeUrlController({ res_url: 'resource_en_us//' });
  // Until init has run the root is empty, and no address would be shortened to its key.
  await controller.init();
  expect(controller.getVirtualUrl(url)).toBe(loaded);
});
