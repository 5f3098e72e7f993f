/*
 * Plays whole games on pretended platforms and checks what the channel code then dispatches, sends
 * to the server or shows the player. A test hands `play` a channel and the platform functions it
 * needs, then drives the game through SDK calls, events or time. Results collect in `notices`,
 * `events` and `game.sent`, which the assertions compare as whole lists, so one message too many
 * fails as surely as a missing one. Platform settings live in module-level objects shared by the
 * tests, so they are set before the game reads them and undone after each test.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { LoadingConst } from '#boot/LoadingConst';
import { page, tavrel } from '#boot/tavrel';
import { App, provide } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { clock } from '#engine';
import { SceneType } from '#scene/SceneType';
import { playChannel } from '#server/platform/playChannel';
import type { StartAs } from '#server/startAs';
import { startGame, type TestGame } from '#test/startGame';
import type { PayRestriction } from './WXGameClock.ts';

let game: TestGame;
const notices: string[] = [];
/**
 * An entry is the argument list of one dispatch, hence the nested arrays in the expectations.
 */
const events: unknown[][] = [];

async function play(
  channel: string,
  answers: Record<string, unknown> = {},
  startAs?: StartAs,
): Promise<void> {
  // The channel comes before the game, because managers such as `WeiXinSDKManager` ask in their
  // constructors which platform they are on and register with it there.
  playChannel(channel, answers);
  game = await startGame({ startAs });
  // Emptied in place, as the arrays are constants that the spy and the listener below write to.
  // Both are attached after the start, so notices and shares from starting up are not recorded.
  notices.length = events.length = 0;
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void notices.push(text));
  DispatcherManager.addListener(GEvent.SHARED_SUCCESS, (...values: unknown[]) => void events.push(values));
}

/** A platform that answers when the test wants it. */
function slowly() {
  // Holds the callbacks in the order of the game's calls, so a test can answer late, out of order
  // or repeatedly: `calls[1]({ retCode: 0 })` answers the second call. The receiver is kept, since
  // a callback may be a method that needs its `this`.
  const calls: ((result: object) => void)[] = [];
  const take = (callback: (result: object) => void, receiver: unknown) =>
    void calls.push((result) => callback.call(receiver, result));
  return { calls, take };
}

// One o'clock UTC is nine in the morning for the server, eight hours ahead. The dates and hours
// expected in the payment tests count from here.
beforeEach(() => clock.setDate(Date.UTC(2026, 0, 5, 1)));
afterEach(() => {
  playChannel();
  tavrel.urlParam = {};
  page.tavrel_config = undefined;
  LoadingConst.iosHidePayUIData = undefined;
  StaticData.HIDE_RECHARGE = false;
  // Some tests provide a `privilege` of their own; left on `App`, it would answer for the tests
  // that follow.
  Reflect.deleteProperty(App, 'privilege');
  vi.restoreAllMocks();
});

describe('sharing', () => {
  test("the platform's own menu shares in the player's name", async () => {
    const initShareMessageCallBack = vi.fn();
    await play('demo', { initShareMessageCallBack });
    App.playerVo.uid = 7;
    DispatcherManager.dispatch(GEvent.SEND_OVER);
    // Sent twice on purpose: the expected list has a single entry, so a repeated event must not
    // hand the share data over again.
    DispatcherManager.dispatch(GEvent.SEND_OVER);
    expect(initShareMessageCallBack.mock.calls.map(([, , data]) => data.shareUID)).toEqual([7]);
  });

  test('a second share takes the first answer, and only success is an event', async () => {
    const { calls, take } = slowly();
    await play('demo', { shareMessage: take });
    const first = vi.fn();
    const second = vi.fn();
    App.tavrelSDK.shareMessage(first);
    App.tavrelSDK.shareMessage(second, null, 3, 'boss');
    // The first answer reaches the second callback, because the second share has replaced the
    // first one. That uses the callback up: the success that follows becomes an event, and
    // `second` is not called again.
    calls[0]({ retCode: 1 });
    calls[1]({ retCode: 0 });
    expect([first.mock.calls, second.mock.calls]).toEqual([[], [[{ retCode: 1 }]]]);
    expect(events).toEqual([[{ shareUID: App.playerVo.uid, shareType: 3, parm: 'boss' }]]);
    await game.advance(1000);
    expect(notices).toEqual(['Thank you for sharing!']);
  });

  test('the QQ game shares words and a picture, and they come back with the event', async () => {
    const { calls, take } = slowly();
    await play('kelb_sq', { shareMessage: take });
    // The share text is drawn at random; zero makes it the first of the list, which the
    // expectation names.
    vi.spyOn(Math, 'random').mockReturnValue(0);
    App.tavrelSDK.shareMessage(undefined, null, 3);
    calls[0]({ retCode: 0 });
    const data = { shareType: 3, shareTitle: StaticData.WX_SHARE_TXT[0] };
    expect(events).toEqual([[expect.objectContaining(data)]]);
  });

  test('a card brings the player back while the connection is away', async () => {
    let show: (launch: object) => void = () => {};
    await play('tosk_wxbt', { gameOnShow: (callback: typeof show) => (show = callback) });
    App.playerVo.uid = 7;
    let connected = false;
    vi.spyOn(App.socket, 'isConnected').mockImplementation(() => connected);
    // Uid 8 is not the player's, so this card is dropped. The next one carries 7 as a string,
    // which counts because `shareClick` compares numbers.
    show({ scene: 1008, query: { shareUID: '8', shareType: 1 } });
    show({ scene: 1008, query: { shareUID: '7', shareType: 1 } });
    // The connection is checked every 3 seconds, at most four times. The checks at 3 and 6 seconds
    // fail, the connection returns at 7, and the one at 9 tells of the share. The ten seconds
    // after that show that it is told once.
    await game.advance(7000);
    connected = true;
    expect(events).toEqual([]);
    await game.advance(2000);
    expect(events).toEqual([[{ shareUID: '7', shareType: 1 }]]);
    await game.advance(10_000);
    expect(events).toHaveLength(1);
  });
});

