/*
 * Plays through the shops with a started game, and checks the tables behind them. The first group
 * starts a new game for each test, with chapter 80 and VIP 4, and then taps parts by name as a
 * player would; `settle` has to follow a tap before its result can be read. The last two tests
 * need no screen: one fixes the order of the stalls, the other compares the prices of events with
 * those of the market on a server of its own.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { priceOf, ShopType } from '#core/shop/rules';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { Button } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { booksOf } from '#server/core/activityBook';
import { held } from '#server/core/bag';
import { GameServer } from '#server/GameServer';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { marketPrice } from './goods.ts';
import type { ShopFrame } from './ShopFrame.ts';
import { stalls } from './stalls.ts';

/**
 * Replaced before each test of the group, so nothing bought in one test is seen by the next.
 */
let game: TestGame;
const settle = () => game.advance(700);
const textOf = (part: string) => (findPart(game.stage, part) as unknown as { text: string }).text;

describe('a player on the way', () => {
  beforeEach(async () => {
    game = await startGame({ startAs: { chapter: 80, vip: 4 } });
  });

  it('takes what is free in the black market, which puts out its dot', async () => {
    // Matches a price of 0 as well as a missing one.
    const free = App.shop.getShopGoodsListByShopType(ShopType.BLACK)?.find(({ price }) => !price);
    // Both messages are handed to the client directly. The first lists the goods without a
    // purchase, the second reports one of them as bought, which uses up the gift.
    game.receive(20, { op: 1, data: [{ shopid: free?.tid }] });
    expect(RedPointUtils.checkBlackShopRedPoint()).toBe(true);
    game.receive(20, { op: 2, data: [{ shopid: free?.tid, buyc: 1 }] });
    expect(RedPointUtils.checkBlackShopRedPoint()).toBe(false);
  });

  it('buys several of a ware, and the rest of the shelf with one press', async () => {
    await game.open<ShopFrame>('ShareShopView');
    await settle();
    // These objects are kept and read again after the purchases, so the test relies on `buyCount`
    // changing in place.
    const goods = App.shop.goodsOnSale(ShopType.SHARE);
    const [first] = goods;
    const before = held(game.player, first.itemid);
    game.tap('offerItem.buyBtn');
    await settle();
    // The picker starts at 1, so one tap makes it two, as the counts below expect.
    game.tap('countPicker.addBtn');
    game.tap('buyBtn');
    await settle();
    expect(first.buyCount).toBe(2);
    expect(held(game.player, first.itemid)).toBe(before + 2 * first.count);
    // The question names the price in the stall's own money, and how far that lasts.
    const { tid, count: price } = priceOf(first);
    const { name } = TemplateManager.getGoodsTempsById(tid) ?? {};
    const money = held(game.player, tid);
    // Leaves money for exactly one piece, so that the question has to say how far it lasts. Eight
    // wares with 2 each, less the two bought, are 14 pieces: two digits.
    await game.hold(tid, price);
    game.tap('allGet');
    await settle();
    expect(textOf('contextLab')).toMatch(
      new RegExp(`lasts for 1 of \\d\\d pieces.* for ${price} ${name}\\?`),
    );
    game.tap('noBtn');
    // Gives the money back, so the same button now asks about the whole rest.
    await game.hold(tid, money);
    game.tap('allGet');
    await settle();
    expect(textOf('contextLab')).toMatch(new RegExp(`^Buy all for \\d+ ${name}\\?$`));
    game.tap('yesBtn');
    await settle();
    // A ware bought once out of two times would mean that the basket was only partly paid for.
    expect(goods.some(({ buyCount = 0 }) => buyCount > 0 && buyCount < 2)).toBe(false);
    expect(App.shop.basketOf(goods)).toEqual([]);
    expect(RedPointUtils.checkShareShopRedPoint()).toBe(false);
  });

  it('fills a level with the last purchase, and gets its gift', async () => {
    await game.open<ShopFrame>('JadeShopView');
    await settle();
    const level = App.shop.jadeCurrGradeValue ?? 0;
    // The level isn't full yet, so this tap must not bring the gift.
    game.tap('currView.getBtn');
    expect(App.shop.jadeCurrGradeValue).toBe(level);
    // The first ware that can still be bought. One purchase of it has to fill the level, so the
    // player must start with all others done.
    const last = App.shop
      .goodsOnSale(ShopType.JADE)
      .findIndex(({ smbc = 0, buyCount = 0 }) => buyCount < smbc);
    game.tap(`itemList.${last}.buyBtn`);
    await settle();
    game.tap('buyBtn');
    await settle();
    const button = findPart(game.stage, 'currView.getBtn') as Button;
    expect(button.icon).toBeTruthy();
    game.tap(button);
    // The second tap comes before the answer to the first, and still the level may rise by one
    // only.
    game.tap(button);
    await settle();
    expect(App.shop.jadeCurrGradeValue).toBe(level + 1);
  });

  it('changes the goods of the black market as often as the VIP grade allows', async () => {
    await game.open(UIConst.SHOP);
    await settle();
    expect(textOf('refreshTimesLab')).toContain('3/3');
    game.tap('refreshBtn');
    await settle();
    expect(textOf('refreshTimesLab')).toContain('2/3');
  });

  it('finds goods for each VIP grade, and opens with what can be bought', async () => {
    await game.open(UIConst.VIP_SHOP);
    await settle();
    const goods = App.shop.getShopGoodsListByShopType(ShopType.VIP_GRADES) ?? [];
    expect(new Set(goods.map(({ nminvip }) => nminvip)).size).toBe(21);
    game.tap('allGet');
    await settle();
    game.tap('yesBtn');
    await settle();
    // Grade 0 has just been bought empty, and grade 5 is above the player's 4. Grade 1 keeps its
    // dot, since the purchase covered only the grade that was open.
    expect([0, 5].map((grade) => RedPointUtils.checkVipShopBtnRedPoint(grade))).toEqual([false, false]);
    expect(RedPointUtils.checkVipShopBtnRedPoint(1)).toBe(true);
  });
});

