/*
 * Plays the pyramid through the real views against a started game, then checks the settling of the
 * rewards with records made by hand. The first test is one chain: each step needs the coins and
 * the luck that the step before it left.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { runActivity } from '#test/runActivity';
import { startGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import { luckSteps, pyramid } from './activities.ts';
import type { GodLuckFrame } from './GodLuckFrame.ts';
import type { GodLuckView } from './GodLuckView.ts';

it('takes coins for prizes, and rewards luck', async () => {
  // Day 10 is the first day on which the pyramid runs.
  const game = await startGame({ startAs: { day: 10, chapter: 60 } });
  const frame = await game.open<GodLuckFrame>('GodLuckFrame');
  const view = frame.currView as unknown as GodLuckView;
  const coin = Number(view.record?.p1);
  // 59 coins pay for fifty draws and leave nine.
  await game.hold(coin, 59);
  game.tap(view.fiftyBtn.drawBtn);
  // The result window only comes after the lights have finished, so the clock has to move on
  // first.
  await game.advance(6000);
  const won = App.layer.topLayer.children.filter((one) => one instanceof TreasureResultFrame);
  expect([won[0]?.goodsList.dataProvider?.length, heldCount(coin)]).toEqual([50, 9]);
  won[0].dispose();
  // Nine coins are not ten.
  game.sent.length = 0;
  // Too few coins must stop the draw before a request goes out.
  game.tap(view.tenBtn.drawBtn);
  expect(game.sent).toEqual([]);

  expect(view.countLab.text).toContain('50');
  await game.press('countBtn');
  await game.press('itemList.0.actionBtn');
  // The first reward asks for luck of 1 and brings one coin: 9 + 1.
  expect(heldCount(coin)).toBe(10);
  // Luck is 50 and the needs are 1, 10, 50, 100 and 300. The first is claimed, the next two can
  // be, and the last two are out of reach.
  expect(App.funny.godLuckStepVo?.bagList.map(({ status }) => status)).toEqual([2, 1, 1, 0, 0]);
});

it('rewards luck by that alone, whatever else the server says of its bags', async () => {
  const game = await startGame();
  const needs = [10, 50, 100];
  // The first bag comes as claimed and the others as unmet.
  const bagList = needs.map((value, index) => ({
    status: index ? (0 as const) : (2 as const),
    conditionList: [{ value }],
  }));
  // The rewards come before the luck is known. The pyramid's record then has to settle them again.
  await runActivity(game, luckSteps, { id: 1, bagList });
  await runActivity(game, pyramid, { id: 2, actData: { p1: 50 } });
  // A claimed bag stays claimed, 50 reaches 50, and 100 is not reached.
  expect(App.funny.godLuckStepVo?.bagList.map(({ status }) => status)).toEqual([2, 1, 0]);
});
