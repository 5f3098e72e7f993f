/*
 * Checks when a further tap may send again. The first two tests call the sender directly, so the
 * wait of each owner decides; the last one taps a real button whose owner changes with each
 * answer, so the place and time of the tap decide.
 */
import { expect, test } from 'vitest';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Button, clock, Events } from '#engine';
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
  // The wait belongs to one owner, so the other screen gets through at once. With the one sent
  // after the end, three requests go out in all.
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
  // Well past the five seconds, yet the wait goes on: while the silent connection may have
  // swallowed the request, the timer only sets itself again, second by second.
  await game.advance(7000);
  expect(tap()).toBe(false);
  await game.loseConnection();
  expect(tap()).toBe(true);
});

// With a pause of 150 and an answer after 50, taps at 150 and 300 come too soon after that answer
// and the one at 450 goes out, so nine taps send three. With a pause of 400 and an answer after
// 700, the tap at 400 meets the wait and the one at 800 the fresh answer.
test.each([
  ['two quick taps pay once', { pause: 150, delay: 50, taps: 2 }, 1],
  ['an impatient tap right after a slow answer pays nothing', { pause: 400, delay: 700, taps: 3 }, 1],
  ['each tap of whoever has seen the answer pays', { pause: 400, delay: 50, taps: 6 }, 6],
  ['whoever taps on finds no dead button', { pause: 150, delay: 50, taps: 9 }, 3],
  ['what is raised by quick taps hears each', { pause: 150, delay: 50, taps: 9, isQuick: true }, 9],
])('%s', async (_what, { pause, delay, taps, isQuick = false }: Pace, count) => {
  const game = await startGame();
  const way = game.stage.addChild(Object.assign(new Button(), { label: 'Buy', width: 100, height: 40 }));
  let row = { disposed: false };
  let sent = 0;
  const request = () => {
    sent++;
    clock.setTimeout(() => {
      // The next one has moved up.
      row = { disposed: false };
      DispatcherManager.dispatch('an answer');
    }, delay);
  };
  // Reads the row at each tap: after an answer it is a new owner that waits for nothing, so only
  // the rule about a finger that stayed in place can hold the tap back.
  way.addEventListener(Events.TOUCH_TAP, () => sendOnce(row, request, 'an answer', { isQuick }));
  for (let tap = 0; tap < taps; tap++) {
    game.tap(way);
    await game.advance(pause);
  }
  expect(sent).toBe(count);
});

interface Pace {
  pause: number;
  delay: number;
  taps: number;
  isQuick?: boolean;
}
