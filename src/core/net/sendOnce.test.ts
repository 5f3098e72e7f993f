import { expect, test } from 'vitest';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { startGame, type TestGame } from '#test/startGame';
import { NOT_PAID, sendOnce } from './sendOnce.ts';

test.each<[string, (game: TestGame) => unknown]>([
  ['its answer', () => DispatcherManager.dispatch(GEvent.GOODS_UPDATE)],
  ['a refusal', (game) => game.receive(93, ['public015'])],
  ['a payment that comes to nothing', () => DispatcherManager.dispatch(NOT_PAID)],
  ['a reconnection', () => DispatcherManager.dispatch(KsEvent.GAME_RECONNECTION)],
  ['a while', (game) => game.advance(5000)],
])('a second request waits for %s', async (_what, end) => {
  const game = await startGame();
  const [screen, other] = [{ disposed: false }, { disposed: false }];
  let sent = 0;
  const tap = (owner = screen) => sendOnce(owner, () => sent++, GEvent.GOODS_UPDATE);
  expect([tap(), tap(), tap(other)]).toEqual([true, false, true]);
  await end(game);
  expect([tap(), tap(), sent]).toEqual([true, false, 3]);
});

test('whoever taps on while nothing comes in any more pays once', async () => {
  const game = await startGame({ startAs: { chapter: 1 } });
  const screen = { disposed: false };
  const tap = () => sendOnce(screen, () => {}, 'an answer');
  tap();
  await game.advance(5500);
  expect(tap()).toBe(true);
  game.silence('answers');
  await game.advance(7000);
  expect(tap()).toBe(false);
  await game.loseConnection();
  expect(tap()).toBe(true);
});
