/*
 * Plays the festival grounds through a started game: activities are run with made-up records,
 * frames are opened, and the tests read what is on show, what was sent and what was called.
 * Besides the grounds they cover the frame of a group, the exchange row, the market, the alert and
 * the looks that events give away. Each test gets a game of its own from `beforeEach`, so ids and
 * groups can repeat between tests.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { FunnyBagSItem } from '#activities/FunnyBagSItem';
import type { FunnyShopView } from '#activities/FunnyShopView';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { amountsOf } from '#core/goods/enough';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import { EVENTS, LOOK_KINDS } from '#widgets/personal/looks/lookKinds';
import { looksOf } from '#widgets/personal/looks/looksOf';
import type { ActivityEntryFrame } from './ActivityEntryFrame.ts';
import type { ActivityEntryItem } from './ActivityEntryItem.ts';
import type { ActivityEntryView } from './ActivityEntryView.ts';
import { exchanges, goals, godGift, grounds, market } from './activities.ts';
import type { FunnyAlertPopUi } from './FunnyAlertPopUi.ts';
import type { FunnyFrame } from './FunnyFrame.ts';

let game: TestGame;
beforeEach(async () => {
  game = await startGame();
});
// The spies sit on objects that outlive a test, such as `SwitchHelps`, so they are taken off
// again.
afterEach(() => {
  vi.restoreAllMocks();
});

/**
 * Status 1 is what makes a record count as having a bag to claim, and so lights its dot.
 */
const claimable = [{ status: 1 as const }];
const icons = (view: ActivityEntryView) => view.iconGroup.children as unknown as ActivityEntryItem[];

it('shows an icon for each group that has a place, and for what is featured', async () => {
  await runActivity(game, goals, { id: 1, p3: 2, bagList: [{}] });
  await runActivity(game, goals, { id: 2, p3: 1, bagList: [{}] });
  // `p3` is a string here and a number above; both mean group 1, so this adds no icon.
  await runActivity(game, exchanges, { id: 3, p3: '1' });
  // Group 99 has no place. Its bag can be claimed, yet it gives neither an icon nor a dot.
  await runActivity(game, goals, { id: 4, p3: 99, bagList: claimable });
  // Both types are featured, but neither has a record yet, so only the icons of groups 1 and 2 are
  // there.
  await runActivity(game, grounds, { id: 5, p4: `${godGift.type},777` });
  expect(RedPointUtils.checkActivityEntryRed()).toBe(false);
  const frame = await game.open<ActivityEntryFrame>(UIConst.ACTIVITY_ENTRY);
  const view = frame.currView as ActivityEntryView;
  expect([icons(view).length, view.themeBtn.visible]).toEqual([2, false]);

  await runActivity(game, godGift, { id: 6, bagList: claimable });
  expect(icons(view).map((icon) => icon.redImg.visible)).toEqual([false, false, true]);
  expect(RedPointUtils.checkActivityEntryRed()).toBe(true);
  const opened = vi.spyOn(SwitchHelps, 'openAllFunnyFrame').mockReturnValue();
  // The first icon is that of group 1, although group 2 was run first.
  game.tap(icons(view)[0]);
  expect(opened).toHaveBeenCalledWith(0, 1);
});

it('lists what a group has, and shows the money of its exchange', async () => {
  await runActivity(game, exchanges, { id: 1, p3: 6, p1: 102401601, sort: 2 });
  await runActivity(game, goals, { id: 2, p3: 6, sort: 1 });
  await runActivity(game, goals, { id: 3, p3: 7 });
  // Group 6 has two records, and `sort` puts the goals before the exchange despite the order in
  // which they were run. The record of group 7 gets no tab.
  const frame = await game.open<FunnyFrame>(UIConst.FUNNY, 0, false, 6);
  expect([frame.tabIndex, frame.tabGroup?.children.length, frame.coinGroup.visible]).toEqual([0, 2, false]);
  // With `true` the first argument is a type and not an index: 10003 leads to tab 1.
  frame.preData(exchanges.type, true, 6);
  expect([frame.tabIndex, frame.coinGroup.visible]).toEqual([1, true]);
});

it('keeps the page on show when others end, and closes with the last one', async () => {
  await runActivity(game, goals, { id: 501, p3: 6 });
  await runActivity(game, exchanges, { id: 502, p3: 6 });
  const frame = await game.open<FunnyFrame>(UIConst.FUNNY, 1, false, 6);
  const page = frame.currView;
  // Delivers the whole list of activities, so whatever is not passed has ended. Without arguments,
  // everything has.
  const deliver = (...allAct: object[]) => {
    game.receive(Incoming.FunnyMsgProxy.funnyTemp, { allAct });
    return game.advance(400);
  };
  // The goals before it are gone, so the exchange moves from tab 1 to tab 0. The page must be the
  // same object, not one built again.
  await deliver({ ...App.funny.findFunnyVoById(502), bagList: [] });

  expect([frame.tabIndex, frame.currView === page, frame.tabGroup?.children.length]).toEqual([0, true, 1]);
  await deliver();
  expect(frame.disposed).toBe(true);
});

