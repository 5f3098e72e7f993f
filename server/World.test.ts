/*
 * Starts a whole server on a free port and plays its clients: the log-in over HTTP, the game over
 * WebSockets, the files, and guests who overdo it. Most tests share one running world, so roles,
 * used-up allowances and moved time stay for the tests after them. That is why they take account
 * names, realms and sender addresses of their own. Tests that need other settings start a second
 * world and close it themselves, or use a `World` without a port.
 */
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { encode } from '@msgpack/msgpack';
import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import { folderHandler } from './files.ts';
import { accountKey } from './LoginServer.ts';
import { type RunningWorld, startWorld, World } from './World.ts';
import { unpackMessage } from './wire.ts';

interface Server {
  id: number;
  s: number;
  gateurl: string;
  isCanCreate: boolean;
}

/**
 * Answers of all endpoints are read as this one type, though each fills only some of the fields:
 * `getlanguage` brings just `c` and `language`. Of the codes in `c`, the tests meet 1 for success,
 * 7 for an account without a role there, 8 for a closed server, 9 for an unknown `openid`, 10 for
 * too many roles from one place, 12 for a full server and 13 for a master who isn't allowed.
 */
interface Reply {
  c: number;
  openid: string;
  s: Server[];
  u: string;
  k: string;
  newbie: number;
  language?: string;
}

let running: RunningWorld;
/**
 * Long enough that the same account is found again at the next visit. The short id `1` further
 * down gets no role back.
 */
const secret = (name: string) => `${name}-0123456789abcdef`;

beforeAll(async () => {
  const folder = mkdtempSync(join(tmpdir(), 'site-'));
  mkdirSync(join(folder, 'dist'));
  writeFileSync(join(folder, 'dist/index.html'), 'start page');
  // Lies beside `dist`, not in it: a path that climbs one folder up would find it.
  writeFileSync(join(folder, 'private.txt'), 'private');
  running = await startWorld({
    port: 0,
    serveClient: folderHandler(join(folder, 'dist')),
    // Answers with the path it was given, so that a test can read how the address was unescaped.
    // For other paths null becomes a 404.
    resourceFile: async (path) =>
      path.endsWith('a b.json') ? { type: 'application/json', body: `"${path}"` } : null,
  });
});

afterAll(() => running.close());

/** Sends the path as it stands; `fetch` would tidy it up first. */
function get(path: string): Promise<{ status: number; text: string }> {
  return new Promise((done, failed) => {
    const call = request({ port: running.port, path }, async (response) => {
      let text = '';
      for await (const chunk of response) text += chunk;
      done({ status: response.statusCode!, text });
    });
    // A connection that breaks without an answer rejects the promise, which the test of the `down`
    // fault relies on.
    call.on('error', failed).end();
  });
}

async function ask(endpoint: string, query: Record<string, string | number>): Promise<Reply> {
  const pairs = Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return JSON.parse((await get(`/client/${endpoint}?${pairs.join('&')}`)).text);
}

/** All that a socket brings until it closes or has brought a message with this id. */
function hear(url: string, first: Uint8Array, until?: number): Promise<{ ids: number[]; closed?: number }> {
  // Only the first call of `done` counts, so a close after the awaited message changes nothing.
  // Without `until` the promise waits for the server to hang up, and the test runs into its time
  // limit if it never does.
  return new Promise((done) => {
    const socket = new WebSocket(url);
    const ids: number[] = [];
    socket.on('open', () => socket.send(first));
    socket.on('message', (data: Buffer) => {
      const [id] = unpackMessage(data)!;
      ids.push(id);
      if (id === until) done({ ids });
    });
    socket.on('close', (closed) => done({ ids, closed }));
    // Without a listener an `error` event would be thrown. The `close` that follows it settles the
    // promise.
    socket.on('error', () => {});
  });
}

