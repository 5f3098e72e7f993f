import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { Channel } from '#core/chat/channels';
import { emoticonCode, emoticonSize, panelPicture } from '#core/chat/emoticons';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { gate, passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { Events } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import type { ImageIcon } from '../base/ImageIcon.ts';

/** The tabs of the chat screen, or `true` and `false` in panels with one channel. */
export interface Sender {
  selectedBtn?: unknown;
  taleBtn?: unknown;
  localBtn?: unknown;
  familyBtn?: unknown;
  marryBtn?: unknown;
  apprenticeBtn?: unknown;
  sectBtn?: unknown;
  /** The panel talks to one friend: it sends the code itself, which comes with `CHAT_SEND_EMOTICON`. */
  friendChat?: boolean;
}

export interface Emoticon extends Sender {
  /** Its number in the set. */
  index: number;
  /** The set, one of `EmoticonSet`. */
  selectedIndex: number;
  needVipGrade?: number;
  isCelebrity?: boolean;
}

const celebrities = neighbour('celebrity', { isCelebrity: false as boolean });

/** An emoticon of a panel. A tap says it on the channel that the panel shows. */
export class EmoticonItemView extends BaseItemRenderer<Emoticon> {
  declare iconView: ImageIcon;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__clickHandler, this);
  }

  protected override draw(data: Emoticon): void {
    this.width = this.height = emoticonSize(data.selectedIndex);
    this.iconView.source = panelPicture(data.selectedIndex, data.index);
  }

  private __clickHandler(): void {
    const { data } = this;
    if (!data) return;
    const { needVipGrade: vip = 0, isCelebrity = false, friendChat = false } = data;
    const isAllowed = passes(
      gate(() => standing.vip() >= vip, '202', vip),
      gate(() => !isCelebrity || celebrities.isCelebrity, 'chat_celebrities'),
    );
    const code = emoticonCode(data.selectedIndex, data.index);
    if (!isAllowed) return;
    App.chat.emoticonInput.submit(code, () => {
      if (!friendChat) ChatMsgProxy.sendChatMsg(channelOf(data), code);
      DispatcherManager.dispatch(GEvent.CHAT_SEND_EMOTICON, code);
    });
  }
}

function channelOf({ selectedBtn, localBtn, familyBtn, marryBtn, apprenticeBtn, sectBtn }: Sender): number {
  const tabs = [
    [localBtn, Channel.LOCAL],
    [familyBtn, Channel.FAMILY],
    [marryBtn, Channel.MARRIAGE],
    [apprenticeBtn, Channel.APPRENTICE],
    [sectBtn, Channel.SECT],
  ] as const;
  return tabs.find(([button]) => button && button === selectedBtn)?.[1] ?? Channel.WORLD;
}
