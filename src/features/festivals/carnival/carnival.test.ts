/*
 * Plays the carnival through a test game whose server side can be reached directly: a test changes
 * the server's records or presses a button, lets time pass, and checks the client's state, the
 * sent messages and the views. The tests up to the one about messages share the game and frame of
 * beforeAll, so points spent, claims and stored states carry over and their order matters. The
 * last three start a game of their own on another day.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { Bag } from '#core/goods/bags';
import { GEvent } from '#core/tables/GEvent';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { DisplayObject, List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { give, held, pay, stacksOf } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { cards, role } from '#server/core/records';
import { isLeft } from '#test/leftGoods';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { Alert } from '#widgets/dialogs/Alert';
import { GoodsMsgProxy } from '../../character/goods/GoodsMsgProxy.ts';
import { gearFor } from '../../character/goods/sample/gear.ts';
import { FRAME, goalsOf, goodsOf, Kind } from './goals.ts';
import type { RevelryCostPointItem } from './RevelryCostPointItem.ts';
import type { RevelryFristKillView } from './RevelryFristKillView.ts';

/**
 * Message numbers for game.receive: this one brings the state of the goals, the next one the marks
 * of claimed levels.
 */
const REVELRY = 626;
const LEVELS = 802;
const { TID_JADE_ID, TID_POINT_ID } = StaticData;

let game: TestGame;
let frame: TabFrame;

beforeAll(async () => {
  game = await startGame({ startAs: { day: 2, chapter: 30 } });
  frame = await game.open<TabFrame>(FRAME);
});

/**
 * Answers the tab that is really open, so comparing it with the index also proves that the tab
 * could be shown.
 */
const show = async (index: number) => {
  frame.showTab(index);
  await game.advance(300);
  return frame.tabIndex;
};

it('claims a first win once the sect has it, and is paid once', async () => {
  await show(4);
  expect(RedPointUtils.checkRevelryMartail()).toBe(false);
  // The win is entered on the server's side only, so the dot below shows that the news has reached
  // the client.
  deed(game.player, Deed.SEAT);
  await game.advance(100);
  expect(RedPointUtils.checkRevelryMartail()).toBe(true);
  // Read before the claim, since only the difference of 100 counts and not what the player owned
  // already.
  const jade = held(game.player, TID_JADE_ID);
  await game.press('getBtn');
  expect(game.sent).toContainEqual([Outgoing.RevelryMsgProxy.sendgetAward, Kind.SECT]);
  expect(held(game.player, TID_JADE_ID)).toBe(jade + 100);
  // State 2 is claimed, and without a button there is no second claim to press.
  expect([App.revelry.martailState, game.part('getBtn')]).toEqual([2, undefined]);
});

it('counts what is spent, and shows the nearest open goal first', async () => {
  give(game.player, { tid: TID_POINT_ID, count: 30_000 });
  // The total may already stand above 0, so the test compares with what it was before paying.
  const before = App.revelry.revelryPointCnt;
  pay(game.player, { tid: TID_POINT_ID, count: 25_000 });
  await game.advance(100);
  expect(App.revelry.revelryPointCnt).toBe(before + 25_000);
  expect(await show(7)).toBe(7);
  const { itemList } = frame.currView as unknown as { itemList: List };
  const targets = () => (itemList.dataProvider!.source as { target: number }[]).map(({ target }) => target);
  // All four targets lie below the 25,000 just spent, so they are all reached and keep their own
  // order.
  expect(targets()).toEqual([1000, 2500, 5000, 10_000]);
  // Emptied so that the claim found below can only come from this tap.
  game.sent.length = 0;
  game.tap((itemList.getRendererAt(0) as RevelryCostPointItem).actionBtn);
  await game.advance(300);
  expect(game.sent).toContainEqual([Outgoing.RevelryMsgProxy.sendgetAward, Kind.POINTS, 1]);
  // The claimed 1000 has moved behind the goals that still wait. The source is read anew on each
  // call, so a replaced list is seen too.
  expect(targets()).toEqual([2500, 5000, 10_000, 1000]);
  // Of the steps that are open the next one alone has a button.
  await show(8);
  const steps = (frame.currView as unknown as { itemList: List }).itemList;
  await game.advance(100);
  const buttons = steps.children.map((step) => (step as RevelryCostPointItem).actionBtn.visible);
  // At least one target has to lie above the total: otherwise findIndex gives -1 and the
  // expectation below would be that no button shows.
  const next = (steps.dataProvider!.source as { target: number }[]).findIndex(
    ({ target }) => target > App.revelry.revelryJadeCnt,
  );
  // With the next step at index 2, the expected buttons are true, true, true and then false for
  // the rest.
  expect(buttons).toEqual(buttons.map((_, step) => step <= next));
});

