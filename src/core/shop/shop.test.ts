/*
 * Checks the shop from its pure rules up to whole purchases. The limit and basket cases call the
 * rules directly with made-up goods, while the others start a game and read `App.shop`. Some of
 * these feed server messages in by hand through `game.receive`; the last group sends real requests
 * and lets the sample server answer. Those answers take game time, so `game.advance` has to run
 * between a request and what is expected of it.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { give, held } from '#server/core/bag';
import { role } from '#server/core/records';
import { startGame, type TestGame } from '#test/startGame';
import { App } from '../App.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { GEvent } from '../tables/GEvent.ts';
import { StaticData } from '../tables/StaticData.ts';
import type { ShopTemp } from '../tables/templates.ts';
import { basketOf, ShopType } from './rules.ts';
import { ShopGoodsInfo } from './ShopGoodsInfo.ts';
import { ShopMsgProxy } from './ShopMsgProxy.ts';

let game: TestGame;

describe('limits', () => {
  // A limit of 0 counts as none, so the first row falls through to `dmbc`. More bought than
  // allowed gives a negative rest: 3 - 4 = -1.
  it.each([
    [{ smbc: 0, dmbc: 5 }, 5, 5],
    [{ smbc: 3, dmbc: 5, buyCount: 4 }, 3, -1],
    [{ buyCount: 70 }, 0, 999],
  ])('%o', (goods, limit, left) => {
    expect([ShopGoodsInfo.limitCount(goods), ShopGoodsInfo.canBuyCount(goods)]).toEqual([limit, left]);
  });

  it('has one press buy what is left, in order, as long as the money lasts', () => {
    const goods = (tid: number, price: number, more: Partial<ShopTemp>): ShopTemp => ({
      tid,
      type: ShopType.SHARE,
      itemid: 1,
      count: 1,
      moneytype: 6,
      price,
      ...more,
    });
    const list = [
      goods(1, 10, { dmbc: 3, buyCount: 1 }),
      goods(2, 10, {}),
      goods(3, 0, { smbc: 1 }),
      goods(4, 5, { dmbc: 1, nminvip: 2 }),
      goods(5, 15, { dmbc: 9 }),
    ];
    const buyer = { vip: 1, rebirth: 0, reached: () => 0 };
    // All goods draw on the same 60. The first has 3 - 1 = 2 left and costs 20, which leaves 40;
    // the last could sell 9, but 40 / 15 pays for only 2. The second has no limit, the fourth
    // needs a higher VIP grade, and the free third is bound by its limit alone.
    const basket = basketOf(list, buyer, () => 60).map((one) => [one.goods.tid, one.count]);
    expect(basket).toEqual([
      [1, 2],
      [3, 1],
      [5, 2],
    ]);
  });
});

describe('what the server tells', () => {
  const heard = vi.fn();
  beforeEach(async () => {
    game = await startGame();
    // Cleared after the start, so that events from starting up don't count.
    heard.mockClear();
    for (const event of [GEvent.BLACK_SHOP_UPDATE, GEvent.SHOP_VIP, GEvent.JADE_SHOP_UPDATE])
      DispatcherManager.addListener(event, () => heard(event));
  });

  it('fills, widens and counts the black market', () => {
    game.receive(20, { op: 1, freshc: 2, lastft: 9, data: [{ shopid: 7, buyc: 1 }, { shopid: 8 }] });
    // A message with op 3 changes the count alone and dispatches nothing, hence three events for
    // four messages.
    game.receive(20, { op: 3, freshc: 4 });
    game.receive(20, { op: 2, data: [{ shopid: 9, buyc: 2 }] });
    expect(App.shop).toMatchObject({ blackRefreshTime: 9, blackRefreshCount: 4, refreshTimes: 4 });
    expect(App.shop.blackGoodsDic).toEqual({ 7: 1, 8: 0, 9: 2 });
    // With op 1 the offer is replaced, and fields left out become empty or 0.
    game.receive(20, { op: 1 });
    expect([App.shop.blackGoodsDic, App.shop.blackRefreshTime]).toEqual([{}, 0]);
    expect(heard.mock.calls.flat()).toEqual(Array(3).fill(GEvent.BLACK_SHOP_UPDATE));
  });

  it('takes the levels that are there', () => {
    // A level of 0 is skipped like a missing one: no member is set and no event sent.
    game.receive(632, { fsBigAward_g: 0, 9: 3, 12: 2 });
    expect(App.shop).toMatchObject({ familyGradeValue: 3, tianShenGradeValue: 2 });
    expect(App.shop.jadeCurrGradeValue).toBeUndefined();
    expect(heard.mock.calls.flat()).toEqual([GEvent.SHOP_VIP, GEvent.SHOP_VIP]);
  });
});

describe('money', () => {
  it('knows some kinds by their number only, and some not at all', async () => {
    game = await startGame();
    game.receive(31008, { 1: [{ id: 1, tid: StaticData.TID_GOODS_16, count: 5, btype: 1 }] });
    const { shop } = App;
    expect([shop.getMoneyByMoneyType(4), shop.getMoneyByMoneyTid(StaticData.TID_GOODS_16)]).toEqual([5, 5]);
    // Kind 7 is listed in `ELSEWHERE`, so it gives 0 without a look at what is held.
    expect([3, 7, 99].map((type) => shop.getMoneyByMoneyType(type))).toEqual([0, 0, 0]);
  });
});

describe('the sample server', () => {
  const onSale = (type: number) => App.shop.goodsOnSale(type);

  beforeEach(async () => {
    game = await startGame({ startAs: { chapter: 60, vip: 3 } });
    await game.advance(100);
  });

  it('sells at its own prices and limits, a day at a time', async () => {
    const [ware] = onSale(ShopType.SHARE);
    const before = held(game.player, ware.itemid);
    for (const count of [2, 1]) ShopMsgProxy.sendShopBuyGoods(ware.tid, count);
    await game.advance(100);
    // The second request would pass the limit and changes nothing. `ware` is the template itself,
    // so its `buyCount` follows the server's messages.
    expect(ware.buyCount).toBe(2);
    expect(held(game.player, ware.itemid)).toBe(before + 2 * ware.count);
    // One day in milliseconds, after which the daily count starts again.
    game.player.game.moveBy(86_400_000);
    await game.advance(100);
    expect(ware.buyCount).toBe(0);
  });

  it('changes the goods of the black market, first for nothing and then for jade', async () => {
    const jade = () => role(game.player).fjade;
    const first = onSale(ShopType.BLACK).map(({ tid }) => tid);
    const before = jade();
    for (let i = 0; i < 3; i++) ShopMsgProxy.sendBlackShopRefresh(true);
    await game.advance(100);
    expect([App.shop.refreshTimes, jade()]).toEqual([3, before]);
    expect(onSale(ShopType.BLACK).map(({ tid }) => tid)).not.toEqual(first);
    ShopMsgProxy.sendBlackShopRefresh(true);
    await game.advance(100);
    expect(jade()).toBe(before - 20);
  });

  it('gives the gift of a full level once', async () => {
    give(game.player, { tid: 101301601, count: 10_000 });
    const level = App.shop.jadeCurrGradeValue ?? 0;
    ShopMsgProxy.sendJadeShop();
    await game.advance(100);
    expect(App.shop.jadeCurrGradeValue).toBe(level);
    ShopMsgProxy.sendVipShopOneKeyBuy(ShopType.JADE);
    // The first request takes the gift and raises the level; the second finds a new level with
    // nothing bought, so the level rises by one only.
    for (let i = 0; i < 2; i++) ShopMsgProxy.sendJadeShop();
    await game.advance(100);
    expect([App.shop.jadeCurrGradeValue, App.shop.getJadeShopValue()]).toEqual([level + 1, 0]);
  });
});
