/*
 * Tests the goals from two sides. The first block feeds messages by hand to a client and looks at
 * what it stores, shows and sends back. The tests after it start a game at a chosen day and
 * chapter, and the longest moves the world's clock through the week. They share the variable game,
 * which is set anew before each test or at its start, so no state is meant to pass from one to the
 * next.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { ShopType } from '#core/shop/rules';
import { GuideConst } from '#core/tables/GuideConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { GoalType } from '#core/tasks/goalTypes';
import { DAY_SECONDS } from '#core/time/dayStart';
import type { List } from '#engine';
import { TopRightBar } from '#hud/top/TopRightBar';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { mailBook } from '#server/core/mailBook';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import type { TabFrame } from '#widgets/base/TabFrame';
import { goals as packs } from '../../events/hall/activities.ts';
import { goalBag } from './activity.ts';
import type { GoalAwardItem } from './GoalAwardItem.ts';
import { GoalPopupFrame } from './GoalPopupFrame.ts';
import type { GoalRankItemRenderer } from './GoalRankItemRenderer.ts';
import type { GoalTreasuryItem } from './GoalTreasuryItem.ts';
import { LAST_WARE, Letter } from './sample.ts';

const { GoalMsgProxy: In, CommonMsgProxy: Common } = Incoming;
/**
 * Sent messages are arrays with this id in front and the arguments behind it.
 */
const ASK = Outgoing.GoalMsgProxy.sendGoalRequest;
const TASKS = 4;
const { CHAPTERS, GEMS, POWER, STARS, STRENGTHENING } = GoalType;

let game: TestGame;

/**
 * The popup opened last is the last child of the layer. The cast checks nothing: the caller must
 * name the right type.
 */
const popup = <T>() => App.layer.topLayer.children.at(-1) as T;
/**
 * Lays out first, so that the rows fit the data just received. Ask again after a change instead of
 * keeping old rows.
 */
const rowsOf = <Row>(list: List) => {
  game.stage.layoutNow();
  return list.children as unknown as Row[];
};

