/*
 * Runs ResourceManager, and Image on top of it, against a fake server. Before each test a table of
 * answers by address is served, listeners are put on a new manager, and only then is the
 * configuration loaded with 'r/' as the root of its files. The tests change that table or the
 * clock, then compare four things: the content handed out, the addresses asked for, the events,
 * and the logged lines. Loads end in promises and callbacks, so tests that don't await a group
 * call settle() before they look.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type Answers, serve, settle } from '#test/network';
import { clock } from '../clock/index.ts';
import type { Texture } from '../display/index.ts';
import { engineLog } from '../events/index.ts';
import { transport } from '../net/transport.ts';
import { Image } from '../ui/Image.ts';
import { type ResourceEventData, ResourceEvents, ResourceManager, typeOfUrl } from './index.ts';

const PNG = Uint8Array.from([
  0x89, 0x50, 0x4e, 0x47, 13, 10, 26, 10, 0, 0, 0, 13, 73, 72, 68, 82, 0, 0, 0, 64, 0, 0, 0, 64,
]);
/**
 * shop_json stands in two groups, so sharing and freeing can be tested with it. help_txt stands in
 * a group that loads and in one that fails.
 */
const CONFIG = {
  resources: [
    { name: 'core_json', type: 'sheet', url: 'core.json?v=2' },
    { name: 'shop_json', type: 'json', url: 'shop.json' },
    { name: 'help_txt', type: 'text', url: 'help.txt' },
    { name: 'lost_txt', type: 'text', url: 'lost.txt' },
  ],
  groups: [
    { name: 'preload', keys: 'core_json,shop_json' },
    { name: 'shop', keys: 'shop_json,help_txt' },
    { name: 'broken', keys: 'help_txt,lost_txt' },
    { name: 'empty', keys: '' },
  ],
};

let answers: Answers;
let asked: string[];
let resources: ResourceManager;
let log: string[];
let events: string[];

beforeEach(async () => {
  log = [];
  engineLog.set((...values) => log.push(values.join(' ')));
  // Addresses are the root and the configured url put together. The sheet's picture is expected
  // with the query of the sheet itself: core.json?v=2 leads to core.png?v=2. There is no entry for
  // r/lost.txt, which is what makes the group "broken" fail.
  answers = {
    'r/default.json': JSON.stringify(CONFIG),
    'r/core.json?v=2': JSON.stringify({
      file: 'core.png',
      frames: { close_png: { x: 2, y: 4, w: 20, h: 10 } },
    }),
    'r/core.png?v=2': PNG,
    'r/shop.json': '{"shops": 3}',
    'r/help.txt': 'help',
  };
  // The table is handed over as it is, so an answer that a test adds later still counts for
  // requests made after that.
  asked = serve(answers);
  resources = new ResourceManager();
  events = [];
  for (const type of Object.values(ResourceEvents)) {
    resources.addEventListener<ResourceEventData>(type, ({ data }) => {
      // Fields that an event lacks are left out, so a line reads 'groupProgress preload 2' or just
      // 'groupComplete preload'. The total is not written down.
      events.push(
        [type, data.groupName, data.url, data.loaded].filter((value) => value !== undefined).join(' '),
      );
    });
  }
  await resources.loadConfig('r/default.json', 'r/');
});

test('a group loads each file once, tells its progress, and gives pictures of sheets by key', async () => {
  // Both groups start before either is done, so the second has to join the running load of
  // shop.json instead of asking again.
  await Promise.all([resources.loadGroup('preload'), resources.loadGroup('shop')]);
  expect(asked.filter((url) => url === 'r/shop.json')).toHaveLength(1);
  expect(resources.get<Texture>('core_json.close_png')).toMatchObject({ width: 20, height: 10 });
  expect(resources.get('shop_json')).toEqual({ shops: 3 });
  // The count is of keys, not of requests: core_json takes two files, its sheet and its picture,
  // yet preload ends at 2.
  expect(events).toContain('groupProgress preload 2');
  expect(events).toContain('groupComplete preload');
  expect(log).toEqual([]);
});

