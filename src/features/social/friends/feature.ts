/*
 * Declares what the friends feature adds to the app: a service, its message proxy, a frame with
 * three tabs and a chat popup. The views sit behind import() and load when they are asked for,
 * while the manager, the proxy and the registered parts load with this module. The tabs of friends
 * and strangers carry a dot that asks friendSys about unread lines.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import type { DotRule } from '#widgets/base/dots';
import { FriendSysManager } from './FriendSysManager.ts';
import { FriendSysMsgProxy } from './FriendSysMsgProxy.ts';
import type { FriendSysVo } from './FriendSysVo.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    friendSys: FriendSysManager;
  }
}

/** Lit while one of them has said something that the player has not read. */
const unread = (people: () => FriendSysVo[]): DotRule => ({
  // people() is called on each run, so the rule sees the list of that moment, and App.friendSys
  // isn't touched while this module loads.
  rule: () => App.friendSys.hasUnread(people()),
  events: [
    GEvent.FRIEND_LIST_UPDATE,
    GEvent.FRIEND_STRANGE_LIST_UPDATE,
    GEvent.FRIEND_CHAT_LOOK,
    GEvent.CHAT_FILTER_CHANGE,
  ],
});

export default defineFeature({
  services: { friendSys: FriendSysManager },
  proxies: [FriendSysMsgProxy],
  frames: { FriendFrame: () => import('./FriendFrame.ts') },
  popups: { FriendChatView: () => import('./FriendChatView.ts') },
  tabs: {
    FriendFrame: [
      {
        id: 'FriendListView',
        label: 'friend_friends',
        view: () => import('./FriendListView.ts'),
        dot: unread(() => App.friendSys.friendList),
      },
      {
        id: 'FriendRecommendView',
        label: 'friend_suggested',
        view: () => import('./FriendRecommendView.ts'),
      },
      {
        id: 'FriendstrangeView',
        label: 'friend_strangers',
        view: () => import('./FriendstrangeView.ts'),
        dot: unread(() => App.friendSys.friendStrangeList),
      },
    ],
  },
});
