/*
 * Plays the recharge offers through from payment to reward, on one game that is started once and
 * shared. What a test buys or claims stays with the player, so their order matters: the payments
 * of earlier tests fill the season that a later one claims from, and the last looks for what
 * nobody fetched. Payments go in through the server's orders, taps through the screens, and
 * results are read from client managers as well as from the server's bag and mail. The day moves
 * past the season in the last test, which therefore belongs at the end.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { ToggleButton } from '#engine';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { makeOrder, payOut } from '#server/platform/orders';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { marketPrice } from '../../shops/frame/goods.ts';
import { FightDrawMsgProxy } from './FightDrawMsgProxy.ts';
import { powerPack } from './fightPurchase.ts';
import { inOrder, type Tier, TierState, valuePacks } from './giftTiers.ts';
import { SEASON_DAYS } from './InsideChargeManager.ts';
import { seasonTiers } from './rebates.ts';
import world from './world.ts';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ startAs: { day: 3, chapter: 48 } });
});

/** The platform has taken the money. */
async function pay(subject: number, id: number, price: number): Promise<void> {
  // The order takes hundredths, so a price of 30 is ordered as 3000. The time that passes after
  // the payout lets the answers reach the client before a test reads it.
  const order = makeOrder(game.player, subject, id, 100 * price) as { cp_orderno: string };
  payOut(game.world.game, order.cp_orderno);
  await game.advance(500);
}

it('lines up what waits before what is ahead, and what was taken last', () => {
  // States sort ascending and equal ones keep their places: the zeros at 2 and 4 come first, then
  // the one at 3, then the twos at 0 and 1.
  const tiers = [2, 2, 0, 1, 0].map((state, index) => ({ index, state }) as Tier);
  expect(inOrder(tiers).map(({ index }) => index)).toEqual([2, 4, 3, 0, 1]);
});

it('hands out a gift for what was recharged, once', async () => {
  const { recharGift } = App;
  // Compared as a difference, so that the test doesn't depend on what the game started with.
  const before = recharGift.rechargeValue;
  await pay(ChargeSubject.BAG, App.funny.newPurchase?.bagList[2].id ?? 0, 30);
  expect(recharGift.rechargeValue - before).toBe(30);
  expect(RedPointUtils.checkChargeGift()).toBe(true);
  await game.open(UIConst.RECHARGEGIFT, 0);
  // A recharge of 30 reaches two gifts. The button is the same for both, so the screen has to move
  // on to the next gift after the first claim.
  for (let gift = 0; gift < 2; gift++) {
    await game.press('actBtn');
    await game.advance(500);
  }
  // Taken gifts are bits by their index: the first two give 0b01 and 0b10, together 0b11. The mask
  // leaves later gifts out of the comparison.
  expect([recharGift.rechargeState & 0b11, RedPointUtils.checkChargeGift()]).toEqual([0b11, false]);
  App.ui.close(UIConst.RECHARGEGIFT);
});

it('sells each value pack for its jade, once, and no other than the chosen one', async () => {
  await game.hold(StaticData.TID_JADE_ID, 450);
  await game.open(UIConst.RECHARGEGIFT, 1);
  await game.advance(200);
  // Picks the second pack although the first could be paid for as well. That makes a purchase of
  // the wrong one visible in the jade that is left.
  await game.press('tierList.1');
  expect(game.textOf('worthLab')).toBe('Growth Pack');
  // Coins come in all the time.
  DispatcherManager.dispatch(GEvent.POINT_CHANGE);
  // The jade after each purchase tells which pack was bought: 450 - 300 = 150 for the chosen one,
  // then 150 - 100 = 50 for the other. Had the second tap of the first round bought something too,
  // the first number would be lower than 150.
  const jade: number[] = [];
  for (let pack = 0; pack < 2; pack++) {
    await game.press('actBtn');
    // One more tap doesn't buy what nobody has read yet.
    await game.press('actBtn');
    await game.advance(1000);
    jade.push(held(game.player, StaticData.TID_JADE_ID));
  }
  expect(jade).toEqual([150, 50]);
  // The states depend on the jade at hand as well as on the packs bought: with 50 left, the two
  // remaining ones are ahead, not claimable.
  const states = valuePacks(App.playerVo.fjade, App.recharGift.zeroGiftGet).map(({ state }) => state);
  const { CLAIMED, AHEAD } = TierState;
  expect(states).toEqual([CLAIMED, CLAIMED, AHEAD, AHEAD]);
  App.ui.close(UIConst.RECHARGEGIFT);
});

it('sells value packs for less than the market asks for their goods', () => {
  // Collects the packs that fail, so that a failure shows which ones they are. A price equal to
  // the market's counts as too dear.
  const dear = valuePacks(0, 0).filter(({ value, preview }) => {
    const goods = TemplateManager.getPreviewGInfoByKey(preview);
    // Goods without a market price in jade count as 0. A pack has to be worth its price by the
    // other goods alone.
    const usual = goods.map(({ tid, count }) => count * (marketPrice(Number(tid), 'jade') ?? 0));
    return value >= usual.reduce((sum, price) => sum + price, 0);
  });
  expect(dear).toEqual([]);
});

