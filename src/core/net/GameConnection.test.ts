/*
 * Checks when a connection is given up and when it is tried again, without a network or real
 * waiting. `transport.socket` is replaced by one that only records the sockets asked for, and the
 * tests play the server by calling their handlers. Time moves only when a test moves it, so the
 * expected moments follow from the constants of `GameConnection`.
 */
import { encode } from '@msgpack/msgpack';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { clock } from '#engine';
import { type HostSocket, transport } from '#engine/net/transport';
import { Incoming } from '../tables/messages.ts';
import { GameConnection } from './GameConnection.ts';

const network = { ...transport };
let sockets: HostSocket[];
let told: string[];

beforeEach(() => {
  clock.manual = true;
  clock.restart();
  sockets = [];
  told = [];
  transport.socket = () => {
    const socket = { readyState: 0, send() {}, close() {} } as unknown as HostSocket;
    sockets.push(socket);
    return socket;
  };
});
afterEach(() => {
  Object.assign(transport, network);
  vi.unstubAllGlobals();
});

it('gives up a way that leads nowhere, and tries again until told to leave', () => {
  const connection = new GameConnection({
    connected: (again) => told.push(again ? 'back' : 'there'),
    lost: () => told.push('lost'),
    message() {},
  });
  connection.open('ws://nowhere', 'key');
  clock.advance(14_000);
  expect([sockets.length, told]).toEqual([1, []]);
  // The try is given up at 15000, and the first pause of 500 puts the second socket at 15500,
  // before the 16000 reached here.
  clock.advance(2000);
  expect([sockets.length, told]).toEqual([2, ['lost']]);

  // Who stands is left alone, though it took a while.
  clock.advance(10_000);
  Object.assign(sockets[1], { readyState: 1 });
  (sockets[1].onopen as () => void)();
  // This passes 30500, the limit of the second try, which opening must have cleared.
  clock.advance(6000);
  expect([sockets.length, told]).toEqual([2, ['lost', 'there']]);

  connection.close();
  clock.advance(60_000);
  expect(sockets).toHaveLength(2);
});

it('connects at once when the network comes back, unless it was told to leave', () => {
  const page = new EventTarget();
  vi.stubGlobal('window', page);
  const connection = new GameConnection({ connected() {}, lost() {}, message() {} });
  connection.open('ws://nowhere', 'key');
  const fail = () => (sockets.at(-1)!.onclose as () => void)();
  // Each pause is longer than the one before.
  for (const pause of [500, 1000, 2000, 4000, 8000]) {
    fail();
    clock.advance(pause);
  }
  // The pause is now 15000, the cap, so a socket that appears at once can only come from the
  // event.
  fail();
  const tries = sockets.length;
  page.dispatchEvent(new Event('online'));
  expect(sockets).toHaveLength(tries + 1);
  // No retry is pending while a try runs, so a second event opens nothing.
  page.dispatchEvent(new Event('online'));
  expect(sockets).toHaveLength(tries + 1);
  fail();
  clock.advance(500);
  expect(sockets).toHaveLength(tries + 2);
  connection.close();
  page.dispatchEvent(new Event('online'));
  expect(sockets).toHaveLength(tries + 2);
});

// Awake, the beat sent after 4000 has waited 8000 at 12000. With others talking, only the limit of
// 12000 for an unanswered beat counts, which gives 16000. After a sleep the first beat lowers the
// patience to 3000, and the next one finds the loss.
it.each([
  ['wakes up', 600_000, 5000, false],
  ['was awake', 0, 13_000, false],
  ['still hears others', 0, 17_000, true],
])('a page that %s knows within seconds of a server that it does not reach', (_, sleep, within, talks) => {
  const connection = new GameConnection({ connected() {}, lost: () => told.push('lost'), message() {} });
  connection.open('ws://here', 'key');
  const [socket] = sockets;
  Object.assign(socket, { readyState: 1 });
  (socket.onopen as () => void)();
  // `encode` may return a view on a larger buffer; `slice` copies the frame alone.
  const hear = (id: number) =>
    (socket.onmessage as (event: object) => void)({ data: encode([id]).slice().buffer });
  for (let beat = 0; beat < 3; beat++) {
    clock.advance(4000);
    hear(Incoming.CommonMsgProxy.heartbeat);
  }
  // Its timers rest meanwhile.
  const time = clock.now() + sleep;
  Object.assign(clock, { time, frameStart: time, frameCount: 0 });
  const talk = clock.setInterval(() => talks && hear(1), 1000);
  clock.advance(within - 1500);
  expect(told).toEqual([]);
  clock.advance(1500);
  expect(told).toEqual(['lost']);
  clock.clearInterval(talk);
  connection.close();
});