test.each([
  ['broken', 'itemError r/lost.txt', 'groupError broken'],
  ['unheard-of', 'groupError unheard-of'],
])('group "%s" answers with an error and a logged line', async (group, ...raised) => {
  // Drops what loading the configuration raised, so that only events of this group are compared.
  events.length = 0;
  await expect(resources.loadGroup(group)).rejects.toThrow(group);
  expect(events).toEqual(expect.arrayContaining(raised));
  expect(resources.isGroupLoaded(group)).toBe(false);
  expect(log.join()).toContain(group);
});

test('a failed group keeps what came, and asks for the rest when it is loaded again', async () => {
  // The rejection is swallowed here because only what is left behind matters: help_txt stays, and
  // the second load below must ask for lost.txt alone.
  await resources.loadGroup('broken').catch(() => {});
  expect(resources.get('help_txt')).toBe('help');
  answers['r/lost.txt'] = 'found';
  await resources.loadGroup('broken');
  expect(resources.get('lost_txt')).toBe('found');
  expect(asked.filter((url) => url === 'r/help.txt')).toHaveLength(1);
});

test('an empty group completes', async () => {
  await resources.loadGroup('empty');
  expect(resources.isGroupLoaded('empty')).toBe(true);
});

test('a silent server fails the group after a while', async () => {
  answers['r/shop.json'] = null;
  const group = resources.loadGroup('shop');
  // The request has to be under way before the clock jumps, or the wait for its answer would not
  // be part of the 20 seconds.
  await settle();
  clock.advance(20_000);
  await expect(group).rejects.toThrow('shop');
});

test.each([
  ['no connection', new Error('Failed to fetch')],
  ['a server without time', 503],
])('%s for a moment costs a file nothing', async (_, trouble) => {
  // Kept so that the replacement can pass calls on to the fake server once the trouble is over.
  const { http } = transport;
  let isBack = false;
  transport.http = async (call) => {
    if (isBack) return http(call);
    // Trouble comes in two forms: a number is a reply with that status, an Error is thrown as if
    // no reply came at all.
    if (typeof trouble === 'number') return { status: trouble, body: '' };
    throw trouble;
  };
  const heard = vi.fn();
  resources.loadUrl('r/help.txt', heard);
  await settle();
  isBack = true;
  // Time moves in steps of a second with a settle() after each, so that a new attempt can start
  // and finish before the next step. Within these 3 seconds the file must arrive.
  for (let second = 0; second < 3; second++) {
    clock.advance(1000);
    await settle();
  }
  // Exactly one call: the failed attempts must reach neither the callback nor the log.
  expect(heard.mock.calls).toEqual([['help', 'r/help.txt']]);
  expect(log).toEqual([]);
});

test('destroy frees only what nobody else holds', async () => {
  await resources.loadGroup('preload');
  await resources.loadGroup('shop');
  // help_txt belongs to this group alone and goes with it, while preload still holds shop_json. So
  // destroying shop_json by its key answers false and changes nothing, until preload is destroyed
  // too.
  expect(resources.destroy('shop')).toBe(true);
  expect(resources.get('help_txt')).toBeUndefined();
  expect(resources.destroy('shop_json')).toBe(false);
  expect(resources.get('shop_json')).toEqual({ shops: 3 });
  resources.destroy('preload');
  expect(resources.get('shop_json')).toBeUndefined();
});

test('a file that was asked for by its key outlives a group that came later', async () => {
  // Asking by key is a hold of its own, which destroying the group doesn't end. It takes a destroy
  // with the same key.
  resources.getAsync('help_txt', () => {});
  await resources.loadGroup('shop');
  resources.destroy('shop');
  expect(resources.get('help_txt')).toBe('help');
  expect(resources.destroy('help_txt')).toBe(true);
});

test('a group that is left and loaded again while it loads ends loaded', async () => {
  // Not awaited on purpose: the group must be left while its files are still on the way. This
  // first promise then rejects with 'left', and its end must not undo the second load.
  const first = resources.loadGroup('shop');
  resources.destroy('shop');
  await resources.loadGroup('shop');
  await expect(first).rejects.toThrow('left');
  expect(resources.isGroupLoaded('shop')).toBe(true);
  expect(resources.get('help_txt')).toBe('help');
});

