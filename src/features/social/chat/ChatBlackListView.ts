/*
 * Lists the names of blocked players and how much of the limit is used. The list is bound to one
 * collection, and each change of the chat filter fills that collection anew from App.chat.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** Whom the player has blocked. */
export class ChatBlackListView extends PopUI {
  declare countLab: Label;
  declare nameList: List;
  private readonly names = new ArrayCollection<string>();

  override initView(): void {
    this.nameList.dataProvider = this.names;
  }

  override initEvent(): void {
    this.listen(GEvent.CHAT_FILTER_CHANGE, this.initData);
  }

  override initData(): void {
    const { blacklist, blacklistNum } = App.chat;
    const { BLACKLIST_LIMIT } = MaxLevel;
    this.names.replaceAll(Object.values(blacklist));
    // Reaching the limit already counts as full: with a limit of 50, a count of 50 takes 'chat32'
    // and 49 takes 'chat31'.
    const isFull = blacklistNum >= BLACKLIST_LIMIT;
    const count = `${blacklistNum}/${BLACKLIST_LIMIT}`;
    this.countLab.textFlow = Language.getFlow(isFull ? 'chat32' : 'chat31', count);
  }
}
