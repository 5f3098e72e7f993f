/*
 * Plays the perk screens on several demo channels, from the platform's answer to the claim that
 * the game sends. A test hands visit the functions that the platform would offer, often keeping
 * their callback so that it can answer at a chosen moment. Where the server has to know of
 * something, vouch tells it directly. The results are read from the sent claims, the red points,
 * the alert's text and the gifts' own state. The game, the url parameters and enterSceneId are
 * shared, and afterEach resets the latter two.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { page, tavrel } from '#boot/tavrel';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { ChannelType } from '#core/tables/ChannelType';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { TopButtonType } from '#core/tables/TopButtonType';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { TopToolsBar } from '#hud/top/TopToolsBar';
import type { PlatformTest } from '#platform/game/openSdk';
import { TavrelSDKManager } from '#platform/game/TavrelSDKManager';
import { playChannel } from '#server/platform/playChannel';
import { vouch } from '#server/platform/vouched';
import type { StartAs } from '#server/startAs';
import { startGame, type TestGame } from '#test/startGame';
import { gifts } from './gifts.ts';

/**
 * Perks are claimed by one of two requests, and claims() looks at both, so a claim by the wrong
 * one fails a test too.
 */
const { sendPrivilegeReward: FIRST, sendReciveReward2: SECOND } = Outgoing.PlayerMsgProxy;
const ANSWER_MS = 700;
/** The switch of the way to the other edition. */
const JUMP = 1187;

let game: TestGame;
/**
 * The launch code reads the scene number from the global object, so the tests write it there.
 */
const entry = globalThis as { enterSceneId?: unknown };

type Answer = (result?: object) => void;

async function visit(zoneKey: string, answers: Record<string, unknown> = {}, startAs: StartAs = {}) {
  // Keeps parameters that a test has set before, such as fromqqmini, which would be lost if the
  // object were replaced.
  tavrel.urlParam = { ...tavrel.urlParam, zoneKey };
  playChannel('demo', answers);
  // The test's own values come last, so a chapter given there replaces 20.
  game = await startGame({ startAs: { chapter: 20, ...startAs } });
  // checkQQMiniJump asks for this switch. It is received like any server message, once the game
  // has started.
  game.receive(Incoming.CommonMsgProxy.switch, { [JUMP]: { grade: 0, start: 0, end: 0 } });
  game.sent.length = 0;
  TopToolsBar.instance.show();
}

const claims = () => game.sent.filter(([id]) => id === FIRST || id === SECOND);
/**
 * Looks on the bar first and then in its inner part. The result is undefined when the button is in
 * neither, so toBe(false) also proves that it exists.
 */
const isLit = (type: string) => {
  const bar = TopToolsBar.instance;
  return (bar.getBtnByType(type) ?? bar.getInsideBtnByType(type))?.showRedPoint;
};
const says = (key: TextKey) => game.textOf('contextLab') === Language.getString(key);

async function tap(part: string): Promise<void> {
  game.tap(part);
  await game.advance(ANSWER_MS);
}

afterEach(() => {
  playChannel();
  tavrel.urlParam = {};
  // This lives on the global object and would make later games believe that they were entered by
  // the same scene.
  delete entry.enterSceneId;
  delete page.tavrel_config;
  vi.restoreAllMocks();
});

interface Way {
  screen: keyof typeof gifts;
  on: string;
  /** What the platform is asked, and how it answers the first time and the second. */
  asked: string;
  /**
   * The refusal comes first and the consent second, each in the platform's own form: a yes is
   * retCode 0, status 1 or code 1, depending on the function.
   */
  answers: [no: object | undefined, yes: object];
  /** What its server then tells the game's. */
  vouches?: PlatformTest;
  button?: string;
  claim: unknown[];
}