it('gives the rewards of all reached levels at once, those of the gold card only to its owner', async () => {
  expect(await show(10)).toBe(10);
  await game.press('getBtn');
  // The first claim marks levels for everybody and leaves the line of the gold card at 0.
  const { award_state_0: claimed, award_state_1: none } = App.revelry.upgradeRewStateDict;
  expect([claimed > 0, none, RedPointUtils.checkRevelryUpgrade()]).toEqual([true, 0, false]);
  // The card alone changes and the level stays, so the levels just claimed become due on the
  // second line too. That is why both marks are equal in the end.
  cards.change(game.player, { o2: true });
  await game.advance(100);
  expect(RedPointUtils.checkRevelryUpgrade()).toBe(true);
  await game.press('getBtn');
  expect(App.revelry.upgradeRewStateDict).toEqual({ award_state_0: claimed, award_state_1: claimed });
});

it('shares what is left for all among the players', async () => {
  // One player claims and the other only listens, so a changed number proves that the news goes to
  // more than the claimer.
  const [taker, other] = [await game.friend(), await game.friend({ day: 2, chapter: 30 }, 'Reed')];
  // There is enough of the first one.
  const [, goal] = goalsOf(Kind.BOSS).keys();
  // Reads the count from the info message that the other player was told. No message, or a goal
  // that it doesn't name, counts as 0.
  const left = () =>
    other.told<Record<string, Record<number, number>>>(Incoming.RevelryMsgProxy.revelryInfo)?.[
      `${Kind.BOSS}_key`
    ][goal] ?? 0;
  const before = left();
  // The goal has to be reached before it can be claimed, so the victory is reported to everything
  // on the server that counts such wins.
  for (const won of game.world.game.contributions('talesWon')) won(taker.player, goal, 1);
  taker.send(Outgoing.RevelryMsgProxy.sendgetAward, Kind.BOSS, goal);
  // The number is that of rewards taken, so a claim raises it by one.
  expect(left()).toBe(before + 1);
});

it('takes the tabs of what is over off the line', () => {
  const tabs = frame as unknown as Record<string, { visible: boolean }>;
  const shown = () => ['martailBtn', 'harryBtn', 'revelryBossBtn'].map((name) => tabs[name].visible);
  // Moves the opening of the server back by whole days instead of moving the clock, and turns
  // seconds into milliseconds. The last value stays in place for the tests that go on with this
  // game.
  const after = (days: number) => {
    const { midnightTime } = App.clock;
    App.playerVo.openServerTime = (midnightTime - days * 86_400) * 1000;
    frame.updateTabs();
    return shown();
  };
  // One tab goes with each further day: the first win of martail at 3, that of harry at 4, while
  // the bosses remain.
  expect([2, 3, 4].map(after)).toEqual([
    [true, true, true],
    [false, true, true],
    [false, false, true],
  ]);
});

it('offers no more of a first victory once the player has heard that nothing is left', async () => {
  await show(0);
  const view = frame.currView as RevelryFristKillView;
  // Only goals with a sum are limited, so only they can run out.
  const tids = [...goalsOf(Kind.BOSS)].filter(([, { sum }]) => sum).map(([tid]) => tid);
  view.itemList.selectedIndex = 1;
  // Written on the client alone, so the server still knows the true counts.
  for (const tid of tids) App.revelry.setbossAwardCount(tid, 999);
  // The boss is marked as reached, so a missing dot can only be due to the rewards being used up.
  game.receive(REVELRY, { [Kind.BOSS]: { [tids[1]]: 1 } });
  DispatcherManager.dispatch(GEvent.FRISTKILLBOSS_UPDATE);
  const row = view.itemList.getRendererAt(1) as unknown as { redPointImg: DisplayObject };
  expect(row.redPointImg.visible).toBe(false);
  const tips = vi.spyOn(App.msgtip, 'show');
  // A button that has just come under the last tap isn't read yet.
  await game.advance(500);
  await game.press('getBtn');
  expect(tips).toHaveBeenCalledWith(Language.getString('revelry12'));
  await game.advance(2500);
  // The button goes only after the tip has been given: the press above still found it.
  expect(game.part('getBtn')).toBeUndefined();
  // Another limited boss has its button, so what the player heard about one isn't applied to the
  // rest.
  view.itemList.selectedIndex = 2;
  await game.advance(1500);
  expect(game.part('getBtn')).toBeDefined();
});