it('has a stall behind each number that other screens ask for', () => {
  // The place in this list is the number of the tab, so a new stall in the middle would send
  // callers to the wrong one.
  expect(stalls.map(({ type }) => type)).toEqual([4, 1, 7, 10, 5, 9, 8, 13, 14, 17, 16, 2]);
});

it('sells nothing dearer at an event than at the market', () => {
  const game = new GameServer();
  const player = game.createRole(1, 'Wanderer', 1, { day: 30, chapter: 300, vip: 10 });
  const monies = { [StaticData.TID_POINT_ID]: 'gold', [StaticData.TID_JADE_ID]: 'jade' } as const;
  const offers = booksOf(game)
    // Where a claim has a meaning of its own, as in a draw, the goods aren't all that is paid for.
    .filter(({ options }) => !options.claim)
    .flatMap((book) => book.bags(player).map(({ goods, cost }) => ({ book, goods: amountsOf(goods), cost })))
    .flatMap(({ book, goods, cost }) => {
      const [price, ...more] = amountsOf(cost);
      // Only offers with a single cost, in gold or jade, can be compared; the others become `NaN`
      // and drop out below.
      const money = price && !more.length && monies[price.tid];
      // One item without a market price turns the whole sum into `NaN`, so an offer is never
      // judged by a part of its goods. Ten pieces at 5 gold each count as 50.
      const usual = money ? goods.map(({ tid, count }) => count * (marketPrice(tid, money) ?? NaN)) : [NaN];
      const sum = usual.reduce((all, one) => all + one, 0);
      return Number.isNaN(sum) || !goods.length
        ? []
        : [{ name: book.name, goods, price: price.count, usual: sum }];
    });
  // Without this, the next line would also pass if every offer had been filtered out.
  expect(offers.length).toBeGreaterThan(10);
  expect(offers.filter(({ price, usual }) => price > usual)).toEqual([]);
  game.stop();
});
