import { AfReportType } from '#boot/AfReportType';
import { ChannelType } from '#boot/ChannelType';
import { LoadingConst } from '#boot/LoadingConst';
import type { Platform } from '#boot/platform';
import { getAllURLParam, getUrlParameter, page, tavrel, type WebLoaderPage } from '#boot/tavrel';
import { trace } from '#core/globals';
import { type Channel, Forwarder, type Method, type Operation } from './Forwarder.ts';
import { type Callback, logLines, operations } from './operations.ts';

type Operations = {
  [Name in keyof typeof operations]: (typeof operations)[Name] extends Operation<infer F> ? F : never;
};

const loaders = globalThis as WebLoaderPage;
const openData = globalThis as { OPEN_DATA?: { channel?: string } };

/** Channels whose share links carry parameters. */
const SHARE_CHANNELS = ['QQLive', 'tencentReading', 'tencentNews', 'xinYueClub', 'QQEGame'];

const MOBILE_BACK = 'eui_asset/Loading/loading_charge_mobile';
const CHANNEL_BACKS: Record<string, string> = { [ChannelType.KELB_AG]: `${MOBILE_BACK}_ag.jpg` };

const Forwarding = Forwarder as new () => Forwarder & Operations;

for (const [name, operation] of Object.entries(operations) as [string, Operation][]) {
  (Forwarder.prototype as unknown as Record<string, Method>)[name] = function (
    this: Forwarder,
    ...values: unknown[]
  ) {
    return this.forward(name, operation, logLines[name], values);
  };
}

/**
 * The one way to the platform that the game runs on: an app's shell, a mini-game host, a channel's page or a plain
 * browser. `operations.ts` lists what it can be asked; here stands what takes more than passing a call on.
 */
export class TavrelOpenSdk extends Forwarding implements Platform {
  /** Gets the channel's script where there is one. It brings the channel, and only then the engine starts. */
  init(): void {
    if (!page.tavrel || page.uc) return;
    this.curPlatform = tavrel.curPlatform ?? '';
    if (getUrlParameter('ver') !== '1' && this.curPlatform) {
      const url = `./js/tavrel.sdk_${this.curPlatform}${tavrel.version}`;
      trace(`Loading the script of the platform ${this.curPlatform}, version ${tavrel.version}`);
      (loaders.TavrelWeb ?? loaders).loadPlatformScript?.(url);
      return;
    }
    trace('This platform has no script.');
    // The iOS shell hands its channel over by itself.
    if (!getUrlParameter('ios') && !page.iosgame) this.onload();
  }

  /** Called by a channel's script. An empty channel is one that offers nothing. */
  setPlatformSdk(sdk: unknown, callback?: Callback, receiver?: unknown): void {
    if (typeof sdk !== 'object') {
      trace('添加平台SDK文件失败');
      return;
    }
    trace('添加平台SDK文件成功');
    this.platformSdk = sdk as Channel | null;
    this.onload(callback, receiver);
  }

  /** Starts the engine. */
  onload(callback?: Callback, receiver?: unknown): void {
    trace('The platform is ready.');
    (loaders.TavrelWeb ?? loaders).loadEngine?.(callback, receiver);
  }

  /** The channel's identifier. The first question also completes the keys that the page's address lacks. */
  getSN(): string | undefined {
    if (!this.offers('getSN')) return tavrel.urlParam?.sn;
    const params = getAllURLParam();
    const keys = this.askChannel<Record<string, string>>('getAllSN');
    for (const name of ['snKey', 'zoneKey', 'tsKey']) if (keys?.[name]) params[name] ||= keys[name];
    return this.askChannel('getSN');
  }

  assembleURLParam(url: string): string {
    if (!this.platformSdk) return url;
    const whole = `${url}&sn=${encode(this.getSN())}&presn=${encode(this.getSonSN())}`;
    return this.offers('assembleURLParam') ? this.askChannel('assembleURLParam', whole)! : whole;
  }

  assemblePayParam<T extends object>(payData: T): T {
    const son = this.getSonSN();
    if (son) Object.assign(payData, { son_sn: son });
    return this.offers('assemblePayParam') ? this.askChannel('assemblePayParam', payData)! : payData;
  }

  getLoadingBackUrl(): string {
    const usual = `${MOBILE_BACK}${LoadingConst.IS_MOBILE ? '_mi' : ''}.jpg`;
    if (this.offers('getLoadingBackUrl')) return this.askChannel('getLoadingBackUrl')!;
    return CHANNEL_BACKS[this.askChannel<string>('getSN') ?? ''] ?? usual;
  }

  /** Passes an analytics event on where the channel wants it, under the name it has there. */
  adjustUpload(code: string, eventName: string): void {
    if (!this.offers('adjustUpload', logLines.adjustUpload)) return;
    const { adjustUploadInof: events, adjustOtherInof: names } = AfReportType;
    const key = this.askChannel<string>('getSN') ?? '';
    const status = this.askChannel<{ snKey?: string }>('getAllStatus')?.snKey ?? '';
    const wanted = events[status] ?? events[key];
    if (!wanted) return;
    const name = (names[status] ?? names[key])?.[eventName];
    if (name || wanted.includes(eventName)) this.askChannel('adjustUpload', code, name ?? eventName);
  }

  /** A text message to the shell of the phone app, whichever phone that is. */
  sendToIOS(message: string): false | undefined {
    if (!this.platformSdk) return false;
    const shell = ['sendToIOS', 'sendToAndroid'].find(
      (name) => typeof this.platformSdk?.[name] === 'function',
    );
    if (shell) this.askChannel(shell, message);
    else this.offers('sendToIOS', logLines.sendToIOS);
  }

  loadSubpackage(callback: Callback): boolean {
    if (this.offers('loadSubpackage')) {
      this.askChannel('loadSubpackage', callback);
      return true;
    }
    (loaders.TavrelWeb?.loadMainCode ? loaders.TavrelWeb : loaders).loadMainCode?.(callback);
    return false;
  }

  openURL(url: string): boolean {
    if (this.offers('openURL')) {
      this.askChannel('openURL', url);
      return true;
    }
    globalThis.open?.(url, '_blank', 'noopener');
    return false;
  }

  isShareParamsPlatfrom(): boolean {
    return SHARE_CHANNELS.includes(openData.OPEN_DATA?.channel ?? '');
  }
}

const encode = (value: unknown) => encodeURIComponent(String(value ?? ''));