it('takes only what a message names, and tells who listens', () => {
  const heard: string[] = [];
  const events = [GEvent.REVELRY_BOSS_UPDATE, GEvent.MARTAIL_FRISTWIN_UPDATE, GEvent.REVELRY_REDPOINT_UPDATE];
  // These listeners only note the names, so the order in heard is the order of sending.
  for (const event of events) DispatcherManager.addListener(event, () => heard.push(event));
  const { revelry } = App;
  revelry.killMultiBossCount = 3;
  game.receive(REVELRY, { _multiboss: 0, 5: 0, 1: { 61001: 2 } });
  // The 0 replaces the 3 bosses, but the win keeps the 2 that it got from the claim in the first
  // test.
  expect([revelry.killMultiBossCount, revelry.martailState]).toEqual([0, 2]);
  // The win's 0 sends nothing, so the red point event appears once, as the close of the message.
  expect(heard).toEqual([GEvent.REVELRY_BOSS_UPDATE, GEvent.REVELRY_REDPOINT_UPDATE]);
  game.receive(REVELRY, { 1: { 62001: 1 }, '8_key': { le: { 1: 2 } } });
  // The second message named only 62001, so 61001 keeps its state, and an unknown number reads as
  // 0. The getters can be passed to map because they hold their dictionary themselves and need no
  // this.
  expect([61001, 62001, 999].map(revelry.getbossState)).toEqual([2, 1, 0]);
  // The stage is stored although num is missing, which sets the total of points to 0.
  expect([revelry.getPointRewState(1), revelry.revelryPointCnt]).toEqual([2, 0]);
  game.receive(LEVELS, { get_status_0: 5 });
  expect(revelry.upgradeRewStateDict).toEqual({ award_state_0: 5, award_state_1: 0 });
});

it('keeps a goal that the gear has reached, also when better gear of a lower quality follows', async () => {
  game = await startGame({ startAs: { day: 5, chapter: 30, level: 55, gear: 5 } });
  const states = () => [3, 4, 5].map((goal) => App.revelry.getEquipState(goal));
  // The gear at the start reaches goals 3 and 4 but not 5, which gives the later check something
  // to lose and something not to gain.
  expect(states()).toEqual([1, 1, 0]);
  const { player } = game;
  // The player starts at level 55 and is raised to 75 to match the piece that follows.
  role.change(player, { grade: 75 });
  give(player, { tid: gearFor(GoodsSonList.EQUIP_TYPE_ARRAY[0], 75, 4), count: 1 });
  const piece = stacksOf(player, Bag.MAIN).at(-1)!;
  GoodsMsgProxy.movieItem(Bag.MAIN, Bag.EQUIPMENT, piece.id);
  await game.advance(500);
  // Proves that the new piece was really put on: without that, unchanged states would say nothing.
  expect(stacksOf(player, Bag.EQUIPMENT)).toContainEqual(expect.objectContaining({ tid: piece.tid }));
  expect(states()).toEqual([1, 1, 0]);
});

it('closes with its last day', async () => {
  // Day 8 still has the carnival open; the jump of one day below ends it.
  game = await startGame({ startAs: { day: 8, chapter: 60 } });
  await game.open(FRAME);
  await game.hold(TID_POINT_ID, 60_000);
  // Paid but not claimed, so that there are rewards to be left over at the end.
  pay(game.player, { tid: TID_POINT_ID, count: 50_000 });
  game.world.game.moveBy(DAY_SECONDS * 1000);
  await game.advance(7000);
  // The window closes by itself, and an alert is on the stage in its place.
  expect([App.ui.hasUI(FRAME), !!Alert.instance.stage]).toEqual([false, true]);
  // The goods of all point goals are joined into one string, as none of them was claimed by hand.
  const stages = [...goalsOf(Kind.POINTS).values()].map(goodsOf);
  expect(isLeft(game.player, stages.join('|'))).toBe(true);
});

it('sends a first win that was not claimed when its days end: no dot is left without a tab', async () => {
  game = await startGame({ startAs: { day: 3, chapter: 30 } });
  deed(game.player, Deed.SEAT);
  await game.advance(100);
  expect(RedPointUtils.checkRevelryMartail()).toBe(true);
  game.world.game.moveBy(DAY_SECONDS * 1000);
  await game.advance(2000);
  // The state is 2 although nobody pressed the button, and so the dot goes out together with the
  // tab.
  expect([RedPointUtils.checkRevelryMartail(), App.revelry.martailState]).toEqual([false, 2]);
  // A first win is a single goal and is kept under 0.
  expect(isLeft(game.player, goodsOf(goalsOf(Kind.SECT).get(0)!))).toBe(true);
  // The other one has a day more, and then it is too late for it.
  game.world.game.moveBy(DAY_SECONDS * 1000);
  await game.advance(500);
  // The deed comes after the days of this win are over, so it must not light a dot.
  deed(game.player, Deed.THRONE);
  await game.advance(100);
  expect(RedPointUtils.checkRevelryHarry()).toBe(false);
});
