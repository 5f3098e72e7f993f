/*
 * Sends orders for real money from chargeOrder through the test server and a played platform
 * channel, then reads what the player ends up with: jade, the month's sum and notices. A test that
 * needs a channel sets it up before the game starts, and collects notices only afterwards.
 * Channel, URL parameters and the native flag outlive a test, so they are put back after it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { LoadingConst } from '#boot/LoadingConst';
import { tavrel } from '#boot/tavrel';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { request } from '#engine';
import { playChannel } from '#server/platform/playChannel';
import { serve } from '#test/network';
import { startGame } from '#test/startGame';
import { ChargeSubject, chargeOrder } from './chargeOrder.ts';

const notices: string[] = [];
/**
 * Empties the shared array in place and replaces the real tip, so a test reads only the texts that
 * follow this call.
 */
const listenToNotices = () => {
  notices.length = 0;
  vi.spyOn(App.msgtip, 'show').mockImplementation((text: string) => void notices.push(text));
};

afterEach(() => {
  playChannel();
  tavrel.urlParam = {};
  LoadingConst.IS_NATIVE_APP = false;
  vi.restoreAllMocks();
});

test('a payment brings its goods once, however often the platform reports it', async () => {
  const paths: string[] = [];
  // Makes the platform's request itself and keeps the path, so that the same report can be
  // repeated later.
  const call = async (path: string) => {
    paths.push(path);
    await request(path);
    return true;
  };
  playChannel('demo', {}, { call });
  const game = await startGame({ startAs: { day: 1 } });
  listenToNotices();
  const before = App.playerVo.fjade;
  const paid = vi.fn();
  DispatcherManager.addListener(GEvent.PAY_SUCCESS, paid);
  expect(chargeOrder(30, ChargeSubject.JADE, 30)).toBe(true);
  await game.until(() => notices.length, 'the payment');
  const won = () => App.playerVo.fjade - before;
  // 30 units at 10 jade each bring 300, while monthcharge counts the units, not the 3000 that
  // chargeOrder sends as total_fee.
  expect([notices, won(), App.playerVo.monthcharge]).toEqual([['Payment successful'], 300, 30]);
  expect(paid).toHaveBeenCalledOnce();
  // A second report of the same payment must not turn this into 600 and 60.
  await request(paths[0]);
  expect([won(), App.playerVo.monthcharge]).toEqual([300, 30]);
});

// 31 is no key of CHARGES, yet chargeOrder passes it on as 3100, so the refusal comes from further
// along the way.
test.each([
  ['a player who changes his mind', { ask: async () => false }, 30, 'Payment cancelled'],
  ['a platform that fails', { call: async () => false }, 30, 'Payment is not available right now'],
  ['a price that nobody set', {}, 31, 'Payment is not available right now'],
])('%s pays nothing and reads so', async (_who, host, price, notice) => {
  playChannel('demo', {}, host);
  const game = await startGame({ startAs: { day: 1 } });
  listenToNotices();
  const before = App.playerVo.fjade;
  chargeOrder(price, ChargeSubject.JADE, 30);
  await game.until(() => notices.length, 'a word about the payment');
  expect([notices, App.playerVo.fjade]).toEqual([[notice], before]);
});

test('what costs nothing is never ordered', async () => {
  const game = await startGame();
  expect(chargeOrder(0, ChargeSubject.BAG, 5)).toBe(false);
  expect(game.sent).toEqual([]);
});

test.each([
  ['"0"', 1, []],
  ['1', 0, ['Payment is not available right now']],
])('in the iOS app a service with code %s makes out the payment', async (code, payments, said) => {
  const gamePay = vi.fn();
  playChannel('native', { gamePay });
  const game = await startGame();
  listenToNotices();
  // The code goes in as raw JSON: the first row answers with the text "0", the second with the
  // number 1.
  serve({ 'https://pay': `{"code":${code},"data":{"ticket":7}}` });
  LoadingConst.IS_NATIVE_APP = true;
  LoadingConst.IOS_APP_PAY = 'https://pay';
  tavrel.urlParam = { snKey: 'h0114', snOpenId: 'me' };
  App.tavrelSDK.dealChargeInfo({ c: 1, p: { cp_orderno: 'a' } });
  // Waits for either outcome, so that a wrong one shows up in the comparisons below.
  await game.until(() => gamePay.mock.calls.length || notices.length, 'the service');
  expect(gamePay.mock.calls.map(([payment]) => payment)).toEqual(payments ? [{ ticket: 7 }] : []);
  expect(notices).toEqual(said);
});
