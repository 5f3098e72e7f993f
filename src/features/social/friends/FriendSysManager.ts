import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { gate, passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { ChatVO } from '#core/player/ChatVO';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { ComputeFormula } from '#scene/formulas/ComputeFormula';
import { FriendSysMsgProxy } from './FriendSysMsgProxy.ts';
import { FriendSysVo } from './FriendSysVo.ts';
import { FriendKind, type FriendList, FriendOp, PAGE, type PrivateTalk } from './protocol.ts';

const FULL = 'friend_sys_14';
/** For whoever has no rebirth ahead that would make room. */
const FULL_FOR_EVER = 'friend_sys_17';

/** A player as any screen knows him. */
type Known = Pick<FriendSysVo, 'uid'> & Partial<FriendSysVo>;

/** The player's friends, those who may become some, and what is said in private. */
export class FriendSysManager {
  /** The pages that have come so far. Whoever spoke last stands first. */
  friendList: FriendSysVo[] = [];
  /** All of them. */
  friendNum = 0;
  friendRecommendList: FriendSysVo[] = [];
  friendStrangeList: FriendSysVo[] = [];
  /** The talk that is open, and with whom. */
  chatInfo: ChatVO[] = [];
  chaterUid: number | string = 0;
  /** What was typed and not sent when a talk closed, by partners. */
  readonly drafts: Record<string, string> = {};
  /** The player has asked for other suggestions, and reads it when there are none. */
  isMsg = false;
  private partner: Known | null = null;
  /** Also of those whose page has not come. */
  private friendUids = new Set<string>();

  init(): void {
    const begin = () => FriendSysMsgProxy.sendFriendListReq(FriendOp.BEGIN);
    begin();
    // Meanwhile somebody may have written.
    DispatcherManager.addListener(KsEvent.GAME_RECONNECTION, begin, this);
    DispatcherManager.addListener(GEvent.FRIEND_CHAT_LOOK, this.__lookHandler, this);
  }

  /** Whom the player doesn't want to hear, here and in the chat. */
  get shieldInfo(): Record<string, unknown> {
    return App.chat.blacklist;
  }

  isShield(uid: number | string): boolean {
    return !!this.shieldInfo[uid];
  }

  isFriend(uid: number | string): boolean {
    return this.friendUids.has(String(uid));
  }

  /** Whether there is no room for another friend. */
  isMax(showTip = true): boolean {
    const isFull = this.friendNum >= ComputeFormula.getFriendLimitNum();
    if (isFull && showTip)
      msgTip(Language.getString(App.player.revolveLifeInfo.isMax ? FULL_FOR_EVER : FULL));
    return isFull;
  }

  /** Whether one of these has said something new that the player wants to hear. */
  hasUnread(...lists: readonly FriendSysVo[][]): boolean {
    const all = lists.length ? lists : [this.friendList, this.friendStrangeList];
    return all.flat().some(({ unread, uid }) => unread && !this.isShield(uid));
  }

  /** Opens the private talk with somebody. */
  talkTo(player: Known): void {
    const { FRIEND_CHAT_VIP } = StaticData;
    if (!passes(gate(() => standing.vip() >= FRIEND_CHAT_VIP, 'friend_sys_9', FRIEND_CHAT_VIP))) return;
    this.chatInfo = [];
    this.chaterUid = player.uid;
    this.partner = player;
    FriendSysMsgProxy.sendFriendListReq(FriendOp.TALK, player.uid);
    App.ui.popupByName(null, 'FriendChatView', player);
  }

  // What the server tells

  /** Takes a list, and answers the event that tells of it. */
  takeList({ kind, list, page = 1, number, uids }: FriendList): string {
    const people = list.map((one) => Object.assign(new FriendSysVo(), one));
    if (kind === FriendKind.STRANGER) {
      this.friendStrangeList = people;
      return GEvent.FRIEND_STRANGE_LIST_UPDATE;
    }
    if (kind === FriendKind.SUGGESTED) {
      // Whoever saw none before has read so at the tap.
      if (this.isMsg && !people.length && this.friendRecommendList.length)
        msgTip(Language.getString('friend_sys_10'));
      this.isMsg = false;
      this.friendRecommendList = people;
      return GEvent.FRIEND_RECOMMEND_LIST_UPDATE;
    }
    // A page that was asked for twice comes twice, and counts once.
    this.friendList = [...this.friendList.slice(0, PAGE * (page - 1)), ...people];
    this.friendNum = number ?? this.friendNum;
    if (uids) this.friendUids = new Set(uids.map(String));
    return GEvent.FRIEND_LIST_UPDATE;
  }

  /** Takes a talk if it is still the one that is open. */
  takeTalk({ uid, player, list = [] }: PrivateTalk): boolean {
    if (String(uid) !== String(this.chaterUid)) return false;
    // He may have another name by now.
    if (this.partner) Object.assign(this.partner, player);
    this.chatInfo = list.map((line) => Object.assign(new ChatVO(), line));
    return true;
  }

  private __lookHandler({ uid }: Known): void {
    for (const one of [...this.friendList, ...this.friendStrangeList])
      if (String(one.uid) === String(uid)) one.unread = 0;
  }
}