describe('the log-in', () => {
  it('leads a new player to a role and into the game, and the next time straight there', async () => {
    const openid = secret('newcomer');
    const recent = await ask('recent', { openid, language: 'en_us' });
    const [{ id, gateurl }] = recent.s;
    expect(recent.s).toHaveLength(2);
    // From here on the `openid` is the one that `recent` answered with, and not the account's own,
    // which the next test sees refused.
    const visit = { id, openid: recent.openid };
    expect((await ask('uid', visit)).c).toBe(7);
    const made = await ask('name', { ...visit, name: '云中鹤', sex: 2 });
    // The same request again must lead to the same role, not to a second one or to an error. Its
    // key is as good as the first, and is the one used below.
    const repeated = await ask('name', { ...visit, name: '云中鹤', sex: 2 });
    expect([made.c, repeated.c, repeated.u]).toEqual([1, 1, made.u]);
    const { ids } = await hear(gateurl, encode([0, repeated.k]), 31001);
    expect([ids[0], ids[1], ids.at(-1)]).toEqual([28, 80, 31001]);

    const later = await ask('recent', { openid });
    expect(later.s.map((server) => server.id)).toEqual([id]);
    expect(await ask('uid', { id, openid: later.openid })).toMatchObject({ c: 1, u: made.u });
  });

  it('gives a role to nobody who merely knows or guesses the id of an account', async () => {
    const openid = secret('victim');
    const { s, openid: visit } = await ask('recent', { openid });
    const { id } = s[0];
    await ask('name', { id, openid: visit, name: 'Victim', sex: 1 });
    // `__proto__` is among the guesses because a look-up in a plain object would find something
    // under that name.
    for (const guess of [openid, '', '1', '__proto__'])
      expect((await ask('uid', { id, openid: guess })).c).toBe(9);
    // Whoever shares an id that is no secret shares no role.
    const one = await ask('recent', { openid: '1' });
    await ask('name', { id, openid: one.openid, name: 'First_1', sex: 1 });
    const other = await ask('recent', { openid: '1' });
    expect((await ask('uid', { id, openid: other.openid })).c).toBe(7);
  });

  it('keeps closed and full servers closed, whatever the page asks', async () => {
    const { openid } = await ask('recent', { openid: secret('pusher') });
    const all = (await ask('all', { openid })) as unknown as Server[];
    expect(all).toHaveLength(130);
    const closed = all.find((server) => server.s === 2)!;
    // The list offers this server for new roles, and yet the request is answered with 12: what the
    // page was shown decides nothing.
    const full = all.find((server) => server.isCanCreate && server.s !== 2)!;
    const enter = (id: number) => ask('name', { id, openid, debug: 1, name: 'Pusher', sex: 1 });
    expect([(await enter(closed.id)).c, (await enter(full.id)).c]).toEqual([8, 12]);
  });

  it('remembers the language of an account', async () => {
    const openid = secret('linguist');
    expect((await ask('getlanguage', { openid })).c).toBe(2);
    await ask('updatelanguage', { openid, language: 'zh_hans' });
    expect(await ask('getlanguage', { openid })).toEqual({ c: 1, language: 'zh_hans' });
  });

  it('lets a link lead to a role that is further on, and leaves the own role alone', async () => {
    const openid = secret('tester');
    const own = await ask('recent', { openid });
    const { id } = own.s[0];
    const { u } = await ask('name', { id, openid: own.openid, name: 'OwnRole', sex: 1 });
    // The same account with `startAs` gets a role beside its own. The same link leads to that role
    // again, and a visit without it back to the first.
    const link = { openid, startAs: 'day:30,chapter:200' };
    const further = await ask('recent', link);
    const role = await ask('uid', { id: further.s[0].id, openid: further.openid });
    expect([role.c, role.newbie, role.u === u]).toEqual([1, 1, false]);
    expect(running.game.players.get(Number(role.u))!.day).toBe(30);
    const again = await ask('recent', link);
    expect((await ask('uid', { id: again.s[0].id, openid: again.openid })).u).toBe(role.u);
    const back = await ask('recent', { openid });
    expect((await ask('uid', { id, openid: back.openid })).u).toBe(u);
  });

  it.each([
    [false, 13],
    [true, 1],
  ])('makes a game master by a link only where all are trusted: %s', (masters, c) => {
    // No port is needed here: the log-in is asked directly, with the query as text, as it would
    // come from an address.
    const { login } = new World({ masters });
    const call = (endpoint: string, query: Record<string, string>) =>
      login.answer(endpoint, { query: new URLSearchParams(query), host: 'localhost' }) as Reply;
    const { openid, s } = call('recent', { startAs: 'chapter:9,master:1' });
    const role = { id: String(s[0].id), openid, name: 'Ruler', sex: '1' };
    // Both endpoints must agree. Where masters are allowed, `uid` already answers 1 before any
    // name was sent; elsewhere `name` is no way around the 13.
    expect([call('uid', role).c, call('name', role).c]).toEqual([c, c]);
  });
});

it('tells a client with a wrong key so, and hangs up', async () => {
  const url = `ws://localhost:${running.port}/game`;
  // A key that was never issued, a message that is no log-in, and a byte that MessagePack never
  // uses, so that it can't be unpacked. All three end alike, with 4000 + `BAD_KEY`.
  for (const first of [encode([0, '100001.guess']), encode([31001]), new Uint8Array([0xc1])]) {
    expect(await hear(url, first)).toEqual({ ids: [10004], closed: 4001 });
  }
});

