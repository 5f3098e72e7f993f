/*
 * Checks when offers, column buttons, holiday lights and the invitation to the client appear and
 * go away. Before each test a game starts and a new funny object is provided; the tests then
 * change that object, the player, the switches or the platform and look at the result. Offers are
 * asked directly, whereas the bars are told of a change by a dispatched event. What a test puts on
 * App or spies on is undone afterwards, so that none depends on the one before.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { tavrel } from '#boot/tavrel';
import { App, provide } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType as Type } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { startGame, type TestGame } from '#test/startGame';
import { BaseUI } from '#widgets/base/BaseUI';
import type { Activity } from './activities.ts';
import { LumbeDownloadManager } from './LumbeDownloadManager.ts';
import * as offers from './offers.ts';
import { TopRightBar } from './TopRightBar.ts';
import { TopToolsBar } from './TopToolsBar.ts';

const { dispatch } = DispatcherManager;
const SWITCHES = 80;
const running: Activity = { isExist: true };
const over: Activity = { isExist: false };

let game: TestGame;
let funny: Record<string, unknown>;

beforeEach(async () => {
  game = await startGame();
  // Nothing runs at first, as the table below expects each offer to start out false. Tests alter
  // this same object, which the provided function hands out.
  funny = {
    funnyList: [],
    flashSaleList: [],
    getToDayFunnyListVo: () => undefined,
    isShowRechargeBtn: () => false,
    running: () => [],
  };
  provide({ funny: () => funny });
});

// Provided services stay on App until they are deleted, so a name that a new test provides and
// leaves there belongs in this list.
afterEach(() => {
  vi.restoreAllMocks();
  tavrel.urlParam = {};
  for (const name of ['funny', 'privilege', 'redEnvelopes']) Reflect.deleteProperty(App, name);
});

const open = (...switches: number[]) =>
  game.receive(SWITCHES, Object.fromEntries(switches.map((id) => [id, { grade: 0, start: 0, end: 0 }])));
const player = (fields: object) => Object.assign(App.playerVo, fields);
const close = (id: number) => game.receive(SWITCHES, { [id]: null });
const hideSales = () => vi.spyOn(App.tavrelSDK, 'isHideInIos', 'get').mockReturnValue(true);
const onQQGame = (isThere = true) => vi.spyOn(App.tavrelSDK, 'isQQGame').mockReturnValue(isThere);
/** A server that has run for so many days. */
const onDay = (day: number) =>
  player({ openServerTime: (App.clock.serverSecond - (day - 1) * 86_400) * 1000 });

type Step = () => void;

/** What makes an offer, and what each by itself takes it away again. */
const OFFERS: { offer: () => boolean; made: Step; takenAway: Step[] }[] = [
  {
    offer: offers.checkExchangeShopTop,
    // The running event stands second, so a check that looked at the first alone would fail here.
    made: () => {
      App.player.revolveLifeInfo.grade = 1;
      funny.dayTreasury = [over, running];
    },
    takenAway: [
      () => open(6012),
      () => (funny.dayTreasury = [over]),
      () => (App.player.revolveLifeInfo.grade = 0),
    ],
  },
  {
    offer: offers.checkOptionalBuy,
    // Chapter 5 is just enough for the '0,5' of the pack, and 4 is not. A recharge of 30 just
    // reaches the smaller p1, even though that entry has no isExist, and 29 misses it.
    made: () => {
      Object.assign(funny, {
        combPackVo: { p4: '0,5' },
        optionalBuyList: [{ isExist: true, p1: 80 }, { p1: 30 }],
      });
      player({ chapter: 5, realcharge: 30 });
    },
    takenAway: [
      hideSales,
      () => player({ chapter: 4 }),
      () => player({ realcharge: 29 }),
      () => (funny.optionalBuyList = []),
      () => (funny.combPackVo = null),
    ],
  },
  {
    offer: offers.checkComposeFunny,
    // The sign does not exist by its own flag, yet the offer stands. Taking away either the sign
    // or the target ends it.
    made: () => {
      const composeSignVo = { isExist: false, checkActivity: () => true };
      Object.assign(funny, { composeSignVo, composeTarget: { 20178: running } });
      player({ chapter: StaticData.COMPOSE_FUNNY_CH });
    },
    takenAway: [
      () => player({ chapter: StaticData.COMPOSE_FUNNY_CH - 1 }),
      () => (funny.composeTarget = {}),
      () => (funny.composeSignVo = null),
    ],
  },
  {
    offer: offers.checkQQMiniJump,
    // The chapter limit is exclusive: at QQ_MINI_JUMP itself the offer is gone.
    made: () => {
      open(1187);
      onQQGame();
      player({ chapter: 1 });
      provide({ privilege: () => ({ rewardState: 2 ** 21 }) });
    },
    takenAway: [() => onQQGame(false), () => player({ chapter: StaticData.QQ_MINI_JUMP }), () => close(1187)],
  },
  {
    offer: offers.checkSuperVipCh,
    made: () => {
      open(1073);
      tavrel.urlParam = { zoneKey: 'tosk_tolvane' };
      player({ realcharge: 80_000 });
    },
    takenAway: [
      hideSales,
      () => player({ realcharge: 79_999 }),
      () => (tavrel.urlParam = { zoneKey: 'elsewhere' }),
      () => close(1073),
    ],
  },
  {
    offer: offers.checkDirectCrash,
    // The day of QQ_RED_BAG_DAY still counts and the next one does not. The step with another
    // scene keeps the qualification at 1, so the scene alone makes the difference.
    made: () => {
      open(119, 6002);
      onQQGame();
      onDay(StaticData.QQ_RED_BAG_DAY);
      funny.getDirectCrashFunny = () => running;
      provide({ redEnvelopes: () => ({ redEnvelopesInfo: { qualification: 1, scene: '3002' } }) });
    },
    takenAway: [
      hideSales,
      () => onDay(StaticData.QQ_RED_BAG_DAY + 1),
      () => provide({ redEnvelopes: () => ({ redEnvelopesInfo: { qualification: 1, scene: '1001' } }) }),
      () => (funny.getDirectCrashFunny = () => null),
      () => close(119),
    ],
  },
];

