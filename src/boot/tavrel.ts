import { LoadingConst } from './LoadingConst.ts';
import { isMobileDevice } from './start/device.ts';

/** What `webjs/tavrel.config.js` sets. */
export interface Configuration {
  loginServer?: string;
  loginTestServer?: string;
  /** Resource root. */
  resource?: string;
  resourceTest?: string;
  errorReport?: string;
  /** Fixes the language; without it the login server or the player decides. */
  language?: string;
  /** Name of the channel whose script the page loads. */
  platform?: string;
  ishttps?: boolean;
  iosAppLogin?: string;
  iosAppPay?: string;
  iosAppLoginTest?: string;
  iosAppPayTest?: string;
  openid?: string;
  snOpenId?: string;
  threePlatformId?: string;
}

type Version = number | string;

/** The page's state, made by the start page. */
export interface Tavrel {
  loginServer?: string;
  errorReport?: string;
  version?: Version;
  tversion?: Version;
  /** Review number of the live client; 0 when there is none. */
  xversion?: number;
  tempver?: Version;
  /** Parameters of the page's address. */
  urlParam?: Record<string, string>;
  /** Name of the channel; empty in a plain browser. */
  curPlatform?: string;
  openid?: string;
}

/** The page's own globals. Hosts set some of them. */
export interface Page {
  tavrel?: Tavrel;
  tavrel_config?: Configuration;
  local_route?: Version;
  /** Review number of this build. */
  xver?: number;
  isyouku?: unknown;
  mz?: unknown;
  uc?: unknown;
  iosgame?: unknown;
  /** The kind of package that the page is a part of. */
  ZUP_ENT_TYPE?: string;
  /** The host of a mini game. */
  platform?: object;
}

/** What starts the game; found under `TavrelWeb`, or else on the page itself. */
export interface WebLoader {
  loadEngine?(callback?: (value?: unknown) => void, receiver?: unknown): void;
  /** Loads and runs the game's code; calls back with an error when it can't. */
  loadMainCode?(callback: (error?: unknown) => void): void;
  loadPlatformScript?(url: string): void;
}

export type WebLoaderPage = WebLoader & { TavrelWeb?: WebLoader };

export const page = globalThis as Page;

page.tavrel ??= {};
/** The page's state. The object stays the same for the whole run. */
export const tavrel: Tavrel = page.tavrel;

const NO_REVIEW = 99_999_999;

export const getLoginServer = (): string => tavrel.loginServer ?? '';
export const getVersion = (): Version => tavrel.version ?? '';
const getTempVersion = (): Version => tavrel.tversion ?? '';
export const getXyxVersion = (): number => tavrel.xversion || NO_REVIEW;

/** The parameters themselves: what is written there goes to the login server. */
export function getAllURLParam(): Record<string, string> {
  tavrel.urlParam ??= {};
  return tavrel.urlParam;
}

export function getUrlParameter(name: string): string {
  return tavrel.urlParam?.[name] ?? '';
}

/** Takes over the versions once they are known. */
export function $setZupVersion(): void {
  if (getUrlParameter('ver') !== '1') LoadingConst.VER = String(getVersion());
  const templates = getTempVersion();
  LoadingConst.VER_TEMP = templates === '' ? '' : `_${templates}`;
}

/** A window wider than it is high is never a phone. */
export function isMobile(): boolean {
  LoadingConst.IS_PC = false;
  if (typeof window === 'undefined') return false;
  if (window.innerWidth > window.innerHeight) {
    LoadingConst.IS_PC = true;
    return false;
  }
  return isMobileDevice(navigator.userAgent);
}
