import { LoadingConst } from '#boot/LoadingConst';
import { LoadingLayer } from '#boot/LoadingLayer';
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { LoginManager } from '#core/login/LoginManager';
import { neighbour } from '#core/neighbours';
import { whenConnected } from '#core/net/whenConnected';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { ChannelType } from '#core/tables/ChannelType';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { ClockManager } from '#core/time/ClockManager';
import { inputUpdate } from '../facade/inputUpdate.ts';
import { paymentFor } from './appPayment.ts';
import { Channel } from './Channel.ts';
import { CHARGES, type ChargeTile } from './charges.ts';
import { notPaid } from './notPaid.ts';
import { openSdk, runsOnIos } from './openSdk.ts';
import { QQHallSDKManager } from './QQHallSDKManager.ts';
import { RewardedVideoManager } from './RewardedVideoManager.ts';
import { chatReport, orderReport, type PaymentParameters, roleReport } from './reports.ts';
import { type ShareData, shareData, shareOffer } from './share.ts';
import { WanbaSDKManager } from './WanbaSDKManager.ts';
import { WeiXinSDKManager } from './WeiXinSDKManager.ts';
import { WXGameClock } from './WXGameClock.ts';

/** What a platform answers: 0 is success, 2 means that the player broke off. */
export interface PlatformResult {
  retCode?: number;
}

type ResultCall = (result?: PlatformResult) => void;

/** What may be shared on this platform, as it tells after the log-in. */
interface ShareSwitches {
  /** Sharing pays a reward. */
  reward?: boolean;
  /** The platform no longer tells whether a card was sent. */
  simple?: boolean;
}

/** The game server's answer to an order. */
export interface ChargeReply {
  /** The order stands. */
  c?: number | boolean;
  p?: PaymentParameters;
}

interface SubscribeAnswer {
  code?: number;
  data?: { cancel?: number };
}

const SUCCESS = 0;
const CANCELLED = 2;
/** The reward for subscribing, among those of the second set, and its bit in what was taken of them. */
const TYPE2_5 = 5;
const TYPE2_5_BIT = 1 << (TYPE2_5 - 1);

const privilege = neighbour('privilege', {
  isGetReward2: (_bit: number): boolean => false,
  isBindPhone188: false as boolean,
});

/** The platform that the game runs on, for all features: which one it is, sharing, payment and reports. */
export class TavrelSDKManager extends Channel {
  private static _isHideInIos = false;

  /** 1 Android, 2 iOS. */
  platform = 1;
  wxGameClock: WXGameClock | undefined;
  wanbaSDK!: WanbaSDKManager;
  weixinSDK!: WeiXinSDKManager;
  qqhallSDK!: QQHallSDKManager;
  rewardVideo!: RewardedVideoManager;
  /** The platform's own parameters of a subscription, passed through unread. */
  wxSubvo: unknown;

  private sharedSuccessCallback: ResultCall | null = null;
  private sharedSuccessThisobj: unknown;
  private _shareData: ShareData | undefined;
  private shareSwitches: ShareSwitches = {};

  static isIos(): boolean {
    return runsOnIos();
  }

  /** Hides or shows all that costs money. Only iOS and one channel ever hide it. */
  static set(hide: boolean): void {
    const may = openSdk().getSonSN() === ChannelType.TOSK_WZ || runsOnIos();
    const hidden = hide && may;
    const changed = hidden !== TavrelSDKManager._isHideInIos;
    StaticData.HIDE_RECHARGE = hidden;
    TavrelSDKManager._isHideInIos = hidden;
    if (!changed) return;
    DispatcherManager.dispatch(GEvent.HIDE_IN_IOS);
    // Open pages look anew at what is offered.
    DispatcherManager.dispatch(GEvent.FUNNY_TEMP_UPDATE);
  }

  init(): void {
    const sdk = openSdk();
    if (this.isWeiXin()) this.wxGameClock = new WXGameClock();
    if (this.isWXXL()) sdk.getEngineStage({ stage: LoadingLayer.instance.stage });
    if (this.isFKGame()) sdk.openSVIP();
    this.platform = sdk.getPlatform();
    inputUpdate();
    this.wanbaSDK = GObj.create(WanbaSDKManager);
    this.weixinSDK = GObj.create(WeiXinSDKManager);
    this.qqhallSDK = GObj.create(QQHallSDKManager);
    this.rewardVideo = RewardedVideoManager.instance;
    this.initSDK();
  }

  initSDK(): void {
    // What is shared names the player, who is known only after the log-in.
    DispatcherManager.addListener(GEvent.SEND_OVER, this.initShareMessageCallBack, this);
    this.initPaySwitch();
    openSdk().resetConfig(LoadingConst.SERVER_VER_XYX >= LoadingConst.LOCAL_VER_XYX);
  }

  isMobile(): boolean {
    return LoadingConst.IS_MOBILE;
  }

  /** Whether nothing that costs money may show. */
  get isHideInIos(): boolean {
    return TavrelSDKManager._isHideInIos;
  }

  get isNew(): boolean {
    return LoginManager.instance.isNew;
  }

