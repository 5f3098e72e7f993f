import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { request } from '#core/net/request';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import type { FriendList, PrivateTalk } from './protocol.ts';

const { FriendSysMsgProxy: In } = Incoming;

declare module '#core/net/bodies' {
  interface Bodies {
    [In.friendListUpdate]: FriendList;
    [In.friendChatUpdate]: PrivateTalk;
  }
}

/** What comes of friends, suggestions, strangers and private talks, and the one request for all of it. */
export class FriendSysMsgProxy extends MessageProxy {
  /** The last page of the friend list that has come. */
  static friendPage = 0;

  /** Does one of `FriendOp`, with what that needs in its place. */
  static readonly sendFriendListReq = request<
    [op: number, first?: number | string | null, second?: number | null, third?: number | string]
  >(Outgoing.FriendSysMsgProxy.sendFriendListReq);

  protected override addEvent(): void {
    this.hear(In.friendListUpdate, this.__listHandler);
    this.hear(In.friendChatUpdate, this.__talkHandler);
  }

  private __listHandler(list: FriendList): void {
    if (list.page) FriendSysMsgProxy.friendPage = list.page;
    DispatcherManager.dispatch(App.friendSys.takeList(list));
  }

  /** With lines it is the talk as it stands; without them somebody has just said something. */
  private __talkHandler(talk: PrivateTalk): void {
    if (!talk.list) DispatcherManager.dispatch(GEvent.FRIEND_CHAT_REDPOINT_UPDATE, talk.uid);
    else if (App.friendSys.takeTalk(talk)) DispatcherManager.dispatch(GEvent.FRIEND_CHAT_UPDATE);
  }
}
