/*
 * Starts a game for each test and checks that offers, buttons and an invitation come and go with
 * the records, switches and player values behind them. Records are laid by `set` on an object that
 * inherits from the game's own `App.funny`, so what a test leaves alone is still answered there.
 * Switches arrive as server messages, and player values go straight into `App.playerVo`. The table
 * of offers is checked by calling each offer's function; the later tests on buttons and the
 * invitation also dispatch events, since laying a record tells nobody.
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
import { isSmithyOffered } from '#features/packs/compose/offered';
import { checkDirectCrash } from '#features/packs/direct/offered';
import { checkOptionalBuy } from '#features/packs/group/offered';
import { isExchangeOffered } from '#features/shops/exchange/offered';
import { LumbeDownloadManager } from '#features/shops/perks/LumbeDownloadManager';
import { checkQQMiniJump } from '#features/shops/perks/offered';
import { checkSuperVipCh } from '#features/shops/privilege/vip/superVip';
import { TopRightBar } from '#hud/top/TopRightBar';
import { TopToolsBar } from '#hud/top/TopToolsBar';
import { startGame, type TestGame } from '../startGame.ts';

const { dispatch } = DispatcherManager;
const SWITCHES = 80;
const running = { isExist: true };
const over = { isExist: false };

let game: TestGame;
let funny: object;

beforeEach(async () => {
  game = await startGame();
  funny = Object.create(App.funny);
  provide({ funny: () => funny });
});

// App and `tavrel` outlive a test, so what was provided or set on them would reach the next one.
// Deleting a name that this test didn't provide does no harm.
afterEach(() => {
  vi.restoreAllMocks();
  tavrel.urlParam = {};
  for (const name of ['funny', 'privilege', 'redEnvelopes']) Reflect.deleteProperty(App, name);
});

/** Other records than those that run now. */
const set = (fields: object) => {
  // Defining puts the field on `funny` itself even where the inherited one is only a getter, which
  // an assignment couldn't do. It must be configurable, or a second `set` of the same name would
  // throw.
  for (const [name, value] of Object.entries(fields))
    Object.defineProperty(funny, name, { value, configurable: true });
};
const open = (...switches: number[]) =>
  game.receive(SWITCHES, Object.fromEntries(switches.map((id) => [id, { grade: 0, start: 0, end: 0 }])));
const player = (fields: object) => Object.assign(App.playerVo, fields);
const close = (id: number) => game.receive(SWITCHES, { [id]: null });
const hideSales = () => vi.spyOn(App.tavrelSDK, 'isHideInIos', 'get').mockReturnValue(true);
const onQQGame = (isThere = true) => vi.spyOn(App.tavrelSDK, 'isQQGame').mockReturnValue(isThere);
/** A server that has run for so many days. */
const onDay = (day: number) =>
  player({ openServerTime: (App.clock.serverSecond - (day - 1) * 86_400) * 1000 });

/**
 * What a step returns is ignored, so an assignment or a spy can stand as one.
 */
type Step = () => void;

