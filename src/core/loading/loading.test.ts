/*
 * Runs the loader, its slots, the shared cache and the phone app's store against answers that each
 * test lays down and a clock that it moves itself. What reaches the requesters goes into `heard`
 * and what is asked of the network into `asked`, so order and number of downloads can be compared.
 * `beforeEach` renews these lists, but the class of the slots is static, and a test that changes
 * it sets it back itself.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock, engineLog, FILE_SILENCE, resources } from '#engine';
import { type Answers, serve, settle } from '#test/network';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { forgetServices } from '../services.ts';
import { ComConst } from '../tables/ComConst.ts';
import { GConfig } from '../tables/GConfig.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import { LoaderConst } from '../tables/LoaderConst.ts';
import { HttpRequest } from './HttpRequest.ts';
import { LoaderItem } from './LoaderItem.ts';
import { LoaderManager } from './LoaderManager.ts';
import type { LoaderVO } from './LoaderVO.ts';
import { NativeResLoader } from './NativeResLoader.ts';
import { NativeResManager } from './NativeResManager.ts';
import { ResCache } from './ResCache.ts';

let answers: Answers;
let asked: string[];
let heard: string[];
let records: LoaderVO[];

/**
 * `args` names the requester where a test gives it, which tells apart several requests for one
 * URL.
 */
const note = (record: LoaderVO) => {
  records.push(record);
  heard.push(`${record.args ?? record.url}: ${record.data ?? 'nothing'}`);
};
const load = (url: string, args?: string, priority?: number) =>
  LoaderManager.load(url, note, null, priority, args);

let run = 0;
beforeEach(() => {
  forgetServices();
  engineLog.set(() => {});
  // With a single slot files load one after another, so `heard` shows the order of the queue.
  GConfig.LOADER_MAX = 1;
  // The engine keeps what earlier tests have loaded; a new version is a new address.
  GConfig.VER = `${++run}`;
  answers = {};
  for (const name of ['a', 'b', 'c', 'd']) answers[`${name}.txt?v=${run}`] = name;
  asked = serve(answers);
  heard = [];
  records = [];
});

test('one download answers all who ask, oldest first, and is freed with the last of them', async () => {
  for (const name of ['first', 'second', 'third']) load('a.txt', name);
  await settle();
  // The chain starts at the newest request, but `completeLink` goes down to the oldest before it
  // answers.
  expect(heard).toEqual(['first: a', 'second: a', 'third: a']);
  expect(asked).toEqual([`a.txt?v=${run}`]);
  // A file that is held calls back at once, before the function returns; `destroy` then gives up
  // the hold that this question itself has taken.
  const isLoaded = () => {
    let data: unknown;
    resources.loadUrl(`a.txt?v=${run}`, (text) => (data = text));
    resources.destroy(`a.txt?v=${run}`);
    return data !== undefined;
  };
  // The second call finds no data left and frees nothing, so one record can't give up the hold of
  // another.
  records[0].dispose();
  records[0].dispose();
  records[1].dispose();
  expect(isLoaded()).toBe(true);
  records[2].dispose();
  expect(isLoaded()).toBe(false);
});

// The first request takes the slot at once. Urgent ones go to the head, so the line grows from b
// to c, b and then to d, c, b.
test('urgent requests go first, the newest of them before the others', async () => {
  for (const name of ['a', 'b']) load(`${name}.txt`);
  for (const name of ['c', 'd']) load(`${name}.txt`, undefined, LoaderConst.PRIORITY_HIGHT);
  await settle();
  expect(heard).toEqual(['a.txt: a', 'd.txt: d', 'c.txt: c', 'b.txt: b']);
});

test('nobody waits for ever behind urgent requests', async () => {
  for (const name of ['a', 'b']) load(`${name}.txt`);
  // By now b has waited 3000 ms, more than the 2000 of `PATIENCE`, so it goes before c although c
  // stands at the head.
  clock.advance(3000);
  load('c.txt', undefined, LoaderConst.PRIORITY_HIGHT);
  await settle();
  expect(heard).toEqual(['a.txt: a', 'b.txt: b', 'c.txt: c']);
});