// Each step starts from the full offer, so made must set again whatever the steps change.
// Restoring the mocks undoes hideSales, and closing 6012 undoes the one step that takes an offer
// away by opening a switch. The step's number stands in the compared values so that a failure
// tells which one it was.
it.each(OFFERS)('$offer.name follows all that it depends on', ({ offer, made, takenAway }) => {
  expect(offer()).toBe(false);
  for (const [step, takeAway] of takenAway.entries()) {
    vi.restoreAllMocks();
    close(6012);
    made();
    expect([step, offer()]).toEqual([step, true]);
    takeAway();
    expect([step, offer()]).toEqual([step, false]);
  }
});

// No dayTreasury is set here, so the offer comes from the goals alone, which ended five seconds
// ago.
it('spends the points of the goals on the one day after them', () => {
  App.player.revolveLifeInfo.grade = 1;
  const now = App.clock.serverSecond;
  provide({ goal: () => ({ startTime: now - 9, endTime: now - 5 }) });
  const days = [
    StaticData.GOAL_SHOP_DAY_NUM - 1,
    StaticData.GOAL_SHOP_DAY_NUM,
    StaticData.GOAL_SHOP_DAY_NUM + 1,
  ];
  // onDay moves the opening of the server back, not the clock: day 1 is now, day 2 is 86,400
  // seconds ago. The goals' own times therefore stay as they are.
  const offered = days.map((day) => {
    onDay(day);
    return offers.checkExchangeShopTop();
  });
  // Deleted before the comparison, as a failed one would leave the service on App for the next
  // test.
  Reflect.deleteProperty(App, 'goal');
  expect(offered).toEqual([false, true, false]);
});

/**
 * An empty screen will do, since these tests register it but never open it.
 */
class Screen extends BaseUI {}

