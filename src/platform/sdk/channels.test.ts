/*
 * Runs the phone shells and the web platform against a faked host: globals on the page play the
 * app's bridge and the platform's script, and the tests speak for the other side. Messages go in
 * through `say` or a captured callback, and what the game sends or answers is compared as a whole.
 * Page, `tavrel` and spies are shared by the tests, so the hooks reset them around each one.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { LoadingConst } from '#boot/LoadingConst';
import { setPlatform } from '#boot/platform';
import { $tavrelJs } from '#boot/start/hosts';
import { page, tavrel } from '#boot/tavrel';
import { zup } from '#core/zup';
import { page as browser, clock } from '#engine';
import { TavrelOpenSdk } from '../facade/TavrelOpenSdk.ts';
import { NativeAndroidSDK, NativeIosSDK } from './NativeAndroidSDK.ts';
import { awaitChannel, startChannel } from './startChannel.ts';
import type { WebSdk } from './WZSDK.ts';

/** What a phone app puts on the page, and what the web platform's script does. */
interface HostPage {
  callNative?: (name: string, text: string) => void;
  callGame?: (name: string, text: string) => void;
  tavrelOpenSDK?: Partial<WebSdk>;
}
const host = globalThis as HostPage;

let facade: TavrelOpenSdk;
const reload = vi.spyOn(browser, 'reload').mockImplementation(() => {});
const alert = vi.spyOn(browser, 'alert').mockImplementation(() => {});

beforeEach(() => {
  clock.manual = true;
  clock.restart();
  facade = new TavrelOpenSdk();
  tavrel.urlParam = {};
  // Empties the recorded calls but keeps what the spies do, so `reload` and `alert` still have no
  // effect.
  vi.clearAllMocks();
});

afterEach(() => {
  page.tavrel_config = undefined;
  Object.assign(host, { callNative: undefined, callGame: undefined, tavrelOpenSDK: undefined });
  // With both versions at zero `isReview` compares 0 > 0, hence the `false` on Android and the 2
  // on iOS expected below.
  tavrel.xversion = undefined;
  LoadingConst.LOCAL_VER_XYX = 0;
});

