import { ChannelType } from '#boot/ChannelType';
import { LoadingConst } from '#boot/LoadingConst';
import { getAllURLParam, tavrel } from '#boot/tavrel';
import { trace } from '#core/globals';
import { page as browser, clock, externalInterface } from '#engine';
import type { Callback } from '../facade/operations.ts';

interface Handler {
  callback: Callback;
  receiver: unknown;
}

/** A message of the shell. */
interface ShellMessage {
  key: string;
  data?: unknown;
}

/** How the shell answers a log-in. */
interface ShellLogin {
  token?: string;
  data?: unknown;
  retCode?: number;
  result?: { user?: { openid?: string; snOpenId?: string; sign?: string } };
}

/** The function of the app that takes the game's messages, and the game's that takes the app's. */
const TO_SHELL = 'sendToNative';
const FROM_SHELL = 'sendToJS';

const AGAIN_MS = 500;
/** What nobody wants after a minute, nobody will want. */
const MOST_DELIVERIES = 120;

/**
 * The shell of the phone app, on Android. It and the game send each other texts: `{key, data}` as JSON. What comes
 * before somebody waits for it is delivered again until then.
 */
export class NativeAndroidSDK {
  readonly loginInfo: { isTest?: boolean | number } = {};
  initFinish = false;
  /** Of the last log-in. */
  token = '';
  protected readonly sn: string = ChannelType.KELB_AG;
  private readonly _callback = new Map<string, Handler>();

  constructor() {
    externalInterface.addCallback(FROM_SHELL, (text) => this.msgFuc(text));
  }

  /** Greets the shell, which then logs the player in. */
  initEvent(): void {
    if (this.initFinish) return;
    this.sendToAndroid('{"key":"init","data":"finish"}');
    this.wait('init', () => {
      this.initFinish = true;
      this.loginInfo.isTest ||= this.isReview();
      this.send('login', this.loginInfo);
    });
  }

  // The player

  login(params: { isTest?: boolean | number } | undefined, callback: Callback, receiver?: unknown): void {
    if (params) this.loginInfo.isTest = this.testMark(params.isTest);
    this.wait('login', (answer: ShellLogin) => {
      this.token = this.tokenOf(answer) || this.token;
      getAllURLParam().token = this.token;
      callback.call(receiver, answer);
    });
  }

  switchAccount(callback?: Callback, receiver?: unknown): void {
    this.wait('switchaccount', () => {
      callback?.call(receiver);
      this.send('login', this.loginInfo);
    });
    this.send('switchaccount', this.loginInfo);
  }

  getSN(): string {
    return this.sn;
  }

  getPlatform(): number {
    return 1;
  }

  getSystemInfoSync(): { system: string } {
    return { system: 'Android' };
  }

  // Payment: all answers go to whoever asked first

  gamePay(params: object, callback: Callback, receiver?: unknown): void {
    this.waitOnce('pay', (retCode: unknown) => callback.call(receiver, { retCode }));
    this.send('pay', params);
  }

  isGamePay(_params: unknown, callback: Callback, receiver?: unknown): void {
    this.waitOnce('isGamePay', (open: unknown) => callback.call(receiver, open));
    this.sendToAndroid(JSON.stringify({ key: 'isGamePay' }));
  }

  /** An analytics event. */
  adjustUpload(code: string | null, eventName: string, price?: number | string): void {
    this.wait('adjustUpload', () => trace(`The shell has taken ${eventName}`));
    const money = Number(price) ? { money: String(price) } : {};
    this.send('adjustUpload', { ...this.eventRecord(code, eventName), ...money });
  }

  // Messages

  /** Takes a message of the shell. */
  msgFuc(text: string, deliveries = 1): void {
    const { key, data } = readMessage(text);
    if (!key || this.isEnd(key)) return;
    const handler = this._callback.get(key);
    if (handler) handler.callback.call(handler.receiver, data);
    else if (deliveries < MOST_DELIVERIES)
      clock.setTimeout(() => this.msgFuc(text, deliveries + 1), AGAIN_MS);
    else trace(`Nobody wants the shell's message "${key}".`);
  }

  /** Hands a whole message to the shell. */
  sendToAndroid(message: string): void {
    externalInterface.call(TO_SHELL, message);
  }

  /** The shell reads `data` as a text with JSON of its own. */
  private send(key: string, data: object): void {
    this.sendToAndroid(JSON.stringify({ key, data: JSON.stringify(data) }));
  }

  private wait(key: string, callback: Callback): void {
    this._callback.set(key, { callback, receiver: this });
  }

  private waitOnce(key: string, callback: Callback): void {
    if (!this._callback.has(key)) this.wait(key, callback);
  }

  // Where the two phones differ

  /** Whether the message ends the run. */
  protected isEnd(key: string): boolean {
    if (key !== 'logout') return false;
    browser.reload();
    return true;
  }

  protected testMark(isTest: boolean | number | undefined): boolean | number | undefined {
    return isTest;
  }

  protected isReview(): boolean | number {
    return (tavrel.xversion ?? 0) > LoadingConst.LOCAL_VER_XYX;
  }

  protected tokenOf({ data }: ShellLogin): string | undefined {
    return typeof data === 'string' ? data : undefined;
  }

  protected eventRecord(code: string | null, eventName: string): object {
    return { event: eventName, eventToken: code };
  }
}

/** The same shell on iOS. */
export class NativeIosSDK extends NativeAndroidSDK {
  protected override readonly sn: string = ChannelType.KELB_BILO;

  override getPlatform(): number {
    return 2;
  }

  override getSystemInfoSync(): { system: string } {
    return { system: 'iOS' };
  }

  getLoadingBackUrl(): string {
    const isTest = LoadingConst.LOCAL_VER_XYX > (tavrel.xversion ?? 0);
    return `eui_asset/Loading/loading_charge_mobile_${isTest ? 'test' : 'ag'}.jpg`;
  }

  protected override isEnd(): boolean {
    return false;
  }

  protected override testMark(isTest: boolean | number | undefined): number {
    return isTest ? 2 : 1;
  }

  protected override isReview(): number {
    return super.isReview() ? 1 : 2;
  }

  protected override tokenOf({ token }: ShellLogin): string | undefined {
    return token;
  }

  protected override eventRecord(code: string | null, eventName: string): object {
    return { eventName, code };
  }
}

/** What is no message has no key. */
function readMessage(text: string): Partial<ShellMessage> {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    // The text may hold a token, so the log gets nothing of it.
    trace('The shell has sent something that is no message.');
    return {};
  }
}
