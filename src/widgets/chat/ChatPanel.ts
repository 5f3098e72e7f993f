import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { Channel, tabOf } from '#core/chat/channels';
import type { ChatVO } from '#core/player/ChatVO';
import { GEvent } from '#core/tables/GEvent';
import { later } from '#core/time/later';
import { ArrayCollection, type Button, Events, type List, type Scroller, type TextInput } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import type { EmoticonPanel } from './EmoticonPanel.ts';
import { sayTyped } from './sayTyped.ts';

/** Milliseconds after which a new line has its place. */
const SETTLE = 50;

/**
 * What is said on a channel, and a line to join in, with emoticons: `<Part is="ChatPanel" fill />` for the world, or
 * with `channel={13}` for the family.
 */
export class ChatPanel extends BaseUI {
  declare chatScroller: Scroller;
  declare playList: List;
  declare sendLab: TextInput;
  declare sendBtn: Button;
  declare emoticonBtn: Button;
  declare emoticonGsprite: EmoticonPanel;

  channel: number = Channel.WORLD;
  private readonly lines = new ArrayCollection<ChatVO>();

  override initView(): void {
    this.playList.dataProvider = this.lines;
    const isFamily = this.channel === Channel.FAMILY;
    this.emoticonGsprite.joinTo(this.emoticonBtn, () => ({
      selectedBtn: true,
      taleBtn: true,
      familyBtn: isFamily,
    }));
  }

  override initEvent(): void {
    sayTyped(this, (text) => ChatMsgProxy.sendChatMsg(this.channel, text));
    this.sendLab.addEventListener(Events.FOCUS_IN, () => this.emoticonGsprite.hide());
    this.listen(GEvent.CHAT_UPDATE, this.__chatHandler);
  }

  override initData(): void {
    const tab = tabOf(this.channel);
    this.lines.replaceAll(tab ? App.chat.filterList(App.chat[tab]) : []);
    this.toEnd();
  }

  private __chatHandler(line: ChatVO): void {
    if (line.op !== this.channel) return;
    const { scrollV, maxScrollV } = this.chatScroller;
    const isFull = this.lines.length >= App.chat.mostLines(line.op);
    if (isFull) this.lines.removeItemAt(0);
    // Whoever sees the end sees what comes there.
    if (!isFull || scrollV >= maxScrollV - 1) this.toEnd();
    if (!App.chat.checkIsInstall(line)) this.lines.addItem(line);
  }

  /** Game masters read in peace. */
  private toEnd(): void {
    if (App.playerVo.isGM) return;
    later(this, SETTLE, () => {
      this.stage?.layoutNow();
      this.chatScroller.scrollV = this.chatScroller.maxScrollV;
    });
  }
}
