import { expect, it } from 'vitest';
import { App } from '#core/App';
import { resources } from '#engine';
import { expectApart } from './keepApart.ts';
import { startGame } from './startGame.ts';

it('speaks with a silent server and with the sample world', async () => {
  const alone = await startGame();
  App.socket.sendArgs(803, 2);
  expect(alone.sent).toEqual([[803, 2]]);

  const game = await startGame({ startAs: { day: 3 } });
  expect(game.player.day).toBe(3);
  await game.advance(60_000);
  expect(game.warnings).toEqual([]);
  expect(App.socket.isConnected()).toBe(true);
});

it('begins with nothing that an earlier game has loaded', async () => {
  await startGame();
  await new Promise<unknown>((done) => resources.loadUrl('resource/damage/normal.json', done));
  await startGame();
  let isThere = false;
  resources.loadUrl('resource/damage/normal.json', () => {
    isThere = true;
  });
  expect(isThere).toBe(false);
});

it('notices a server that asks the client', async () => {
  const { world } = await startGame({ startAs: {} });
  expect(App.playerVo.chapter).toBe(1);
  expectApart();
  world.game.turns.run('a request', () => App.playerVo.chapter);
  expect(expectApart).toThrow('App.playerVo');
  expectApart();
});
