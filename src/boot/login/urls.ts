import { LoadingConst } from '../LoadingConst.ts';
import { platform } from '../platform.ts';
import { getAllURLParam, getLoginServer, getUrlParameter } from '../tavrel.ts';

type Values = Record<string, unknown>;

/** Page globals that some hosts set. */
interface HostPage {
  /** Address of the login server's client interface. */
  loginServer?: string;
  /** Tells devices apart. */
  dchwFinger?: { ImelCode?(): string };
  /** Where on its platform the game was opened. */
  enterSceneId?: string | number;
}

const host = globalThis as HostPage;

/** Stands for every device while the channels' device checks are being tried out. */
const DEBUG_DEVICE = '10000000000000000000001';

/** The client interface of the login server: the one known at the first request, for the whole run. */
function getServerAdd(): string {
  host.loginServer ??= `${getLoginServer()}/client/`;
  return host.loginServer;
}

/** Adds what the channel wants to know. Addresses carry secrets, so the log gets the path alone. */
export function assembleURLParam(url: string): string {
  if (LoadingConst.DEBUG) console.info(`login server: ${url.replace(/\?.*/s, '')}`);
  return platform.assembleURLParam(url);
}

/** Names and values, each encoded once and with "&" before it. */
function pairs(values: Values): string {
  return Object.entries(values)
    .map(([name, value]) => `&${encodeURIComponent(name)}=${encodeURIComponent(String(value ?? ''))}`)
    .join('');
}

/** Leaves out what has no value. */
function known(values: Values): string {
  return pairs(Object.fromEntries(Object.entries(values).filter(([, value]) => value)));
}

function parameters(...names: string[]): Values {
  return Object.fromEntries(names.map((name) => [name, getUrlParameter(name)]));
}

const endpoint = (name: string, query: string) => `${getServerAdd()}${name}?${query.replace(/^&/, '')}`;
const language = () => LoadingConst.LANGUAGE;
const debugPair = () => (LoadingConst.DEBUG ? '&debug=1' : '');
const securePair = () => (LoadingConst.ISHTTPS ? '&isHttps=1' : '');
/** No cache may answer. */
const random = () => `&r=${Math.random()}`;

function deviceId(): string | undefined {
  return getUrlParameter('devicedebug') ? DEBUG_DEVICE : host.dchwFinger?.ImelCode?.();
}

/** 0 lets the login server leave the check of names to the platform. */
function contentCheck(): string {
  return pairs({ contentCheck: platform.getAllStatus()?.contentCheck?.status === false ? 1 : 0 });
}

/** All that the page's address says travels to the login server; what is added here stays in the record. */
export function recentParameters(params: Record<string, string>): string {
  const { mg_mem_id, cp_user_token } = platform.getloginData() ?? {};
  const added = {
    deviceid: deviceId(),
    snKey: getUrlParameter('snKey'),
    mem_id: mg_mem_id,
    user_token: cp_user_token,
  };
  for (const [name, value] of Object.entries(added)) if (value) params[name] = value;
  if (params.snKey === 'h0027') Object.assign(params, { nick: '', userName: '' });
  const { sn: _, ...sent } = params;
  return pairs(sent).slice(1);
}

export function getRecentUrl(parameterString: string): string {
  const rest = `${pairs({ cps: 0, language: language() })}${debugPair()}${securePair()}`;
  return assembleURLParam(endpoint('recent', parameterString + rest));
}

/** Asks for the player's role on a server. */
export function getUIDUrl(id: number, openid: string, aid: number | undefined): string {
  const query = pairs({ id, openid, language: language(), aid, cps: 0 });
  const url = assembleURLParam(endpoint('uid', query + debugPair() + random()));
  const { mg_mem_id: mem_id, cp_user_token } = platform.getloginData() ?? {};
  return `${url}${known(parameters('tsKey', 'snKey', 'zoneKey', 'snOpenId'))}${contentCheck()}${known({ mem_id, cp_user_token })}`;
}

/** Makes a role. */
export function getCreatRoleUrl(
  id: number,
  openid: string,
  channelid: string | undefined,
  sex: number,
  name: string,
  aid: number | undefined,
): string {
  const query = pairs({ id, openid, language: language(), aid, channelid, cps: 0, sex, name });
  const url = assembleURLParam(endpoint('name', query + debugPair() + random()));
  const parm: unknown = getAllURLParam().parm;
  const more = {
    ...parameters('shareUID', 'inviteId'),
    deviceid: deviceId(),
    gf: LoadingConst.IS_GUNFU ? 1 : '',
    // Plain text there is somebody else's.
    parm: typeof parm === 'object' && parm ? JSON.stringify(parm) : '',
    ...parameters('snKey', 'zoneKey', 'tsKey'),
    scene: host.enterSceneId,
    ...parameters('snOpenId'),
  };
  return url + known(more) + contentCheck();
}

export function getAllServerListUrl(openid: string): string {
  const query = pairs({ openid, language: language(), cps: 0 });
  return assembleURLParam(endpoint('all', query + debugPair() + securePair() + random()));
}

export function getNoticeInfoUrl(
  ip: string | undefined,
  svridx: number | undefined,
  _port: unknown,
  openid: string,
): string {
  const query = pairs({ debug: 1, ip, language: language(), s: svridx });
  return assembleURLParam(endpoint('notice', query + random() + pairs({ openid })));
}

/** Channels that settle by player what a server offers. */
const PERSONAL = ['h0035', 'h0108'];

export function getConfigUrl(id: number, openid: string): string {
  const sn = getUrlParameter('snKey');
  return endpoint('getConfig', pairs({ aidx: id, sn, ...(PERSONAL.includes(sn) && { openid }) }));
}

/** Asks for the language that the player has chosen before. */
export function getLanguageUrl(openid: string): string {
  return endpoint('getlanguage', `&${pairs({ openid })}${debugPair()}${random()}`);
}

export function getSLanguageUrl(openid: string, chosen: string): string {
  return endpoint('updatelanguage', `&${pairs({ openid, language: chosen })}${debugPair()}${random()}`);
}

export const getVersionUrl = (): string => `${getLoginServer()}/ver/get`;
