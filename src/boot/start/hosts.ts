import { page as browser, clock, engineLog, httpGet } from '#engine';
import { LoadingAlert } from '../base/LoadingAlert.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { loadingText } from '../loadingText.ts';
import { LoadingManager } from '../login/LoadingManager.ts';
import { LoadPostHttp } from '../login/LoadPostHttp.ts';
import { getVersionUrl } from '../login/urls.ts';
import { type PlatformAccount, type PlatformLogin, platform } from '../platform.ts';
import {
  $setZupVersion,
  getAllURLParam,
  getLoginServer,
  getXyxVersion,
  page,
  type Tavrel,
  tavrel,
} from '../tavrel.ts';
import { localPlayerId } from './identity.ts';

type Callback = () => void;

/** Page globals of the mini-game hosts. */
interface HostPage {
  source_appid?: string;
  client_id?: string;
  channel_id?: string;
  sub_channel_id?: string;
  __wxConfig?: { envVersion?: string };
}

const host = globalThis as HostPage;

/** The page's address as read once more, for hosts that look for it. */
const tavrelObj: Pick<Tavrel, 'loginServer' | 'urlParam'> = {};

/** Finds out who plays, in the way of the host, and calls back once, never within this call. */
export function $tavrelJs(callback: Callback, receiver?: unknown): void {
  const { urlParam = {} } = tavrel;
  clock.setTimeout(() => {
    if (LoadingConst.IS_WXGAME) void startMiniGame(callback, receiver);
    else if (page.uc) ucLogin(callback, receiver);
    else if (page.iosgame || urlParam.ios) iosLogin(callback, receiver);
    else channelLogin(callback, receiver);
  });
}

/** A channel with accounts of its own knows the player. Elsewhere everybody plays as the player of this browser. */
function channelLogin(callback: Callback, receiver?: unknown): void {
  $setZupVersion();
  const params = getAllURLParam();
  const login = () => {
    let isAsked = false;
    const answer = (result: PlatformLogin) => {
      const { openid, snOpenId, sign } = accountOf(result);
      if (isAsked && !openid) return refuse(login);
      if (openid) takeIdentity({ openid, snOpenId, sign, sn: platform.getSN() });
      params.openid ||= localPlayerId();
      callback.call(receiver);
    };
    // Where nobody can be asked, the answer comes within the call.
    isAsked = platform.login(undefined, answer);
  };
  if (params.openid) callback.call(receiver);
  else login();
}

/** Each platform says in its own way who the player is. */
function accountOf({ openid, snOpenId, user, result }: PlatformLogin): PlatformAccount {
  return { openid, snOpenId, ...user, ...result?.user };
}

/** Reads the scheme and the parameters of the page's address. */
export function initURLParam(): void {
  const { configData } = LoadingConst;
  if (LoadingConst.IS_WXGAME) {
    const openid = LoadingManager.instance.userData?.threePlatformId;
    tavrelObj.urlParam = openid ? { openid } : {};
    tavrelObj.loginServer = configData.loginServer;
    LoadingConst.ISHTTPS = configData.ishttps === true;
    return;
  }
  const { protocol, search } = globalThis.location ?? { protocol: '', search: '' };
  if (protocol === 'https:') LoadingConst.ISHTTPS = true;
  tavrelObj.urlParam = Object.fromEntries(new URLSearchParams(search));
  tavrelObj.loginServer = tavrelObj.urlParam.server ?? configData.loginServer;
}

function ucLogin(callback: Callback, receiver?: unknown): void {
  const login = () =>
    platform.login(0, (result) => {
      const { openid, snOpenId } = accountOf(result);
      if (!openid) return refuse(login);
      tavrel.openid = openid;
      takeIdentity({ code: openid, openid, snOpenId, sn: platform.getSN() });
      $setZupVersion();
      callback.call(receiver);
    });
  login();
}

/** The phone app: some channels have the platform's answer checked by a server of their own. */
function iosLogin(callback: Callback, receiver?: unknown, param?: unknown): void {
  $setZupVersion();
  const login = () =>
    platform.login(param, (result) => {
      const { snKey } = platform.getAllSN() ?? {};
      const token = snKey && CHECKED[snKey]?.(result);
      if (!token) {
        // Whoever has no id of the platform plays as the player of this device.
        const { openid = localPlayerId(), snOpenId, sign } = accountOf(result);
        takeIdentity({ openid, snOpenId, sign });
        if (result.openId) takeAppIdentity(result as AppIdentity);
        callback.call(receiver);
        return;
      }
      LoadPostHttp.send({ url: LoadingConst.IOS_APP_LOAD, data: token }, (reply: AppReply | undefined) => {
        if (Number(reply?.code) !== 0 || !reply?.data?.openId) return refuse(login);
        takeAppIdentity(reply.data as AppIdentity);
        callback.call(receiver);
      });
    });
  login();
}

