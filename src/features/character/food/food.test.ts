/*
 * Plays the food feature from the frame's buttons to the counts in App.food, with a started game
 * that answers the requests. One test checks the allowance sum alone. The others open FoodFrame,
 * tap or push a message, and wait for the state to change before they compare. Each starts a game
 * of its own, so nothing eaten in one test carries over to the next.
 */
import { expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { role } from '#server/core/records';
import { startGame } from '#test/startGame';
import type { FoodFrame } from './FoodFrame.ts';
import type { FoodUseView } from './FoodUseView.ts';
import { allowanceOf, foods } from './food.ts';

/**
 * By p5, 100 are allowed from grade 1 and 100 more for every 3 grades: grade 4 gives 200, and
 * grade 37 gives 100 + 12 * 100 = 1300. Grade 99 is cut to the highest grade first, so it gives no
 * more.
 */
const { FoodMsgProxy: Ask } = Outgoing;
const { eatFoodUpdate: EATEN } = Incoming.FoodMsgProxy;
const goodsOf = (food: number) => Number(templateOf(foods, food)?.cost);

it('allows more of a food with the rebirths', () => {
  const food = { tid: 0, p5: '1,100,3,100', needgrade: 1 };
  expect([0, 1, 3, 4, 5, 37, 99].map((grade) => allowanceOf(food, grade))).toEqual([
    0, 100, 100, 200, 200, 1300, 1300,
  ]);
});

it('eats what may be eaten, one food at a time or all together', async () => {
  const game = await startGame({ startAs: { rebirth: 1, vip: 4, goods: '397700001x15|397700008x2' } });
  const frame = await game.open<FoodFrame>('FoodFrame');
  expect([goodsOf(1), RedPointUtils.checkFoodCanEat(1), RedPointUtils.checkFoodCanEat(3)]).toEqual([
    397_700_001,
    true,
    false,
  ]);
  // Forgets what was sent while the game started, so that sent[0] below is the request of the tap.
  game.sent.length = 0;
  const view = (await App.ui.popupByName('FoodFrame', 'FoodUseView', 1)) as unknown as FoodUseView;
  await game.until(() => view.initFinish, 'the table');
  // Read before the first bite, as the later comparison needs the old value.
  const { hp } = App.player.playerAttrsInfo;
  game.tap(view.useBtn);
  await game.until(() => App.food.eatFoodInfos[1] === 1, 'the first bite');
  expect([game.sent[0], App.food.getTotalGp()]).toEqual([[Ask.sendEatFoodRequest, 1, 1, 1], 1]);
  view.dispose();
  game.tap(frame.oneKeyBtn);
  await game.until(() => App.food.eatFoodInfos[8] === 2, 'the meal');
  // Ten of food 1 at 1 point and two of food 8 at 3 points make 16.
  expect([App.food.eatFoodInfos[1], App.food.getTotalGp()]).toEqual([10, 16]);
  await game.advance(100);
  expect(App.player.playerAttrsInfo.hp).toBeGreaterThan(hp);
  // Ten are allowed; the others stay in the bag.
  expect([App.goods.getGoodsCount(goodsOf(1)), RedPointUtils.checkFoodCanEat()]).toEqual([5, false]);

  // Enough was eaten for the first rank.
  expect([frame.levelUpBtn.visible, frame.oneKeyBtn.visible]).toEqual([true, false]);
  await game.advance(500);
  game.tap(frame.levelUpBtn);
  await game.until(() => frame.grade === 1, 'the rank');
  // The first rank took 15 points and the second stands at 60, so the bar counts within the rank:
  // 16 - 15 = 1 of 60 - 15 = 45.
  expect([frame.levelUpBtn.visible, frame.proLab.text]).toEqual([false, '1/45']);
});

it('offers to eat all at once as soon as the VIP grade allows it', async () => {
  const game = await startGame({ startAs: { rebirth: 1, goods: '397700001x5' } });
  const frame = await game.open<FoodFrame>('FoodFrame');
  const before = frame.oneKeyBtn.icon;
  role.change(game.player, { vipGrade: 4 });
  await game.advance(300);
  expect([before, !!frame.oneKeyBtn.icon]).toEqual([null, true]);
});

it('keeps the last tab when the feasts are still closed, and says who may eat all at once', async () => {
  const game = await startGame();
  const frame = await game.open<FoodFrame>('FoodFrame');
  // Points without any counts are enough here, since the bar reads fe alone: 6 of 15 is 40
  // percent.
  game.receive(EATEN, { fe: 6 });
  expect([frame.proLab.text, frame.proBar.value, frame.oneKeyBtn.visible]).toEqual(['6/15', 40, true]);
  const notices = vi.spyOn(App.msgtip, 'show');
  game.tap(frame.tabBtn2);
  game.tap(frame.tabBtn4);
  expect([frame.tabBtn2.selected, frame.tabBtn4.selected]).toEqual([true, false]);
  game.tap(frame.oneKeyBtn);
  expect(notices.mock.calls.map(([text]) => text)).toEqual([expect.any(String), 'Not enough materials']);
});
