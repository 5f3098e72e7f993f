/*
 * Plays the exchange shops through a started test game, with the frame on one side and the
 * server's bag on the other. The cases cover the opening chapter, the choice of tab, buying in
 * each shop and closing when time runs out. All but the first start from the same ninth day with
 * VIP 4, and the amounts are compared with what was held before.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { App } from '#core/App';
import { SHOP_POINTS } from '#core/goods/money';
import { ShopType } from '#core/shop/rules';
import { ShopMsgProxy } from '#core/shop/ShopMsgProxy';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { startGame, type TestGame } from '#test/startGame';
import type { ExchangeShopFrame } from './ExchangeShopFrame.ts';
import { MOON_SAND, STAR_SAND } from './sample.ts';

/**
 * Replaced by each test or its beforeEach; `open` uses whichever game is current, so it must come
 * after the start.
 */
let game: TestGame;
/**
 * The half second lets work run that the frame puts off, such as its check whether any tab is
 * open.
 */
const open = async (...target: unknown[]) => {
  const frame = await game.open<ExchangeShopFrame>(UIConst.EXCHANGESHOP, ...target);
  await game.advance(500);
  return frame;
};

// Chapters 14 and 15 lie on either side of FROM_CHAPTER.
it.each([
  [14, false],
  [15, true],
])('in chapter %i the ways to the heavenly shop are there: %s', async (chapter, isOpen) => {
  game = await startGame({ startAs: { day: 2, chapter } });
  expect(RedPointUtils.extremeDataIsOpen()).toBe(isOpen);
});

describe('on the day of bargains', () => {
  beforeEach(async () => {
    game = await startGame({ startAs: { day: 9, chapter: 60, vip: 4 } });
  });

  // The first number says how to read the second: 2 takes it as a tab, 1 as an activity type.
  // 'three' parses to no number and falls back to tab 0; 20073 is the integral shop and leads to
  // tab 3, while 20074 matches nothing and leaves the first tab.
  it.each([
    [[], 0],
    [[2, 2], 2],
    [[2, 'three'], 0],
    // The goals are over, and the dragon has no shop yet.
    [[2, 1], 0],
    [[1, 20073], 3],
    [[1, 20074], 0],
  ])('opened with %j it shows the shop %i', async (target, shop) => {
    expect((await open(...target)).tabIndex).toBe(shop);
  });

  it('exchanges sand for what is there for a short time, as often as it may', async () => {
    give(game.player, { tid: STAR_SAND, count: 20 });
    await open();
    expect(RedPointUtils.exchangeDataRedPoint()).toBe(true);
    const [first] = App.funny.dayTreasury[0].bagList;
    const before = held(game.player, STAR_SAND);
    // Three presses are made, but the price is expected only totalGet times, so a press after the
    // ware is sold out must cost nothing.
    for (let i = 0; i < 3; i++) await game.press('itemList.0.buyBtn');
    const price = first.conditionList[0].p5 ?? 0;
    expect(held(game.player, STAR_SAND)).toBe(before - price * first.totalGet);
    expect(game.textOf('itemList.0.getImg')).toBe('Sold out');
  });

  // Twenty bosses bring 20 points and the first ware takes 10, which leaves 10 more than before,
  // in the bag and on the screen alike.
  it('counts points for bosses, and takes them for its wares', async () => {
    const before = held(game.player, SHOP_POINTS);
    deed(game.player, Deed.BOSS, 20);
    await game.advance(4000);
    await open(2, 3);
    expect(game.textOf('sceneView.valueLab')).toBe(String(before + 20));
    await game.press('bagList.0.buyBtn');
    await game.advance(1000);
    expect([held(game.player, SHOP_POINTS), game.textOf('sceneView.valueLab')]).toEqual([
      before + 10,
      String(before + 10),
    ]);
  });

  it('closes the heavenly shop with its time, here and at the server', async () => {
    const frame = await open();
    // Fetched while the shop is still open, so that the purchase below can name a real ware after
    // closing.
    const [goods] = App.shop.getTianZunShopGoods();
    game.world.game.moveBy(4 * DAY_SECONDS * 1000);
    await game.advance(1000);
    expect([frame.tabIndex, RedPointUtils.extremeDataIsOpen()]).toEqual([2, false]);
    const sand = held(game.player, STAR_SAND);
    // Sent past the frame, straight to the server, which has to refuse by itself: the sand stays
    // the same.
    ShopMsgProxy.sendShopBuyGoods(goods.tid, 1);
    await game.advance(300);
    expect(held(game.player, STAR_SAND)).toBe(sand);
  });

  it('sells the goods of the gods for moon sand', async () => {
    give(game.player, { tid: MOON_SAND, count: 50 });
    await open(2, 2);
    expect(RedPointUtils.GodShopRedPoint()).toBe(true);
    const [ware] = App.shop.goodsOnSale(ShopType.GOD);
    game.tap('offerItem.buyBtn');
    await game.advance(500);
    // The picker begins at one, so a single press on add makes the two that buyCount shows at the
    // end.
    await game.press('countPicker.addBtn');
    game.tap('buyBtn');
    await game.advance(500);
    expect(ware.buyCount).toBe(2);
  });
});
