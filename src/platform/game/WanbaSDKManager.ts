import { getUrlParameter, page } from '#boot/tavrel';
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { int, msgTip } from '#core/globals';
import { LoginManager } from '#core/login/LoginManager';
import { neighbour } from '#core/neighbours';
import { whenConnected } from '#core/net/whenConnected';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { Language } from '#core/text/Language';
import { notPaid } from './notPaid.ts';
import { openSdk } from './openSdk.ts';
import { type PlatformUserRecord, platformUser } from './PlatformUserRecord.ts';
import type { PlatformResult } from './TavrelSDKManager.ts';

/** What the game server answers to an order here: the platform has its own purse. */
export interface WanbaCharge {
  /** Tenths of what the platform's pay screen counts in. */
  total_fee?: number;
  result?: number;
}

const PAID = 1;
const PURSE_TOO_EMPTY = 2;
const FAILED = 3;

const PUSH_EVERY = 50;
/** Seconds online at which the player hears of the game on a computer. */
const COMPUTER_TIPS = [600, 3600, 7200];
const INSTALLED = 1;
const REMOVED = 2;

const no = (_gift: number): boolean => false;
const privilege = neighbour('privilege', {
  downClient: 0,
  checkWanbaDayGift: no,
  checkWanbaGalaGift: no,
  checkWanbaNewPlayerGift: no,
  checkWanbaGift_1: no,
  checkWanbaGift_2: no,
  checkWanbaAppointmentGift: no,
  checkWanbaSpaceGift: no,
  checkWanbaVipGift: no,
  checkWanbaScoreGift: no,
});
const rewardHall = neighbour('rewardHall', { onlinetime: 0 });

const claimGift = (gift: number) => {
  const { openid, openkey, pf } = platformUser();
  PlayerMsgProxy.sendWanbaGift(gift, { openid, openkey, pf });
};
const claimBox = (kind: number) => (gift: number) => CommonMsgProxy.receiveStageBoxReward(kind, gift % 100);
const claimWhole = (kind: number) => () => CommonMsgProxy.receiveStageBoxReward(kind);

/** The kinds of gifts that a link can name, and how each is claimed. The first that fits counts. */
const gifts = [
  ['checkWanbaDayGift', claimGift],
  ['checkWanbaGalaGift', claimBox(10)],
  ['checkWanbaNewPlayerGift', claimBox(11)],
  ['checkWanbaGift_1', claimWhole(12)],
  ['checkWanbaGift_2', claimWhole(13)],
  ['checkWanbaAppointmentGift', claimGift],
  ['checkWanbaSpaceGift', claimGift],
  ['checkWanbaVipGift', claimGift],
  ['checkWanbaScoreGift', claimGift],
] as const;

/** The Wanba platform: its purse, gifts from its links, news to the player's friends. Elsewhere it does nothing. */
export class WanbaSDKManager {
  /** An order has been answered. */
  isPayInfoReturn = false;
  /** The last order for which the platform's purse was too empty. */
  wanbaPayData: WanbaCharge | undefined;

  constructor() {
    DispatcherManager.addListener(GEvent.SEND_OVER, this.__loginHandler, this);
    DispatcherManager.addListener(GEvent.LEVEL_CHANGE, this.pushGradeMessage, this);
    DispatcherManager.addListener(GEvent.CHAPTER_CHANGE, this.pushChapterMessage, this);
    DispatcherManager.addListener(GEvent.ONLINE_TIME_GET_UPDATE, this.caculatePushTime, this);
  }

  private __loginHandler(): void {
    DispatcherManager.removeListener(GEvent.SEND_OVER, this.__loginHandler, this);
    this.reportedLogin();
    this.findClient();
  }

  // Payment

  dealChargeInfo(order: WanbaCharge): void {
    if (!App.tavrelSDK.isWanba()) return;
    this.isPayInfoReturn = true;
    if (order.result === PAID) this.paid();
    else if (order.result === PURSE_TOO_EMPTY) {
      this.wanbaPayData = order;
      this.initWanbaPayCallBack();
      openSdk().openWanbaPayUI((order.total_fee ?? 0) / 10);
    } else if (order.result === FAILED) this.payFailed();
    else notPaid('recharge007');
  }