describe('with a server that only hears', () => {
  // Moves the opening of the server instead of the clock. For day 2 it lies 2 - 1 = 1 day before
  // now, and for day 1 it is now. The clock counts seconds and openServerTime milliseconds, hence
  // the 1000.
  const onDay = (day: number) => {
    App.playerVo.openServerTime = (App.clock.serverSecond - (day - 1) * DAY_SECONDS) * 1000;
  };

  beforeEach(async () => {
    game = await startGame();
    App.playerVo.chapter = StaticData.GOAL_TOPBTN_CH;
    onDay(2);
    // Switch 51 is the one that feature.ts asks for the goals. A later case takes it back with
    // null.
    game.receive(Common.switch, { 51: { grade: 0 } });
    // Day 1 gets the chapters and day 2 the strengthening, which makes strengthening the goal of
    // today.
    const days = [CHAPTERS, STRENGTHENING].map((type, index) => ({ dno: index + 1, type }));
    game.receive(In.goalDays, { index: 2, data: days });
  });

  it('keeps the days that it knows, and takes rankings for them alone', () => {
    const { goal } = App;
    game.receive(In.goalRanking, {
      index: 2,
      fnick: 'Ash',
      rank: 3,
      arg: 40,
      data: [{ nick: 'Ash', fap: 50 }],
    });
    // Day 3 was never announced, so this must not create it.
    game.receive(In.goalDay, { index: 3, rank: 1 });
    // Only day 1 comes again, and only with a desc: its type has to survive, and day 2 with its
    // ranking must stay.
    game.receive(In.goalDays, { index: 2, crs: 2, data: [{ dno: 1, desc: 'new' }] });
    expect([goal.totalDay, goal.crs, goal.currDay]).toEqual([2, 2, 2]);
    expect(goal.getGoalDayInfoByDay(0)).toMatchObject({ type: CHAPTERS, desc: 'new', fnick: '--' });
    expect(goal.getGoalDayInfoByDay(1)).toMatchObject({ rank: 3, arg: 40, fnick: 'Ash' });
    // The index counts from 0, so 1 means day 2. Both -1 and 2 lie outside the two known days.
    expect([-1, 2].map((index) => goal.getGoalDayInfoByDay(index))).toEqual([null, null]);
    // An answer without rank, arg and data sets these back to 0 and null, while the name from the
    // ranking stays.
    game.receive(In.goalDay, { index: 2 });
    expect(goal.getGoalDayInfoByDay(1)).toMatchObject({ rank: 0, arg: 0, data: null, fnick: 'Ash' });
  });

  it('lays the days of the configuration over those of the server', () => {
    // With this switch on, the days of the configuration are taken as well.
    game.receive(Common.switch, { 1047: { grade: 1 } });
    game.receive(In.goalDays, {
      index: 2,
      data: Array.from({ length: 6 }, (_, i) => ({ dno: i + 1, type: GEMS })),
    });
    const { goal } = App;
    // Six days from the server and two from the configuration make seven, not eight: the first of
    // the two replaces day 6. Hence index 4 is still a gem day, while 5 and 6 are stars and power.
    expect([goal.totalDay, goal.addGoalLen, goal.getConfigValue()]).toEqual([7, 2, '']);
    const types = [4, 5, 6].map((index) => goal.getGoalDayInfoByDay(index)?.type);
    expect(types).toEqual([GEMS, STARS, POWER]);
    // Both configured days are asked for at once, in the form that askDay uses for a day with a
    // dateType: 3, the day, 0 and the dateType.
    expect(game.sent).toEqual([
      [ASK, 3, 6, 0, 1],
      [ASK, 3, 7, 0, 2],
    ]);
  });

  // The first row changes nothing and proves that the starting state counts as today. Each other
  // row breaks a single condition, so a failure points at that one.
  it.each([
    ['on its day', () => {}, true],
    ['below the chapter', () => (App.playerVo.chapter = StaticData.GOAL_TOPBTN_CH - 1), false],
    ['on another day', () => onDay(1), false],
    ['after the last day', () => onDay(StaticData.GOAL_RANK_DAY_NUM + 1), false],
    ['with the switch off', () => game.receive(Common.switch, { 51: null }), false],
  ])('knows whether a goal is that of today: %s', (_when, change, isToday) => {
    change();
    expect(App.goal.checkIsTodayByGoalType(STRENGTHENING)).toBe(isToday);
  });

  it('lines up what is offered beside the goals, and opens the page that was asked for', async () => {
    const bag = { status: 0 as const, rewardList: [] };
    await runActivity(game, { ...packs, group: 999 }, { describe: 'A pack', bagList: [bag] });
    const frame = await game.open<TabFrame>(UIConst.GOAL, 3);
    // Hidden tabs give an empty array, which flatMap swallows, so only the visible names remain.
    const names = () =>
      frame.tabGroup?.children.flatMap((one) => (one.visible ? (one as { label?: string }).label : []));
    // Three names but index 3: the gifts are hidden and still hold place 2, so a tab's index is
    // not its place among the visible ones.
    expect([names(), frame.tabIndex]).toEqual([['Goals', 'Treasury', 'A pack'], 3]);
    // What is over leaves, and the first page takes its place.
    await runActivity(game, { ...packs, group: 999 }, { showEnd: App.clock.serverSecond - 1 });
    // With a gift activity running, the hidden tab comes back between the treasury and where the
    // pack was.
    await runActivity(game, goalBag, { id: 77, describe: 'Gifts', bagList: [bag] });
    expect([names(), frame.tabIndex]).toEqual([['Goals', 'Treasury', 'Gifts'], 0]);
  });

  it('asks how today stands whenever its ranking is opened', async () => {
    await game.open(UIConst.GOAL);
    // Two rounds with different names: a ranking kept from the first opening would fail in the
    // second.
    for (const data of [[{ nick: 'Ash', fap: 50 }], [{ nick: 'Bo', fap: 60 }]]) {
      game.sent.length = 0;
      game.tap('rankBtn');
      expect(game.sent.map(([id]) => id)).toEqual([ASK]);
      game.receive(In.goalDay, { index: 2, data });
      const [first] = rowsOf<GoalRankItemRenderer>(popup<{ rankList: List }>().rankList);
      expect(first.nameLab.text).toBe(data[0].nick);
      game.tap('closeBtn');
    }
  });

  it('shows the task that counts, and claims it unless the bag is full', async () => {
    const first = 50_000 + 10 * STRENGTHENING;
    const tell = (...tasks: object[]) => game.receive(TASKS, { goal: tasks });
    // The tasks arrive in the wrong order on purpose. The row must still show the lower id, which
    // is finished at 100 of 100.
    tell({ tid: first + 1, pro: 150 }, { tid: first, pro: 100 });
    await game.open(UIConst.GOAL);
    game.tap('goalBtn');
    const { awardList } = popup<{ awardList: List }>();
    const row = () => rowsOf<GoalAwardItem>(awardList)[0];
    expect([row().data?.tid, row().proLab.text, row().goBtn.visible]).toEqual([first, '100/100', false]);
    const claims = () => game.sent.filter(([id]) => id === Outgoing.TaskMsgProxy.taskComplete);
    // The size is a getter on the prototype. An own property on the player hides it, with 0 for a
    // full bag, and must be configurable so that it can be defined once more below.
    const free = Object.getOwnPropertyDescriptor(Object.getPrototypeOf(App.player), 'emptyEquipBagSize')!;
    Object.defineProperty(App.player, 'emptyEquipBagSize', { value: 0, configurable: true });
    game.tap(row().getBtn);
    expect(claims()).toEqual([]);
    Object.defineProperty(App.player, 'emptyEquipBagSize', { ...free, get: () => 5 });
    game.tap(row().getBtn);
    game.tap(row().getBtn);
    // Three taps, one claim: the first met a full bag, and the third came while the second was
    // still unanswered.
    expect(claims()).toEqual([[Outgoing.TaskMsgProxy.taskComplete, null, first]]);
    tell({ tid: first, isComp: 1 });
    // Once the first task is claimed the next moves up, not yet finished at 150, so it offers the
    // way there and no claim.
    expect([row().data?.tid, row().getBtn.visible, row().goBtn.visible]).toEqual([first + 1, false, true]);
    tell({ tid: first + 1, isComp: 1, pro: 200 });
    // With everything claimed the last task stays in the row, marked as done.
    expect([row().data?.tid, row().getImg.visible]).toEqual([first + 1, true]);
  });
});

