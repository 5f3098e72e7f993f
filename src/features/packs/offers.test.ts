/*
 * Plays through the offers with client and server in one process: buttons are pressed on the
 * client, payments are made on the server, and `game.advance` lets the news arrive before anything
 * is checked. One game serves nearly all tests, so purchases last from one test to the next and
 * the order matters. Only the sent messages are emptied in between. The last test starts a game of
 * its own, because it moves the clock by days.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { LEFT } from '#activities/sample';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GObj } from '#core/GObj';
import { amountsOf } from '#core/goods/enough';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { booksOf, endRuns } from '#server/core/activityBook';
import { Deed, deed } from '#server/core/deed';
import { mailBook } from '#server/core/mailBook';
import { makeOrder, payOut } from '#server/platform/orders';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import { silkOf } from '../character/fashion/sample/fashions.ts';
import { directCash, directOffer } from './direct/activities.ts';
import { cashState, isCashWaiting } from './direct/cashState.ts';
import { panelOf } from './direct/DirectBtnPopUi.ts';
import { discountGift } from './discount/activity.ts';
import { flashSale, godCard } from './flash/activities.ts';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ startAs: { day: 5, chapter: 60 } });
});
beforeEach(() => {
  // Emptied in place, so that the game goes on writing to the same array.
  game.sent.length = 0;
});

/** How much of this silk a fashion takes; 0 for other goods. */
function neededFor(goods: number): number {
  // Leads from the goods to the template they belong to. Unknown goods have no utid and end at 0.
  const { utid } = TemplateManager.getGoodsTempsById(goods) ?? {};
  const look = utid && TemplateManager.upgradeTempCate.getGradeTempByTId(Number(utid));
  const isWorn = look && UpgradeTemplate.getMasterTypeByTid(look.tid) === MasterType.FASHION;
  return isWorn && Number(look.cost) === goods ? Number(look.p1) : 0;
}

/**
 * Looked up anew at each call, so a test sees the state after the latest update and not a record
 * from before it.
 */
const record = ({ type }: { type: number }) => App.funny.getFunnyListType(type)[0];
const orders = () =>
  game.sent.filter(([id]) => id === Outgoing.PlayerMsgProxy.sendCreatCharge).map(([, order]) => order);
/**
 * The order counts in hundredths: a price of 6 becomes 600.
 */
const orderOf = ({ id }: { id: number }, price: number) => ({
  total_fee: 100 * price,
  subject: ChargeSubject.BAG,
  levelId: id,
});

it('lays the buttons of direct offers into as many columns as there is room for', () => {
  expect(panelOf(5, 220)).toEqual({ columns: 2, width: 222, height: 249 });
  expect(panelOf(1, 400).columns).toBe(1);
});

/** The platform has taken the money. */
async function pay({ id }: { id: number }, price: number): Promise<void> {
  // Goes straight to the server without pressing a button, so a test can pay for a bag whose popup
  // isn't open.
  const order = makeOrder(game.player, ChargeSubject.BAG, id, 100 * price) as { cp_orderno: string };
  payOut(game.world.game, order.cp_orderno);
  await game.advance(500);
}

it('gives all the silk that a fashion takes', () => {
  // Collects pairs of book and goods, so that a failure names the culprit. Goods that aren't silk
  // need 0 and can't fall short.
  const short = booksOf(game.player.game).flatMap((book) =>
    book
      .bags(game.player)
      .flatMap(({ goods }) => amountsOf(goods))
      .filter(({ tid, count }) => count < neededFor(tid))
      .map(({ tid }) => [book.name, TemplateManager.getGoodsTempsById(tid)?.name]),
  );
  expect(short).toEqual([]);
  // Shows that neededFor does find silk; if it gave 0 for everything, the list above would be
  // empty for no good reason.
  expect(neededFor(silkOf(2))).toBe(4);
});

it('sells a direct offer that a deed has opened, and leaves with it', async () => {
  App.vip.hasFirstCharge = true;
  const offer = record(directOffer);
  expect(App.funny.checkDirectBuy(offer)).toBe(true);
  const popup = await App.ui.popupByName(null, 'DirectBuyPopUi', offer);
  await game.press('buyBtn');
  const [bag] = offer.bagList;
  const price = bag.conditionList[0].value;
  // Pressing the button only sends the order. The offer stays until the payment below, which also
  // closes the popup.
  expect(orders()).toEqual([orderOf(bag, price)]);
  await pay(bag, price);
  expect([popup?.disposed, App.funny.checkDirectBuy(record(directOffer))]).toEqual([true, false]);
});

it('hands over a cash pack, then its envelope, each once', async () => {
  // A function, since the status of the pack changes with each step below.
  const pack = () => record(directCash).bagList[0];
  const take = async () => {
    // The same request serves twice: the first one fetches the pack and moves the status from 1 to
    // 2, the second opens the envelope. In between the status is 2 already, but something is still
    // waiting.
    PlayerMsgProxy.sendDirectCrash(pack());
    await game.advance(500);
  };
  expect([cashState(pack()), isCashWaiting(pack())]).toEqual([{ status: 0, isOpened: false }, false]);
  await pay(pack(), 6);
  expect([cashState(pack()).status, isCashWaiting(pack())]).toEqual([1, true]);
  await take();
  expect([cashState(pack()).status, isCashWaiting(pack())]).toEqual([2, true]);
  await take();
  expect([cashState(pack()), isCashWaiting(pack())]).toEqual([{ status: 2, isOpened: true }, false]);
});

