/*
 * Checks how the platform facade starts the engine, answers without a channel and passes calls to
 * one. Channels are plain objects with just the functions a test needs, and the page's loader
 * consists of mocks. The loader and the address data are shared globals, so they are reset before
 * each test, while the facade itself is made anew.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { tavrel, type WebLoaderPage } from '#boot/tavrel';
import { engineLog } from '#engine';
import { TavrelOpenSdk } from './TavrelOpenSdk.ts';

let sdk: TavrelOpenSdk;
const loader = { loadEngine: vi.fn(), loadMainCode: vi.fn(), loadPlatformScript: vi.fn() };
const page = globalThis as WebLoaderPage & { uc?: unknown };

beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  page.TavrelWeb = loader;
  page.uc = undefined;
  // Written into the existing object, because the facade holds the same one through its import.
  Object.assign(tavrel, { curPlatform: '', version: 2418, urlParam: {} });
  sdk = new TavrelOpenSdk();
});

// After the name come the state of the page, how often the engine starts and the script asked for.
// A channel with a script gives 0 starts, since the engine waits until that script hands the
// channel over.
test.each<[name: string, state: object, engine: number, script: string | undefined]>([
  ['a plain browser', {}, 1, undefined],
  ['a channel', { curPlatform: 'tosk_wz' }, 0, './js/tavrel.sdk_tosk_wz2418'],
  ['a channel without its script', { curPlatform: 'tosk_wz', urlParam: { ver: '1' } }, 1, undefined],
  ['the iOS shell', { urlParam: { ios: '1' } }, 0, undefined],
])('%s starts in its own way', (_, state, engine, script) => {
  Object.assign(tavrel, state);
  sdk.init();
  expect(loader.loadEngine).toHaveBeenCalledTimes(engine);
  expect(loader.loadPlatformScript.mock.calls).toEqual(script ? [[script]] : []);
});

test('the engine starts with the channel, if that is one', () => {
  for (const wrong of ['sdk', 7, () => {}, undefined]) sdk.setPlatformSdk(wrong);
  expect(loader.loadEngine).not.toHaveBeenCalled();
  // null passes because its typeof is 'object'. The engine starts, and questions are answered as
  // without a channel.
  sdk.setPlatformSdk(null);
  expect([loader.loadEngine.mock.calls.length, sdk.getUserName()]).toEqual([1, undefined]);
});

test('without a channel every question has an answer', () => {
  const heard: unknown[] = [];
  // Stores the arguments as a list, so a callback called with none leaves [] and is still counted.
  const hear = (...values: unknown[]) => heard.push(values);
  const answers = [
    sdk.gamePay({}, hear),
    sdk.checkDirty({ scene: 1, content: 'Yun' }, hear, () => heard.push('refused')),
    sdk.isGamePay({}, hear),
    sdk.getUserInfoCompat(496, hear),
  ];
  sdk.verifyNameStatusCallBack(hear);
  sdk.getMimeData(hear);
  expect(answers).toEqual([false, false, true, false]);
  // In the order of the calls above. The [] is the accepted text; 'refused' would appear here had
  // the other callback run.
  expect(heard).toEqual([[{ retCode: 1 }], [], [true], [{}], [-1], [null]]);
  expect([0, 2, 5].map((type) => sdk.getLoadingBannerUrl(type))).toEqual([
    'eui_asset/Loading/loading_banner_charge_bilo.png',
    'eui_asset/Loading/loading_banner_test.png',
    '',
  ]);
  expect(sdk.assembleURLParam('a?b=1')).toBe('a?b=1');
  sdk.loadSubpackage(hear);
  // The callback is handed to the page's loader when no channel can load the code.
  expect(loader.loadMainCode).toHaveBeenCalledWith(hear);
});

test('a channel gets the arguments as they are; what it lacks is answered for it', () => {
  const channel = { gameReport: vi.fn(), getChannelTxt: () => 'Hello', showShare: 'no function' };
  sdk.setPlatformSdk(channel);
  const data = {};
  // The mock returns undefined, so the true comes from the facade and not from the channel.
  expect(sdk.gameReport(6, data)).toBe(true);
  expect(channel.gameReport.mock.calls[0]).toEqual([6, data]);
  expect(channel.gameReport.mock.contexts[0]).toBe(channel);
  // A member that is no function counts as lacking, just like one that is absent.
  expect([sdk.getChannelTxt(), sdk.showShare(), sdk.getChannelTxt1()]).toEqual(['Hello', false, '']);
});

test.each([
  [
    'at once',
    () => {
      throw new Error('No shop');
    },
  ],
  [
    'in the end',
    async () => {
      throw new Error('No shop');
    },
  ],
])('a payment that the channel breaks off %s has failed', async (_when, gamePay) => {
  const warn = vi.spyOn(engineLog, 'warn').mockImplementation(() => {});
  sdk.setPlatformSdk({ gamePay });
  const paid = vi.fn();
  sdk.gamePay({}, paid);
  // The rejected promise is handled only later, so the test has to wait for the callback.
  await vi.waitFor(() => expect(paid).toHaveBeenCalled());
  // Both kinds of failure call back exactly once and leave one warning.
  expect([paid.mock.calls, warn.mock.calls.length]).toEqual([[[{ retCode: 1 }]], 1]);
});

test("the channel's keys complete those of the page's address", () => {
  const keys = { snKey: 'h0035', zoneKey: 'kelb_sq' };
  tavrel.urlParam = { snKey: 'h0108', sn: '5' };
  expect(sdk.getSN()).toBe('5');
  sdk.setPlatformSdk({ getSN: () => 'a&b', getAllSN: () => keys });
  // The & inside the identifier becomes %26, or it would split the address into another parameter.
  // The missing second identifier leaves an empty value.
  expect(sdk.assembleURLParam('x?y=1')).toBe('x?y=1&sn=a%26b&presn=');
  // Only gaps are filled: the address keeps its own snKey and gains the zoneKey it lacked.
  expect(tavrel.urlParam).toMatchObject({ snKey: 'h0108', zoneKey: 'kelb_sq' });
});

// An unknown channel hears nothing, and a known one only what is listed or renamed for it.
// CornerCreationCompleted arrives as createRole_finish, while carnet_3 keeps its name.
test.each([
  ['unknown', 'af_login_reward1', []],
  ['bilo_ftgt', 'af_login_reward1', [['', 'af_login_reward1']]],
  ['bilo_ftgt', 'SelectServerCompleted', []],
  ['kelb_hwzf', 'CornerCreationCompleted', [['', 'createRole_finish']]],
  ['kelb_hwzf', 'carnet_3', [['', 'carnet_3']]],
])('the channel %s hears of %s as it wants', (key, event, heard) => {
  const adjustUpload = vi.fn();
  sdk.setPlatformSdk({ getSN: () => key, adjustUpload });
  sdk.adjustUpload('', event);
  expect(adjustUpload.mock.calls).toEqual(heard);
});

test('a message to the shell takes whichever way there is', () => {
  expect(sdk.sendToIOS('{}')).toBe(false);
  const sendToAndroid = vi.fn();
  // Only the second of the two ways exists here, so the facade must look past the missing
  // sendToIOS.
  sdk.setPlatformSdk({ sendToAndroid });
  sdk.sendToIOS('{}');
  expect(sendToAndroid).toHaveBeenCalledWith('{}');
});