it('points at the goals for as long as it takes', async () => {
  game = await startGame({ startAs: { day: 1, chapter: 5 } });
  App.scene.enterWorld();
  await game.until(() => App.scene.scene, 'the map');
  await game.advance(1000);
  App.guide.do(GuideConst.ID_GOD_RANK);
  // A whole minute passes and the pointer must still stand, without any screen having opened.
  await game.advance(60_000);
  expect([App.guide.isPointing, App.ui.existUI]).toEqual([true, false]);
});

// Each row names the goal type, then the screen and tab it should lead to. Chapters have neither,
// so there no screen may be open at the end.
it.each([
  ['gems', GEMS, UIConst.STORE, 1],
  ['power', POWER, UIConst.BAG, 0],
  ['chapters', CHAPTERS, undefined, undefined],
])('leads to where %s are raised', async (_what, type, screen, tab) => {
  game = await startGame({ startAs: { day: 7, chapter: 60 } });
  await game.open(UIConst.GOAL);
  App.ui.pop(UIConst.GOAL, 'GoalPopupFrame', new GoalPopupFrame(type));
  await game.press('goBtn');
  await game.advance(500);
  const open = screen && App.ui.getUIById(screen);
  expect([App.ui.existUI, (open as TabFrame | undefined)?.tabIndex]).toEqual([!!screen, tab]);
});

