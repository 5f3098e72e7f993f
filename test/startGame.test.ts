/*
 * Tries out the test harness itself: which requests it records, how a second player shares the
 * world, what a new start forgets, and that server code reading the client's state is noticed.
 * Each case starts its own game, and a start disposes of the stage before it, so `App` is used for
 * the latest one.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { Channel } from '#core/chat/channels';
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

it('brings a second player, who hears and is heard', async () => {
  const game = await startGame({ startAs: { day: 5, chapter: 60, vip: 3 } });
  const friend = await game.friend();
  // The spy still calls the real method, so chat works as usual while its calls are noted.
  const heard = vi.spyOn(App.chat, 'addOneChatVo');
  friend.does(() => ChatMsgProxy.sendChatMsg(Channel.WORLD, 'Who comes to the hunt?'));
  ChatMsgProxy.sendChatMsg(Channel.WORLD, 'I do.');
  await game.advance(200);
  expect([friend.player.day, heard.mock.calls.map(([{ text }]) => text)]).toEqual([
    5,
    ['Who comes to the hunt?', 'I do.'],
  ]);
  expect(JSON.stringify(friend.heard)).toContain('I do.');
  friend.leave();
  expect(game.world.game.players.online()).toEqual([game.player]);
});

it('begins with nothing that an earlier game has loaded', async () => {
  await startGame();
  await new Promise<unknown>((done) => resources.loadUrl('resource/damage/normal.json', done));
  await startGame();
  let isThere = false;
  // Nothing is awaited before the check, so the flag turns true only if the file is still held and
  // the callback runs at once.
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
  // The read inside the turn is reported by name, and the report is made once: the next call
  // passes again.
  expect(expectApart).toThrow('App.playerVo');
  expectApart();
});