test('what failed is answered at once, until the connection is back', async () => {
  load('lost.txt');
  await settle();
  load('lost.txt');
  // The second answer comes without a pause, since a URL that has failed is answered inside `load`
  // and never joins the line.
  expect(heard).toEqual(['lost.txt: nothing', 'lost.txt: nothing']);
  answers[`lost.txt?v=${run}`] = 'found';
  DispatcherManager.dispatch(KsEvent.GAME_RECONNECTION);
  load('lost.txt');
  await settle();
  expect(heard[2]).toBe('lost.txt: found');
});

// `answer` catches the error, so the other requester of the same file is still served and the slot
// goes on to b.
test('a requester that fails does not keep the others waiting', async () => {
  LoaderManager.load('a.txt', () => {
    throw new Error('a screen that is gone');
  });
  load('a.txt');
  load('b.txt');
  await settle();
  expect(heard).toEqual(['a.txt: a', 'b.txt: b']);
});

// Withdrawing takes a out of `links` while its slot loads on. The new request therefore joins the
// queue, and the finished download takes it out again: two downloads in all, a and b.
test('a request made anew while the withdrawn one loads is served by it', async () => {
  load('a.txt');
  LoaderManager.instance.clearLoad('a.txt', note, null);
  load('a.txt', 'again');
  load('b.txt');
  await settle();
  expect(heard).toEqual(['again: a', 'b.txt: b']);
  expect(asked).toHaveLength(2);
});

// Only b is still in the queue; a has its slot and is answered. The withdrawn request stays in b's
// chain without a callback, so `other` still gets the file.
test('without a URL a requester withdraws from all that has not begun', async () => {
  const other = () => heard.push('other');
  load('a.txt');
  load('b.txt');
  LoaderManager.load('b.txt', other);
  LoaderManager.instance.clearLoad(null, note, null);
  await settle();
  expect(heard).toEqual(['a.txt: a', 'other']);
});

test('a slot gives up on a silent server, and takes no late answer for its next one', async () => {
  answers[`a.txt?v=${run}`] = null;
  load('a.txt');
  load('b.txt');
  await settle();
  // Nothing has come for a in this time, so its request ends without data and the slot is free for
  // b.
  clock.advance(FILE_SILENCE);
  await settle();
  expect(heard).toEqual(['a.txt: nothing', 'b.txt: b']);
});

test('another class of slots replaces the idle ones at once and the busy ones when they are done', async () => {
  const used: string[] = [];
  class Slot extends LoaderItem {
    override load(request: LoaderVO): void {
      used.push(request.url);
      super.load(request);
    }
  }
  load('a.txt');
  load('b.txt');
  // The one slot is busy with a and stays. It is exchanged after a is answered and before b
  // starts, so `used` holds b alone.
  LoaderManager.setLoader(Slot);
  await settle();
  LoaderManager.setLoader(LoaderItem);
  expect(heard).toEqual(['a.txt: a', 'b.txt: b']);
  expect(used).toEqual(['b.txt']);
});

test('a text request answers null in the end', async () => {
  let answer: string | null | undefined;
  HttpRequest.send('gone', (text) => (answer = text));
  // Each round lets one try fail and then moves the clock over the pause before the next; after
  // three the answer is null.
  for (let pause = 0; pause < 3; pause++) {
    await settle();
    clock.advance(100);
  }
  expect(answer).toBeNull();
  expect(asked).toHaveLength(3);
});

/**
 * The key travels in `args`, because the record's URL has the file ending added. Entries note in
 * `heard` when they are freed.
 */