describe('a guest who means harm', () => {
  let key = '';
  beforeAll(() => {
    key = running.game.players.issueKey(running.game.createRole(130, 'Intruder'));
  });

  /** An open connection, once the log-in is over. */
  async function enter(options?: { origin: string }): Promise<WebSocket> {
    const socket = new WebSocket(`ws://localhost:${running.port}/game`, options);
    // A refused handshake arrives as an `error` with the status in its text, which is where the
    // 403 below comes from.
    await new Promise((open, failed) => socket.on('open', open).on('error', failed));
    socket.send(encode([0, key]));
    await new Promise((told) => socket.once('message', told));
    return socket;
  }
  const ended = (socket: WebSocket) => new Promise((done) => socket.on('close', done));

  it('who sends without pause is put out', async () => {
    const socket = await enter();
    for (let i = 0; i < 150; i++) socket.send(encode([31001]));
    // 1006 is what a client sees when the connection is cut without a closing frame.
    expect(await ended(socket)).toBe(1006);
  });

  it('who reads nothing is put out', async () => {
    const socket = await enter();
    const player = running.game.players.ownerOf(key)!;
    // From now on the client takes nothing from the network, so what is sent piles up on the
    // server's side, at most 200 * 100,000 letters.
    socket.pause();
    for (let i = 0; i < 200 && player.session; i++) {
      player.send(93, ['x'.repeat(100_000)]);
      // Gives the server a chance to send and to notice; in a loop without a pause the session
      // could outlast all the messages.
      await new Promise((next) => setTimeout(next, 1));
    }
    expect(player.session).toBeUndefined();
    socket.terminate();
  });

  it('who comes from a stranger’s page is not let in', async () => {
    await expect(enter({ origin: 'https://stranger.example' })).rejects.toThrow('403');
    // A page on this machine may come from another port than the game's. Clients that name no
    // origin get in as well, as the tests above show.
    const socket = await enter({ origin: 'http://127.0.0.1:5173' });
    socket.terminate();
  });

  // Asks the world directly for the role, because over HTTP all requests would come from the same
  // address. The visit before it does go over HTTP, so only the making of the role counts for
  // `from`.
  async function make(from: string, name: string, realm = 126): Promise<number> {
    const { openid } = await ask('recent', { openid: secret(name) });
    const path = `/client/name?id=${realm}&openid=${openid}&name=${name}&sex=1`;
    const page = await running.world.get(path, 'localhost', from);
    return JSON.parse(String(page?.body)).c;
  }

  it('who makes one role after the other is refused, and others are not', async () => {
    const results: number[] = [];
    for (let i = 0; i < 40; i++) results.push(await make('10.0.0.1', `Filler_${i}`));
    expect([results[0], results.at(-1), await make('10.0.0.2', 'Neighbour')]).toEqual([1, 10, 1]);
    expect(results.filter((c) => c === 1).length).toBeLessThan(35);
  });

  it('who has a line with many networks counts as one, and his neighbours come in', async () => {
    const { game } = running;
    const before = game.players.count(128);
    // 16 networks with 30 tries each are 480 requests. The networks differ only in the fourth
    // group of the address, and fewer than 100 roles may come of them. The first neighbour differs
    // in the third group already, the second has an address of the older kind.
    for (let net = 0; net < 16; net++)
      for (let i = 0; i < 30; i++) await make(`2001:db8:7:${net}`, `Net${net}_${i}`, 128);
    expect(game.players.count(128) - before).toBeLessThan(100);
    for (const [index, from] of ['2001:db8:8:1', '192.0.2.8'].entries())
      expect(await make(from, `Next${index}`, 128)).toBe(1);
  });

  it('who does so all day fills no realm', async () => {
    const { game } = running;
    const before = game.players.count(127);
    // 1200 tries with a move after every 20th make 60 moves of 600,000. Even if time gives back
    // some of the allowance, fewer than 300 roles may come of it. The shared game stays moved for
    // the tests that follow.
    for (let i = 0; i < 1200; i++) {
      await make('10.0.0.4', `Settler${i}`, 127);
      if (i % 20 === 19) game.moveBy(600_000);
    }
    expect(game.players.count(127) - before).toBeLessThan(300);
  });

  it('who begins log-ins without end ends none of the others', async () => {
    const { openid } = await ask('recent', { openid: secret('patient') });
    for (let i = 0; i < 10_100; i++) await running.world.get('/client/recent', 'localhost', '10.0.0.3');
    // On a busy machine the line of the first request is given up meanwhile, which has to be heard.
    await new Promise((next) => setTimeout(next, 100));
    // 7 and not 9: the visit begun before the 10,100 others is still known, and merely has no role
    // yet.
    expect((await ask('uid', { id: 126, openid })).c).toBe(7);
  });

  it('who has not logged in may say little', async () => {
    // The key is right, so it is the length of the message alone that gets it refused.
    const first = encode([0, key, 'x'.repeat(1000)]);
    expect((await hear(`ws://localhost:${running.port}/game`, first)).closed).toBe(4001);
  });
});