/** What makes an offer, and what each by itself takes it away again. */
const OFFERS: { offer: () => boolean; made: Step; takenAway: Step[] }[] = [
  {
    offer: isExchangeOffered,
    // One running entry is enough, wherever it stands in the list. Here an open switch takes the
    // offer away, while other offers need theirs open.
    made: () => {
      App.player.revolveLifeInfo.grade = 1;
      set({ dayTreasury: [over, running] });
    },
    takenAway: [
      () => open(6012),
      () => set({ dayTreasury: [over] }),
      () => (App.player.revolveLifeInfo.grade = 0),
    ],
  },
  {
    offer: checkOptionalBuy,
    // Both values stand right at their bounds: chapter 5 with a realcharge of 30 makes the offer,
    // chapter 4 or a realcharge of 29 ends it.
    made: () => {
      set({
        combPackVo: { p4: '0,5' },
        optionalBuyList: [{ isExist: true, p1: 80 }, { p1: 30 }],
      });
      player({ chapter: 5, realcharge: 30 });
    },
    takenAway: [
      hideSales,
      () => player({ chapter: 4 }),
      () => player({ realcharge: 29 }),
      () => set({ optionalBuyList: [] }),
      () => set({ combPackVo: null }),
    ],
  },
  {
    offer: isSmithyOffered,
    // The sign record doesn't exist by its own flag, and the offer stands all the same; without
    // any record it is gone.
    made: () => {
      const composeSignVo = { isExist: false, checkActivity: () => true };
      set({ composeSignVo, composeTarget: { 20178: running } });
      player({ chapter: StaticData.COMPOSE_FUNNY_CH });
    },
    takenAway: [
      () => player({ chapter: StaticData.COMPOSE_FUNNY_CH - 1 }),
      () => set({ composeTarget: {} }),
      () => set({ composeSignVo: null }),
    ],
  },
  {
    offer: checkQQMiniJump,
    // Of `rewardState` bit 21 alone is set. The chapter bound is exclusive: the offer has ended
    // once QQ_MINI_JUMP is reached.
    made: () => {
      open(1187);
      onQQGame();
      player({ chapter: 1 });
      provide({ privilege: () => ({ rewardState: 2 ** 21 }) });
    },
    takenAway: [() => onQQGame(false), () => player({ chapter: StaticData.QQ_MINI_JUMP }), () => close(1187)],
  },
  {
    offer: checkSuperVipCh,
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
    offer: checkDirectCrash,
    // The day is the last one that counts, as the step with one day more shows.
    made: () => {
      open(119, 6002);
      onQQGame();
      onDay(StaticData.QQ_RED_BAG_DAY);
      set({ getDirectCrashFunny: () => running });
      provide({ redEnvelopes: () => ({ redEnvelopesInfo: { qualification: 1, scene: '3002' } }) });
    },
    takenAway: [
      hideSales,
      () => onDay(StaticData.QQ_RED_BAG_DAY + 1),
      () => provide({ redEnvelopes: () => ({ redEnvelopesInfo: { qualification: 1, scene: '1001' } }) }),
      () => set({ getDirectCrashFunny: () => null }),
      () => close(119),
    ],
  },
];

// Each round makes the whole offer again and takes away one thing, so a condition that the offer
// ignores fails at its own step.
it.each(OFFERS)('$offer.name follows all that it depends on', ({ offer, made, takenAway }) => {
  expect(offer()).toBe(false);
  for (const [step, takeAway] of takenAway.entries()) {
    // Lifts the spies of the round before, such as hidden sales, which `made` doesn't undo by
    // itself.
    vi.restoreAllMocks();
    // The first step of the exchange opens this switch, and its `made` doesn't close it. Left
    // open, it would keep the offer away in the rounds that follow.
    close(6012);
    made();
    // The step stands in the comparison so that a failure names it.
    expect([step, offer()]).toEqual([step, true]);
    takeAway();
    expect([step, offer()]).toEqual([step, false]);
  }
});

it('spends the points of the goals on the one day after them', () => {
  App.player.revolveLifeInfo.grade = 1;
  const now = App.clock.serverSecond;
  // The goals ended five seconds ago, so the day of the server alone decides between the three
  // results.
  provide({ goal: () => ({ startTime: now - 9, endTime: now - 5 }) });
  const days = [
    StaticData.GOAL_SHOP_DAY_NUM - 1,
    StaticData.GOAL_SHOP_DAY_NUM,
    StaticData.GOAL_SHOP_DAY_NUM + 1,
  ];
  const offered = days.map((day) => {
    onDay(day);
    return isExchangeOffered();
  });
  // The cleanup after each test doesn't know `goal`, so it goes here, before an expectation can
  // fail and leave it behind.
  Reflect.deleteProperty(App, 'goal');
  expect(offered).toEqual([false, true, false]);
});

