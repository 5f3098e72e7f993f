import { LoadingLayer } from '#boot/LoadingLayer';
import { loadingText } from '#boot/loadingText';
import { getUrlParameter, page } from '#boot/tavrel';
import { trace } from '#core/globals';
import { page as browser, Events } from '#engine';
import type { Callback } from '../facade/operations.ts';
import type { TavrelOpenSdk } from '../facade/TavrelOpenSdk.ts';
import { AgeClass, ageClassOf } from '../game/indulge/ageLimits.ts';
import { LoginButton } from './LoginButton.tsx';

declare module '#boot/tavrel' {
  interface Configuration {
    /** The web platform's script: where it lies, and the hash (`sha384-…`) without which no browser runs it. */
    webSdk?: { url?: string; integrity?: string };
    /** What the web platform puts on the player's desktop: a title, the game's page, the one for iOS, and an icon. */
    shortcut?: { title?: string; page?: string; iosPage?: string; icon?: string };
  }
}

interface RealName {
  /** 0 not asked here, 1 known, 2 not given yet. */
  status?: number;
  age?: number;
}

interface SwitchStatus {
  verifyRealName?: RealName;
}

interface RemoteAnswer {
  retCode?: number;
  data?: { openId?: string };
}

type Answered = (answer?: RemoteAnswer) => void;

/** The web platform's own script, as far as the game uses it. */
export interface WebSdk {
  switchStatus?: SwitchStatus;
  init(ready: () => void, options: { gameId: number }): void;
  gameExtraStatus(callback: (status?: SwitchStatus) => void): void;
  login(callback: Answered): void;
  gameReport(action: string, data: object, callback: Answered): void;
  getChannelData(): { snKey?: string; zoneKey?: string } | undefined;
  gameExtraAction(name: string, data: unknown, callback: Answered): void;
}

const GAME_ID = 112;
const SUCCESS = 0;
const SHORTCUT_CHANNEL = 'h0108';
const TEST_ZONE = 'kelb_st_ios';

const REPORTS: Record<string, string> = {
  createrole: 'reportCreateRole',
  access: 'reportLogin',
  levelup: 'reportLevelUp',
};

const ASSETS = 'eui_asset/Loading/loading_';
/** Backdrops by channel key: of a wide window, and of a phone. */
const BACKDROPS = new Map<string | undefined, readonly [wide: string, phone: string]>([
  ['kelb_sq', ['charge_pc_qq', 'charge_pc_qq']],
  ['kelb_dw', ['charge_mobile_dw_pc', 'charge_mobile_dw_pc']],
  ['kelb_yq', ['charge_pc_yq', 'charge_mobile_yq']],
  ['kelb_hh', ['charge_pc_hh', 'charge_mobile_hh']],
]);
const USUAL = ['bigbg_pc', 'charge_mobile'] as const;

const remote = () => (globalThis as { tavrelOpenSDK?: WebSdk }).tavrelOpenSDK;

/** The web platform: passes the game's questions on to the platform's script, and its answers back. */
export class WZSDK {
  status: SwitchStatus | undefined;
  private btn: LoginButton | undefined;
  /** The button has been made: there is one in a run, however often the log-in fails. */
  private isCreate = false;

  constructor(private readonly facade: TavrelOpenSdk) {}

  /** Gets the platform's script. Only what the deployment vouches for runs here; without it the game has no platform. */
  async init(): Promise<void> {
    const { url, integrity } = page.tavrel_config?.webSdk ?? {};
    if (!url || !integrity) {
      trace('The configuration names no script of the web platform, or no hash for it.');
      this.facade.setPlatformSdk(null);
      return;
    }
    await browser.loadScript(url, integrity);
    remote()?.init(() => this.ready(), { gameId: GAME_ID });
  }

  private ready(): void {
    trace('The web platform is ready.');
    remote()?.gameExtraStatus((status) => (this.status = status));
    this.facade.setPlatformSdk(this);
    this.status = remote()?.switchStatus;
  }

  // Log-in

  login(param: unknown, callback: Callback, receiver?: unknown): void {
    remote()?.login((answer) => {
      trace(`The web platform answers the log-in with ${answer?.retCode}`);
      if (answer?.retCode === SUCCESS) {
        callback.call(receiver, { openid: answer.data?.openId });
        this.disposeLoginButton();
      } else this.createLoginButton(param, callback, receiver);
    });
  }

  /** Offers another try. */
  createLoginButton(param: unknown, callback: Callback, receiver?: unknown): void {
    const { stage } = LoadingLayer.instance;
    if (!stage || this.isCreate) return;
    this.isCreate = true;
    this.btn = stage.addChild(new LoginButton(loadingText('登录')));
    this.btn.addEventListener(Events.TOUCH_TAP, () => this.login(param, callback, receiver));
  }

  disposeLoginButton(): void {
    this.btn?.dispose();
    this.btn = undefined;
  }

  /** The player's age class, as the platform knows it now. */
  verifyNameStatusCallBack(callback: Callback, receiver?: unknown): void {
    callback.call(receiver, ageClass(remote()?.switchStatus?.verifyRealName));
  }

  // Reports and actions

  reportOther(data?: { type?: string }): void {
    if (!data?.type) return;
    remote()?.gameReport(REPORTS[data.type] ?? '', data, (answer) => {
      trace(`The web platform answers a report with ${answer?.retCode}`);
    });
  }

  /** Puts the game on the player's desktop. */
  collection(callback?: Callback, receiver?: unknown): void {
    const { title, page: gamePage, iosPage, icon } = page.tavrel_config?.shortcut ?? {};
    const isIos = /ios/i.test(this.facade.getSystemInfoSync()?.system ?? '');
    const shortcut = { title, gameurl: isIos ? iosPage : gamePage, iconurl: icon };
    const isOffered = remote()?.getChannelData()?.snKey === SHORTCUT_CHANNEL;
    this.act('collection', isOffered ? shortcut : {}, callback, receiver);
  }

  /** The platform knows by itself what to share. */
  shareMessage(callback?: Callback, receiver?: unknown): void {
    this.act('shareMessage', '', callback, receiver);
  }

  private act(name: string, data: unknown, callback?: Callback, receiver?: unknown): void {
    remote()?.gameExtraAction(name, data, (answer) => {
      callback?.call(receiver, { retCode: answer?.retCode === SUCCESS ? 0 : 1 });
    });
  }

  // Pictures of the log-in

  getLoadingBannerUrl(): string {
    const isTest = remote()?.getChannelData()?.zoneKey === TEST_ZONE;
    return `${ASSETS}banner_${isTest ? 'test' : 'charge_bilo'}.png`;
  }

  getPCBigLoadingBackUrl(): string {
    return backdrop(0);
  }

  getLoadingBackUrl(): string {
    return backdrop(1);
  }
}

function backdrop(kind: 0 | 1): string {
  const zone = BACKDROPS.get(remote()?.getChannelData()?.zoneKey);
  const names = zone ?? BACKDROPS.get(getUrlParameter('snKey')) ?? USUAL;
  return `${ASSETS}${names[kind]}.jpg`;
}

function ageClass({ status, age = 0 }: RealName = {}): number {
  if (status === 2) return AgeClass.UNKNOWN;
  return status === 1 ? ageClassOf(age) : AgeClass.ADULT;
}
