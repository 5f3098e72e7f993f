/*
 * Runs the engine's own HTTP and socket client against a world in the same process, through the
 * replaced `transport`.
 */
import { afterEach, expect, it } from 'vitest';
import { SocketManager } from '#core/net/SocketManager';
import { httpGet } from '#engine';
import { transport } from '#engine/net/transport';
import { localTransport } from './localTransport.ts';
import { World } from './World.ts';

/**
 * A copy of the original functions, because the test overwrites the shared object in place.
 */
const network = { ...transport };
afterEach(() => {
  Object.assign(transport, network);
});

/**
 * Answers come as microtasks, which are all done before a real timer fires.
 */
const settled = () => new Promise((done) => setTimeout(done, 5));

it('carries the client’s own requests and connection', async () => {
  const world = new World({ resourceFile: async (path) => ({ type: 'text/plain', body: path }) });
  Object.assign(transport, localTransport(world));
  expect(await httpGet('resource_en_us//x.json')).toEqual({ ok: true, text: 'resource_en_us/x.json' });

  const player = world.game.createRole(130, 'Neighbour');
  const client = new SocketManager();
  const ids: number[] = [];
  // 10000 is listened for as well, to show that it doesn't arrive.
  for (const id of [28, 974, 31001, 10000]) {
    client.addEventListener(id, () => ids.push(id), {});
  }
  client.loginKey = world.game.players.issueKey(player);
  client.openGame('localhost', 1);
  client.stop();
  await settled();
  expect([client.isConnected(), ids]).toEqual([true, [28, 974, 31001]]);

  client.sendArgs(30084, 1);
  await settled();
  expect(ids).toEqual([28, 974, 31001, 974]);

  client.leave();
  // Checked without waiting: closing the local socket tells the door at once.
  expect(player.session).toBeUndefined();
});
