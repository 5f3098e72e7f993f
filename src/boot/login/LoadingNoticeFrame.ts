/*
 * Fetches the notices of one server and lists them in a window, with the first one opened. show()
 * puts the window on its layer and sends the request, and the reply refills one collection that
 * the list stays bound to. Choosing a row changes only the selection, and refreshing the
 * collection makes the rows follow it.
 */
import { ArrayCollection, type Button, Events, engineLog, type Label, type List } from '#engine';
import { LoadingBaseUI } from '../base/LoadingBaseUI.ts';
import { LoadingLayer } from '../LoadingLayer.ts';
import { LoadingManager } from './LoadingManager.ts';
import { noticeLook } from './LoadingNoticeFrame.look.tsx';
import { LoadRequest } from './LoadRequest.ts';
import { LoginNoticeitem, type NoticeRecord } from './LoginNoticeitem.tsx';
import { readReply } from './replies.ts';
import { getNoticeInfoUrl } from './urls.ts';

/** What the house has to say about the chosen server. */
export class LoadingNoticeFrame extends LoadingBaseUI {
  declare noticeList: List;
  declare emptyTxt: Label;
  declare closeBtn: Button;

  private readonly notices = new ArrayCollection<NoticeRecord>();
  private readonly manager = LoadingManager.instance;

  constructor() {
    super('LoadingNoticeFrame');
    this.skinName = noticeLook();
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.noticeList.itemRenderer = LoginNoticeitem;
    this.noticeList.dataProvider = this.notices;
  }

  override initEvent(): void {
    this.closeBtn.addEventListener(Events.TOUCH_TAP, this.hide, this);
    this.noticeList.addEventListener(Events.CHANGE, this.__changeHandler, this);
  }

  /** Asks anew each time. */
  show(): void {
    // A window that is already open keeps its place and just asks again.
    if (!this.parent) LoadingLayer.instance.addToLayer(this, 1);
    this.loadNoticeInfoRequest();
  }

  hide(): void {
    this.removeFromParent();
  }

  loadNoticeInfoRequest(): void {
    const { serverData, loginData, openId } = this.manager;
    // Before a server is chosen, the first of the offered ones stands in. With neither, nothing is
    // sent and the list stays as it is.
    const server = serverData ?? loginData?.s?.[0];
    if (!server) return;
    const url = getNoticeInfoUrl(server.ip, server.svridx, server.p, openId);
    LoadRequest.send(url, this.__onGetNoticeCompleteHander, this);
  }

  __onGetNoticeCompleteHander(text: string | undefined): void {
    // The reply may come after the window was disposed, when its collection is gone too.
    if (this.destory) return;
    const list = readReply<{ list?: NoticeRecord[] }>(text)?.list;
    if (!Array.isArray(list)) {
      engineLog.warn('请求公告信息异常:', text);
      return;
    }
    // The mapping makes a new array of new records, so sorting leaves the reply itself untouched.
    this.notices.replaceAll(
      list.map((notice) => ({ ...notice, len: list.length })).sort(this.loginNoticeSort),
    );
    this.noticeList.selectedIndex = 0;
    this.emptyTxt.visible = !list.length;
  }

  /**
   * Lower numbers come first and a missing one counts as 0: 3, none, 1 becomes none, 1, 3. Equal
   * ones keep the order of the reply.
   */
  loginNoticeSort({ sort: a = 0 }: NoticeRecord, { sort: b = 0 }: NoticeRecord): number {
    return a - b;
  }

  override dispose(): void {
    this.notices.dispose();
    super.dispose();
  }

  /** Each row draws itself for the new choice. */
  private __changeHandler(): void {
    this.notices.refresh();
  }
}
