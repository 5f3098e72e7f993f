import { beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { give, type Stack, stacksOf } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { fairyGoods } from '../../beasts/fairy/sample/items.ts';
import { gearFor } from '../../character/goods/sample/gear.ts';
import type { Sale } from '../auction/records.ts';
import { live, putUp, rowOf, salesOf } from './sample/stalls.ts';
import { nextBid } from './trade.ts';
import type { VenDueBagView } from './VenDueBagView.ts';
import type { VenDueView } from './VenDueView.ts';

let game: TestGame;
const jade = () => role(game.player).fjade;
const settle = () => game.advance(600);
const sales = () => salesOf(game.player.realm);
const piecesOf = (tid: number) => stacksOf(game.player, 1).filter((stack) => stack.tid === tid);
const pass = async (seconds: number) => {
  game.world.game.moveBy(seconds * 1000);
  await settle();
};

/** Somebody whom nobody plays sells a piece, in the first row of the market. */
const offer = async (tid = gearFor(2001, 80, 8)): Promise<Sale> => {
  sales().length = 0;
  const sale = putUp(game.player.realm, { tid, selleruid: 1, marks: {} }, rowOf({ tid })!);
  await game.open('VenDueView');
  await settle();
  return sale;
};

beforeEach(async () => {
  game = await startGame({ startAs: { day: 12, chapter: 80, vip: 5 } });
  give(game.player, { tid: StaticData.TID_JADE_ID, count: 10_000 });
  await settle();
});

describe('the list', () => {
  const asked = () => game.sent.splice(0).filter(([id]) => id === 926).map(([, , , , filter]) => filter);

  it('is asked anew for each kind of goods, and narrowed by its filters', async () => {
    const view = (await game.open<{ currView: VenDueView }>('VenDueView')).currView;
    await settle();
    game.sent.length = 0;
    game.tap('equipBtn');
    game.tap('kindFilter.openBtn');
    game.tap('kindFilter.choiceList.1');
    expect(asked()).toEqual([
      { v: 1, n: 1, q: 0, s: 0, r: 0 },
      { v: 1, n: 1, q: 7, s: 0, r: 0 },
    ]);
    // What was chosen before joins the others at their end.
    expect([view.kindFilter.openBtn.label, view.getFilterConfig()]).toEqual(['Quality 7', [0, 8, 7, 6, 5]]);
    game.tap('gradeFilter.openBtn');
    game.tap('gradeFilter.choiceList.0');
    game.tap('equipBtn');
    game.tap('demonBtn');
    expect([asked().at(-1), view.getFilterConfig()]).toEqual([
      { v: 2, n: 1, q: 0, s: 0, r: 0 },
      [0, 1, 2, 3, 4],
    ]);
    expect(game.part('gradeFilter')).toBeUndefined();
    game.tap('demonBtn');
    expect(game.part('kindFilter')).toBeUndefined();
  });
});

describe('a buyer', () => {
  it('bids, is outbid and gets the jade back', async () => {
    const sale = await offer();
    const before = jade();
    await game.press('group.0.bidBtn');
    await game.press('countPicker.addBtn');
    const bid = sale.startprice + Math.floor(sale.startprice / 10);
    game.tap('VenDueBidPopUi.bidBtn');
    await settle();
    expect([jade(), sale.currprice, sale.curruser]).toEqual([before - bid, bid, game.player.id]);
    expect(game.textOf('group.0.stateLab')).toBe('You lead');
    for (let i = 0; i < 400 && sale.curruser === game.player.id; i++) game.world.game.moveBy(10_000);
    await settle();
    expect([jade(), nextBid(sale) > bid]).toEqual([before, true]);
  });

  it('wins with the highest bid, whoever is there', async () => {
    const sale = await offer();
    Object.assign(sale, { curruser: game.player.id, currprice: sale.startprice });
    const held = piecesOf(sale.tid).length;
    sale.endtime = game.world.game.clock.second() - 1;
    live(game.player.realm);
    expect([piecesOf(sale.tid).length, sales().includes(sale as never)]).toEqual([held + 1, false]);
  });

  it('has the goods at once for the fixed price, though he taps twice', async () => {
    const sale = await offer();
    const before = jade();
    const held = piecesOf(sale.tid).length;
    await game.press('group.0.bidBtn');
    game.tap('buyBtn');
    game.tap('buyBtn');
    await settle();
    expect([jade(), piecesOf(sale.tid).length]).toEqual([before - sale.price, held + 1]);
    expect(game.part('VenDueBidPopUi')).toBeUndefined();
  });

  it('pays nothing for what somebody else has just bought', async () => {
    await offer();
    const before = jade();
    await game.press('group.0.bidBtn');
    sales().length = 0;
    game.tap('buyBtn');
    await settle();
    expect([jade(), game.part('buyBtn')]).toEqual([before, undefined]);
  });
});

describe('a seller', () => {
  const [charm] = fairyGoods;
  const openStall = async () => {
    await game.open('VenDueSaleView');
    await settle();
    game.tap('sellBtn');
    await settle();
    return findPart(game.stage, 'VenDueBagView') as unknown as VenDueBagView;
  };

  it('sets prices within their bounds', async () => {
    give(game.player, { tid: gearFor(2001, 80, 8), count: 1 });
    const { lowerPicker, fixPicker } = await openStall();
    const { minPrice = 0, onePrice = 0 } = rowOf({ tid: gearFor(2001, 80, 8) }) ?? {};
    const prices = () => [lowerPicker.selectedCount, fixPicker.selectedCount];
    game.tap(lowerPicker.delBtn);
    game.tap(fixPicker.delBtn);
    expect(prices()).toEqual([minPrice, onePrice]);
    for (let i = 0; i < 30; i++) game.tap(lowerPicker.addBtn);
    expect(prices()).toEqual([onePrice, onePrice]);
    game.tap(fixPicker.addBtn);
    game.tap(lowerPicker.addBtn);
    game.tap(fixPicker.delBtn);
    expect(prices()[0]).toBe(prices()[1]);
  });

  it('puts goods up, and is paid once somebody has bought them', async () => {
    give(game.player, { tid: charm.tid, count: 1 });
    const piece = piecesOf(charm.tid).at(-1) as Stack;
    await openStall();
    game.tap('tradeFilter.demonBtn');
    game.tap('putawayBtn');
    game.tap('putawayBtn');
    await settle();
    const own = sales().filter(({ selleruid }) => selleruid === game.player.id);
    expect([own.length, own[0].marks.p5, piecesOf(charm.tid).includes(piece)]).toEqual([1, piece.p5, false]);
    expect(Object.keys(App.auction.vendueVo.saledict)).toHaveLength(1);
    const letters = mailBook(game.player).mails.length;
    for (let i = 0; i < 9000 && sales().includes(own[0]); i++) game.world.game.moveBy(10_000);
    const [letter] = mailBook(game.player).mails.slice(letters);
    expect(letter.goods[0]).toMatchObject({ tid: StaticData.TID_JADE_ID });
  });

  it('takes back what nobody has bid for, as it was', async () => {
    give(game.player, { tid: charm.tid, count: 1 });
    const marks = piecesOf(charm.tid).at(-1)?.p5;
    await openStall();
    game.tap('tradeFilter.demonBtn');
    game.tap('putawayBtn');
    await settle();
    game.tap('closeBtn');
    await settle();
    await game.press('saleList.0.takeBtn');
    expect([piecesOf(charm.tid).at(-1)?.p5, App.auction.vendueVo.saledict]).toEqual([marks, {}]);
  });

  it('needs a VIP grade', async () => {
    vi.spyOn(App.auction, 'vendueMinVip', 'get').mockReturnValue(6);
    await openStall();
    expect(App.ui.getUIById(UIConst.AUCTION) && game.part('putawayBtn')).toBeUndefined();
  });
});

it('lets a sale end only after its last second', async () => {
  const sale = await offer();
  const now = () => App.clock.serverSecond;
  Object.assign(sale, { endtime: now() + 1 });
  await game.open('VenDueView');
  await pass(0);
  expect(sales()).toContain(sale);
});
