/*
 * Gives each platform operation a fallback function, `otherwise`, and a word, `after`, for what
 * the caller gets back. The small builders fix that pair together with the signature, the groups
 * by subject call them while the module loads, and `operations` spreads the groups into one
 * object. A name in two groups would silently take the later entry. Many fallbacks drop the
 * callbacks they are given, so a caller can't count on hearing back. `logLines` is a separate
 * table keyed by operation name.
 */
import type { ChannelKeys, Platform, PlatformUser } from '#boot/platform';
import type { ServerRecord } from '#boot/records';
import type { Lines, Operation } from './Forwarder.ts';

// biome-ignore lint/suspicious/noExplicitAny: each platform answers in its own way
export type Callback = (...values: any[]) => void;
/** A function and whom it is called on. */
type Pair = [callback?: Callback, receiver?: unknown];
/**
 * Promises no member, and none of the fallbacks here reads one.
 */
type Data = object;

/**
 * Default of `tells`, where false means that nobody was told.
 */
const no = () => false;
/**
 * Default of `seeks` and `bids`; whoever uses a `seeks` answer must expect undefined.
 */
const nothing = () => undefined;

/** The channel is told something, and the caller whether there was anybody to tell. */
const tells = <Values extends unknown[] = []>(
  otherwise: (...values: Values) => boolean = no,
): Operation<(...values: Values) => boolean> => ({ otherwise, after: 'true' });

/** The channel answers. */
const asks = <Values extends unknown[], Answer>(
  otherwise: (...values: Values) => Answer,
): Operation<(...values: Values) => Answer> => ({ otherwise, after: 'answer' });

/** As `asks`, for what has no answer otherwise. */
const seeks = <Answer, Values extends unknown[] = []>(): Operation<
  (...values: Values) => Answer | undefined
> => ({
  otherwise: nothing,
  after: 'answer',
});

/** The channel does something; the caller gets no answer. */
const bids = <Values extends unknown[] = []>(
  otherwise: (...values: Values) => void = nothing,
): Operation<(...values: Values) => void> => ({ otherwise, after: 'nothing' });

/** A question with yes or no. */
const test = () => asks(no);

/** What every caller reads as a failure. */
function failReturn(callback?: Callback, receiver?: unknown): boolean {
  // Code 1 is neither success (0) nor breaking off (2), so `gamePayCallback`, for one, ends in
  // `refusePayment`.
  callback?.call(receiver, { retCode: 1 });
  // The callback has already run by now; a caller that reacts to both handles one failure twice.
  return false;
}

/**
 * Only for operations whose pair comes first: `failReturn` would take a leading parameter for the
 * callback and try to call it.
 */
const fails = tells<Pair>(failReturn);
/** The same for operations with something before the pair. */
const failsWith = tells<[param: unknown, ...Pair]>((_param, ...pair) => failReturn(...pair));

const ASSETS = 'eui_asset/Loading/';
/**
 * The sex follows directly: 1 gives `select_role_1.jpg`, or `select_role_pc1.png` on a PC.
 */
const ROLES = 'eui_asset/SelectRole/select_role_';
/**
 * The order matters, as `getLoadingBannerUrl` uses its type as the index: 1 gives
 * `loading_banner_vip.png`, while 3 finds nothing and gives an empty path.
 */
const BANNERS = ['charge_bilo', 'vip', 'test'];

/** Who plays. */
const identity = {
  login: failsWith,
  switchAccount: bidsOr<Pair>(),
  firstLogin: tells<[params: Data]>(),
  loginatCallBack: tells<Pair>(),
  getUserInfo: asks((): Record<string, unknown> => ({})),
  getUserInfoCompat: asks((_width: number, callback: (user?: PlatformUser) => void): unknown => {
    // The empty user arrives before the call returns. Unlike most callbacks here this one is
    // required, and it gets no receiver.
    callback({});
    return false;
  }),
  getUserOpenId: seeks<string>(),
  getUserOpenKey: tells(),
  getUserName: seeks<string>(),
  createUeserInfoBtn: bids<Pair>(),
  checkDirty: tells<Parameters<Platform['checkDirty']>>((_text, passes, _fails, receiver) => {
    // Text that no channel checks counts as passed: `passes` runs at once and `_fails` never does,
    // although the operation itself returns false.
    passes.call(receiver);
    return false;
  }),
  closeWebView: tells(),
  getloginData: seeks<{ mg_mem_id?: string; cp_user_token?: string }>(),
  logOut: bids(),
  exitMiniProgram: bids(),
};

/** How the channel is known, and what it switches. */
const keys = {
  getSonSN: seeks<string>(),
  getAllSN: seeks<ChannelKeys>(),
  /** 1 Android, 2 iOS. */
  getPlatform: asks(() => 1),
  getAllStatus: asks((): ReturnType<Platform['getAllStatus']> => ({})),
  changeServerName: asks((servers: ServerRecord[]) => servers),
  getChannelTxt: asks(() => ' '),
  getChannelTxt1: asks(() => ''),
};