it('goes with a player through the week, and a day beyond', async () => {
  game = await startGame({ startAs: { day: 2, chapter: 300 } });
  const frame = await game.open<TabFrame>(UIConst.GOAL);
  TopRightBar.instance.show();
  expect(TopRightBar.instance.getBtnByType(TopButtonType.GOAL)?.showRedPoint).toBe(true);
  game.tap('goalBtn');
  await game.advance(100);
  const rank = popup<{ rankList: List }>();
  const places = rowsOf<GoalRankItemRenderer>(rank.rankList).map(({ nameLab }) => nameLab.text);
  expect(places[0]).toBe(game.player.name);
  const seals = () => App.goods.getGoodsCount(StaticData.TID_GOODS_18);
  const award = rowsOf<GoalAwardItem>((rank as unknown as { awardList: List }).awardList)[0];
  // The pause lets the answer arrive, after which the same row offers the next task.
  for (let task = 0; task < 3; task++) {
    game.tap(award.getBtn);
    await game.advance(100);
  }
  expect(seals()).toBe(90);
  game.tap('closeBtn');

  // The day ends: whoever is first wins the title.
  game.world.game.moveBy(DAY_SECONDS * 1000);
  await game.advance(2000);
  // Index 1 is day 2, the day that has just ended, seen from day 3.
  expect([App.goal.currDay, App.goal.getGoalDayInfoByDay(1)?.rank]).toEqual([3, 1]);
  const prizes = mailBook(game.player).mails.filter(({ title }) => title === String(Letter.PRIZE));
  expect(prizes).toHaveLength(1);

  // On the last day only the treasury is left.
  game.world.game.moveBy(5 * DAY_SECONDS * 1000);
  // Day 3 and five more make day 8: the page of the days is gone, and the open frame has to move
  // to the treasury at index 1.
  await game.advance(2000);
  // It is the day of the arena's finals, too, which are told in their turn.
  await game.advance(6000);
  game.tap('yesBtn');
  expect([frame.tabIndex, App.goal.hasRewards()]).toEqual([1, true]);
  const ware = rowsOf<GoalTreasuryItem>((frame.currView as unknown as { itemList: List }).itemList)[0];
  game.tap(ware.buyBtn);
  game.tap('buyBtn');
  await game.advance(500);
  // The ware cost 20 of the 90 seals and took one of its ten purchases.
  expect([seals(), ware.limitLab.text]).toEqual([70, 'Left: 9/10']);

  game.world.game.moveBy(DAY_SECONDS * 1000);
  // It waits a moment for what the new day may bring.
  await game.advance(4000);
  // On day 9 the treasury is closed too, and the frame that was still open has to go by itself.
  expect([frame.disposed, RedPointUtils.godsTreasuryIsOpen(), App.goal.hasRewards()]).toEqual([
    true,
    false,
    false,
  ]);
  // The rest of the seals buys nothing any more.
  const rest = mailBook(game.player).mails.find(({ title }) => title === String(Letter.SEALS));
  // The 70 seals left are taken away, and a letter brings five of the last ware for them.
  expect([seals(), rest?.goods]).toEqual([0, [{ tid: LAST_WARE.tid, count: 5 }]]);
  SwitchHelps.openGoal();
  expect(App.ui.existUI).toBe(false);
  // The goods are still listed: it is the rule about the day that closes the treasury, not an
  // empty shop.
  expect(App.shop.getShopGoodsListByShopType(ShopType.GOAL)?.length).toBeGreaterThan(0);
  expect(game.warnings).toEqual([]);
});
