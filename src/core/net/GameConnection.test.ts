import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { clock } from '#engine';
import { type HostSocket, transport } from '#engine/net/transport';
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
  clock.advance(2000);
  expect([sockets.length, told]).toEqual([2, ['lost']]);

  // Who stands is left alone, though it took a while.
  clock.advance(10_000);
  Object.assign(sockets[1], { readyState: 1 });
  (sockets[1].onopen as () => void)();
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
  fail();
  const tries = sockets.length;
  page.dispatchEvent(new Event('online'));
  expect(sockets).toHaveLength(tries + 1);
  page.dispatchEvent(new Event('online'));
  expect(sockets).toHaveLength(tries + 1);
  fail();
  clock.advance(500);
  expect(sockets).toHaveLength(tries + 2);
  connection.close();
  page.dispatchEvent(new Event('online'));
  expect(sockets).toHaveLength(tries + 2);
});