/**
 * Otherwise `gamePay` and `getRemainder` report failure to their callbacks and `isGamePay` reports
 * yes; the remaining operations leave theirs uncalled.
 */
const payment = {
  gamePay: failsWith,
  isGamePay: asks((_params: Data, callback?: Callback, receiver?: unknown) => {
    // The answer goes out both ways, so callback and return value must agree.
    callback?.call(receiver, true);
    return true;
  }),
  initPaySwitchCallback: tells<Pair>(),
  getOpenIosData: tells<[param: Data, ...Pair]>(),
  getRemainder: fails,
  queryOrder: seeks<unknown, Pair>(),
  openWanbaPayUI: tells<[cost: number]>(),
  initWanbaPayCallBack: tells<[paid: Callback, failed: Callback, closed: Callback]>(),
  showDiamondStore: tells(),
};

/**
 * None of these fallbacks calls a callback, so nothing may wait for a report to be confirmed.
 */
const reports = {
  gameReport: tells<[action: number, data: Data, callback?: Callback]>(),
  gameStartgame: tells<[callback: Callback]>(),
  reportUserLogin: tells<[data: Data, ...Pair]>(),
  reportUserRegister: tells<[data: Data, ...Pair]>(),
  reportUserRegisterNew: tells<[data: Data, ...Pair]>(),
  reportUserLevelUp: tells<[data: Data, ...Pair]>(),
  reportVipLevel: tells<[data: Data, ...Pair]>(),
  reportOther: tells<[data: Data]>(),
  reportPayOrderLog: bids<[paydata: Data, gamedata: Data]>(),
  reportEnterGame: bids<[data?: Data]>(),
  reportChat: bids<[data?: Data]>(),
};

/**
 * `shareMessage` can use `failReturn` directly because the pair comes before the share data, which
 * is ignored. `addRecentColorSign` keeps the failing callback of `fails` and replaces only
 * `after`. The null of `getShareRecommend` becomes an empty list in `ChannelDemandManager.init`.
 */
const sharing = {
  initShareMessageCallBack: tells<[...Required<Pair>, shareData: Data]>(),
  shareMessage: tells<[...Required<Pair>, shareData: Data]>(failReturn),
  isOpenShare: test(),
  getIsOpenShare: bidsOr<[param: unknown, ...Pair]>(),
  initShareData: asks((_shareData: Data): unknown => false),
  showShare: tells(),
  getShareRecommend: asks((): unknown => null),
  shareRecommend: bidsOr<[data: Data]>(),
  initconfig: tells<[share: Callback, pay: Callback, receiver?: unknown]>(),
  collection: fails,
  isOepnCollect: test(),
  initcollectionCallBack: tells<Pair>(),
  addColorSign: fails,
  addRecentColorSign: { ...fails, after: 'nothing' } as Operation<(...pair: Pair) => boolean | undefined>,
  isAddColorSign: test(),
  isAddRecentColorSign: test(),
  getIsFocus: test(),
  showFocus: tells<Pair>(),
  isOpenShowFocus: test(),
};

/** Paths below the resource root. */
const pictures = {
  getLoadingBannerUrl: asks((type: number) =>
    BANNERS[type] ? `${ASSETS}loading_banner_${BANNERS[type]}.png` : '',
  ),
  getPCLoadingBackUrl: asks(() => `${ASSETS}loading_charge_pc.jpg`),
  getPCBigLoadingBackUrl: asks(() => `${ASSETS}loading_bigbg_pc.jpg`),
  getCreateRoleBgUrl: asks((sex: number) => `${ROLES}${sex}.jpg`),
  getCreateRolePCBgUrl: asks((sex: number) => `${ROLES}pc${sex}.png`),
  getPcAdverUrl: asks(() => ''),
  getMobieAdverUrl: asks(() => ''),
};

/** Real names and telephones. */
const authentication = {
  verifyNameCallBack: tells<[...Pair, params?: unknown]>(),
  verifyNameStatusCallBack: bids((callback: Callback, receiver?: unknown, _params?: unknown) => {
    // A bare number, not an object with `retCode` as in `failReturn`.
    callback.call(receiver, -1);
  }),
  supportAuthen: seeks<boolean>(),
  isAuthen: test(),
  openBindTelModal: tells<Pair>(),
  supportBindPhone: test(),
  isBindPhone: seeks<boolean, Pair>(),
  bindPhone188: seeks<unknown, [...Pair, data?: unknown, params?: unknown]>(),
  verificationCode: bids<[param: unknown, ...Pair]>(),
  bindPhone: bids<[param: unknown, ...Pair]>(),
  bindArea: bids<[param: unknown, ...Pair]>(),
};

