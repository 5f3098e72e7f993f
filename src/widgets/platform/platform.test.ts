/*
 * Plays the rules for play time, recommended games and sharing against a whole started game. A
 * test that needs a channel sets it before `startGame`; then server messages come in by `receive`,
 * and `advance` moves the time. What is checked are the live views and managers, not mocks of
 * them.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import type { DisplayObject } from '#engine';
import { ChannelDemandManager } from '#platform/game/ChannelDemandManager';
import { SceneType } from '#scene/SceneType';
import { playChannel } from '#server/platform/playChannel';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import type { IndulgeRegisterView } from './IndulgeRegisterView.ts';
import { IndulgeTimeBtn } from './IndulgeTimeBtn.ts';
import type { IndulgeTipsFrame } from './IndulgeTipsFrame.ts';
import type { PosterFrame } from './PosterFrame.ts';
import type { WxSharePopUi } from './WxSharePopUi.ts';

let game: TestGame;
// Some tests set a channel of their own, so the call without a name follows each test and the next
// one doesn't begin on it.
afterEach(() => playChannel());

/**
 * Finds a view by a part it holds, not by its class, so the test file needs only the types of
 * lazily loaded views. It waits, as a popup is not there at once.
 */
const onTop = <T extends DisplayObject>(part: string) =>
  game.until(() => App.layer.topLayer.children.find((view) => part in view) as T | undefined, part);

test('the badge reminds of a rest when an hour has passed, though no tick met its second', async () => {
  game = await startGame();
  const told = (t: number) => game.receive(Incoming.IndulgeMsgProxy.indulgeUpdate, { isInAAS: true, t });
  game.receive(Incoming.CommonMsgProxy.switch, { 44: {} });
  App.playerVo.newbie = 1;
  expect(App.clock.onlineTime).toBe(0);
  // 3590 seconds and the five that pass below make 3595, which the badge shows as 59:55. The hour
  // isn't full, so no frame may be open yet.
  told(3590);
  const badge = App.layer.uiLayer.children.find((view) => view instanceof IndulgeTimeBtn)!;
  await game.advance(5000);
  expect([badge.timeTxt.text, App.ui.existUI]).toEqual(['59:55', false]);
  // The time jumps from about 3595 to 3602, so no tick sees 3600 itself. The reminder must come
  // from having passed the hour, not from meeting it.
  told(3602);
  await game.advance(1000);
  const frame = (await game.until(
    () => App.ui.getUIById(UIConst.INDULGE),
    'the reminder',
  )) as IndulgeTipsFrame;
  expect(frame.tipsLab.text).toBe('You have played for 1 hour. Remember to rest.');
  // A new day
  told(0);
  expect(App.ui.existUI).toBe(false);
  await game.open(UIConst.INDULGE);
  // 3700 seconds are more than an hour, yet both frame and badge must go, because `isInAAS` is
  // false.
  game.receive(Incoming.IndulgeMsgProxy.indulgeUpdate, { isInAAS: false, t: 3700 });
  expect([App.ui.existUI, badge.parent]).toEqual([false, null]);
});

// The text names the step that was reached, not the exact time: 2.9 hours, or 10440 seconds, still
// read as 2, and 3.7 as 3.5. Exactly 5 already gives the last text.
test.each([
  [2.9, 'You have played for 2 hours. Remember to rest.'],
  [3.7, 'You have played for 3.5 hours. Time for a longer break.'],
  [5, 'You have played over 5 hours. You earn nothing until you rest.'],
])('after %f hours the player reads: %s', async (hours, text) => {
  game = await startGame();
  App.indulge.indulgeVO.totalTime = hours * 3600;
  const frame = await game.open<IndulgeTipsFrame>(UIConst.INDULGE);
  expect(frame.getTips()).toBe(text);
});