describe('payment on iOS at the hours that WeChat allows', () => {
  const ios = { getSystemInfoSync: () => ({ system: 'iOS 17' }) };
  /** Starts at 9 o'clock of the server, an hour of play at a time. */
  async function hidden(rule: PayRestriction | undefined, hours: number): Promise<string> {
    // Must precede `play`: `WXGameClock` reads the time zones in its constructor, so a rule set
    // later would leave `limitTimes` empty.
    LoadingConst.iosHidePayUIData = rule as typeof LoadingConst.iosHidePayUIData;
    await play('tosk_wxbt', ios);
    App.clock.serverTime = clock.date();
    let seen = '';
    for (let hour = 0; hour < hours; hour++) {
      // A minute of play and a jump of 59 make an hour, so the looks fall at 9:01, 10:01 and so
      // on. The clock judges anew one second after a change of hours, well within that minute.
      await game.advance(60_000);
      seen += StaticData.HIDE_RECHARGE ? 'x' : '-';
      clock.advance(3540_000);
    }
    return seen;
  }

  // The last column has a sign for each hour, x for hidden. Two zones give 9:01 hidden, 10:01 and
  // 11:01 open, 12:01 hidden, 13:01 open, 14:01 hidden; they are listed out of order to need the
  // sorting. From tomorrow means fifteen hidden looks, 9:01 to 23:01, and then two open ones past
  // midnight. Mission and level are both set to 9 because reaching either would be enough.
  test.each<[string, PayRestriction | undefined, string]>([
    ['no rule', undefined, 'xx'],
    ['switched off', { is_open: 0, time_zones: ['0:00-24:00'] }, 'xx'],
    ['always open', { is_open: 1 }, '--'],
    ['two zones', { is_open: 1, time_zones: ['13:00-14:00', '10:00-12:00'] }, 'x--x-x'],
    ['another day', { is_open: 1, open_date: ['2026-01-06'] }, 'xx'],
    ['today', { is_open: 1, open_date: ['2026-01-05'] }, '--'],
    ['from tomorrow', { is_open: 1, open_date: ['2026-01-06'] }, 'xxxxxxxxxxxxxxx--'],
    ['too early in the game', { is_open: 1, mission: 9, level: 9 }, 'xx'],
    ['a condition that is not met', { is_open: 1, is_reach: 1 }, 'xx'],
  ])('%s', async (_name, rule, seen) => {
    expect(await hidden(rule, seen.length)).toBe(seen);
  });

  test('elsewhere it never hides', async () => {
    // No rule is set here, which on iOS would hide payment; the system's name alone makes the
    // difference.
    await play('tosk_wxbt', { getSystemInfoSync: () => ({ system: 'Android' }) });
    App.clock.serverTime = clock.date();
    expect([StaticData.HIDE_RECHARGE, App.tavrelSDK.isHideInIos]).toEqual([false, false]);
  });
});

