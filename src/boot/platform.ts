import type { PayLimits, RoleReport, ServerRecord } from './records.ts';

type Callback<T extends unknown[] = []> = (...values: T) => void;

/** The keys by which a channel is known. */
export interface ChannelKeys {
  snKey?: string;
  zoneKey?: string;
  tsKey?: string;
}

/** What a platform answers to a log-in; which members there are depends on the platform. */
export interface PlatformLogin {
  retCode?: number;
  openid?: string;
  openId?: string;
  snOpenId?: string;
  guid?: string;
  user?: PlatformAccount;
  result?: { user?: PlatformAccount };
}

export interface PlatformAccount {
  openid?: string;
  snOpenId?: string;
  sign?: string;
}

/** What a platform knows about the player. */
export interface PlatformUser {
  nickName?: string;
  extend?: { platformID?: string; openid?: string; session_key?: string; offerId?: string };
  materialID?: string;
  shareUID?: string;
  trovPlayerId?: string;
  /** It grants newcomers a present. */
  enterGameGift?: string;
}

export interface ZipRequest {
  url: string;
  /** The file in the archive. */
  unpath: string;
  success(data: unknown): void;
  fail(): void;
  thisobj?: unknown;
}

/** What the screens before the game ask of the platform that they run on. Each call answers, whatever the platform. */
export interface Platform {
  // ── who plays ──
  login(param: unknown, callback: Callback<[PlatformLogin]>, receiver?: unknown): boolean;
  logOut(): void;
  getSN(): string | undefined;
  getSonSN(): string | undefined;
  getAllSN(): ChannelKeys | undefined;
  getUserOpenId(): string | undefined;
  getUserName(): string | undefined;
  /** Calls back with nothing when the platform doesn't know the player. */
  getUserInfoCompat(width: number, callback: Callback<[user?: PlatformUser]>): unknown;
  getloginData(): { mg_mem_id?: string; cp_user_token?: string } | undefined;
  getAllStatus(): Record<string, { status?: boolean } | undefined>;
  getSystemInfoSync(): { system?: string };
  getOpenIosData(param: object, callback: Callback<[PayLimits?]>, receiver?: unknown): boolean;
  createUeserInfoBtn(callback: Callback, receiver?: unknown): void;
  /** One of the two functions is called, perhaps at once. */
  checkDirty(
    text: { scene: number; content: string },
    passes: Callback,
    fails: Callback,
    receiver?: unknown,
  ): boolean;

  // ── login server ──
  assembleURLParam(url: string): string;
  changeServerName(servers: ServerRecord[]): ServerRecord[];

  // ── the host and its files ──
  resetConfig(live: boolean): boolean;
  checkUpdate(): boolean;
  hideWxLoading(): boolean;
  closeWebView(): boolean;
  exitMiniProgram(): void;
  /** Calls back with the packed resources by path, or with nothing. */
  getMimeData(callback: Callback<[packed?: Record<string, string> | null]>, receiver?: unknown): void;
  /** False when the caller has to load the plain file itself. */
  loadJsonZip(request: ZipRequest): boolean;
  /** Loads and runs the game's code. */
  loadSubpackage(callback: Callback<[error?: unknown]>): boolean;

  // ── reports ──
  gameReport(action: number, data: object, callback?: Callback): boolean;
  gameStartgame(callback: Callback): boolean;
  reportUserRegister(data: RoleReport, callback?: Callback, receiver?: unknown): boolean;
  /** The player's first action in the game. */
  firstLogin(data: object): boolean;
  reportUserRegisterNew(data: { createTime: string }): boolean;
  adjustUpload(code: string, eventName: string): void;

  // ── pictures and texts, by their path below the resource root ──
  getLoadingBackUrl(): string;
  getPCLoadingBackUrl(): string;
  getPCBigLoadingBackUrl(): string;
  getMobieAdverUrl(): string;
  getPcAdverUrl(): string;
  getLoadingBannerUrl(type: number): string;
  getCreateRoleBgUrl(sex: number): string;
  getCreateRolePCBgUrl(sex: number): string;
  getChannelTxt(): string;
  getChannelTxt1(): string;
}

/** The platform. `src/main.ts` sets it before anything else runs. */
export let platform: Platform;

export function setPlatform(facade: Platform): void {
  platform = facade;
}