/** Where the game runs. */
const surroundings = {
  isWanbaJH: test(),
  isPC: test(),
  isCartoon: test(),
  isTxVideo: test(),
  isQQPK: test(),
  isXinYueVip: test(),
  isWeiXinGZ: test(),
  isQQVip: test(),
  isQQYellow: test(),
  isMicroClient: test(),
  isAwy: test(),
  canIShow: asks((_name: string) => false),
  isApp: seeks<unknown, [...Pair, params?: unknown]>(),
  isAppInstalled: failsWith,
};

/**
 * These fallbacks drop their callbacks too: that of `playVideoAd` gives neither a reward nor a
 * failure.
 */
const services = {
  showRewardedVideoAd: test(),
  playVideoAd: bids<Pair>(),
  isSubscribe: test(),
  subscribe: bids<[...Pair, param?: unknown]>(),
  openSetting: bids<Pair>(),
  sendMessage: tells<[...Pair, params?: unknown]>(),
  setClipboardData: seeks<unknown, [text: string, done?: Callback, failed?: Callback]>(),
  previewImage: seeks<unknown, [path: string]>(),
  goCustomerService: tells<[callback?: Callback]>(),
  supportService: test(),
  callService: seeks<unknown, [...Pair, report?: unknown, params?: unknown]>(),
  createServiceButton: seeks<unknown, [...Pair, param?: unknown]>(),
  userCenter: tells<[data: Data]>(),
  openSVIP: tells(),
  showGameClub: bids(),
  initTTRecord: bids<[start: Callback, stop: Callback, receiver?: unknown]>(),
  startRecord: bids(),
  stopRecord: bids(),
  shareRecord: bids<Pair>(),
  openFaceBookUrl: bids(),
  downloadApp: seeks<unknown, [...Pair, report?: unknown, params?: unknown]>(),
};

/** What loads the game, and what holds it. */
const host = {
  getMimeData: bids((callback?: Callback, receiver?: unknown) => callback?.call(receiver, null)),
  loadTemplate: tells<[request: Data]>(),
  loadJsonZip: tells<[request: Data]>(),
  checkUpdate: tells<[params?: unknown]>(),
  hideWxLoading: tells(),
  getLaunchOptionSync: asks((): Record<string, unknown> => ({})),
  getSystemInfoSync: asks((): { system?: string } => ({})),
  gameOnShow: tells<[callback: Callback]>(),
  gameOnHide: tells<[callback: Callback]>(),
  resetConfig: tells<[live: boolean]>(),
  openCache: tells(),
  getEngineStage: seeks<unknown, [param?: unknown]>(),
};

/** What the platform can be asked, by name, with the answers of a plain browser. */
export const operations = {
  ...identity,
  ...keys,
  ...payment,
  ...reports,
  ...sharing,
  ...pictures,
  ...authentication,
  ...surroundings,
  ...services,
  ...host,
};

/** No answer after the channel was bidden, but false where there is none. */
function bidsOr<Values extends unknown[]>(): Operation<(...values: Values) => false | undefined> {
  // This has to be a function declaration: `identity` and `sharing` call it further up while the
  // module loads, when a const would not be initialised yet. The cast narrows boolean to the false
  // that the signature promises.
  return { otherwise: no as () => false, after: 'nothing' };
}

/**
 * Gives each name in the list its own record of the same three flags: 'queryOrder', false, true,
 * true becomes `{ queryOrder: { entry: false, unloaded: true, unsupported: true } }`. Names are
 * split at single spaces, so a doubled space would add an entry with an empty name. They are plain
 * strings, which the type checker doesn't compare with `operations`.
 */
const lines = (
  names: string,
  entry: boolean,
  unloaded: boolean,
  unsupported: boolean,
): Record<string, Lines> =>
  Object.fromEntries(names.split(' ').map((name) => [name, { entry, unloaded, unsupported }]));

/** Operations of which the log says less. Some are asked in every frame. */
export const logLines: Record<string, Lines> = {
  ...lines(
    'isWanbaJH isPC isCartoon isTxVideo isQQPK isXinYueVip isWeiXinGZ isQQVip isQQYellow isMicroClient',
    false,
    false,
    false,
  ),
  ...lines(
    'getPlatform checkDirty supportService isApp downloadApp callService supportBindPhone isBindPhone bindPhone188 switchAccount adjustUpload',
    false,
    false,
    true,
  ),
  ...lines(
    'isAddColorSign isAddRecentColorSign sendToIOS initTTRecord startRecord stopRecord shareRecord createServiceButton createUeserInfoBtn showGameClub verificationCode bindPhone bindArea openFaceBookUrl',
    true,
    false,
    true,
  ),
  ...lines('queryOrder', false, true, true),
};