test('a subscription is counted, and claims its reward as long as that was not taken', async () => {
  await play('tosk_wxbt', { getAllStatus: () => ({ oneStatus: 1 }) });
  let taken = false;
  // Reads `taken` at the time of the question, so changing the variable below changes the answer
  // without providing anew.
  provide({ privilege: () => ({ isGetReward2: (bit: number) => taken && bit === 16 }) });
  game.sent.length = 0;
  App.tavrelSDK.wxSubscriHandler({ code: 1, data: { cancel: 0 } });
  taken = true;
  App.tavrelSDK.wxSubscriHandler({ code: 1, data: { cancel: 1 } });
  App.tavrelSDK.wxSubscriHandler({ code: 0, data: { cancel: 0 } });
  const { sendReciveReward2 } = Outgoing.PlayerMsgProxy;
  // Three answers, one claim: the second comes when the reward is already taken, the third has
  // code 0.
  expect(game.sent.filter(([id]) => id === sendReciveReward2)).toEqual([[sendReciveReward2, 5, 1]]);
  expect(App.playerVo.wxSubCount).toBe(1);
});

test('what the platform answers while the connection is lost reaches the server afterwards', async () => {
  await play('tosk_wxbt', { getAllStatus: () => ({ oneStatus: 1 }) }, {});
  const { sendReciveReward2, sendPlayerAgeStatus, sendMicroReward } = Outgoing.PlayerMsgProxy;
  const told = [
    [sendReciveReward2, 5, 1],
    [Outgoing.CommonMsgProxy.uploadWxSubCount],
    [sendPlayerAgeStatus, 3],
    [sendMicroReward, 1],
  ];
  // The calls run while the connection is away, where nothing may be sent; the messages are looked
  // for after it is back. Their order is left open, and others may stand among them.
  await game.loseConnection(() => {
    game.sent.length = 0;
    App.tavrelSDK.wxSubscriHandler({ code: 1, data: { cancel: 0 } });
    App.indulge.initStatus(3);
    // This callback does not ask for the channel, so it works in a WeChat game too. Code 0 means
    // installed, which is sent as 1.
    App.tavrelSDK.wanbaSDK.downloadCallBack({ retCode: 0 });
    expect(game.sent).toEqual([]);
  });
  expect(game.sent).toEqual(expect.arrayContaining(told));
});

describe('rewarded video', () => {
  test("a feature's video pays the feature once, the next one the daily reward", async () => {
    const { calls, take } = slowly();
    await play('kelb_sq', { playVideoAd: take });
    const { rewardVideo } = App.tavrelSDK;
    const feature = vi.fn();
    rewardVideo.playVideoOther(feature);
    rewardVideo.playVideoAd();
    game.sent.length = 0;
    // Two successes, but one message: the first video belongs to `feature`, which is used up by
    // it, and the second brings the daily reward.
    for (const answer of calls) answer({ retCode: 0 });
    expect(feature).toHaveBeenCalledOnce();
    expect(game.sent).toEqual([[808, null]]);
    // With the day's limit reached, a further success must send the player a notice instead. The
    // five answers of this test leave exactly two notices.
    rewardVideo.todayPlayNum = rewardVideo.maxPlayNum;
    calls[1]({ retCode: 0 });
    calls[1]({ retCode: 2 });
    calls[1]({ retCode: 5 });
    expect(notices).toEqual([
      'You have used all rewarded videos for today',
      'The video could not be played. Please try again.',
    ]);
  });
});

