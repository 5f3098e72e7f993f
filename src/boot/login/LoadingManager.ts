import type { Stage } from '#engine';
import { ChannelType } from '../ChannelType.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { gameTemplates } from '../loading/gameTemplates.ts';
import { LoadingFrame } from '../loading/LoadingFrame.ts';
import { gameItems, handOver } from '../loading/loadGame.ts';
import { loadingText, promptOf } from '../loadingText.ts';
import { platform } from '../platform.ts';
import type { LoginState, RecentReply, ServerRecord, Templates, UserData } from '../records.ts';
import { CancelSelectRoleFrame } from '../screens/CancelSelectRoleFrame.ts';
import { LingGenView } from '../screens/LingGenView.ts';
import { SelectRoleFrame } from '../screens/SelectRoleFrame.ts';
import { getUrlParameter } from '../tavrel.ts';
import { LoadingErrorType } from './LoadingErrorType.ts';
import { LoadingNoticeFrame } from './LoadingNoticeFrame.ts';
import { LoginBackView } from './LoginBackView.ts';
import { LoginConfRequest } from './LoginConfRequest.ts';
import { NickNames } from './NickNames.ts';
import { roleReport } from './roleReport.ts';
import { getCreatRoleUrl } from './urls.ts';

/** The reply that lets somebody in: to the question for a role, and to the making of one. */
export interface RoleReply {
  c?: number;
  /** The role's id. */
  u?: string | number;
  /** Opens the connection to the game server. */
  k?: string;
  cip?: string;
  cpt?: number;
  newbie?: number;
}

const PLATFORM_REPORT = { EVENT: 6, ENTER_SERVER: 12 } as const;
/** The channel without notices. */
const QUIET_CHANNEL = 'h0053';

/** Who logs in, where, and with which role. The game takes this over. */
export class LoadingManager implements LoginState {
  static $stage: Stage | undefined;
  static $inst: LoadingManager | undefined;
  private static inst: LoadingManager | undefined;

  userData: UserData = {};
  /** The servers offered to the player. */
  loginData: RecentReply | undefined;
  /** What a new role is called unless the player changes it. */
  name = '';
  SERVER_MAX_ID = 1;
  /** The chosen server. */
  serverData: ServerRecord | undefined;
  uid: number | undefined;
  newbie: number | boolean | undefined;
  loginKey: string | undefined;
  ip: string | undefined;
  port: number | undefined;
  isNew = false;
  /** When the player set out for the game. */
  checkTime = 0;
  private readonly nickNames = new NickNames();
  /** Asks for the settings of the chosen server. */
  private settings: LoginConfRequest | undefined;

  static get instance(): LoadingManager {
    LoadingManager.inst ??= new LoadingManager();
    return LoadingManager.inst;
  }

  /** Stands for the account in this log-in. */
  get openId(): string {
    return this.userData.threePlatformId ?? '';
  }

  /** All templates that have come so far. A part that is set joins them. */
  get allTemplateData(): Templates | undefined {
    return gameTemplates.all;
  }

  set allTemplateData(part: Templates) {
    gameTemplates.add(part);
  }

  getNickNameBySex(sex: number): string {
    return this.nickNames.draw(sex);
  }

  /** What the player reads for a result code. */
  getMsgPrompt(code: number): string {
    if (code === LoadingErrorType.TYPE_1006 && getUrlParameter('zoneKey') === ChannelType.KELB_AG)
      return loadingText('全新伺服器即將開啟，敬請期待！');
    return promptOf(code);
  }

  /** The role that the login server answered with. */
  takeRole({ u, k, cip, cpt, newbie }: RoleReply): void {
    this.uid = Number.parseInt(String(u), 10);
    this.newbie = newbie;
    this.loginKey = k;
    this.ip = cip;
    this.port = cpt;
  }

  // ── a new role ──

  enterSelectRole(): void {
    this.settings?.dispose();
    LoginBackView.instance.loadRoleBacks();
    const pictures = { type: 1, groupName: LoadingConst.SELECTROLE } as const;
    LoadingFrame.instance.load([pictures], this.__loadSelectRoleHandler, this);
  }

  __loadSelectRoleHandler(): void {
    this.askConfiguration(this.selectRole);
  }

  selectRole(): void {
    if (LoadingConst.IS_JUMP_CREATE) {
      new CancelSelectRoleFrame().show();
      return;
    }
    new SelectRoleFrame().show();
    LoadingFrame.instance.pause();
  }

  getCreateUrl(name: string, sex: number): string {
    const { id, aid } = this.serverData!;
    return getCreatRoleUrl(id, this.openId, this.userData.channel_id, sex, name, aid);
  }

  // ── the chosen server ──

  /** Asks for the server's settings, and shows its notices where it wants that. */
  otherLoginConf(): void {
    this.askConfiguration(this.loadingNotice);
  }

  loadingNotice(): void {
    if (this.serverData?.toast && getUrlParameter('snKey') !== QUIET_CHANNEL) new LoadingNoticeFrame().show();
  }

  // ── into the game ──

  enterGame(): void {
    this.settings?.dispose();
    if (this.showLinggen) LingGenView.instance.show(this.loadGame, this);
    else this.loadGame();
  }

  /** A new role sees its spirit root tested, unless its device may not show what follows from it. */
  get showLinggen(): boolean {
    const { ISSHOWLINGGEN, iosHidePayUIData } = LoadingConst;
    if (!this.isNew || !ISSHOWLINGGEN) return false;
    const isIos = /ios/i.test(platform.getSystemInfoSync().system ?? '');
    return !(isIos && iosHidePayUIData?.is_open === false);
  }

  loadGame(): void {
    LoadingFrame.instance.load(gameItems(this), this.__loadCompleteHandler, this);
  }

  __loadCompleteHandler(): void {
    handOver(this);
  }

  // ── reports to the platform ──

  /** A role was made. */
  reportUser(roleName: string): void {
    platform.reportUserRegister(roleReport(this.serverData, this.uid, roleName));
    platform.gameReport(PLATFORM_REPORT.EVENT, { event: 'af_complete_role' });
    if (!this.newbie) platform.gameReport(PLATFORM_REPORT.EVENT, { event: 'af_complete_registration' });
  }

  /** A server is entered. */
  severReport(): void {
    platform.gameReport(PLATFORM_REPORT.ENTER_SERVER, { ...roleReport(this.serverData, this.uid), type: 1 });
  }

  oto(source: object, target: object): void {
    Object.assign(target, source);
  }

  dispose(): void {
    if (LoadingManager.inst === this) LoadingManager.inst = undefined;
    LoadingManager.$stage = LoadingManager.$inst = undefined;
  }

  private askConfiguration(then: () => void): void {
    this.settings?.dispose();
    this.settings = new LoginConfRequest();
    this.settings.setCallBack(then, this);
    void this.settings.send();
  }
}