test('an address is held by each who asked for it', async () => {
  const heard: unknown[] = [];
  resources.loadUrl('r/help.txt', (text) => heard.push(text));
  resources.loadUrl('r/help.txt', (text, url) => heard.push(text, url));
  resources.loadUrl('r/none.txt', (text) => heard.push(text));
  await settle();
  // One entry from the first caller, two from the second, and undefined for r/none.txt, which has
  // no answer: a failure reaches the callback too.
  expect(heard).toEqual(['help', 'help', 'r/help.txt', undefined]);
  // Two callers hold the address, so the first destroy only takes one hold away and the second one
  // frees it.
  expect(resources.destroy('r/help.txt')).toBe(false);
  expect(resources.destroy('r/help.txt')).toBe(true);
});

test('what is shown outlives its group, and is freed when it is given back', async () => {
  await resources.loadGroup('preload');
  const shown: (Texture | undefined)[] = [];
  const giveBack = resources.borrow<Texture>('core_json.close_png', (texture) => shown.push(texture));
  // The sheet is already loaded, so the callback has run before borrow returned.
  expect(shown).toHaveLength(1);
  resources.destroy('preload');
  expect(resources.get('core_json.close_png')).toBe(shown[0]);
  giveBack();
  // Giving back a second time must do no harm.
  giveBack();
  expect(resources.get('core_json.close_png')).toBeUndefined();
  // Given back at once, before the picture can arrive, so this callback must never run and the
  // list stays at one entry.
  resources.borrow('r/core.png?v=2', () => shown.push(undefined))();
  await settle();
  expect(shown).toHaveLength(1);
});

test('the version controller names the address to load, and a processor makes the content', async () => {
  // Turns r/help.txt into r/packed.txt. The expected text shows both hooks at work: 'from the app'
  // comes from the swapped address, the '!' from the processor.
  resources.registerVersionController({ init() {}, getVirtualUrl: (url) => url.replace('help', 'packed') });
  answers['r/packed.txt'] = 'from the app';
  resources.registerProcessor('text', {
    async onLoadStart(host, { root, url }) {
      return `${(await host.fetch(root + url)).body}!`;
    },
  });
  let heard = '';
  resources.getAsync<string>('help_txt', (text) => (heard = text ?? ''));
  await settle();
  expect(heard).toBe('from the app!');
});

test('loads wait for a free place, the urgent first', async () => {
  resources.setMaxLoads(1);
  // Emptied in place, since the fake server goes on writing to this same array.
  asked.length = 0;
  resources.loadUrl('r/a.txt', () => {});
  resources.loadUrl('r/b.txt', () => {});
  // a.txt has taken the only place and b.txt waits. With priority 1 both files of the group pass
  // b.txt, but they can't push out a.txt, which is already running.
  void resources.loadGroup('shop', 1);
  await settle();
  expect(asked).toEqual(['r/a.txt', 'r/shop.json', 'r/help.txt', 'r/b.txt']);
});

// The rows cover capitals with a query behind them, a dot that belongs to a folder and not to an
// ending, a known ending, and an unknown one.
test.each([
  ['a/HEAD.PNG?v=3', 'image'],
  ['a.b/data', 'binary'],
  ['desc.json', 'json'],
  ['map.dat', 'binary'],
])('%s is read as %s', (url, type) => expect(typeOfUrl(url)).toBe(type));

test('a picture that was given up without a connection comes once there is one', async () => {
  const image = new Image();
  image.source = 'land/lake.png';
  await settle();
  // The game may have put something before the address, or behind it.
  const url = asked.find((one) => one.includes('land/lake.png'))!;
  // The first request has failed by now. An answer that exists is not enough: the texture stays
  // null until askAgain() makes the image try once more.
  answers[url] = PNG;
  await settle();
  expect(image.texture).toBeNull();
  Image.askAgain();
  await settle();
  expect(image.texture?.width).toBe(64);
  image.dispose();
});