it('leaves at once when nothing of the group runs', async () => {
  await runActivity(game, goals, { id: 501, p3: 6 });
  // Nothing runs in group 7, and there is no gift for the card shop, so both frames have to close
  // by themselves.
  for (const [id, ...target] of [[UIConst.FUNNY, 0, false, 7] as const, [UIConst.CARD_SHOP] as const]) {
    await game.open(id, ...target);
    await game.advance(300);
    expect(App.ui.existUI).toBe(false);
  }
  // Without a group, the goals of group 6 are enough to keep the frame open.
  await game.open(UIConst.FUNNY);
  await game.advance(300);
  expect(App.ui.existUI).toBe(true);
});

it('brings each look that is said to come from events, sooner or later', async () => {
  game = await startGame({ startAs: {} });
  const { player } = game;
  const books = player.game.contributions('activities').flat();
  // Compares the row itself, so goals from any feature that uses it count, not just the two hunts
  // of this one.
  const hunts = books.filter(({ row }) => row === goals);
  const won = new Set<number>();
  for (let week = 0; week < 10; week++) {
    for (const book of hunts)
      for (const { goods } of book.bags(player)) for (const { tid } of amountsOf(goods)) won.add(tid);
    // Moving the opening back by seven days makes the server a week older on each pass, which
    // brings the hunts to their next look. Ten passes reach up to ten looks per hunt.
    player.record.opened = player.opened - 7 * DAY_SECONDS;
  }
  const looks = LOOK_KINDS.flatMap((kind) => looksOf(kind)).filter(({ p1 }) => Number(p1) === EVENTS);
  // Compares names rather than a count, so a failure tells which looks can't be won.
  expect(looks.filter(({ cost }) => !won.has(Number(cost))).map(({ name }) => name)).toEqual([]);
});

it('says what money a market takes', async () => {
  const bagList = [{ conditionList: [{ value: 301901601, p1: 2 }] }];
  await runActivity(game, market, { id: 601, p3: 4, bagList });
  const frame = await game.open<FunnyFrame>(UIConst.FUNNY, 0, false, 4);
  const { descLab } = frame.currView as FunnyShopView;
  expect([descLab?.visible, descLab?.text]).toEqual([
    true,
    expect.stringContaining(App.funny.getFunnyGoods(market.type)!.name),
  ]);
});

it('draws an exchange as what it costs and what it brings', async () => {
  const needs = [301901601, 301901602, 301901603].map((value) => ({ value, p1: 2 }));
  const { bagList } = await runActivity(game, exchanges, {
    bagList: [{ conditionList: needs, rewardList: [{ tempId: 500100001, count: 1 }] }],
  });
  const row = GObj.create(FunnyBagSItem);
  row.data = bagList[0];
  game.stage.addChild(row);
  // The gap before the equal sign and the place of the button depend on the row's contents; 227
  // and 300 belong to three needs and one reward.
  const shown = () => [row.equalImg.x - row.goodsList.x, row.actionBtn.x, row.hookBox.selected];
  expect(shown()).toEqual([227, 300, true]);
  game.tap(row.hookBox);
  expect(game.sent).toEqual([[Outgoing.FunnyMsgProxy.sendHook, bagList[0].id, 1]]);
  // Plays the part of the server's answer. An id without an entry shows the box ticked, and 1
  // unticks it.
  App.funny.hookInfo[bagList[0].id] = 1;
  DispatcherManager.dispatch(GEvent.EXCHANGE_HOOK_UPDATE);
  expect(shown()[2]).toBe(false);
});

it('alerts to the calendar once at a time', async () => {
  const { calendar } = App;
  calendar.isShow = true;
  const went = vi.spyOn(SwitchHelps, 'gotoByGoodsOperateType').mockReturnValue();
  const alert = (await App.ui.popupByName(null, 'FunnyAlertPopUi', 'boss', 7)) as FunnyAlertPopUi;
  // The 7 given to the popup comes back as the jump. The tap alone neither closes the alert nor
  // frees the calendar; `isShow` falls when the alert is disposed.
  game.tap(alert.goBtn);
  expect([went.mock.calls, alert.disposed, calendar.isShow]).toEqual([[[7]], false, true]);
  GObj.disposeObject(alert);
  expect(calendar.isShow).toBe(false);
});
