import { LoadingConst } from '#boot/LoadingConst';
import { LoadingLayer } from '#boot/LoadingLayer';
import { promptOf } from '#boot/loadingText';
import type { LoginState, RecentReply, ServerRecord, Templates } from '#boot/records';
import { tavrel } from '#boot/tavrel';
import { resources } from '#engine';
import { App } from '../App.ts';
import { CommonMsgProxy } from '../common/CommonMsgProxy.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { GApp } from '../GApp.ts';
import { isopen } from '../gates/switches.ts';
import { LoaderManager } from '../loading/LoaderManager.ts';
import { NativeResLoader } from '../loading/NativeResLoader.ts';
import { neighbour } from '../neighbours.ts';
import { instanceOf } from '../services.ts';
import { type GameData, startUp } from '../startUp.ts';
import { ComConst } from '../tables/ComConst.ts';
import { GConfig } from '../tables/GConfig.ts';
import { GEvent } from '../tables/GEvent.ts';
import { StaticData } from '../tables/StaticData.ts';
import { modifyUpgrade } from './modifyUpgrade.ts';

type Status = (status: number) => void;
type Switches = (switches: unknown) => void;

/** Flags of the log-in that the game goes on with. */
const FLAGS = ['IS_WX_AUDIT', 'VER', 'VER_TEMP', 'ISHTTPS', 'IS_WXGAME', 'IS_QQGAME', 'IS_MOBILE'] as const;
const IDENTITY = [
  'channel_id',
  'openid',
  'session_key',
  'offerId',
  'trovPlayerId',
  'materialID',
  'enterGameGift',
] as const;

const NOVICE_ACTIVATION = 76;
const CHAPTER_MAP = 1;
/** Switches what the phone's shell may do. */
const SHELL_SWITCH = 2014;

const scene = neighbour('scene', { sceneType: 0, enterWorld: (): void => {} });
const chat = neighbour('chat', { ip: '', port: 0 });
const indulge = neighbour('indulge', { initStatus: (_status: number): void => {} });
const specialTips = neighbour('specialTips', { setup: (): void => {} });
const platform = neighbour('tavrelSDK', {
  reportEnterGame: (): void => {},
  verifyNameStatusCallBack: (callback: Status, receiver?: unknown): void => callback.call(receiver, -1),
  getIsOpenShare: (_param: unknown, _callback: Switches, _receiver?: unknown): void => {},
  setShareSwitchVo: (_switches: unknown): void => {},
  sendToIOS: (_message: string): void => {},
  wanbaSDK: { receiveWanbaGift: (): void => {} },
});

/** The page tells here that the player came back through another door of the platform. */
interface EntryPage {
  enterSceneChange?: (scene: unknown) => void;
  enterSceneId?: unknown;
}
const entry = globalThis as EntryPage;

/** Takes the player over from the log-in: starts the game with what was loaded, connects, and asks the first things. */
export class LoginManager {
  serverData: ServerRecord | undefined;
  loginData: RecentReply | undefined;
  loginKey = '';
  /** The role was made in this run. */
  isNew = false;
  /** The first requests have gone. */
  isSend = false;
  /** The gift that the page's address names. */
  giftId: string | undefined;

  static get instance(): LoginManager {
    return instanceOf(LoginManager);
  }

  enterGame(templates: Templates, login: LoginState, arrived: () => void): void {
    const leave = () => {
      DispatcherManager.removeListener(GEvent.SCENE_SWITCH, leave);
      arrived();
    };
    DispatcherManager.addListener(GEvent.SCENE_SWITCH, leave);
    DispatcherManager.addListener(GEvent.SEND_OVER, this.__sendOverHandler, this);
    DispatcherManager.addListener(GEvent.SCENE_SWITCH, this.__fristSceneOverHandler, this);
    this.initMgr(templates, login);
  }

