import { getUrlParameter, tavrel } from '#boot/tavrel';
import { ChannelType } from '#core/tables/ChannelType';
import type { TavrelOpenSdk } from '../facade/TavrelOpenSdk.ts';
import { openSdk } from './openSdk.ts';

/** The keys under which a test holds: a channel's name, or the key of one of its zones. */
const channels = {
  isWeiXin: [ChannelType.WEIXIN, ChannelType.WEIXIN_CX],
  isWXXL: [ChannelType.WXXL],
  isQQGame: [ChannelType.QQGame, ChannelType.QQGameSn],
  isQQHall: [ChannelType.QQHALL],
  isWanba: [ChannelType.WANBA],
  isXinYue: [ChannelType.XINYUE],
  isAWY: [ChannelType.AWY],
  is4399Game: [ChannelType.GAME4399],
  isHuoShu: [ChannelType.HUOSHU],
  isFKGame: [ChannelType.FK],
  isTolvane: [ChannelType.TOLVANE],
  is188JZY: [ChannelType.KELB_JZY],
  is188Wan2: [
    ChannelType.WAN188_2,
    ChannelType.WAN188_20078,
    ChannelType.WAN188_20080,
    ChannelType.WAN188_20125,
    ChannelType.WAN188_20126,
    ChannelType.WAN188_20142,
    ChannelType.WAN188_20192,
    ChannelType.WAN188_20195,
    ChannelType.WAN188_20208,
    ChannelType.WAN188_XCX,
  ],
  /** Its players find red bags behind a code. */
  isVek: [ChannelType.KELB_VEK],
  /** Discount gifts of the lowest price have no buy button. */
  isFyBuyHide: [ChannelType.KELB_FY],
  /** Where nothing may be sold, a way to the recharge screen does nothing, not even say so. */
  isRechargeSilent: [ChannelType.WXXL, ChannelType.FK],
} as const;

/** What the platform's status record switches on. */
const switches = {
  /** The player came from the video app. */
  isVideoApp: 'videoApp',
  /** A weak device or window: some effects are left out. */
  isOptimizeEnvir: 'optimizeEnvir',
  /** Sharing a material copy pays a challenge. */
  isOpenMaterialAward: 'materialAward',
  isMandatoryPopup: 'mandatoryPopup',
} as const;

/** What features ask of the platform just as it is. */
const passedOn = [
  'bindPhone188',
  'collection',
  'downloadApp',
  'getIsOpenShare',
  'isOpenShare',
  'isAddColorSign',
  'isSubscribe',
  'openFaceBookUrl',
  'openSetting',
  'previewImage',
  'reportEnterGame',
  'reportPayOrderLog',
  'sendToIOS',
  'shareRecommend',
  'showFocus',
  'subscribe',
  'verifyNameCallBack',
  'verifyNameStatusCallBack',
] as const;

type Tests = Record<keyof typeof channels | keyof typeof switches, () => boolean>;
/** What is only done answers nothing here, whether there was a platform to do it or not. */
type Passed<F> = F extends (...values: infer Values) => infer Answer
  ? (...values: Values) => [Answer] extends [false | undefined] ? void : Answer
  : never;
type PassedOn = { [Name in (typeof passedOn)[number]]: Passed<TavrelOpenSdk[Name]> };

class KnownChannel {
  /** The channel's name; empty in a plain browser. */
  readonly channel = tavrel.curPlatform ?? '';

  /** One member of the platform's status record. */
  getAllStatus(name: string): unknown {
    return (openSdk().getAllStatus() as Record<string, unknown> | undefined)?.[name];
  }

  protected isOneOf(keys: readonly string[]): boolean {
    return [this.channel, getUrlParameter('snKey'), getUrlParameter('zoneKey')].some(
      (key) => key !== '' && keys.includes(key),
    );
  }
}

const members: Record<string, (this: KnownChannel, ...values: never[]) => unknown> = {};
for (const [name, keys] of Object.entries(channels)) {
  members[name] = function () {
    return this.isOneOf(keys);
  };
}
for (const [name, status] of Object.entries(switches)) {
  members[name] = function () {
    return !!this.getAllStatus(status);
  };
}
for (const name of passedOn) {
  members[name] = (...values) => (openSdk()[name] as (...v: never[]) => unknown)(...values);
}
Object.assign(KnownChannel.prototype, members);

/** Where the game runs, and what can be asked there without more ado. */
export const Channel = KnownChannel as new () => KnownChannel & Tests & PassedOn;