test('only the answer to a registration can refuse it, and whom the register knows is asked no more', async () => {
  game = await startGame();
  const told = (more: object) =>
    game.receive(Incoming.IndulgeMsgProxy.indulgeUpdate, { isInAAS: true, t: 60, ...more });
  game.receive(Incoming.CommonMsgProxy.switch, { 44: {} });
  told({});
  const frame = await game.open<IndulgeTipsFrame>(UIConst.INDULGE);
  game.tap(frame.writeBtn);
  const form = await onTop<IndulgeRegisterView>('numberInput');
  // The same message comes before and after the form is sent. Here nothing was asked yet, so it
  // must not show a fault.
  told({});
  expect(form.faultLab.text).toBe('');
  form.nameInput.text = 'Li Wei';
  form.numberInput.text = '11010519491231002X';
  game.tap(form.sendBtn);
  // Now it answers the registration, and without an `age` it means a refusal.
  told({});
  expect(form.faultLab.text).not.toBe('');
  // An `age` means that the player is known: the form closes, and the frame no longer offers to
  // register.
  told({ age: 3 });
  expect([form.parent, frame.writeBtn.visible]).toEqual([null, false]);
});

test('a recommended game is told to the platform, and the list slides away', async () => {
  const chosen: unknown[] = [];
  const poster = { pic: 'a.png', to_game_name: 'Another', to_appid: 'x' };
  const shareRecommend = (data: unknown) => void chosen.push(data);
  // Only the first of the three entries is a usable poster; the one with a number as picture and
  // the null must be dropped, which leaves one child in the list.
  playChannel('demo', { getShareRecommend: () => [poster, { pic: 7 }, null], shareRecommend });
  game = await startGame();
  App.channeldemand.openFrameByType(ChannelDemandManager.TYPE_1);
  const frame = await onTop<PosterFrame>('posterList');
  await game.advance(400);
  expect([frame.right, frame.posterList.numChildren]).toEqual([0, 1]);
  game.tap(frame.posterList.children[0]);
  expect([chosen, App.channeldemand.posterRedInfo]).toEqual([[poster], { x: 1 }]);
  frame.dispose();
  // Closing only starts the slide, so the frame keeps its parent until the time has moved on.
  expect(frame.parent).not.toBeNull();
  await game.advance(400);
  expect(frame.parent).toBeNull();
});

test('sharing from the popup counts, or says that it failed; the popup goes when sharing no longer pays', async () => {
  let willing = true;
  // `willing` is read at each question, so changing the variable later turns the next share into a
  // failure.
  playChannel('tosk_wxbt', {}, { ask: async () => willing });
  game = await startGame();
  App.tavrelSDK.setShareSwitchVo({ reward: true });
  let shared = 0;
  DispatcherManager.addListener(GEvent.SHARED_SUCCESS, () => shared++);
  App.tavrelSDK.weixinSDK.openSharePop();
  const popup = await onTop<WxSharePopUi>('bigBtn');
  game.tap(popup.bigBtn);
  await game.until(() => shared === 1, 'the event');
  willing = false;
  game.tap(popup.bigBtn);
  await game.until(() => Alert.instance.parent, 'the failure');
  // The failed share raised no second event, and it left the popup open for another try.
  expect([shared, popup.parent]).toEqual([1, App.layer.topLayer]);
  App.tavrelSDK.setShareSwitchVo({});
  // The popup looks at `isWXShare` when this event comes.
  DispatcherManager.dispatch(GEvent.PRIVILEGE_REWARD_UPDATE);
  expect(popup.parent).toBeNull();
});

test('the invitation to share waits until the player is back on the road', async () => {
  playChannel('tosk_wxbt');
  game = await startGame();
  game.receive(Incoming.CommonMsgProxy.switch, { 1010: {} });
  // Replaces the getter, so the test can move the player to another scene without playing there.
  const place = vi.spyOn(App.scene, 'sceneType', 'get').mockReturnValue(SceneType.FIRST_RUN);
  const invitation = () => App.layer.topLayer.children.some((view) => 'bigBtn' in view);
  App.tavrelSDK.setShareSwitchVo({ reward: true });
  App.tavrelSDK.weixinSDK.$clockExecute();
  await game.advance(2000);
  expect(invitation()).toBe(false);
  place.mockReturnValue(SceneType.CHAPTER);
  await game.advance(2000);
  expect(invitation()).toBe(true);
});
