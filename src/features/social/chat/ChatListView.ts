import { App } from '#core/App';
import { type ChatTab, tabOf } from '#core/chat/channels';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { ChatVO } from '#core/player/ChatVO';
import { GEvent } from '#core/tables/GEvent';
import { later } from '#core/time/later';
import { ArrayCollection, Events, type List, type Scroller } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** Milliseconds after which a new line has its place. */
const SETTLE = 50;
/** Whoever has scrolled up further than this reads in peace. */
const NEAR_END = 200;

/** The lines of one tab of the chat, the newest at the end. */
export class ChatListView extends BaseUI {
  declare chatScroller: Scroller;
  declare chatList: List;
  protected readonly tab: ChatTab = 'chatList';
  /** New lines come into sight only while the end is near; else always. */
  protected readonly follows: boolean = true;
  private readonly lines = new ArrayCollection<ChatVO>();

  override initView(): void {
    this.chatList.dataProvider = this.lines;
  }

  override initEvent(): void {
    this.addEventListener(Events.ADDED_TO_STAGE, this.refreshAll, this);
    this.listen(GEvent.CHAT_UPDATE, this.addOneChatVo);
    this.listen(GEvent.CHAT_FILTER_CHANGE, this.refreshAll);
  }

  /** Shows what there is now, and all of it counts as seen. */
  refreshAll(): void {
    if (this.stage) this.refresh(App.chat[this.tab]);
  }

  refresh(lines: readonly ChatVO[]): void {
    const shown = App.chat.filterList(lines);
    App.chat.markSeen(shown);
    this.lines.replaceAll(shown);
    later(this, SETTLE, () => this.scrollV(true));
  }

  /** A new line, if it belongs here. Where there is no room for it, the oldest one goes. */
  addOneChatVo(line: ChatVO): void {
    if (tabOf(line.op) !== this.tab || !this.stage) return;
    const { scrollV, maxScrollV } = this.chatScroller;
    // Whoever sees the end sees what comes there, however much comes at once.
    const isAtEnd = scrollV >= maxScrollV - 1;
    const isFull = this.lines.length >= App.chat.mostLines(line.op);
    if (isFull) this.lines.removeItemAt(0);
    if (isAtEnd || !isFull) later(this, SETTLE, () => this.scrollV(isAtEnd));
    if (App.chat.checkIsInstall(line)) return;
    App.chat.markSeen([line]);
    this.lines.addItem(line);
  }

  /** Goes to the end, except for game masters. */
  scrollV(isForced = false): void {
    const { chatScroller: scroller } = this;
    if (!this.stage) return;
    this.stage.layoutNow();
    const isNear = scroller.scrollV >= scroller.maxScrollV - NEAR_END;
    if (!App.playerVo.isGM && (isForced || !this.follows || isNear)) scroller.scrollV = scroller.maxScrollV;
    if (this.follows) DispatcherManager.dispatch(GEvent.READ_CHAT_MSG);
  }
}
