import { getUrlParameter } from '#boot/tavrel';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { whenConnected } from '#core/net/whenConnected';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import type { Popup } from '#core/screens/Frame';
import { ChannelType } from '#core/tables/ChannelType';
import { Language } from '#core/text/Language';
import { Events } from '#engine';
import { isSold } from '../isSold.ts';
import { notPaid } from '../notPaid.ts';
import { openSdk } from '../openSdk.ts';
import { AgeClass, isUnknown, monthRechargeConf, NO_INCOME_SECONDS, preRechargeConf } from './ageLimits.ts';
import { IndulgeVo } from './IndulgeVo.ts';

/** Function switches: limits by age, the registration with a real name, and the end of the playing time. */
const AGE_LIMITS = 1131;
const REAL_NAMES = 44;
const TIME_LIMIT = 6044;

const YES = 1;
const NO_END = -1;

interface Question {
  title: string;
  text: string;
  flag: number;
  yesText?: string;
  confirmCall?: () => void;
}

const alert = neighbour('alert', { show2: ({ text }: Question): void => msgTip(text) });

/** Whether the notice that the playing time is over stands on the screen. */
export class TimeLimit {
  isShow = false;
}

/** What the law asks for minors: how much they may pay, and how long they may play. */
export class IndulgeManager {
  /** An `AgeClass`. */
  playerAgeStatus: number = AgeClass.UNKNOWN;
  readonly indulgeVO = new IndulgeVo();
  /** The server second at which the playing time ends; 0 when it is over, -1 when nothing is known of an end. */
  gameoverTime = NO_END;
  /** A screen asks for the player's name. Others hold their popups back. */
  isOpenAuthen = false;
  /** The platform doesn't know the player's age: the game asks for itself. */
  isAuthenOther = false;

  /** Takes what the platform knows of the player's age: an age class, or -1. */
  initStatus(status: number): void {
    if (isUnknown(status)) {
      this.askForItself();
      return;
    }
    this.playerAgeStatus = status;
    this.checkOnline();
    this.checkTotalTimeLimit();
    whenConnected(() => PlayerMsgProxy.sendPlayerAgeStatus(status));
  }

  private askForItself(): void {
    this.isAuthenOther = true;
    // The server may have told the age already, out of its own register.
    if (this.playerAgeStatus !== AgeClass.UNKNOWN) {
      this.checkOnline();
      return;
    }
    PlayerMsgProxy.sendPlayerAgeStatus(AgeClass.UNKNOWN);
    if (!isopen(AGE_LIMITS) || !isopen(REAL_NAMES)) this.playerAgeStatus = AgeClass.ADULT;
    else if (isChannel(ChannelType.ST)) this.isAuthenOther = false;
    else void this.openAuthen(true);
  }

  // Payment

  /** Whether a payment may go on; with `tell` the player reads why not. */
  checkPayorder(amount: number, tell = false): boolean {
    const check = this.watchesItself ? this.hscheckPayorder : this.defaultCheckPayorder;
    // A page may still be open when the hours are over in which its platform lets anybody pay.
    if (!isSold()) notPaid('recharge007');
    else if (check.call(this, amount, tell)) return true;
    else notPaid();
    return false;
  }

  defaultCheckPayorder(amount: number, tell = false): boolean {
    if (isopen(AGE_LIMITS) && this.playerAgeStatus === AgeClass.UNKNOWN) {
      this.alertVerify();
      return false;
    }
    return this.isWithinLimits(amount, tell);
  }

  /** One channel sells to players whose age nobody knows. */
  hscheckPayorder(amount: number, tell = false): boolean {
    return this.playerAgeStatus === AgeClass.UNKNOWN || this.isWithinLimits(amount, tell);
  }

  /** The highest price to offer. Whoever must prove an age first sees all prices, or would never be asked for it. */
  limitPreOrder(): number {
    if (!isopen(AGE_LIMITS) || this.playerAgeStatus === AgeClass.UNKNOWN) return Number.POSITIVE_INFINITY;
    return preRechargeConf[this.playerAgeStatus] ?? Number.POSITIVE_INFINITY;
  }

  /** Asks the player for a name and an identity number, by the platform's own way where it has one. */
  alertVerify(): void {
    alert.show2({
      title: Language.getString('indulge20'),
      text: Language.getString('indulge_verify'),
      flag: YES,
      yesText: Language.getString('indulge3'),
      confirmCall: () => this.verify(),
    });
  }