  initMgr(templates: Templates, login: LoginState): void {
    this.takeFlags();
    startUp(LoadingLayer.instance.stage!, {
      templates: templates as GameData['templates'],
      texts: resources.get('language_json') ?? {},
      constants: resources.get('config_data_json'),
    });
    // The constants come with the resources and must not say which version these have.
    GConfig.VER = String(LoadingConst.VER);
    GConfig.DEBUG = LoadingConst.DEBUG;
    this.takeIdentity(login);
    const { ip = '', p = 0, gateurl } = login.serverData ?? {};
    if (LoadingConst.IS_NATIVE_APP) LoaderManager.setLoader(NativeResLoader);
    App.socket.loginKey = this.loginKey;
    App.socket.openGame(ip, p, gateurl);
    App.socket.stop();
  }

  /** The server has told all that a log-in brings. */
  __sendOverHandler(): void {
    scene.enterWorld();
    this.sendLoginData();
    if (StaticData.NEED_NOVICE_ACTIVE) App.socket.sendArgs(NOVICE_ACTIVATION);
    platform.reportEnterGame();
    platform.verifyNameStatusCallBack((status) => indulge.initStatus(status));
    this.popFunction();
    this.sdkDataInit();
    this.modifyTemp();
    platform.getIsOpenShare(undefined, (switches) => {
      platform.setShareSwitchVo(switches);
      DispatcherManager.dispatch(GEvent.PRIVILEGE_REWARD_UPDATE);
    });
    platform.sendToIOS(JSON.stringify({ key: 'ver', data: isopen(SHELL_SWITCH) ? '1' : '0' }));
  }

  __fristSceneOverHandler(): void {
    this.sendLoginData();
  }

  /** Asks the first things, once, when the server is done and the player stands on the chapter map. */
  sendLoginData(): void {
    if (this.isSend || !App.common.sendOver || scene.sceneType !== CHAPTER_MAP) return;
    this.isSend = true;
    specialTips.setup();
    DispatcherManager.removeListener(GEvent.SEND_OVER, this.__sendOverHandler, this);
    DispatcherManager.removeListener(GEvent.SCENE_SWITCH, this.__fristSceneOverHandler, this);
    const { chapter, grade } = App.playerVo;
    const turn = App.player.revolveLifeInfo.grade;
    if (chapter >= StaticData.CROSS_ARENA_CH && turn >= StaticData.CROSS_ARENA_TURN) {
      CommonMsgProxy.getUiData('cross1v1');
    }
    if (chapter >= StaticData.SHOW_BULLETIN_CH) {
      App.common.bulletinInfo.utime = GApp.timer;
      CommonMsgProxy.sendBulletinInfo();
    }
    if (grade >= StaticData.SHURA_CH) CommonMsgProxy.getUiData('BossFrame');
    platform.wanbaSDK.receiveWanbaGift();
    entry.enterSceneChange = this.__enterSceneChangeHandler;
  }

  /** Screens that were to wait for the end of the log-in. */
  popFunction(): void {
    App.loginPop.checkExistFrame();
  }

  /** Hosts that log the player in by themselves name them on the page. */
  sdkDataInit(): void {
    App.player.platformInfo.openid ||= tavrel.openid ?? '';
  }

  modifyTemp(): void {
    modifyUpgrade(StaticData.MODIFY_UPGRADE);
  }

  __enterSceneChangeHandler(sceneId: unknown): void {
    entry.enterSceneId = sceneId;
  }

  /** What a result code of the log-in server means, for renamings too. */
  getMsgPrompt(code: number): string {
    return promptOf(code);
  }

  private takeFlags(): void {
    ComConst.DEBUG = LoadingConst.DEBUG;
    for (const name of FLAGS) Object.assign(ComConst, { [name]: LoadingConst[name] });
    ComConst.RES_URL = LoadingConst.res_url;
  }

  private takeIdentity({ userData = {}, uid = 0, newbie, ...login }: LoginState): void {
    for (const name of IDENTITY) App.player.platformInfo[name] = userData[name] ?? '';
    Object.assign(App.playerVo, { uid, newbie, newPlay: newbie });
    this.serverData = login.serverData;
    this.isNew = login.isNew ?? false;
    this.loginData = login.loginData;
    this.loginKey = login.loginKey ?? '';
    chat.ip = login.ip ?? '';
    chat.port = login.port ?? 0;
  }
}