it('hangs up on a client that fell silent', async () => {
  const impatient = await startWorld({
    port: 0,
    silenceMs: 50,
    serveClient() {},
    resourceFile: async () => null,
  });
  const { game, port, close } = impatient;
  const key = game.players.issueKey(game.createRole(130, 'Sleeper'));
  // The client logs in and then says nothing, until the server closes with 4000 + `SILENT`.
  expect((await hear(`ws://localhost:${port}/game`, encode([0, key]))).closed).toBe(4002);
  expect(game.players.online()).toEqual([]);
  await close();
});

it('serves files by escaped addresses and with doubled slashes, and nothing outside their folder', async () => {
  const status = async (path: string) => (await get(path)).status;
  expect(await get('/')).toEqual({ status: 200, text: 'start page' });
  expect((await get('/resource_en_us//map/a%20b.json?v=2')).text).toBe('"resource_en_us/map/a b.json"');
  expect(await status('/resource_en_us/missing.json')).toBe(404);
  // Dots and slashes in plain and escaped form, a zero character, which no file name can hold, and
  // a name that every plain object inherits and that must not pass for an endpoint.
  const outside = [
    '/../private.txt',
    '/%2e%2e/private.txt',
    '/..%2fprivate.txt',
    '/%00',
    '/client/constructor',
  ];
  expect(await Promise.all(outside.map(status))).toEqual(outside.map(() => 404));
  // This escape can't be decoded at all, so it is a bad request and not a missing file.
  expect(await status('/%zz')).toBe(400);
});

it('fails when it is told to, and then recovers', async () => {
  const { faults } = running;
  // Without `times` a fault stays until the function it returned is called. Those below are used
  // up by one request, so that none is left for other tests.
  const end = faults.add({ path: '/client/recent', kind: 'html' });
  expect((await get('/client/recent')).text).toContain('<html>');
  end();
  faults.add({ path: /temp/, kind: 'missing', times: 1 });
  expect((await get('/temp/a%20b.json')).status).toBe(404);
  expect((await get('/temp/a%20b.json')).status).toBe(200);
  faults.add({ path: '/ver/get', kind: 'down', times: 1 });
  await expect(get('/ver/get')).rejects.toThrow();
  expect(JSON.parse((await get('/ver/get')).text)).toHaveProperty('ver');
});

it('logs its own errors, however many are reported to it', async () => {
  const [warn, error] = [vi.spyOn(console, 'warn'), vi.spyOn(console, 'error')];
  for (const log of [warn, error]) log.mockReturnValue();
  const { url, close } = await startWorld({
    port: 0,
    serveClient() {
      throw new Error('broken');
    },
    resourceFile: async () => null,
  });
  for (let i = 0; i < 110; i++) await fetch(`${url}statistics/error`, { method: 'POST', body: 'a report' });
  expect((await fetch(url)).status).toBe(500);
  // 110 reports must leave fewer than 110 warnings, and yet the server's own error is logged:
  // reports from outside don't use up its room.
  expect(warn.mock.calls.length).toBeLessThan(110);
  expect(error).toHaveBeenCalledOnce();
  await close();
  for (const log of [warn, error]) log.mockRestore();
});

it('pays out orders for nothing only where nobody else comes', async () => {
  // The first host can be reached from this machine only, the second from the network too. The
  // same order is paid out in the first world and refused in the second.
  const answers = ['127.0.0.1', '0.0.0.0'].map(async (host) => {
    const { world, game, login, close } = await startWorld({
      port: 0,
      host,
      serveClient() {},
      resourceFile: async () => null,
    });
    login.own(game.createRole(130, 'Patron'), accountKey(secret('patron'))!);
    const page = await world.get(`/platform/account?player=${secret('patron')}&vip=7`, 'localhost');
    await close();
    return page?.body;
  });
  // `Promise.all` keeps the order of the hosts, whichever world is done first.
  expect(await Promise.all(answers)).toEqual(['{"c":1}', '{"c":0}']);
});