it('shows the ways of the column one after the other', async () => {
  for (const id of [UIConst.SOARING, UIConst.HARRY, UIConst.PACKS, UIConst.ACTIVITY_ENTRY])
    App.uiset.addFrame(id, Screen as never);
  const column = TopRightBar.instance;
  const shown = () => column.btnGroup.children.map((button) => (button as { btnType?: string }).btnType);
  // checkGiftReward reads this set when it is called, so adding to it or clearing it changes the
  // answer at once.
  const taken = new Set<number>();
  Object.assign(funny, {
    hasTenYuanGift: true,
    checkGiftReward: (gift: number) => taken.has(gift),
    isLit: () => false,
  });
  // The contest could be open by chapter and day, yet only the gift shows, because it still lies
  // ahead.
  player({ chapter: StaticData.HARRY_CH });
  onDay(2);
  column.show();
  expect(shown()).toEqual([Type.TEN_YUAN_GIFT]);

  taken.add(1).add(2);
  Object.assign(funny, { soaringGift: [running], activityEntry: running });
  dispatch(GEvent.TENYUAN_USER_UPDATE);
  await game.advance(20);
  expect(shown()).toEqual([Type.GOAL, Type.HARRY2, Type.ACTIVITY_ENTRY]);
  // The gifts are gone after a week, and with them what was taken.
  taken.clear();
  // With the set empty, neither gift counts as taken. Only this flag now keeps the gift away and
  // lets the contest stay.
  funny.hasTenYuanGift = false;
  dispatch(GEvent.FUNNY_TEMP_UPDATE);
  await game.advance(20);
  expect(shown()).toEqual([Type.GOAL, Type.HARRY2, Type.ACTIVITY_ENTRY]);
  const soaring = column.getBtnByType(Type.GOAL);
  // The other bar finds the column's button too, and it is the very same object.
  expect(TopToolsBar.instance.getBtnByType(Type.GOAL)).toBe(soaring);

  hideSales();
  // Another row with the same type takes over. The types shown can't tell the two apart, so the
  // button itself is compared, and it must be a new one.
  Object.assign(funny, { soaringGift: [over], newFeiSheng: running });
  dispatch(GEvent.HIDE_IN_IOS);
  await game.advance(20);
  expect(shown()).toEqual([Type.GOAL, Type.HARRY2]);
  expect(column.getBtnByType(Type.GOAL)).not.toBe(soaring);
});

it('lights a holiday for what can be claimed of it now', () => {
  App.uiset.addFrame(UIConst.FUNNY, Screen as never);
  const now = App.clock.serverSecond;
  const event: Activity = { p3: 5, showStart: now - 10, showEnd: now, hasReceiveBag: true };
  // True is a lit button, false an unlit one, and undefined means that there is no button. The
  // last second of the show still counts, and p3 may be a number or a string. In the last case the
  // event without a bag brings the button, while the bags of one still to come and of another
  // holiday don't light it.
  const cases: [events: Activity[], lit: boolean | undefined][] = [
    [[event], true],
    [[{ ...event, p3: '5' }], true],
    [[{ ...event, hasReceiveBag: false }], false],
    [[{ ...event, showEnd: now - 1 }], undefined],
    [
      [
        { ...event, hasReceiveBag: false },
        { ...event, showStart: now + 1 },
        { ...event, p3: 3 },
      ],
      false,
    ],
  ];
  TopToolsBar.instance.show();
  for (const [events, lit] of cases) {
    funny.funnyList = events;
    dispatch(GEvent.FUNNY_TEMP_UPDATE);
    expect(TopToolsBar.instance.getInsideBtnByType(Type.HOLIDAY5)?.showRedPoint).toBe(lit);
  }
});

// On the first day, rising from 19 to 20 invites at once, while from 21 to 22 does not even after
// 400 seconds. On day 3 the wait decides: 300 seconds are enough and 298 are not.
it.each([
  { on: 'the first day at its level', days: 1, from: 19, to: 20, wait: 0, times: 1 },
  { on: 'the first day not above it', days: 1, from: 21, to: 22, wait: 400, times: 0 },
  { on: 'later days after some minutes', days: 3, from: 20, to: 20, wait: 300, times: 1 },
  { on: 'later days not before', days: 3, from: 20, to: 20, wait: 298, times: 0 },
  { on: 'no day after the reward', days: 3, from: 20, to: 20, wait: 400, times: 0, reward: true },
])('invites to the partner’s client on $on', async ({ days, from, to, wait, times, reward = false }) => {
  const opened = vi.spyOn(App.ui, 'open').mockReturnValue(true);
  provide({ privilege: () => ({ isGetReward2: (bit: number) => reward && bit === 4 }) });
  player({ days, grade: from });
  // The manager starts at the old level, and the rise comes after it, as it would in play.
  LumbeDownloadManager.instance.init();
  player({ grade: to });
  // Both events are sent twice, so that a second invitation would show up in the calls.
  dispatch(GEvent.LEVEL_CHANGE);
  dispatch(GEvent.LEVEL_CHANGE);
  // The spied getter still gives the real second while the sum is worked out, so the clock then
  // stands still at that second plus the wait.
  vi.spyOn(App.clock, 'serverSecond', 'get').mockReturnValue(App.clock.serverSecond + wait);
  dispatch(KsEvent.HEARTBEAT);
  dispatch(KsEvent.HEARTBEAT);
  expect(opened.mock.calls).toEqual(Array(times).fill([UIConst.MINI_CLIENT188]));
});