it.each<Way>([
  {
    screen: 'CollectionFrame',
    on: ChannelType.WANBA,
    asked: 'collection',
    answers: [{ retCode: 1 }, { retCode: 0 }],
    claim: [FIRST, 1],
  },
  {
    screen: 'AwyAuthenPopui',
    on: ChannelType.AWY,
    asked: 'verifyNameCallBack',
    answers: [{ status: 2 }, { status: 1 }],
    vouches: 'isAuthen',
    claim: [FIRST, 9],
  },
  {
    screen: 'SubscribeFrame',
    on: ChannelType.QQGame,
    asked: 'subscribe',
    answers: [{ retCode: 2 }, { retCode: 0 }],
    vouches: 'isSubscribe',
    button: 'moreBtn',
    claim: [FIRST, 28],
  },
  {
    screen: 'SubscribePopui',
    on: ChannelType.WEIXIN,
    asked: 'subscribe',
    answers: [{ code: 0 }, { code: 1, data: { cancel: 0 } }],
    claim: [SECOND, 5, 0],
  },
])('claims $screen once the platform says yes, and once only', async (way) => {
  const { screen, on, asked, answers, vouches, button = 'getBtn', claim } = way;
  // Does nothing until the game has asked. The mock below then puts the game's callback here, so
  // the test decides when the platform answers and how often.
  let answer: Answer = () => {};
  const ask = vi.fn((callback: Answer, receiver: unknown) => {
    answer = (result) => callback.call(receiver, result);
  });
  await visit(on, { [asked]: ask });
  await game.open(screen);
  await tap(button);
  answer(answers[0]);
  await game.advance(ANSWER_MS);
  // A refusal leads to no claim, although the platform was asked.
  expect([ask.mock.calls.length, claims()]).toEqual([1, []]);

  // Clears the screen and the alert of the refusal, so the second attempt starts afresh.
  App.ui.closeAll();
  App.alert.instance.dispose();
  await game.open(screen);
  await tap(button);
  // The server learns of it before the client hears the yes, because the claim follows that answer
  // and would otherwise arrive too early.
  if (vouches) vouch(game.player, vouches);
  answer(answers[1]);
  // Platforms may answer twice. The repeated yes must not cause a second claim.
  if (screen !== 'SubscribePopui') answer(answers[1]);
  await game.advance(ANSWER_MS);
  expect([claims(), gifts[screen].isTaken()]).toEqual([[claim], true]);
});

it('comes by itself when the connection was lost while the platform asked the player', async () => {
  let answer: Answer = () => {};
  await visit(ChannelType.WANBA, { collection: (callback: Answer) => (answer = callback) });
  await game.open('CollectionFrame');
  await tap('getBtn');
  // The answer arrives while the connection is down, so the claim has to get through after it is
  // back.
  await game.loseConnection(() => answer({ retCode: 0 }));
  expect(gifts.CollectionFrame.isTaken()).toBe(true);
});

it('counts each new favourite of a XinYue player', async () => {
  await visit(ChannelType.XINYUE, { collection: (callback: Answer) => callback({ retCode: 0 }) });
  await game.open('CollectionFrame');
  await tap('getBtn');
  App.alert.instance.dispose();
  await tap('getBtn');
  // Each tap claims, with a third argument of 1. On Wanba the same gift is claimed once and
  // without that argument.
  expect(claims()).toEqual([
    [FIRST, 1, 1],
    [FIRST, 1, 1],
  ]);
});

it('hands the age of a verified 4399 player to the limits', async () => {
  await visit(ChannelType.GAME4399, {
    verifyNameCallBack(callback: Answer) {
      // Vouched before the callback runs, so the server already knows when the claim comes.
      vouch(game.player, 'isAuthen');
      callback();
    },
    verifyNameStatusCallBack: (callback: (status: number) => void, receiver: unknown) =>
      callback.call(receiver, 1),
  });
  const status = vi.spyOn(App.indulge, 'initStatus');
  await game.open('Authen4399Popui');
  await tap('getBtn');
  // The status 1 from the second platform function goes to initStatus, once, beside the claim for
  // the gift.
  expect([claims(), status.mock.calls]).toEqual([[[FIRST, 30]], [[1]]]);
  expect([App.ui.existUI, says('platform2')]).toEqual([false, true]);
});