describe('the shell of the phone app', () => {
  let heard: [key: string, data: unknown][];
  // Needs a shell first: its constructor registers `sendToJS`, and `afterEach` takes `callGame`
  // away again.
  const say = (key: string, data?: unknown) => host.callGame!('sendToJS', JSON.stringify({ key, data }));

  beforeEach(() => {
    heard = [];
    host.callNative = (_name, text) => {
      const { key, data } = JSON.parse(text);
      // `send` packs `data` as JSON inside JSON, so an object is unpacked twice. A plain text such
      // as `finish` stays as it is.
      heard.push([key, data?.startsWith('{') ? JSON.parse(data) : data]);
    };
  });

  test('logs in, though it answers before anybody waits, and hands the result over once', () => {
    const shell = new NativeAndroidSDK();
    facade.setPlatformSdk(shell);
    shell.initEvent();
    say('init', 1);
    const answer = { retCode: 0, data: 'secret', result: { user: { openid: 'me' } } };
    say('login', answer);
    const login = vi.fn();
    facade.login({ isTest: true }, login);
    // The log-in found no handler and is due again after 500 ms. The remaining 1500 ms would show
    // a second delivery if the first didn't end the repeats.
    clock.advance(2000);
    // `isTest` is still false: the log-in went out on `init`, before `facade.login` could set the
    // mark.
    expect(heard).toEqual([
      ['init', 'finish'],
      ['login', { isTest: false }],
    ]);
    expect(login.mock.calls).toEqual([[answer]]);
    expect([tavrel.urlParam?.token, zup.$logList.join()]).toEqual([
      'secret',
      expect.not.stringContaining('secret'),
    ]);
  });

  test('may answer while it is still being greeted', () => {
    const shell = new NativeAndroidSDK();
    const { callNative } = host;
    host.callNative = (name, text) => {
      callNative!(name, text);
      // Answers inside the call that sends the greeting, when `initEvent` hasn't yet registered
      // its handler for `init`. The answer must survive until the next delivery, 500 ms later.
      if (text.includes('"init"')) say('init');
    };
    shell.initEvent();
    clock.advance(500);
    expect([shell.initFinish, heard.map(([key]) => key)]).toEqual([true, ['init', 'login']]);
  });

  test('pays, and tells the first who asked', () => {
    const shell = new NativeAndroidSDK();
    facade.setPlatformSdk(shell);
    const [first, second] = [vi.fn(), vi.fn()];
    facade.gamePay({ order: 1 }, first);
    facade.gamePay({ order: 2 }, second);
    say('pay', 0);
    say('pay', 2);
    expect(heard).toEqual([
      ['pay', { order: 1 }],
      ['pay', { order: 2 }],
    ]);
    // `waitOnce` keeps the handler that is already there, so the result of the second order, 2,
    // reaches the first callback too.
    expect([first.mock.calls, second.mock.calls]).toEqual([[[{ retCode: 0 }], [{ retCode: 2 }]], []]);
  });

  test('is told of the game by the message that ends the log-in', () => {
    facade.setPlatformSdk(new NativeIosSDK());
    facade.sendToIOS('{"key":"ver","data":"1"}');
    expect(heard).toEqual([['ver', '1']]);
  });

  // The last column counts reloads: `logout` ends the run on Android, while on iOS it is a message
  // like others and waits for a handler.
  test.each([
    ['Android', NativeAndroidSDK, false, { event: 'pay_ok', eventToken: 'c', money: '6' }, 1],
    ['iOS', NativeIosSDK, 2, { eventName: 'pay_ok', code: 'c', money: '6' }, 0],
  ])('%s has its own words', (_name, Shell, isTest, event, reloads) => {
    const shell = new Shell();
    shell.initEvent();
    say('init');
    shell.adjustUpload('c', 'pay_ok', 6);
    shell.adjustUpload('c', 'pay_ok', 0);
    say('logout');
    // A price of 0 sends no `money`, so the second event is expected without it.
    const { money: _money, ...free } = event;
    expect(heard.slice(1)).toEqual([
      ['login', { isTest }],
      ['adjustUpload', event],
      ['adjustUpload', free],
    ]);
    expect(reload).toHaveBeenCalledTimes(reloads);
  });

  test('a message that nobody wants is given up after a minute', () => {
    const shell = new NativeAndroidSDK();
    shell.initEvent();
    say('isGamePay', true);
    // Delivery 1 is immediate and delivery 120 comes after 119 × 500 = 59,500 ms, which is the
    // last. At 61 seconds nothing is left for `late` to receive.
    clock.advance(61_000);
    const late = vi.fn();
    shell.isGamePay(null, late);
    clock.advance(1000);
    expect(late).not.toHaveBeenCalled();
    // Passes if nothing is thrown: a text that isn't JSON is read as a message without a key and
    // dropped.
    host.callGame!('sendToJS', 'no message');
  });
});

