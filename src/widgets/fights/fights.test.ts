/*
 * Plays purchases of tries through the real question dialog, with `now` in the place of the
 * server's counts and a mock for the request. A case changes `now` and taps; only an event makes
 * the view read the counts again. The last case closes a running fight and needs none of that.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { StaticData } from '#core/tables/StaticData';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '../dialogs/Alert.ts';
import { FightAnimationFrame } from './FightAnimationFrame.ts';
import { type Tries, withTry } from './Tries.ts';
import { TriesView } from './TriesView.ts';

const CHANGED = 'changed';

/**
 * Made anew before each case, so counts and price that one case changes don't reach the next.
 */
let game: TestGame;
let view: TriesView;
let now: { left: number; buyable: number; cost: number };
const buy = vi.fn();
const tips: string[] = [];

const tries: Tries = {
  left: () => now.left,
  most: () => 2,
  buyable: () => now.buyable,
  buys: () => 3,
  price: () => ({ tid: StaticData.TID_POINT_ID, count: now.cost }),
  buy,
  events: [CHANGED],
};

beforeEach(async () => {
  game = await startGame();
  now = { left: 0, buyable: 1, cost: 50 };
  buy.mockReset();
  // Emptied in place, since the array is a constant that the spy below fills.
  tips.length = 0;
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void tips.push(text));
  view = new TriesView();
  game.stage.addChild(view);
  view.show(tries);
});

it('sells one more to whoever has none left, once for two taps, and then goes on', () => {
  App.playerVo.point = 50;
  const [act, next] = [vi.fn(), vi.fn()];
  const tryIt = () => withTry(view, tries, act, next);
  // The mock answers nothing, so `left` stays 0 and the second tap asks again. `sendOnce` still
  // waits for `CHANGED` and refuses, hence one purchase and one `next`.
  for (let taps = 0; taps < 2; taps++) {
    tryIt();
    game.tap(Alert.instance.yesBtn);
  }
  // `act` has not run: a purchase calls `next`, never the act itself.
  expect([buy, next, act].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 0]);
  now.left = 1;
  DispatcherManager.dispatch(CHANGED);
  expect(view.countLab.text).toContain('1/2');
  tryIt();
  expect(act).toHaveBeenCalledOnce();
});

it('sells nothing to those who have all, have bought all, or lack the money', () => {
  now.left = 2;
  game.tap(view.addBtn);
  Object.assign(now, { left: 1, buyable: 0 });
  game.tap(view.addBtn);
  // Two different tips, one for 2 of 2 tries and one for no purchases left, and no question on the
  // stage.
  expect([new Set(tips).size, Alert.instance.parent]).toEqual([2, null]);
  now.buyable = 1;
  // One less than the price of 50. The question still comes up, as money is checked only after the
  // yes.
  App.playerVo.point = 49;
  game.tap(view.addBtn);
  game.tap(Alert.instance.yesBtn);
  expect(buy).not.toHaveBeenCalled();
});

it('asks anew when the price has risen while the question stood there', () => {
  App.playerVo.point = 1000;
  game.tap(view.addBtn);
  // The question named 50, so the yes finds another price and opens a second question instead of
  // buying.
  now.cost = 100;
  game.tap(Alert.instance.yesBtn);
  expect([buy.mock.calls.length, Alert.instance.contextLab.text]).toEqual([
    0,
    expect.stringContaining('100'),
  ]);
  game.tap(Alert.instance.yesBtn);
  expect(buy).toHaveBeenCalledOnce();
});

it('is won by whoever closes it in the middle of the fight, also by a tap beside it', async () => {
  const game = await startGame();
  // Functions, because what they look up is to be tapped only once the fight is on show.
  for (const way of [() => game.part('closeBtn'), () => game.stage.hitTest(5, 5)]) {
    const [won, left] = [vi.fn(), vi.fn()];
    FightAnimationFrame.show('Boss', 1, 1, '', won, null, left);
    await game.advance(200);
    game.tap(way()!);
    await game.advance(200);
    expect([won.mock.calls.length, left.mock.calls.length]).toEqual([1, 1]);
  }
});
