/*
 * Plays a full round against the test world: single balls, several at once, the dragon, and a new
 * start. Then it spends scales in the shop and moves the clock past the end of the activity and
 * into its next run. The steps build on each other, as each draw starts from the count the last
 * one left.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import { startGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import { hoardDragon, missingBalls, shopOfToday } from './activities.ts';
import type { HoardDragonFrame } from './HoardDragonFrame.ts';
import { HoardDragonResultFrame } from './HoardDragonResultFrame.ts';

const { TID_GOODS_DRAGON: BALL, TID_GOODS_SHOP: SCALE } = StaticData;

it('lights ball after ball, calls the dragon, and begins again', async () => {
  expect([3, 7, 8].map(missingBalls)).toEqual([4, 1, 7]);
  const game = await startGame({ startAs: { day: 10, chapter: 60 } });
  const frame = await game.open<HoardDragonFrame>('HoardDragonFrame');

  const shown = () =>
    App.layer.topLayer.children.filter(
      (one) => one instanceof TreasureResultFrame || one instanceof HoardDragonResultFrame,
    );
  /** What it has brought, and the kind of popup that says so. */
  async function light(button: 'oneBtn' | 'oneKeyBtn', balls: number) {
    // Sets the number held and does not add to it: 5 are left before the dragon is called, yet 9
    // less 1 gives 8.
    await game.hold(BALL, balls);
    game.tap(frame[button].drawBtn);
    // Longer than the longest reveal, seven balls at 160 ms and 500 ms of shine, 1620 ms in all.
    await game.advance(4000);
    const results = shown();
    // One entry per open popup, so [4] also proves that only one has opened.
    const [goods, called] = [
      results.flatMap(({ goodsList }) => goodsList.dataProvider?.length ?? 0),
      results.some((one) => one instanceof HoardDragonResultFrame),
    ];
    // Left open, these would be counted again with the next draw.
    for (const one of results) one.dispose();
    await game.advance(500);
    return [App.funny.dragonNum, goods, called, heldCount(BALL)];
  }
  expect(await light('oneBtn', 1)).toEqual([1, [1], false, 0]);
  // Fewer than are missing: as many as there are.
  expect(await light('oneKeyBtn', 2)).toEqual([3, [2], false, 0]);
  // Three are lit, so 4 of the 9 are used and 5 remain.
  expect(await light('oneKeyBtn', 9)).toEqual([7, [4], false, 5]);
  expect(await light('oneKeyBtn', 9)).toEqual([8, [1], true, 8]);
  // After the dragon the round starts at none, so all seven are lit and 2 of 9 remain.
  expect(await light('oneKeyBtn', 9)).toEqual([7, [7], false, 2]);

  await game.hold(SCALE, 10);
  await game.press('treasuryBtn');
  await game.until(() => App.ui.getUIById(UIConst.EXCHANGESHOP), 'his shop');
  await game.advance(500);
  await game.press('bagList.0.buyBtn');
  expect(heldCount(SCALE)).toBe(0);

  // The prizes of the ranking bring scales, and come when he has gone.
  game.world.game.moveBy(3 * DAY_SECONDS * 1000);
  await game.advance(500);
  expect([App.funny.running(hoardDragon), shopOfToday()?.isProcessing]).toEqual([[], true]);

  // The balls still shine the next time.
  game.world.game.moveBy(10 * DAY_SECONDS * 1000);
  await game.advance(500);
  expect([App.funny.running(hoardDragon).length, App.funny.dragonNum]).toEqual([1, 7]);
});