it('shows the ways of the column one after the other', async () => {
  const column = TopRightBar.instance;
  const shown = () => column.btnGroup.children.map((button) => (button as { btnType?: string }).btnType);
  // `checkGiftReward` reads this set at each call, so adding to it or clearing it works without
  // another `set`.
  const taken = new Set<number>();
  set({
    hasTenYuanGift: true,
    checkGiftReward: (gift: number) => taken.has(gift),
    isLit: () => false,
  });
  player({ chapter: StaticData.HARRY_CH });
  // Day 2 puts the opening of the server 86,400 seconds before now.
  onDay(2);
  column.show();
  // The chapter and the day are set already, yet the gift stands alone.
  expect(shown()).toEqual([Type.TEN_YUAN_GIFT]);

  taken.add(1).add(2);
  set({ soaringGift: [running], activityEntry: running });
  dispatch(GEvent.TENYUAN_USER_UPDATE);
  await game.advance(20);
  expect(shown()).toEqual([Type.GOAL, Type.HARRY2, Type.ACTIVITY_ENTRY]);
  // The gifts are gone after a week, and with them what was taken.
  taken.clear();
  // With `taken` empty the gifts count as not taken again, so this flag has to keep their button
  // away.
  set({ hasTenYuanGift: false });
  dispatch(GEvent.FUNNY_TEMP_UPDATE);
  await game.advance(20);
  expect(shown()).toEqual([Type.GOAL, Type.HARRY2, Type.ACTIVITY_ENTRY]);
  // Column and tools bar must hand out the very same button, not two of one type.
  const soaring = column.getBtnByType(Type.GOAL);
  expect(TopToolsBar.instance.getBtnByType(Type.GOAL)).toBe(soaring);

  hideSales();
  set({ soaringGift: [over], newFeiSheng: running });
  dispatch(GEvent.HIDE_IN_IOS);
  await game.advance(20);
  expect(shown()).toEqual([Type.GOAL, Type.HARRY2]);
  // The type is the same, but another record is behind it now, so the button must be a new one.
  expect(column.getBtnByType(Type.GOAL)).not.toBe(soaring);
});

it('lights a holiday for what can be claimed of it now', () => {
  const event = { p3: '5', isExist: true, hasReceiveBag: true };
  // Undefined means that there is no button, false that it is there unlit. In the last case the
  // first event keeps the button, but has nothing to claim; the second is over, and the third has
  // another `p3`. None may light it for the others.
  const cases: [events: object[], lit: boolean | undefined][] = [
    [[event], true],
    [[{ ...event, hasReceiveBag: false }], false],
    [[{ ...event, isExist: false }], undefined],
    [
      [
        { ...event, hasReceiveBag: false },
        { ...event, isExist: false },
        { ...event, p3: '3' },
      ],
      false,
    ],
  ];
  TopToolsBar.instance.show();
  for (const [events, lit] of cases) {
    set({ funnyList: events });
    dispatch(GEvent.FUNNY_TEMP_UPDATE);
    expect(TopToolsBar.instance.getInsideBtnByType(Type.HOLIDAY5)?.showRedPoint).toBe(lit);
  }
});

// The waits are seconds: 298 bring nothing and 300 an invitation. On the first day going from 19
// to 20 invites at once, while from 21 to 22 not even 400 seconds do.
it.each([
  { on: 'the first day at its level', days: 1, from: 19, to: 20, wait: 0, times: 1 },
  { on: 'the first day not above it', days: 1, from: 21, to: 22, wait: 400, times: 0 },
  { on: 'later days after some minutes', days: 3, from: 20, to: 20, wait: 300, times: 1 },
  { on: 'later days not before', days: 3, from: 20, to: 20, wait: 298, times: 0 },
  { on: 'no day after the reward', days: 3, from: 20, to: 20, wait: 400, times: 0, reward: true },
])('invites to the partner’s client on $on', async ({ days, from, to, wait, times, reward = false }) => {
  const opened = vi.spyOn(App.ui, 'open').mockReturnValue(true);
  vi.spyOn(App.player, 'isShowMap').mockReturnValue(true);
  provide({ privilege: () => ({ isGetReward2: (bit: number) => reward && bit === 4 }) });
  // The level before is set ahead of `init`, so the manager starts from it and then meets the
  // change.
  player({ days, grade: from });
  LumbeDownloadManager.instance.init();
  player({ grade: to });
  dispatch(GEvent.LEVEL_CHANGE);
  // Both events are sent twice, since a repeated one must not invite again.
  dispatch(GEvent.LEVEL_CHANGE);
  // The spy still passes on the real time while its argument is worked out; from then on the clock
  // stands at that sum.
  vi.spyOn(App.clock, 'serverSecond', 'get').mockReturnValue(App.clock.serverSecond + wait);
  dispatch(KsEvent.HEARTBEAT);
  dispatch(KsEvent.HEARTBEAT);
  // With `times` 0 this is an empty list, so opening any screen at all would fail.
  expect(opened.mock.calls).toEqual(Array(times).fill([UIConst.MINI_CLIENT188]));
});