it('pays for power once the pack is bought', async () => {
  expect(RedPointUtils.checkFightPurchaseBag()).toBe(false);
  // Kept for the whole test: its id is what gets paid for, and its status is changed by hand
  // further down.
  const [pack] = App.funny.getFunnyListType(powerPack.type)[0].bagList;
  await pay(ChargeSubject.BAG, pack.id, 30);
  expect(RedPointUtils.checkFightPurchaseBag()).toBe(true);
  await game.open(UIConst.FIGHT_PURCHASE, 1);
  await game.advance(100);
  // The first gift can be claimed at once, so the player's power at the start has to reach the
  // first mark.
  await game.press('bagList.0.actionBtn');
  await game.advance(500);
  expect(App.funny.findFightPurchaseBagFunny()?.bagList[0].status).toBe(2);
  // Sold no more, it stays with those who have it.
  const record = App.funny.getFunnyListType(powerPack.type)[0];
  // Pretends that the sale is over, without moving the day, which other tests share.
  vi.spyOn(record, 'isExpired', 'get').mockReturnValue(true);
  expect(App.funny.findFightPurchaseFunny()).toBe(record);
  const { status } = pack;
  // With the same expired record, an unbought pack makes the offer vanish. So it is the purchase
  // that keeps it, not the record.
  pack.status = 0;
  expect(App.funny.findFightPurchaseFunny()).toBe(null);
  // The record belongs to the shared game, so its status and the getter are put back for the tests
  // that follow.
  pack.status = status;
  vi.restoreAllMocks();
  App.ui.close(UIConst.FIGHT_PURCHASE);
});

it('keeps its promises in their order, and has a knight awaken', async () => {
  const { np } = App;
  expect([np.getLastRewardIndex(), np.getCurRewardEnable(2), np.getCurRewardEnable(4)]).toEqual([
    -1,
    true,
    false,
  ]);
  // Three promises move the last index from -1 to 2. The popup is opened anew for each, and its
  // button is awaited because it doesn't exist until the popup has loaded.
  for (let promise = 0; promise < 3; promise++) {
    void App.ui.popupByName(null, 'NewPlayerAwakePopui');
    await game.until(() => game.part('awakeBtn'), 'the promise');
    await game.press('awakeBtn');
    await game.advance(500);
  }
  expect([np.getLastRewardIndex(), App.knight.knightUpInfos[3]]).toEqual([2, 1]);
});

it('draws each prize once, the great one last, as far as the power goes', async () => {
  const { fd } = App;
  // Counts the prizes of the first turn before anything is drawn, as the current list is replaced
  // once the turn changes.
  const turn = fd.getTurnAllBagLevel(1).length;
  const places: number[] = [];
  const draw = async () => {
    FightDrawMsgProxy.drawOneItem();
    await game.advance(300);
    places.push(fd.getLastRewardIndex());
  };
  // Stops when the turn changes or the power allows no more. The expectation below needs the first
  // case: as many different places as there are prizes, with place 0 coming last.
  while (fd.data.p2 === 1 && fd.drawsLeft) await draw();
  expect([new Set(places).size, places.at(-1), fd.isNextTurn]).toEqual([turn, 0, true]);
  while (fd.drawsLeft) await draw();
  const drawn = () => fd.data.levelList.filter(({ status }) => status === 2).length;
  const before = drawn();
  expect(before).toBeLessThan(turn);
  // Asks the server although no draw is left. The number of drawn prizes must stay as it was,
  // which shows that the limit isn't merely kept by the client.
  await draw();
  expect(drawn()).toBe(before);
});

it('keeps each recharge activity apart, and pays for a season', async () => {
  const { ic } = App;
  // A copy, because the message below changes the live records, and the old value of the other
  // activity is needed for comparison.
  const before = structuredClone(ic.insideChargeObj.all);
  // Carries one activity alone, as the server does after a recharge. The other must keep its value
  // instead of being dropped with the replaced list. The claim below is still judged by the
  // server's own sum, not by this 31.
  game.receive(1168, { all: [{ id: 30102, p2: 31 }] });
  expect([ic.getNowMoney(30102), ic.getNowMoney(30103)]).toEqual([31, before?.[1].p2]);
  expect(seasonTiers().map(({ state }) => state)).toEqual([0, 1, 1, 1]);
  const frame = await game.open<TabFrame>('NewRebateFrame');
  // The dot that led here goes on to the tab.
  const isLit = () => !!(frame as unknown as Record<string, ToggleButton>)['rebate_-1Btn'].icon;
  expect(isLit()).toBe(true);
  frame.showTab(1);
  await game.until(() => game.part('tierList'), 'the season');
  await game.press('actBtn');
  await game.advance(500);
  expect([seasonTiers()[0].state, isLit()]).toEqual([TierState.CLAIMED, false]);
});

it('sends by mail what was left behind at the end of a stage and a season, once', async () => {
  const { mails } = mailBook(game.player);
  const before = mails.length;
  await pay(ChargeSubject.BAG, App.funny.newPurchase?.bagList[1].id ?? 0, 18);
  // The first day after the season: (SEASON_DAYS + 1 - 1) / SEASON_DAYS = 1, so season 0 gives way
  // to season 1.
  vi.spyOn(game.player, 'day', 'get').mockReturnValue(SEASON_DAYS + 1);
  // The second call finds the new season and stage already begun and must send nothing more.
  for (let time = 0; time < 2; time++) world.newDay?.(game.player);
  await game.advance(100);
  // The gift for the first day with a recharge; all others were fetched.
  const left = mails.slice(before).flatMap(({ goods }) => goods);
  expect(left.filter(({ tid }) => tid === StaticData.TID_JADE_ID)).toEqual([
    { tid: StaticData.TID_JADE_ID, count: 30 },
  ]);
  expect(App.ic.getNowMoney(30102)).toBe(0);
});
