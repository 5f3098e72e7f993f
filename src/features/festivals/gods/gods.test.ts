/*
 * Plays both festivals through a running test game: breaking a seal, giving a god his gifts and
 * calling him, and getting gifts back when the time runs out. One test only does sums on the
 * sample data. The first two share a game and its player, while the last starts its own on another
 * day.
 */
import { beforeAll, expect, it } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { amountsOf } from '#core/goods/enough';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { DAY_SECONDS } from '#core/time/dayStart';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
import { findPart } from '#test/eyes';
import { isLeft } from '#test/leftGoods';
import { startGame, type TestGame } from '#test/startGame';
import { marketPrice } from '../../shops/frame/goods.ts';
import { missionsOf } from './CallGodManager.ts';
import { mayCall } from './calls.ts';
import { CALLED } from './sample.ts';
import { groupOf, isCollected, membersOf } from './seals.ts';

let game: TestGame;
// Day 30 lies in both festivals: the seals run from 24 for 7 days, and the house gods, who come
// every 14 days from day 11 for 6 days, are there again from 25 to 30.
beforeAll(async () => {
  game = await startGame({ startAs: { day: 30, chapter: 60 } });
});

it('breaks a seal once all of its gods have come', async () => {
  expect(membersOf('[1,22]')).toEqual([1, 22]);
  const [first, second] = App.funny.sealOfGods;
  expect(groupOf(first)).toHaveLength(2);
  // Players of this chapter have called the first two gods.
  expect([isCollected(first), isCollected(second), RedPointUtils.checkSealOfGodsRed()]).toEqual([
    ...[true, false, true],
  ]);
  const { gwStepDic } = App.godwill;
  const step = gwStepDic[2];
  // Without one of its two gods the group is no longer complete. The step is put back before the
  // frame opens, or the seal couldn't be broken.
  gwStepDic[2] = 0;
  expect(isCollected(first)).toBe(false);
  gwStepDic[2] = step;
  DispatcherManager.dispatch(GEvent.GOD_WILL_INFO);
  await game.open('SealOfGodsFrame');
  await game.advance(500);
  await game.press('getBtn');
  await game.until(() => first.bagList[0].status === 2, 'the seal');
  expect([isCollected(first), RedPointUtils.checkSealOfGodsRed()]).toEqual([false, false]);
});

it('calls a god who has had all that he wants', async () => {
  const god = () => App.funny.callGodList[0];
  const { callGod } = App;
  // 5 sets bits 0 and 2, which are missions 1 and 3. Bit 31 is mission 32 and makes the number
  // negative, so the check must not trip over the sign.
  expect([1, 2, 3, 32].map((mission) => callGod.getMissionIsComplete(5 | (1 << 31), mission))).toEqual([
    ...[true, false, true, true],
  ]);
  // A missing grade parses to NaN, and no comparison with NaN is true, so such a god hears
  // everyone.
  expect([{ p5: '99' }, { p5: undefined }, { p5: '0' }].map((one) => mayCall(one as never))).toEqual([
    ...[false, true, true],
  ]);
  const gifts = missionsOf(god()).map((mission) => mission.split(',').map(Number));
  for (const [tid, count] of gifts) await game.hold(tid, count);
  expect(callGod.getMissionComplete(god())).toBe(true);
  await game.open('CallGodFrame');
  await game.advance(500);
  for (const index of gifts.keys()) {
    // The call has to stay closed until the last gift is given, even though the player holds them
    // all.
    expect(callGod.getIsCompleteBtn(god())).toBe(false);
    await game.press(`itemList.${index}.activeBtn`);
    // Missions count from 1, rows from 0.
    await game.until(() => callGod.getMissionIsComplete(Number(god().p1), index + 1), 'a gift');
  }
  await game.advance(100);
  await game.press('completeBtn');
  await game.until(() => callGod.getIsCultivate(god()), 'the god');
  await game.advance(100);
  expect([!!findPart(game.stage, 'cultivateImg'), god().bagList[0].status]).toEqual([true, 2]);
  expect(game.warnings).toEqual([]);
});

// Prices are summed in jade. Goods without a market price count as NaN, which makes the whole sum
// NaN and fails the test instead of passing as free.
it('asks no more for a god than he brings', () => {
  const worth = (goods: string) =>
    amountsOf(goods)
      .map(
        ({ tid, count }) => count * (tid === StaticData.TID_JADE_ID ? 1 : (marketPrice(tid, 'jade') ?? NaN)),
      )
      .reduce((sum, price) => sum + price, 0);
  for (const { gifts, goods } of CALLED) expect(worth(gifts)).toBeLessThanOrEqual(worth(String(goods)));
});

it('gives back what a god has had who was not called in time', async () => {
  // The first run covers days 11 to 16, so one day later it is over.
  game = await startGame({ startAs: { day: 16, chapter: 60 } });
  const [first] = missionsOf(App.funny.callGodList[0]);
  const [tid, count] = first.split(',').map(Number);
  await game.hold(tid, count);
  await game.open('CallGodFrame');
  await game.advance(500);
  await game.press('itemList.0.activeBtn');
  expect(held(game.player, tid)).toBe(0);
  game.world.game.moveBy(DAY_SECONDS * 1000);
  await game.advance(300);
  expect(isLeft(game.player, first)).toBe(true);
});