class TextCache extends ResCache<{ text: string; dispose(): void }> {
  protected override loaderRes(key: string): void {
    LoaderManager.load(`${key}.txt`, this.__loadComplete, this, LoaderConst.PRIORITY_DEFAULT, key);
  }
  protected override __loadComplete({ args, data }: LoaderVO<string, string>): void {
    if (data) this.store(args!, { text: data, dispose: () => heard.push(`${args} freed`) });
    else this.fail(args!);
  }
}

test('a cache answers its askers in order, and frees what has no user', async () => {
  const cache = new TextCache();
  cache.addCache('a');
  cache.getDisplay('a', ({ text }) => heard.push(`1 ${text}`));
  cache.getDisplay('a', ({ text }) => heard.push(`2 ${text}`));
  cache.getDisplay('b');
  await settle();
  cache.getDisplay('a', ({ text }) => heard.push(`3 ${text}`));
  expect(heard).toEqual(['1 a', '2 a', '3 a']);
  // Before `cacheLastTime` a call of `gc` has no effect. The collection waits for a frame, hence
  // the further advance after each call.
  clock.advance(GConfig.cacheLastTime);
  cache.gc();
  clock.advance(100);
  expect(heard.slice(3)).toEqual(['b freed']);
  cache.delCache('a');
  cache.gc();
  clock.advance(100);
  expect(heard.slice(4)).toEqual(['a freed']);
});

test('views that wait for what failed get it after a reconnection, whenever they have asked', async () => {
  const cache = new TextCache();
  const ask = (name: string) => cache.getDisplay('lost', ({ text }) => heard.push(`${name} ${text}`));
  cache.addCache('lost');
  ask('gone');
  await settle();
  // With its last user gone, a failed key loses its askers, so `gone` is never called. The two
  // that ask afterwards only join the waiting list, as a failed key isn't loaded again before the
  // reconnection.
  cache.delCache('lost');
  ask('1');
  ask('2');
  await settle();
  expect(heard).toEqual([]);
  answers[`lost.txt?v=${run}`] = 'found';
  DispatcherManager.dispatch(KsEvent.GAME_RECONNECTION);
  await settle();
  expect(heard).toEqual(['1 found', '2 found']);
});

test('in the phone app a new file is fetched into its store before it is loaded', async () => {
  const sent: { key: string; url: string; data: object }[] = [];
  const app = globalThis as Record<string, unknown>;
  app.callNative = (_: string, text: string) => sent.push(JSON.parse(text));
  const say = (message: object) =>
    (app.callGame as (...values: string[]) => void)('sendToJS_Update', JSON.stringify(message));
  // Ten files, as many as `SAVE_EVERY`, so that the last of them makes the game save its table.
  const files = Array.from('abcdefghij', (name) => `${name}.txt`);
  // `old.txt` has the same checksum in both tables and loads without the app; the others are
  // absent from the local table and must be fetched first.
  const current = Object.fromEntries([...files, 'old.txt'].map((url) => [url, 'new']));
  ComConst.VER = '7';
  answers[`resource/resmd5.json?v=${run}`] = '{"old.txt": "new"}';
  answers[`resource/resmd57.json?v=${run}`] = JSON.stringify(current);
  for (const url in current) answers[`${url}?v=${run}`] = url;

  LoaderManager.setLoader(NativeResLoader);
  NativeResManager.instance.launch(() => heard.push('ready'));
  await settle();
  load('old.txt');
  await settle();
  expect(heard).toEqual(['ready', 'old.txt: old.txt']);
  for (const url of files) {
    load(url);
    await settle();
    // One record for `old.txt` and one for each earlier file: the present one is held until the
    // app reports it.
    expect(records).toHaveLength(1 + files.indexOf(url));
    expect(sent.at(-1)).toEqual({ key: 'preload', url });
    say({ key: 'preload', url });
    await settle();
  }
  expect(sent.at(-1)).toEqual({ key: 'saveLocalMd5', url: 'resource/md5.json', data: current });
  LoaderManager.setLoader(LoaderItem);
  delete app.callNative;
});
