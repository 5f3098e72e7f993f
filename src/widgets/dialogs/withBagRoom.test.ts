/*
 * Tests that withBagRoom runs an action only when the bags concerned have room. The bags are
 * filled by messages as from the server, and the action is a mock whose calls are counted across
 * each test. Full gear bags lead to a question, a full item bag to a notice.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from './Alert.ts';
import { withBagRoom } from './withBagRoom.ts';

const SWORD = 200_101_010;
const ITEM = 3;
const GEAR = 2;

let game: TestGame;
const act = vi.fn();
const told: string[] = [];

beforeEach(async () => {
  game = await startGame();
  act.mockClear();
  told.length = 0;
  // Notices are gathered here instead of being shown.
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void told.push(text));
});

function fillWith(tid: number, count: number): void {
  const stacks = Array.from({ length: count }, (_, id) => ({ id: id + 1, tid, count: 1, btype: 1 }));
  game.receive(31009, stacks);
}

test('gear that finds no room is smelted first, if the player agrees', () => {
  // Leaves exactly 5 places: 5 pieces still fit, the sixth brings up the question.
  fillWith(SWORD, App.player.equipBagSize - 5);
  withBagRoom(5, act);
  expect(act).toHaveBeenCalledTimes(1);
  withBagRoom(6, act);
  game.tap(Alert.instance.noBtn);
  // Refusing neither smelts nor acts.
  expect([act.mock.calls.length, game.sent]).toEqual([1, []]);
  withBagRoom(6, act);
  game.tap(Alert.instance.yesBtn);
  // Agreeing sends one request and then acts.
  expect([act.mock.calls.length, game.sent.length]).toEqual([2, 1]);
});

test('only the bags count that the goods go to', () => {
  fillWith(SWORD, App.player.equipBagSize);
  withBagRoom([{ masterType: ITEM }], act);
  expect(act).toHaveBeenCalledTimes(1);
  withBagRoom([{ masterType: ITEM }, { masterType: GEAR }], act);
  // One full bag among those needed is enough to hold the action back.
  expect([act.mock.calls.length, !!Alert.instance.parent]).toEqual([1, true]);
  fillWith(300_100_001, App.player.itemBagSize);
  withBagRoom([{ masterType: ITEM }], act);
  // No room for items means a notice, and the action is not run.
  expect([act.mock.calls.length, told]).toEqual([1, ['Your item bag is full']]);
});