interface AppIdentity {
  openId: string;
  guid?: string;
  snOpenId?: string;
}

interface AppReply {
  code?: number | string;
  data?: Partial<AppIdentity>;
}

/** What the checking server is sent, by channel. */
const CHECKED: Record<string, (result: PlatformLogin) => object> = {
  h0114: (result) => ({ tokenkey: result, os: 'ios' }),
  h0122: (result) => ({ ...result, os: 'ios' }),
};

function takeAppIdentity({ openId, guid, snOpenId }: AppIdentity): void {
  tavrel.openid = openId;
  takeIdentity({ code: openId, openid: openId, guid, snOpenId, sn: platform.getSN() });
}

function takeIdentity(values: Record<string, string | undefined>): void {
  const params = getAllURLParam();
  for (const [name, value] of Object.entries(values)) if (value) params[name] = value;
}

/** A build under review runs against the test servers. Answers whether it is one. */
export function $isResetLoginServer(): boolean {
  LoadingConst.SERVER_VER_XYX = LoadingConst.ONLINE_XYX = getXyxVersion();
  const review = LoadingConst.LOCAL_VER_XYX > LoadingConst.SERVER_VER_XYX;
  if (review) {
    const config = page.tavrel_config ?? {};
    tavrel.loginServer = config.loginTestServer;
    config.resource = config.resourceTest;
    config.iosAppPay = config.iosAppPayTest;
    config.iosAppLogin = config.iosAppLoginTest;
    LoadingConst.configData = config;
    LoadingConst.res_url = LoadingConst.res_urlS = config.resource ?? '';
    LoadingConst.IOS_APP_PAY = config.iosAppPay ?? '';
    LoadingConst.IOS_APP_LOAD = config.iosAppLogin ?? '';
  }
  platform.resetConfig(!review);
  const server = getLoginServer();
  if (!server.startsWith('http')) tavrel.loginServer = LoadingConst.HTTP_HEAD + server;
  return review;
}

/** A mini game has no start page that would have asked for the versions. */
async function startMiniGame(callback: Callback, receiver?: unknown): Promise<void> {
  $isResetLoginServer();
  const reply = await httpGet(`${getVersionUrl()}?ran=${Math.random()}`, { timeout: 10_000 });
  if (reply.ok) $getVerComplete(reply.text, callback, receiver);
  else refuse(() => void startMiniGame(callback, receiver));
}

/** Takes the versions and logs in on the mini-game platform. */
function $getVerComplete(text: string, callback: Callback, receiver?: unknown): void {
  try {
    const { ver, tver, xver } = JSON.parse(text);
    Object.assign(tavrel, { version: ver, tversion: tver });
    if (xver) tavrel.xversion = xver;
  } catch (error) {
    engineLog.warn('The versions make no sense.', error);
    browser.alert('getVersion error!');
    void startMiniGame(callback, receiver);
    return;
  }
  $setZupVersion();
  const { openid, snOpenId } = LoadingConst.configData;
  if (openid) {
    takeIdentity({ code: openid, openid, snOpenId });
    callback.call(receiver);
    return;
  }
  loginMiniGame(callback, receiver);
}

function loginMiniGame(callback: Callback, receiver: unknown): void {
  const { source_appid, client_id, channel_id, sub_channel_id, __wxConfig } = host;
  const ids = { source_appid, client_id, identify: 'tosk', channel_id, sub_channel_id };
  platform.login(ids, (result) => {
    const user = accountOf(result);
    if (result.retCode !== 0 || !user.openid) return refuse(() => loginMiniGame(callback, receiver));
    takeIdentity({ openid: user.openid, sn: platform.getSN(), snOpenId: user.snOpenId, sign: user.sign });
    callback.call(receiver);
    if (!__wxConfig) return;
    const envVersion = __wxConfig.envVersion || 'develop';
    const about = { openid: user.openid, client_id, channel_id, envVersion };
    platform.getOpenIosData(about, (limits) => (LoadingConst.iosHidePayUIData = limits ?? {}));
  });
}

/** Nobody gets on without a log-in; OK tries it again. */
function refuse(again: () => void): void {
  LoadingAlert.show(loadingText('登录失败！'), '', LoadingAlert.YES, again);
}
