/*
 * Checks how the start finds out who plays, for each kind of host, and which login server is used.
 * Page and tavrel decide the kind of host, and platform.login is replaced by a queue of answers. A
 * test sets these, runs start, confirms the alert after a refused answer, and then looks at the id
 * left in tavrel.urlParam.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { transport } from '#engine/net/transport';
import { startLogin, type TestLogin } from '#test/startLogin';
import { LoadingConst } from '../LoadingConst.ts';
import { type PlatformLogin, platform } from '../platform.ts';
import { page, tavrel } from '../tavrel.ts';
import { $isResetLoginServer, $tavrelJs } from './hosts.ts';
import { readPackage } from './packages.ts';

let login: TestLogin;
const begun = vi.fn();
const CHECK = 'https://check.example/load';

beforeEach(async () => {
  login = await startLogin();
  begun.mockClear();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // These objects outlive a test, so the marks of one host must be cleared before the next is set.
  Object.assign(page, { uc: undefined, iosgame: undefined, ZUP_ENT_TYPE: undefined, platform: undefined });
  Object.assign(tavrel, { loginServer: 'https://login.example', version: 1, tversion: 2, urlParam: {} });
  LoadingConst.IOS_APP_LOAD = CHECK;
});

/** The platform answers one after another of these. */
function answer(...answers: PlatformLogin[]): void {
  platform.login = (_param, callback) => {
    // Each log-in takes the next answer, so a test lists as many as it expects attempts.
    callback(answers.shift()!);
    return true;
  };
}

const start = async () => {
  $tavrelJs(begun);
  // The callback must not come within the call: SmallLoading calls $tavrelJs before it has read
  // its configuration.
  expect(begun).not.toHaveBeenCalled();
  await login.advance(500);
};

test('a host that logs the player in by itself gives the id', async () => {
  page.uc = {};
  // The first answer has no id and brings an alert; confirming it asks again and takes the second.
  answer({}, { openid: 'u1', snOpenId: 's1' });
  await start();
  expect(begun).not.toHaveBeenCalled();
  await login.tap('confirmBtn');
  expect(begun).toHaveBeenCalledOnce();
  expect(tavrel).toMatchObject({ openid: 'u1', urlParam: { code: 'u1', openid: 'u1', snOpenId: 's1' } });
  expect({ ...LoadingConst }).toMatchObject({ VER: '1', VER_TEMP: '_2' });
});

test.each([
  ['h0114', { openid: 'x' }, { tokenkey: { openid: 'x' }, os: 'ios' }],
  ['h0122', { openid: 'x' }, { openid: 'x', os: 'ios' }],
])('the iOS channel %s has its players checked', async (snKey, result, sent) => {
  page.iosgame = true;
  platform.getAllSN = () => ({ snKey });
  const { http } = transport;
  const bodies: unknown[] = [];
  // Code 3 refuses the player, and the text "0" accepts. The id then comes from this reply, i1,
  // and not from the platform's x.
  const replies = ['{"code":3}', '{"code":"0","data":{"openId":"i1","guid":"g"}}'];
  transport.http = async (call) => {
    // Requests to other addresses still go to the transport that was there before.
    if (call.url !== CHECK) return http(call);
    bodies.push(JSON.parse(call.body as string));
    return { status: 200, body: replies.shift()! };
  };
  answer(result, result);
  await start();
  await login.tap('confirmBtn');
  await login.advance(100);
  // The refusal leads to a second log-in and a second check, with the same content as the first.
  expect(bodies).toEqual([sent, sent]);
  expect([begun.mock.calls.length, tavrel.urlParam]).toMatchObject([1, { openid: 'i1', guid: 'g' }]);
});

test('an iOS player without an id of the platform is nobody else either', async () => {
  page.iosgame = true;
  answer({});
  await start();
  // With no id from the platform one of 48 characters is made up, and the start goes on without an
  // alert.
  expect([begun.mock.calls.length, tavrel.urlParam?.openid]).toEqual([1, expect.stringMatching(/^\w{48}$/)]);
});

test('a mini game asks for the versions itself, and then who plays', async () => {
  page.ZUP_ENT_TYPE = 'wxgame';
  // Has to follow the line above, since the kind of package is read from the page.
  readPackage();
  answer({ retCode: 1 }, { retCode: 0, result: { user: { openid: 'w1', sign: 's' } } });
  await start();
  await login.tap('confirmBtn');
  expect([begun.mock.calls.length, tavrel.urlParam]).toMatchObject([1, { openid: 'w1', sign: 's' }]);
  // VER_TEMP is _1 here although tversion was set to 2, so the versions come from the answer to
  // the game's own request.
  expect({ ...LoadingConst }).toMatchObject({ IS_WXGAME: true, VER: '1', VER_TEMP: '_1' });
});

// Only a build newer than the live one moves to the test server: 161 beside 160 does, 160 beside
// 160 doesn't. A live build of 0 counts as unknown, so 160 stays on the usual server although it
// is greater.
test.each([
  [161, 160, true, 'https://test.example'],
  [160, 160, false, 'https://login.example'],
  [160, 0, false, 'https://login.example'],
])('build %i beside the live build %i is under review: %s', (own, live, review, server) => {
  page.tavrel_config = { loginTestServer: 'test.example', resourceTest: 'resource/' };
  LoadingConst.LOCAL_VER_XYX = own;
  tavrel.xversion = live;
  expect([$isResetLoginServer(), tavrel.loginServer]).toEqual([review, server]);
});