it('binds a telephone first, and claims with the next tap', async () => {
  await visit(ChannelType.WAN188_2, {
    bindPhone188(callback: Answer, receiver: unknown) {
      vouch(game.player, 'isBindPhone');
      callback.call(receiver, { retCode: 0 });
    },
  });
  await game.open('TelAuthenPopui');
  expect(isLit(TopButtonType.BIND_PHONE)).toBe(false);
  await tap('getBtn');
  // Binding sends no claim by itself. It lights the button, and the gift waits for the next tap.
  expect([claims(), isLit(TopButtonType.BIND_PHONE)]).toEqual([[], true]);
  await tap('getBtn');
  expect([claims(), App.ui.existUI]).toEqual([[[SECOND, 2]], false]);
});

it('lets the partner’s app download first, and thanks for the gift when it has come', async () => {
  const downloadApp = vi.fn();
  let isApp: Answer = () => {};
  await visit(ChannelType.WAN188_2, {
    downloadApp,
    isApp: (callback: Answer) => {
      isApp = callback;
    },
  });
  await game.open('MiniClientFrame188');
  await tap('moreBtn');
  // Until isApp has answered there is only the download, and no button for the gift.
  expect([downloadApp.mock.calls.length, !!game.part('getBtn')]).toEqual([1, false]);
  isApp({ retCode: 0 });
  await game.advance(500);
  expect([!!game.part('moreBtn'), isLit(TopButtonType.MINI_CLIENT)]).toEqual([false, true]);
  // Tapped without the helper, so no time passes: the thanks must wait for the server's answer.
  game.tap('getBtn');
  expect(says('platform2')).toBe(false);
  await game.advance(ANSWER_MS);
  expect([claims(), says('platform2')]).toEqual([[[SECOND, 3]], true]);
});

it.each([
  ['WxCollectionFrame', 1104, GEvent.ENTER_SCENE_UPDATE, [FIRST, 11]],
  ['FloatWinFrame', 1131, GEvent.FLOAT_WINDOW, [SECOND, 1]],
] as const)('opens %s by the way back into the game', async (screen, scene, event, claim) => {
  let show: (launch: object) => void = () => {};
  await visit(ChannelType.WEIXIN, {
    gameOnShow: (callback: typeof show) => {
      show = callback;
    },
  });
  await game.open(screen);
  await tap('getBtn');
  expect(claims()).toEqual([]);
  const heard = vi.fn();
  // Added just before the return to the game, so that it counts this one event and none from the
  // start.
  DispatcherManager.addListener(event, heard);
  show({ scene });
  expect(heard).toHaveBeenCalledTimes(1);
  await tap('getBtn');
  expect(claims()).toEqual([claim]);
  // Once claimed, only the floating window shows the mark of a taken gift; the other screen does
  // not have it.
  expect(!!game.part('getImg')).toBe(screen === 'FloatWinFrame');
});

it.each([
  ['the list of mini games', ChannelType.QQGame, {}, 2003, 22],
  ['the way to the other edition', ChannelType.WANBA, { fromqqmini: '1' }, undefined, 26],
])('claims by itself for %s, and thanks when the gift is there', async (_, zoneKey, query, scene, perk) => {
  // Both are set before visit, because the game looks at how it was entered while it starts.
  entry.enterSceneId = scene;
  tavrel.urlParam = query;
  await visit(zoneKey);
  // The claim is on its way, but the thanks may not appear before the gift does.
  expect(says('platform2')).toBe(false);
  await game.advance(ANSWER_MS);
  expect([claims(), App.privilege.isTaken(perk), says('platform2')]).toEqual([[[FIRST, perk]], true, true]);
});