  /** Finds out anew whether there may be payment. */
  initPaySwitch(): void {
    TavrelSDKManager.set(this.wxGameClock?.isHidePayUI() ?? false);
  }

  /** Opens an outside page. One that the deployment has no address for stays closed. */
  openURL(url: string): void {
    if (url) openSdk().openURL(url);
  }

  setClipboardData(text: string, done?: () => void, receiver?: unknown): void {
    openSdk().setClipboardData(text, () => done?.call(receiver));
  }

  // Sharing

  setShareSwitchVo(switches: ShareSwitches | undefined): void {
    this.shareSwitches = switches ?? {};
  }

  get isWXShare(): boolean {
    return this.isWeiXin() && !!this.shareSwitches.reward;
  }

  isWXSimpleShare(): boolean {
    return this.isWeiXin() && !!this.shareSwitches.simple;
  }

  /** What is shared when the player does so from the platform's own menu. */
  initShareMessageCallBack(): void {
    DispatcherManager.removeListener(GEvent.SEND_OVER, this.initShareMessageCallBack, this);
    openSdk().initShareMessageCallBack(this.__sharedSuccessHandler, this, shareOffer());
  }

  /** Shares, and calls back with the platform's answer. A second share takes the first one's answer. */
  shareMessage(callback?: ResultCall, receiver?: unknown, shareType?: number, parm?: unknown): void {
    const data = shareData(shareType, parm, this.isQQGame());
    this.sharedSuccessCallback = callback ?? null;
    this.sharedSuccessThisobj = receiver;
    // A share of its own kind is counted for what it was for.
    this._shareData = this.isQQGame() || shareType !== undefined ? data : undefined;
    openSdk().shareMessage(this.__sharedSuccessHandler, this, data);
  }

  __sharedSuccessHandler(result?: PlatformResult): void {
    if (result?.retCode === SUCCESS) this.shared();
    if (this.isWXSimpleShare()) {
      this.dealSimpleShareLogic(result);
      return;
    }
    const { sharedSuccessCallback: callback, sharedSuccessThisobj: receiver } = this;
    // A share that the callback starts waits for an answer of its own.
    this.sharedSuccessCallback = null;
    this.sharedSuccessThisobj = undefined;
    callback?.call(receiver, result);
  }

  /** Where the platform doesn't tell whether a card was sent, whoever comes back has shared. */
  dealSimpleShareLogic(result?: PlatformResult): void {
    if (result?.retCode !== SUCCESS) this.shared();
  }

  showAlert(): void {
    msgTip(Language.getString('platform_shared'));
  }

  private shared(): void {
    DispatcherManager.dispatch(GEvent.SHARED_SUCCESS, this._shareData);
    ClockManager.setTimeout(this.showAlert, this, 1000);
  }

  // Payment

  /** The amounts that can be recharged. A platform may have its own. */
  getChargeConfig(): Record<string, ChargeTile> {
    return (this.getAllStatus('charges') as Record<string, ChargeTile> | undefined) ?? CHARGES;
  }

  /** The server has answered an order: now the platform takes the money. */
  dealChargeInfo({ c, p }: ChargeReply): void {
    if (!c || !p) {
      this.refusePayment();
      return;
    }
    void this.gamePayGo(p);
    this.reportPayOrderLog(orderReport(p), this.getReportTvo());
  }

  async gamePayGo(p: object): Promise<void> {
    const payment = await paymentFor(p);
    if (payment) openSdk().gamePay(payment, this.gamePayCallback, this);
    else this.refusePayment();
  }

  /** What was bought comes by itself, with the server's messages. */
  gamePayCallback(result?: PlatformResult): void {
    if (result?.retCode === SUCCESS) {
      msgTip(Language.getString('shop37'));
      DispatcherManager.dispatch(GEvent.PAY_SUCCESS);
    } else if (result?.retCode === CANCELLED) notPaid('shop38');
    else this.refusePayment();
  }

  /** The player, as the platform wants an order reported. */
  getReportTvo(): object {
    return roleReport();
  }

  private refusePayment(): void {
    notPaid('recharge007');
  }

  // Reports and rewards

  reportChat(text: string, channel: number): void {
    openSdk().reportChat(this.isAWY() ? chatReport(text, channel) : undefined);
  }

  /** The player has answered the platform's question about a subscription. */
  wxSubscriHandler(answer?: SubscribeAnswer): void {
    if (answer?.code !== 1) return;
    const { data } = answer;
    if (!privilege.isGetReward2(TYPE2_5_BIT)) {
      const whole = data?.cancel === 0 && !!this.getAllStatus('oneStatus');
      whenConnected(() => PlayerMsgProxy.sendReciveReward2(TYPE2_5, whole ? 1 : 0));
      if (whole) msgTip(Language.getString('sub3'));
    }
    if (data && data.cancel !== 1) {
      App.playerVo.wxSubCount++;
      whenConnected(() => CommonMsgProxy.uploadWxSubCount());
    }
  }

  /** The platform's answer to `bindPhone188`. */
  isBindPhoneCall(result?: PlatformResult): void {
    if (result?.retCode !== SUCCESS) return;
    privilege.isBindPhone188 = true;
    DispatcherManager.dispatch(GEvent.BIND_PHONE_188);
  }
}