describe('the web platform', () => {
  const remote = {
    switchStatus: {} as WebSdk['switchStatus'],
    // Ready at once, so the facade has its platform by the time `start` resolves.
    init: (ready: () => void) => ready(),
    gameExtraStatus: vi.fn(),
    login: vi.fn(),
    gameReport: vi.fn(),
    getChannelData: () => ({ snKey: 'h0108', zoneKey: 'kelb_yq' }),
    gameExtraAction: vi.fn(),
  };
  const load = vi.spyOn(browser, 'loadScript');

  async function start(): Promise<void> {
    tavrel.curPlatform = 'tosk_wz';
    load.mockImplementation(async () => {
      // The script's object appears only on loading, as `WZSDK` looks for it on the page after
      // that.
      host.tavrelOpenSDK = remote;
    });
    // `tosk_wz` is a channel the client knows itself, so this address is not loaded; the one in
    // the configuration is.
    await startChannel(facade, './js/tavrel.sdk_tosk_wz1');
  }

  test('runs its script only with an address and a hash of the deployment', async () => {
    page.tavrel_config = { webSdk: { url: 'https://sdk/a.js' } };
    await start();
    expect([load.mock.calls, facade.platformSdk]).toEqual([[], null]);
    page.tavrel_config = { webSdk: { url: 'https://sdk/a.js', integrity: 'sha384-x' } };
    await start();
    expect(load.mock.calls).toEqual([['https://sdk/a.js', 'sha384-x']]);
    expect(facade.platformSdk).not.toBeNull();
  });

  // The ages lie on the borders: 7 and 8, 15 and 16, then 18. A missing status counts as adult,
  // like 0.
  test.each([
    [undefined, 1],
    [{ status: 0 }, 1],
    [{ status: 2 }, 0],
    [{ status: 1, age: 7 }, 2],
    [{ status: 1, age: 8 }, 3],
    [{ status: 1, age: 15 }, 3],
    [{ status: 1, age: 16 }, 4],
    [{ status: 1, age: 18 }, 1],
  ])('real name %o is age class %i', async (verifyRealName, age) => {
    page.tavrel_config = { webSdk: { url: 'a', integrity: 'b' } };
    await start();
    // Set after the start on purpose: the age class is read from the script at the moment of
    // asking, not from the status kept at the start.
    remote.switchStatus = { verifyRealName };
    const status = vi.fn();
    facade.verifyNameStatusCallBack(status);
    expect(status).toHaveBeenCalledWith(age);
  });

  test('answers log-in, shortcut and pictures in the words of the game', async () => {
    page.tavrel_config = { webSdk: { url: 'a', integrity: 'b' }, shortcut: { title: 'Cloud' } };
    await start();
    // Competes with the zone key `kelb_yq` of the channel data, which wins; `kelb_sq` would give
    // the picture `charge_pc_qq`.
    tavrel.urlParam = { snKey: 'kelb_sq' };
    const answers = vi.fn();
    facade.login(null, answers);
    remote.login.mock.calls[0][0]({ retCode: 0, data: { openId: 'me' } });
    facade.collection(answers);
    const [action, shortcut, done] = remote.gameExtraAction.mock.calls[0];
    // An answer without a code is no success, so the game gets `retCode` 1.
    done();
    expect([action, shortcut.title]).toEqual(['collection', 'Cloud']);
    expect(answers.mock.calls).toEqual([[{ openid: 'me' }], [{ retCode: 1 }]]);
    expect(facade.getLoadingBackUrl()).toBe('eui_asset/Loading/loading_charge_mobile_yq.jpg');
    expect(zup.$logList.join()).not.toContain('"me"');
  });

  test.each([
    ['of the web', { openid: 'me' }],
    ['of an app', { retCode: 0, result: { user: { openid: 'me' } } }],
    ['of others', { user: { openid: 'me' } }],
  ])('the game takes the log-in %s', async (_where, answer) => {
    setPlatform(facade);
    facade.platformSdk = { login: (_param: unknown, callback: (result: object) => void) => callback(answer) };
    const started = vi.fn();
    $tavrelJs(started);
    clock.advance(1);
    expect([started.mock.calls.length, tavrel.urlParam?.openid]).toEqual([1, 'me']);
  });

  test('a platform that fails or stays silent is told, and tried again', async () => {
    tavrel.curPlatform = 'other';
    load.mockRejectedValue(new Error('404'));
    await startChannel(facade, './js/tavrel.sdk_other1');
    expect([alert.mock.calls.length, reload.mock.calls.length]).toEqual([1, 1]);
    const started = awaitChannel();
    // Its end function is dropped, so this timer runs out after 10 seconds and adds the second
    // alert and reload. The first timer is cleared by `started` and adds none.
    awaitChannel();
    started();
    clock.advance(10_000);
    expect([alert.mock.calls.length, reload.mock.calls.length]).toEqual([2, 2]);
  });
});