  private verify(): void {
    const { tavrelSDK } = App;
    if (!openSdk().supportAuthen()) SwitchHelps.openAuthenOther();
    else tavrelSDK.verifyNameCallBack(() => tavrelSDK.verifyNameStatusCallBack(this.initStatus, this));
  }

  private isWithinLimits(amount: number, tell: boolean): boolean {
    const month = monthRechargeConf[this.playerAgeStatus];
    const single = preRechargeConf[this.playerAgeStatus];
    if (!isopen(AGE_LIMITS) || month === undefined) return true;
    const paid = App.playerVo.monthcharge;
    let refusal: string | undefined;
    if (single === 0) refusal = Language.getString('indulge22_1');
    else if (amount > single) refusal = Language.getString('indulge22', single);
    else if (paid + amount > month) refusal = Language.getString('indulge21', paid, month);
    if (refusal && tell) alert.show2({ title: Language.getString('indulge20'), text: refusal, flag: YES });
    return !refusal;
  }

  // Time

  checkOnline(): void {
    if (this.watchesItself) this.hsCheckOnline();
    else this.defaultCheckOnline();
  }

  /** Says so when a minor's playing time is over. */
  defaultCheckOnline(): void {
    if (this.isTimeOver) void this.endPlaying();
  }

  /** A minor has played enough for today. */
  get isTimeOver(): boolean {
    const isMinor = this.playerAgeStatus > AgeClass.ADULT;
    return isMinor && isopen(AGE_LIMITS) && isopen(TIME_LIMIT) && this.secondsLeft <= 0;
  }

  /** There the channel itself ends the playing time. */
  hsCheckOnline(): void {}

  /** The time online has changed, or the end of the playing time. */
  checkTotalTimeLimit(): void {
    if (this.watchesItself) this.hscheckTotalTimeLimit();
    else this.defaultCheckTotalTimeLimit();
  }

  defaultCheckTotalTimeLimit(): void {
    this.checkOnline();
    App.clock.unregisteClock(this);
    if (this.gameoverTime > 0 && this.secondsLeft > 0) {
      App.clock.registeClock(this, this.secondsLeft * 1000);
    }
  }

  hscheckTotalTimeLimit(): void {}

  $clockExecute(): void {
    this.checkTotalTimeLimit();
  }

  /** Calls when the player may earn something now. Otherwise the player reads why not. */
  checkIncome(callback: () => void, receiver?: unknown): void {
    const { isInAAS, onlineSeconds } = this.indulgeVO;
    if (isopen(REAL_NAMES) && isInAAS && onlineSeconds >= NO_INCOME_SECONDS)
      msgTip(Language.getString('indulge18'));
    else callback.call(receiver);
  }

  /**
   * Asks for name and number. Where real names are a must, the player gets no further without; whoever has come by a
   * button may think again.
   */
  async openAuthen(isMust = false): Promise<void> {
    if (this.isOpenAuthen) return;
    this.isOpenAuthen = true;
    await whileShown('IndulgeRegisterView', [isMust], {
      isNeeded: () => !this.indulgeVO.isRegistered,
      gone: () => {
        this.isOpenAuthen = false;
        this.checkOnline();
      },
    });
  }

  private async endPlaying(): Promise<void> {
    const { timeLimit } = App;
    if (timeLimit.isShow || this.isOpenAuthen) return;
    timeLimit.isShow = true;
    await whileShown('TimeLimitPopui', [Language.getString('indulge29')], {
      isNeeded: () => this.isTimeOver,
      gone: () => {
        timeLimit.isShow = false;
      },
    });
  }

  private get secondsLeft(): number {
    if (this.gameoverTime === NO_END) return Number.POSITIVE_INFINITY;
    return this.gameoverTime - App.clock.serverSecond;
  }

  private get watchesItself(): boolean {
    return isChannel(ChannelType.HUA_SHENG);
  }
}

interface Visit {
  /** The server may have said otherwise while the popup was on its way, which has not heard it. */
  isNeeded: () => boolean;
  /** It has left, or could not come. */
  gone: () => void;
}

/** Opens a popup that leaves by itself as soon as nobody needs it. */
async function whileShown(name: string, params: unknown[], { isNeeded, gone }: Visit): Promise<void> {
  const popup: Popup | null = await App.ui.popupByName(null, name, ...params);
  if (popup) popup.once(Events.REMOVED_FROM_STAGE, gone);
  else gone();
  if (!isNeeded()) GObj.disposeObject(popup);
}

function isChannel(key: string): boolean {
  return App.tavrelSDK.channel === key || getUrlParameter('snKey') === key;
}