  /** What follows on the platform's own pay screen. */
  initWanbaPayCallBack(): void {
    openSdk().initWanbaPayCallBack(
      () => this.paid(),
      () => this.payFailed(),
      () => this.payFailed(),
    );
  }

  private paid(): void {
    this.wanbaPayData = undefined;
    msgTip(Language.getString('shop37'));
    DispatcherManager.dispatch(GEvent.PAY_SUCCESS);
  }

  private payFailed(): void {
    this.wanbaPayData = undefined;
    notPaid('shop38');
  }

  // News

  /** Tells the player's friends of a new player. */
  reportedLogin(): void {
    if (App.tavrelSDK.isWanba() && LoginManager.instance.isNew) push(Language.getString('share21'));
  }

  pushGradeMessage(): void {
    const { grade } = App.playerVo;
    if (isNews(grade)) push(Language.getString('share19', grade));
  }

  pushChapterMessage(): void {
    const { chapter } = App.playerVo;
    if (isNews(chapter)) push(Language.getString('share20', chapter));
  }

  /** Waits for the next time to speak of the game on a computer. */
  caculatePushTime(): void {
    DispatcherManager.removeListener(GEvent.ONLINE_TIME_GET_UPDATE, this.caculatePushTime, this);
    if (!App.tavrelSDK.isWanba()) return;
    const online = rewardHall.onlinetime + App.clock.onlineTime;
    const next = COMPUTER_TIPS.find((seconds) => seconds > online);
    if (next) App.clock.registeClock(this, (next - online) * 1000);
  }

  $clockExecute(): void {
    msgTip(Language.getString('platform_computer'));
  }

  // Gifts

  /** Claims the gift that the page's address names. */
  receiveWanbaGift(): void {
    if (!App.tavrelSDK.isWanba()) return;
    const text = getUrlParameter('GIFT');
    LoginManager.instance.giftId = text;
    if (!text || Number.isNaN(Number(text))) return;
    const gift = int(text);
    const [, claim] = gifts.find(([check]) => privilege[check](gift)) ?? [];
    if (claim) whenConnected(() => claim(gift));
  }

  /** Having the game's own client pays a reward. */
  private findClient(): void {
    const client = page.tavrel_config?.miniClient;
    if (client && App.tavrelSDK.isWanba()) openSdk().isAppInstalled(client, this.downloadCallBack, this);
  }

  /** The platform says whether the client is installed. */
  downloadCallBack(result?: PlatformResult): void {
    if (!result) return;
    const installed = result.retCode === 0 ? 1 : 0;
    if (privilege.downClient !== installed) {
      privilege.downClient = installed;
      whenConnected(() => PlayerMsgProxy.sendMicroReward(installed ? INSTALLED : REMOVED));
    }
    DispatcherManager.dispatch(GEvent.MINI_CLIENT_DOWNLOAD_STATE_UPDATE);
  }

  // The player at the platform

  qqgameHasTop(): boolean {
    return !!platformUser().isTop;
  }

  qqgameHasDesktop(): boolean {
    return !!platformUser().isDesktop;
  }

  isTxVideo(): boolean {
    return openSdk().isTxVideo();
  }

  isWanbaJH(): boolean {
    return openSdk().isWanbaJH();
  }

  /** 1 Android, 2 iOS. */
  getPlatform(): number {
    return App.tavrelSDK.platform;
  }

  /** Finds out the player's VIP level at the platform. A level that is known already is no news. */
  sendWanVip(): void {
    const { vipLevel } = platformUser();
    const { wbInfo } = App.common;
    if (vipLevel === undefined || vipLevel === wbInfo.vipLevel) return;
    wbInfo.vipLevel = vipLevel;
    DispatcherManager.dispatch(GEvent.WANBA_VIP_UPDATE, vipLevel);
  }
}

function isNews(reached: number): boolean {
  return App.tavrelSDK.isWanba() && reached > 0 && reached % PUSH_EVERY === 0;
}

function push(content: string): void {
  const { openid, openkey, pf, qua }: PlatformUserRecord = platformUser();
  App.socket.sendArgs(Outgoing.Other.message140, null, null, null, { openid, openkey, pf, qua, content });
}
