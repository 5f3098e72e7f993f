import type { WebLoaderPage } from '../tavrel.ts';

type Callback = (value?: unknown) => void;

/** Operations that end at once, with nothing. */
const COMPLETING =
  'login creatUserInfoButton pay shareAppMessage onShareAppMessage moreGameHandler httpRequest';
/** Operations that do nothing at all. */
const SILENT =
  'showShareMenu firstLogin getSystemInfoSync checkUpdate getLaunchOptionSync clearCache reportLoginInfo ' +
  'hideWxLoading showGameClub transPlayerInfo previewImage loadTemplate gameOnHide gameOnShow showAlert ' +
  'showWxLoading getOpenIosData createUeserInfoBtn';

/** Takes the place of a mini-game host, so that its build runs in a browser. It has a player and does nothing else. */
export class DebugPlatform {
  /** Whoever plays has no role yet. */
  isnew = false;

  static {
    const operations = DebugPlatform.prototype as unknown as Record<string, () => unknown>;
    for (const name of COMPLETING.split(' ')) operations[name] = async () => {};
    for (const name of SILENT.split(' ')) operations[name] = () => {};
  }

  async getUserInfo(): Promise<{ nickName: string }> {
    return { nickName: 'username' };
  }

  async getUserInfoCompat(_width: number, callback: Callback): Promise<void> {
    callback({});
  }

  async setClipboardData(_text: string, _done?: Callback, complete?: Callback): Promise<void> {
    complete?.();
  }

  async loadSubpackage(callback: Callback): Promise<void> {
    const page = globalThis as WebLoaderPage;
    (page.TavrelWeb ?? page).loadMainCode?.(callback);
  }

  /** Older than any version that is asked for. */
  compareTargetVersion(_version: string): number {
    return -1;
  }
}
