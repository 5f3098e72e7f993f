/*
 * Lets the player pick a server from tabs of a hundred. The constructor takes the recent servers,
 * initData asks for the full list, and the reply is sorted and turned into tab labels behind the
 * recent tab. A change of tab refills listData through serversOf, and a tap on a server hands it
 * to the receiver given to show and hides the frame. The labels and serversOf count the tabs in
 * the same order, so a change to one needs the same change in the other.
 */
import { ArrayCollection, type Button, Events, type Label, type List, type Scroller } from '#engine';
import { LoadingAlert } from '../base/LoadingAlert.ts';
import { LoadingBaseUI } from '../base/LoadingBaseUI.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { LoadingLayer } from '../LoadingLayer.ts';
import { getLanguage } from '../loadingText.ts';
import { askServers } from '../login/askServers.ts';
import { LoadingErrorType } from '../login/LoadingErrorType.ts';
import { LoadingManager } from '../login/LoadingManager.ts';
import type { ServerRecord } from '../records.ts';
import { changeServerLook } from './ChangeServerFrame.look.tsx';
import { ChangeServerItem } from './ChangeServerItem.tsx';
import { ServerItemRenderer } from './ServerItemRenderer.tsx';

type Chosen = (server: ServerRecord) => void;

const GROUP = 100;

/** All servers, a hundred to a group, and before them those where the player was last. */
export class ChangeServerFrame extends LoadingBaseUI {
  declare descTxt: Label;
  declare closeBtn: Button;
  declare groupScroller: Scroller;
  declare serverGroupList: List;
  declare listScroller: Scroller;
  declare serverList: List;

  /**
   * Ascending by aid once the reply is in, and empty until then; serversOf cuts its groups by
   * position and needs this order.
   */
  allServerList: ServerRecord[] = [];
  /** Labels of the tabs. */
  private readonly groupData = new ArrayCollection<string>();
  /** The servers of the chosen tab. */
  private readonly listData = new ArrayCollection<ServerRecord>();
  private _callFun: Chosen | undefined;
  private _thisObj: unknown;

  constructor(private readonly historyServers: ServerRecord[] = []) {
    super('ChangeServerFrame');
    this.skinName = changeServerLook();
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    if (this.historyServers.length) this.groupData.addItem(getLanguage(LoadingConst.HISTORY_SERVER));
    this.serverGroupList.itemRenderer = ChangeServerItem;
    this.serverGroupList.dataProvider = this.groupData;
    this.serverList.itemRenderer = ServerItemRenderer;
    this.serverList.dataProvider = this.listData;
  }

  override initEvent(): void {
    this.closeBtn.addEventListener(Events.TOUCH_TAP, this.__closeFrameHandler, this);
    this.serverGroupList.addEventListener(Events.CHANGE, this.__serverGroupChangeHandler, this);
    this.serverList.addEventListener(Events.CHANGE, this.__serverChangeHandler, this);
  }

  override initData(): void {
    void this.askAll();
  }

  /** The receiver gets the server that the player taps. */
  show(callFun: Chosen, thisObj?: unknown): void {
    this._callFun = callFun;
    this._thisObj = thisObj;
    this.serverGroupList.selectedIndex = 0;
    // Called by hand, so the list is filled even where setting the index raises no change. It also
    // clears the selection left from the last visit.
    this.__serverGroupChangeHandler();
    LoadingLayer.instance.addToLayer(this, 1);
  }

  /** It stays ready: the list comes once. */
  hide(): void {
    this.removeFromParent();
  }

  /** Fills the right side for the chosen tab, its newest server first. */
  __serverGroupChangeHandler(): void {
    this.listScroller.stopAnimation();
    this.listScroller.scrollV = 0;
    this.serverList.selectedIndex = -1;
    const servers = this.serversOf(this.serverGroupList.selectedIndex);
    const ids = servers.map(({ id }) => id);
    // Of several records with one id the first stays: ids 7, 5, 7 give 7, 5. The filter makes a
    // new array, and the source stays as it was.
    this.listData.replaceAll(servers.filter(({ id }, i) => ids.indexOf(id) === i));
    this.descTxt.visible = !this.listData.length;
  }

  __serverChangeHandler(): void {
    const server = this.serverList.selectedItem as ServerRecord | undefined;
    if (!server) return;
    // Such a server is not handed on: the player gets a message, and the frame stays open with
    // nothing selected.
    if (server.isCanCreate) {
      this.serverList.selectedIndex = -1;
      LoadingAlert.show(LoadingManager.instance.getMsgPrompt(LoadingErrorType.TYPE_12), '', LoadingAlert.YES);
      return;
    }
    this._callFun?.call(this._thisObj, server);
    this.hide();
  }

  serverSoft({ aid: a = 0 }: ServerRecord, { aid: b = 0 }: ServerRecord): number {
    return a - b;
  }

  override dispose(): void {
    this.groupData.dispose();
    this.listData.dispose();
    this._callFun = this._thisObj = undefined;
    super.dispose();
  }

  private __closeFrameHandler(): void {
    this.hide();
  }

  private get groupCount(): number {
    return Math.ceil(this.allServerList.length / GROUP);
  }

  /** The recent servers come first, where there are any, then the newest group. */
  private serversOf(tab: number): ServerRecord[] {
    if (tab < 0) return [];
    const recent = Math.min(1, this.historyServers.length);
    if (tab < recent) return this.historyServers;
    // Tabs count down from the newest group. With 250 servers and a recent tab there are 3 groups:
    // tab 1 gives end 300 and the last 50 servers, tab 3 gives end 100 and the first hundred.
    const end = GROUP * (this.groupCount - tab + recent);
    return this.allServerList.slice(end - GROUP, end).reverse();
  }

  private async askAll(): Promise<void> {
    const servers = await askServers();
    // The frame may have been disposed during the wait, and its collections with it.
    if (this.destory) return;
    if (servers) this.__onGetCompleteHandler(servers);
    else this.__onGetIOErrorHandler();
  }

  private __onGetCompleteHandler(reply: ServerRecord[]): void {
    this.allServerList = reply.sort(this.serverSoft);
    const word = getLanguage(LoadingConst.SERVER);
    // 250 servers give 201-300, 101-200 and 1-100, in this order; the first label names the full
    // hundred even where fewer exist. Labels are added on success only, so a retry after an error
    // doubles none.
    for (let group = this.groupCount; group > 0; group--)
      this.groupData.addItem(`${GROUP * (group - 1) + 1}-${GROUP * group}${word}`);
    this.serverGroupList.selectedIndex = 0;
    this.__serverGroupChangeHandler();
  }

  /** The recent servers are still there. */
  private __onGetIOErrorHandler(): void {
    const text = getLanguage(LoadingConst.GET_ERROR);
    LoadingAlert.show(text, '', LoadingAlert.YES, () => void this.askAll());
  }
}