it('brings all time cards with the god pack, and is sold no more', async () => {
  expect(App.funny.godCardBuy?.conditionList[0].p3).toBe(1);
  await pay(record(godCard).bagList[0], 198);
  const { weekDays, monthTimeDays, foreverDays } = App.player.rechargeCardInfo;
  expect([weekDays, monthTimeDays, !!foreverDays, App.funny.isGetGodCardBuy()]).toEqual([7, 30, true, true]);
});

it('tells of the bag that holds all offers, whose buyer has bought each of them', async () => {
  // The fourth bag is the one that holds all offers of its group.
  const sale = () => record(discountGift);
  const [one, , , all] = sale().bagList;
  const popup = await App.ui.popupByName(null, 'DiscountGifView', sale());
  await game.press('buyBtn');
  // The first press orders nothing and only brings up the choice with `oneBtn`.
  expect([orders(), !!game.part('oneBtn')]).toEqual([[], true]);
  await game.press('oneBtn');
  expect(orders()).toEqual([orderOf(one, 6)]);
  await pay(all, all.conditionList[0].value);
  // Paying for the fourth bag marks the first four as done; the other four stay open.
  expect(sale().bagList.map(({ status }) => status)).toEqual([2, 2, 2, 2, 0, 0, 0, 0]);
  expect(App.funny.determineSeckillFunnyBuy(sale().id)).toBe(false);
  // The game is shared, so the popup must not stay open for the tests that follow.
  GObj.disposeObject(popup);
});

it('sends a cash pack by mail that was paid for and not fetched in time, once', async () => {
  // The third pack, as the first was already bought and fetched in an earlier test.
  await pay(record(directCash).bagList[2], 28);
  // A minute after the activity was last shown, so its run counts as over.
  vi.spyOn(game.world.game.clock, 'second').mockReturnValue((record(directCash).showEnd ?? 0) + 60);
  for (let day = 0; day < 2; day++) endRuns(game.player);
  vi.restoreAllMocks();
  const letters = mailBook(game.player).mails.filter(({ title }) => title === LEFT.title);
  // Other letters with the same title may be there too, because earlier tests have bought things
  // as well.
  expect(letters.map(({ goods }) => goods.map(({ tid }) => tid))).toEqual(
    expect.arrayContaining([[StaticData.TID_JADE_ID, 500_100_003]]),
  );
});

it('counts what was recharged for a flash sale, also when a reconnection has told of it', async () => {
  // Clearing the client's records before telling of the activity imitates a reconnection.
  const tell = (p1: number) => {
    App.funny.clear();
    return runActivity(game, flashSale, {
      actData: { p1 },
      bagList: [{ status: 1, conditionList: [{ value: 6, p1: 6 }] }],
    });
  };
  await tell(0);
  await game.open('FlashSaleFrame');
  const { bagList } = await tell(6);
  // The frame was opened while the count was 0, and must work with the bag that came after the
  // clearing.
  await game.press('bagList.0.actionBtn');
  expect(game.sent).toContainEqual([Outgoing.FunnyMsgProxy.sendActivePackage, bagList[0].id, 0]);
});

it('keeps an offer of the evening until its hours are over, and opens another one then', async () => {
  // The helpers read `game` when they are called, so they work with the new one from here on.
  game = await startGame({ startAs: { day: 5, chapter: 60 } });
  App.vip.hasFirstCharge = true;
  const { clock } = game.world.game;
  const pass = async (seconds: number) => {
    game.world.game.moveBy(1000 * seconds);
    await game.advance(500);
  };
  const isOffered = () => App.funny.directTriggerVo.some((offer) => App.funny.checkDirectBuy(offer));
  // Moves to one hour before the end of the next day, so that the offer has to last beyond
  // midnight.
  await pass(clock.today() + 2 * 86_400 - 3600 - clock.second());
  const seen = [isOffered()];
  const win = async () => {
    deed(game.player, Deed.CHAPTER_BOSS);
    await game.advance(500);
    seen.push(isOffered());
  };
  await win();
  const offer = App.funny.directTriggerVo.find((one) => App.funny.checkDirectBuy(one));
  await App.ui.popupByName(null, 'DirectBuyPopUi', offer);
  const isSold: boolean[] = [];
  // Half past midnight, when the offer and its button are still there, and then half past two,
  // when both are gone.
  for (const hours of [1.5, 2]) {
    await pass(3600 * hours);
    await game.advance(1000);
    seen.push(isOffered());
    isSold.push(!!game.part('buyBtn'));
  }
  await win();
  // Before the boss, after it, at the two later times, and after another boss.
  expect(seen).toEqual([false, true, true, false, true]);
  expect(isSold).toEqual([true, false]);
});
