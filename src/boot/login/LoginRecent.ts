import { engineLog, resources } from '#engine';
import { LoadingAlert } from '../base/LoadingAlert.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { LoadingFrame } from '../loading/LoadingFrame.ts';
import { loadingText } from '../loadingText.ts';
import { platform } from '../platform.ts';
import type { RecentReply, ServerRecord } from '../records.ts';
import { PrivacyAlert } from '../screens/PrivacyAlert.ts';
import { SelectServerFrame } from '../screens/SelectServerFrame.ts';
import { getAllURLParam } from '../tavrel.ts';
import { LoadingErrorType } from './LoadingErrorType.ts';
import { LoadingFullView } from './LoadingFullView.ts';
import { LoadingManager, type RoleReply } from './LoadingManager.ts';
import { LoadRequest } from './LoadRequest.ts';
import { LoginBackView } from './LoginBackView.ts';
import { readReply } from './replies.ts';
import { roleReport } from './roleReport.ts';
import { getRecentUrl, getUIDUrl, recentParameters } from './urls.ts';

const NETWORK = '请尝试切换更好的网络环境!\nError Type:{}';
const CLOSED = 2;

/** The part of the log-in that goes by itself: from who plays to the choice of a server, or past it. */
export class LoginRecent {
  destory = false;
  private readonly manager = LoadingManager.instance;

  /** `chosen` is the server that the player has picked before, if any. */
  constructor(private readonly chosen?: ServerRecord) {}

  /** The server that the login server puts first. */
  private offered: ServerRecord | undefined;

  start(): void {
    LoadingFrame.instance.totalProg = 50;
    PrivacyAlert.show('', this.logIn, this, undefined, this.askConsent, this);
  }

  /** The platform may know the player better than the page's address does. */
  injectOpenId(): void {
    const openid = platform.getUserOpenId();
    if (openid) getAllURLParam().openid = openid;
  }

  /** Asks for the player's servers. */
  loginCallBack(params: Record<string, string> | string | undefined): void {
    if (!params || params === 'undefined') return;
    try {
      const record = typeof params === 'string' ? JSON.parse(params) : params;
      LoadingFrame.instance.totalProg = 70;
      LoadRequest.send(getRecentUrl(recentParameters(record)), this.__onGetCompleteHandler, this);
    } catch {
      // The error would quote them, and they name the player.
      engineLog.warn('The page has no usable parameters.');
      this.stop(loadingText(NETWORK, 1012), this.logIn);
    }
  }

  __onGetCompleteHandler(text: string | undefined): void {
    const reply = readReply<RecentReply>(text);
    const fault = this.recentFault(reply);
    if (fault) {
      this.stop(fault, this.logIn);
      return;
    }
    this.takeRecent(reply!);
    this.goOn(reply!.s!);
  }

  /** Prepares the report of who logs in; the server screen sends it. */
  reportUser(roleName: string): void {
    LoadingConst.reportData = roleReport(this.offered, 0, roleName);
  }

  // ── the server screen ──

  loadServerFrame(): void {
    LoadingFrame.instance.totalProg = 100;
    resources.loadGroup(LoadingConst.SELECTSERVER).then(
      () => this.__groupCompletHandler(),
      (error) => this.__groupErrorHandler(error),
    );
  }

  __groupCompletHandler(): void {
    this.showServerFrame();
  }

  /** The screen works without its pictures. */
  __groupErrorHandler(error: unknown): void {
    engineLog.warn('The server screen lacks pictures.', error);
    this.showServerFrame();
  }

  showServerFrame(): void {
    new SelectServerFrame(this.chosen).show();
    LoadingFrame.instance.pause();
    this.dispose();
  }

  // ── straight into the only server ──

  startGame(): void {
    const { manager, offered } = this;
    const fault = this.startFault();
    if (fault || !offered) {
      this.stop(fault, this.logIn, LoadingAlert.YES | LoadingAlert.NO);
      return;
    }
    manager.serverData = offered;
    manager.severReport();
    const url = getUIDUrl(offered.id, manager.openId, offered.aid);
    LoadRequest.send(url, this.__getUidCompleteHandler, this);
  }

  __getUidCompleteHandler(text: string | undefined): void {
    const { manager } = this;
    const reply = readReply<RoleReply>(text);
    if (!reply) this.__getUidErrorHandler();
    else if (reply.c === LoadingErrorType.TYPE_1) {
      manager.takeRole(reply);
      manager.enterGame();
      this.dispose();
    } else if (reply.c === LoadingErrorType.TYPE_7) {
      manager.enterSelectRole();
      this.dispose();
    } else {
      const again = reply.c === LoadingErrorType.TYPE_9 ? this.logIn : this.startGame;
      this.stop(manager.getMsgPrompt(reply.c ?? 0), again);
    }
  }

  __getUidErrorHandler(): void {
    if (!this.destory) this.stop(loadingText(NETWORK, 1014), this.startGame);
  }

  dispose(): void {
    this.destory = true;
    this.offered = undefined;
  }

  private logIn(): void {
    this.injectOpenId();
    this.loginCallBack(getAllURLParam());
  }

  /** Nobody plays without consent, but everybody may think again. */
  private askConsent(): void {
    const again = () => this.start();
    LoadingAlert.show(loadingText('同意隐私协议后才能进入游戏'), '', LoadingAlert.YES, again);
  }

  private recentFault(reply: RecentReply | undefined): string {
    if (!reply) return loadingText(NETWORK, 1012);
    if (reply.c !== LoadingErrorType.TYPE_1 || !reply.s)
      return this.manager.getMsgPrompt(LoadingErrorType.TYPE_1006);
    return reply.s.length ? '' : loadingText('serverData 没有数据');
  }

  /** What keeps the player out of the only server there is. */
  private startFault(): string {
    const { manager, offered } = this;
    if (!offered) return loadingText('请选择区服!');
    if (offered.s === CLOSED && !LoadingConst.DEBUG) return manager.getMsgPrompt(LoadingErrorType.TYPE_8);
    return manager.openId ? '' : loadingText('openId为空!');
  }

  private takeRecent(reply: RecentReply): void {
    const { manager } = this;
    reply.s = platform.changeServerName(reply.s!);
    manager.loginData = reply;
    manager.userData.threePlatformId = reply.openid;
    manager.name = platform.getUserName() || reply.name || '';
    manager.SERVER_MAX_ID = reply.ct || 1;
    [this.offered] = reply.s;
    LoadingConst.SERVER_NAME = this.offered.an ?? '';
    this.reportUser(manager.name);
  }

  private goOn(servers: ServerRecord[]): void {
    const { create, isnew } = servers[0];
    LoadingFullView.instance.show();
    LoadingConst.IS_GUNFU = servers.length > 1 || !isnew;
    if (create === 0 || create === 1) LoadingConst.IS_JUMP_CREATE = create === 1;
    greetNewcomer(!!isnew);
    if (LoadingConst.IS_GUNFU) this.loadServerFrame();
    else this.startGame();
  }

  /** Something is in the way; the button tries the step again. */
  private stop(text: string, again: () => void, flags = LoadingAlert.YES): void {
    LoadingAlert.show(text, '', flags, again, this);
  }
}

/** One platform's game hall has a picture of its own for who is new. */
function greetNewcomer(isNew: boolean): void {
  const { platform: hall } = globalThis as { platform?: { isnew?: boolean } };
  if (!hall || !LoadingConst.IS_QQGAME || !isNew) return;
  hall.isnew = true;
  LoginBackView.instance.updateBackImg(LoadingConst.LOADING_BG_ISNEW);
}