it('leads a new player to the platform’s other entrance', async () => {
  const jump = vi.spyOn(SwitchHelps, 'openQQMiniJump').mockReturnValue();
  // The spies have to stand before visit, since the game may ask for the day and the player's
  // newness as it starts.
  vi.spyOn(DateUtil, 'getDayNumber').mockReturnValue(4);
  vi.spyOn(TavrelSDKManager.prototype, 'isNew', 'get').mockReturnValue(true);
  await visit(ChannelType.QQGame);
  await game.advance(900);
  // The way opens after a delay: not yet at 900 ms, but once by 2900 ms.
  expect(jump).not.toHaveBeenCalled();
  await game.advance(2000);
  expect(jump).toHaveBeenCalledTimes(1);
});

it('shows members their gift again and again, but never over another screen', async () => {
  await visit(ChannelType.WANBA, { isQQVip: () => true });
  vi.spyOn(App.player, 'isShowMap').mockReturnValue(true);
  const isShown = () => App.ui.hasUI('QQVipFrame');
  await game.advance(1500);
  expect(isShown()).toBe(true);
  App.ui.closeAll();
  await game.open('BagFrame');
  const update = () => DispatcherManager.dispatch(GEvent.PRIVILEGE_REWARD_UPDATE);
  update();
  await game.advance(1500);
  // The update came while the bag was open, so the gift is held back and not laid over it.
  expect(isShown()).toBe(false);
  App.ui.closeAll();
  await game.advance(1500);
  // No new update was sent, so the one held back must have been waiting for the bag to close.
  expect(isShown()).toBe(true);
  vouch(game.player, 'isQQVip');
  await tap('getBtn');
  App.ui.closeAll();
  update();
  await game.advance(1500);
  // After the claim a further update does not bring the screen back.
  expect([claims(), isShown()]).toEqual([[[FIRST, 15]], false]);
});

it('gives the first share its reward without a claim, also when it works only the second time', async () => {
  const answers = [{ retCode: 1 }, { retCode: 0 }];
  // Gives the answers in turn, first the failure and then the success.
  const shareMessage = (callback: Answer, receiver: unknown) => callback.call(receiver, answers.shift());
  await visit(ChannelType.WEIXIN, { shareMessage }, { chapter: 3 });
  await game.open('WxFirstShareFrame');
  await tap('getBtn');
  expect([gifts.WxFirstShareFrame.isTaken(), says('share22')]).toEqual([false, true]);
  App.alert.instance.dispose();
  await tap('getBtn');
  await game.advance(1500);
  // The gift is taken though no claim was sent, so the screen must not send one itself.
  expect([claims(), gifts.WxFirstShareFrame.isTaken(), says('platform2')]).toEqual([[], true, true]);
});

it('claims for a share or for ten seconds of patience, whichever comes first', async () => {
  // The share never answers, which leaves only the waiting time to bring the claim.
  await visit(ChannelType.WEIXIN, { shareMessage: () => {} });
  await game.open('WxFirstSharePopUi');
  expect(!!game.part('closeBtn')).toBe(false);
  await game.advance(9000);
  // Nothing has happened after 9 seconds. After 12 in all the claim is sent and the popup is gone,
  // without any tap.
  expect([claims(), App.ui.existUI]).toEqual([[], true]);
  await game.advance(3000);
  expect([claims(), App.ui.existUI]).toEqual([[[FIRST, 24]], false]);
});

it('points at the platform’s other games, and leads there', async () => {
  const GMAE_CENTER_URL = 'https://games.example/';
  // Set before visit, so that the started game finds the link in its config.
  page.tavrel_config = { links: { GMAE_CENTER_URL } };
  const openURL = vi.fn();
  await visit(ChannelType.WANBA, { openURL });
  App.scene.enterWorld();
  // The guide can only point once the map is there, so the test waits for the scene first.
  await game.until(() => App.scene.scene, 'the map');
  await game.advance(1000);
  App.guide.do(GuideConst.ID_TX_AWARD);
  await game.advance(500);
  expect(App.guide.isPointing).toBe(true);
  await game.open('TxAwardFrame');
  await tap('goMoreGame');
  // The link from the config is opened exactly once, and the poster closes behind it.
  expect([openURL.mock.calls, App.ui.existUI]).toEqual([[[GMAE_CENTER_URL]], false]);
});