describe('Wanba', () => {
  const user = { openid: 'o', openkey: 'k', pf: 'p', qua: 'q' };

  test('tells friends of each fiftieth grade', async () => {
    await play('tosk_wanba', { getUserInfo: () => user });
    game.sent.length = 0;
    // Zero divides by fifty as well but is no news, 75 leaves a rest of 25, and 100 is told.
    for (const grade of [0, 75, 100]) {
      App.playerVo.grade = grade;
      App.tavrelSDK.wanbaSDK.pushGradeMessage();
    }
    const content = 'I just reached level 100! Come and join me!';
    expect(game.sent).toEqual([[140, null, null, null, { ...user, content }]]);
  });

  test('looks for the client that the deployment names, and tells the server of a change', async () => {
    page.tavrel_config = { miniClient: 'client' };
    const found = (_client: string, callback: (result: object) => void, receiver: unknown) =>
      callback.call(receiver, { retCode: 0 });
    await play('tosk_wanba', { isAppInstalled: found });
    // Kept in a variable because the manager writes the new state into this very object. Starting
    // from 0 makes the answer a change; an unchanged state would send nothing.
    const privilege = { downClient: 0 };
    provide({ privilege: () => privilege });
    game.sent.length = 0;
    DispatcherManager.dispatch(GEvent.SEND_OVER);
    const { sendMicroReward } = Outgoing.PlayerMsgProxy;
    expect(game.sent.filter(([id]) => id === sendMicroReward)).toEqual([[sendMicroReward, 1]]);
    expect(privilege.downClient).toBe(1);
  });

  test('a purse too empty opens the pay screen of the platform', async () => {
    const openWanbaPayUI = vi.fn();
    const pay: (() => void)[] = [];
    const initWanbaPayCallBack = (...calls: (() => void)[]) => void pay.push(...calls);
    await play('tosk_wanba', { openWanbaPayUI, initWanbaPayCallBack });
    // Result 2 is the empty purse. The fee comes in tenths of what the pay screen counts in, so
    // 600 opens it with 60.
    game.receive(Incoming.ChargeMsgProxy.chargeReply, { total_fee: 600, result: 2 });
    expect(openWanbaPayUI).toHaveBeenCalledWith(60);
    // The callbacks are handed over as paid, failed, failed; index 1 is thus a payment that did
    // not go through.
    pay[1]();
    expect(notices).toEqual(['Payment cancelled']);
  });
});

test('the QQ hall keeps what its messages say', async () => {
  await play('tosk_qqhall');
  const { qqhallSDK } = App.tavrelSDK;
  game.receive(Incoming.QQHallMsgProxy.blueDiamondInfo, { bluegrade: 3, bluetype: 2 });
  game.receive(Incoming.QQHallMsgProxy.blueDiamondAward, { rv: 1, gv: 6, qqstatus: 4 });
  expect(qqhallSDK).toMatchObject({
    blueInfo: { bluegrade: 3, bluetype: 2 },
    rvBit: 1,
    gvBit: 6,
    growBit: 4,
  });
  game.sent.length = 0;
  qqhallSDK.getBlueDiamondAward(1);
  qqhallSDK.getQQhallGrowAward(2);
  const { getBlueDiamondAward, getQQhallGrowAward } = Outgoing.QQHallMsgProxy;
  expect(game.sent).toEqual([
    [getBlueDiamondAward, 1],
    [getQQhallGrowAward, null, 2],
  ]);
});

test.each([
  ['the road', SceneType.CHAPTER, 0],
  ['a fight', SceneType.CHAPTER_BOSS, 1],
  ['the first dream', SceneType.FIRST_RUN, 0],
])('who comes back to the game from another app leaves %s or goes on with it', async (_, place, leaves) => {
  await play('tosk_wxbt');
  vi.spyOn(App.scene, 'sceneType', 'get').mockReturnValue(place);
  const leave = vi.spyOn(App.scene, 'enterChapter').mockReturnValue();
  // Called without launch data, so no way into the game applies and just the choice between
  // leaving and staying is tested. `enterChapter` is replaced, so no scene really changes.
  App.tavrelSDK.weixinSDK.onShow();
  expect(leave).toHaveBeenCalledTimes(leaves);
});

test('outside links lead where the deployment says', async () => {
  page.tavrel_config = { links: { BLUE_DIAMOND_URL: 'https://diamonds' } };
  const openURL = vi.fn();
  await play('tosk_qqhall', { openURL });
  App.tavrelSDK.qqhallSDK.buyBlueDiamond();
  expect(openURL).toHaveBeenCalledExactlyOnceWith('https://diamonds');
});

test('a platform without a status record switches nothing on', async () => {
  await play('demo', { getAllStatus: () => null });
  expect(App.tavrelSDK.isOptimizeEnvir()).toBe(false);
});

test('in a plain browser nothing is missing but the platform', async () => {
  await play('');
  const status = vi.fn();
  App.tavrelSDK.verifyNameStatusCallBack(status);
  App.tavrelSDK.openURL('');
  App.tavrelSDK.shareMessage(status);
  // One spy serves both calls: without a platform the name check answers -1 and the share answers
  // code 1, both before the call returns, so a caller is not left waiting.
  expect(status.mock.calls).toEqual([[-1], [{ retCode: 1 }]]);
  expect([App.tavrelSDK.isWeiXin(), App.tavrelSDK.isSubscribe(), App.tavrelSDK.isVideoApp()]).toEqual([
    false,
    false,
    false,
  ]);
});
