/*
 * Plays the star houses through the real frame and a game whose clock the test moves, then checks
 * the rule for passed levels on its own. Taps are followed by an advance, since the result only
 * shows up after some time.
 */
import { expect, it } from 'vitest';
import { FunnyBagData } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import { StaticData } from '#core/tables/StaticData';
import { DAY_SECONDS } from '#core/time/dayStart';
import { isLeft } from '#test/leftGoods';
import { startGame } from '#test/startGame';
import { TreasureResultFrame } from '#widgets/prizes/TreasureResultFrame';
import { BRICK } from './goods.ts';
import { isPassed } from './levels.ts';
import { townGoals } from './sample.ts';
import type { TheStarsFrame } from './TheStarsFrame.ts';
import type { TheStarsView } from './TheStarsView.ts';

it('builds a house, finds something in it, and lights a star', async () => {
  const game = await startGame({ startAs: { day: 9, chapter: 60 } });
  const frame = await game.open<TheStarsFrame>('TheStarsFrame');
  const view = frame.currView as TheStarsView;
  await game.hold(BRICK, 11);
  const houses = App.theStars.houses;
  const results = () => App.layer.topLayer.children.filter((one) => one instanceof TreasureResultFrame);
  // Closes the result after counting its goods, so that the next call finds just its own frame;
  // without one it returns undefined.
  const build = async () => {
    game.tap(view.oneBtn.drawBtn);
    await game.advance(3000);
    const [result] = results();
    const found = result?.goodsList.dataProvider?.length;
    result?.dispose();
    return found;
  };
  // A plain house costs one brick and lights one star, so 11 bricks become 10.
  expect([await build(), heldCount(BRICK), App.theStars.stars]).toEqual([1, 10, 1]);
  game.tap(view.tenBox);
  // The same button now builds ten: 10 bricks are gone and the stars go from 1 to 11.
  expect([await build(), heldCount(BRICK), App.theStars.stars]).toEqual([10, 0, 11]);
  expect(App.theStars.houses).toBe(houses + 11);

  // Eight stars are enough for the whole first level.
  const [shop] = App.funny.theStarsDuihuanVos;
  // With 11 stars the needs 2, 4, 6, 8 and 10 are met, which makes five treasures ready. The level
  // is still 1, as nothing has been taken.
  expect([shop.p2, shop.bagList.filter(({ status }) => status === 1).length]).toEqual(['1', 5]);

  await game.hold(StaticData.TID_JADE_ID, 1000);
  game.tap(view.goldenBtn.drawBtn);
  await game.advance(3000);
  // One tap uses up all 1000, and its result is the only one open.
  expect([results().length, heldCount(StaticData.TID_JADE_ID)]).toEqual([1, 0]);
});

it('grows by what others build while the player is there', async () => {
  const game = await startGame({ startAs: { day: 9, chapter: 60 } });
  const { houses = 0 } = App.theStars;
  // An hour has 3600 seconds, at 600 for each house that makes 6.
  game.world.game.moveBy(3600_000);
  await game.advance(300);
  expect(App.theStars.houses).toBe(houses + 6);
});

it('rewards for the whole town also those who were away while it grew', async () => {
  const game = await startGame({ startAs: { day: 9, chapter: 60 } });
  // Leaves before the clock moves, so the week, longer than the run of five days, passes without
  // this player online.
  App.socket.leave();
  game.world.game.moveBy(7 * DAY_SECONDS * 1000);
  const { player } = await startGame({ reload: game });
  expect(townGoals.map(({ goods = '' }) => isLeft(player, goods))).not.toContain(false);
});

it.each([
  [3, false, [1, 2]],
  [3, true, [1, 2, 3]],
  [5, true, [1, 2, 3, 4]],
])('on level %i, all taken there: %s, has these behind it: %j', (level, isDone, passed) => {
  // One treasure for each level; only that of the current level can be marked as taken, with
  // status 2.
  const bagList = [1, 2, 3, 4, 5].map(
    (value) => new FunnyBagData({ conditionList: [{ value }], status: isDone && value === level ? 2 : 0 }),
  );
  const shop = { bagList, isExist: true, p1: 5, p2: String(level) };
  expect([1, 2, 3, 4, 5].filter((one) => isPassed(shop, one))).toEqual(passed);
});
