/*
 * Runs Socket against a real local server that sends back whatever it gets. The steps share one
 * socket and build on each other, from the first connection to the last.
 */
import type { AddressInfo } from 'node:net';
import { afterAll, expect, test } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';
import { Socket, SocketEvents } from './Socket.ts';
import { type HostSocket, transport } from './transport.ts';

/**
 * Port 0 lets the system pick a free one, which is why the address is read from the server later.
 */
const server = new WebSocketServer({ port: 0, host: '127.0.0.1' });
afterAll(() => server.close());

test('bytes go both ways, a lost connection is heard, one that was closed here is not', async () => {
  transport.socket = (url) => new WebSocket(url) as unknown as HostSocket;
  server.on('connection', (client) => client.on('message', (data) => client.send(data)));
  const url = `ws://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const socket = new Socket();
  // Has to be called before control returns to the event loop, or the event could pass unheard.
  const next = (type: string) =>
    new Promise<unknown>((heard) => socket.once(type, ({ data }) => heard(data)));

  expect(socket.send('too early')).toBe(false);
  socket.connect(url);
  await next(SocketEvents.OPEN);
  socket.send(Uint8Array.of(1, 2, 3));
  expect(await next(SocketEvents.MESSAGE)).toEqual(Uint8Array.of(1, 2, 3));

  for (const client of server.clients) client.terminate();
  await next(SocketEvents.CLOSE);
  expect(socket.connected).toBe(false);

  let closed = 0;
  socket.addEventListener(SocketEvents.CLOSE, () => closed++);
  socket.connect(url);
  await next(SocketEvents.OPEN);
  socket.close();
  // Connects again at once, so a late close of the old connection would show up in the count.
  socket.connect(url);
  await next(SocketEvents.OPEN);
  expect(closed).toBe(0);
  socket.dispose();
});
