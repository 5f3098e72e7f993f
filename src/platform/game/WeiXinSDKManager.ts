import { getAllURLParam } from '#boot/tavrel';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { onFreeRoad } from '#core/player/onFreeRoad';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ClockManager } from '#core/time/ClockManager';
import { openSdk } from './openSdk.ts';

/** How the player came back to the game. */
interface Launch {
  scene?: number;
  query?: ShareQuery;
}

/** What a share card carries. */
interface ShareQuery {
  shareUID?: string | number;
  shareType?: string | number;
  parm?: unknown;
}

/** The platform's numbers for the ways into the game. */
const Door = { SHARED_TO_ONE: 1007, SHARED_TO_GROUP: 1008, COLLECTION: 1104, FLOATING_WINDOW: 1131 } as const;

const CHAPTER_MAP = 1;
const SHARE_SWITCH = 1010;
const SHARE_POPUP_MS = 60_000;
const CONNECTION_MS = 3000;
const MOST_WAITS = 4;
const ORDER_IN_CHECK = 3;

const entry = globalThis as { enterSceneId?: unknown };
const scene = neighbour('scene', {
  scene: null as { obiter?: { isFighting: boolean } | null } | null,
  sceneType: CHAPTER_MAP,
  isCanSwitc: (_tell: boolean): boolean => true,
  enterChapter: (): void => {},
});
const privilege = neighbour('privilege', { enterWithFloat: 0 });
const alert = neighbour('alert', { show: (text: string): void => msgTip(text) });

/** The WeChat platform: what happens when the player comes back to the game, by a share card or otherwise. */
export class WeiXinSDKManager {
  /** How often the connection was waited for since the last click on a share card. */
  connectTimes = 0;
  shareQuery: ShareQuery | undefined;

  constructor() {
    const sdk = openSdk();
    if (App.tavrelSDK.isWeiXin()) {
      sdk.gameOnHide(() => this.onHide());
      sdk.gameOnShow((launch?: Launch) => this.onShow(launch));
      // Before the log-in nobody would hear of the share that led here.
      DispatcherManager.addListener(GEvent.SEND_OVER, this.loginHandler, this);
    }
    if (App.tavrelSDK.isHuoShu()) sdk.gameOnShow(() => this.onShowHuoshu());
    this.initSharePop();
  }

  onHide(): void {}

  onShow({ scene: door, query }: Launch = {}): void {
    // The first dream goes on: it comes only once. So does a fight, which would be lost.
    const isFighting = scene.scene?.obiter?.isFighting;
    if (scene.sceneType !== CHAPTER_MAP && !isFighting && scene.isCanSwitc(false)) scene.enterChapter();
    if (door === Door.SHARED_TO_ONE) msgTip(Language.getString('share44'));
    else if (door === Door.SHARED_TO_GROUP) this.shareClick(query);
    else if (door === Door.COLLECTION) {
      entry.enterSceneId = door;
      DispatcherManager.dispatch(GEvent.ENTER_SCENE_UPDATE);
    } else if (door === Door.FLOATING_WINDOW) {
      privilege.enterWithFloat = 1;
      DispatcherManager.dispatch(GEvent.FLOAT_WINDOW);
    }
  }

  /** Tells the game of the share that led to it. */
  loginHandler(): void {
    DispatcherManager.removeListener(GEvent.SEND_OVER, this.loginHandler, this);
    const { shareUID, shareType, parm } = getAllURLParam();
    DispatcherManager.dispatch(GEvent.SHARED_SUCCESS, { shareUID, shareType, parm });
  }

  // Share cards

  /** The player came back by a card. Only the player's own cards count. */
  shareClick(query?: ShareQuery): void {
    if (!query || Number(query.shareUID) !== App.playerVo.uid) return;
    const { shareType } = query;
    const ofFeature = shareType !== undefined && shareType !== '' && !Number.isNaN(Number(shareType));
    if (!ofFeature && !App.ui.hasUI(UIConst.SHARE)) SwitchHelps.openShareGame();
    this.shareQuery = query;
    this.connectTimes = 0;
    if (App.socket.isConnected()) this.tellShare();
    else this.wait();
  }

  waitSend(): void {
    this.connectTimes++;
    if (App.socket.isConnected()) this.tellShare();
    else if (this.connectTimes < MOST_WAITS) this.wait();
  }

  private wait(): void {
    const waited = this.shareQuery;
    // A later click waits for itself.
    const check = () => this.shareQuery === waited && this.waitSend();
    ClockManager.setTimeout(check, this, CONNECTION_MS);
  }

  private tellShare(): void {
    const query = this.shareQuery;
    this.shareQuery = undefined;
    DispatcherManager.dispatch(GEvent.SHARED_SUCCESS, query);
  }

  // Sharing for a reward

  initSharePop(): void {
    if (App.tavrelSDK.isWeiXin() && !StaticData.HIDE_RECHARGE) App.clock.registeClock(this, SHARE_POPUP_MS);
  }

  /** The invitation waits for the road: it would end a fight or the first dream. */
  $clockExecute(): void {
    if (!isopen(SHARE_SWITCH)) return;
    const open = (over: () => void) => {
      this.openSharePop();
      over();
    };
    onFreeRoad(open, () => App.tavrelSDK.isWXShare);
  }

  openSharePop(): void {
    void App.ui.popupByName(null, 'WxSharePopUi');
  }

  // Orders on the HuoShu channel

  onShowHuoshu(): void {
    this.queryHuoshuPay();
  }

  queryHuoshuPay(): void {
    openSdk().queryOrder(this.handlerHuoshuOrder, this);
  }

  handlerHuoshuOrder(order?: { status?: number }): void {
    if (order?.status === ORDER_IN_CHECK) alert.show(Language.getString('huoshu2'));
  }
}
