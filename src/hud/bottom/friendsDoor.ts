import { isFrameOpen } from '#core/gates/frameCheck';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { UNREAD } from '#widgets/base/dots';
import { type Door, toScreen } from '../base/doors.ts';

const FRIENDS = 'FriendFrame';

/** Whether somebody has written in private, and the player has not looked yet. */
const friends = neighbour('friendSys', { hasUnread: (): boolean => false });

/** The way to the player's friends: beside the chat, and among all people that he knows. */
export const friendsDoor = {
  label: 'bar_friends',
  art: 'bar_json.three_friends_png',
  ...toScreen(FRIENDS),
  dot: () => isFrameOpen(FRIENDS) && friends.hasUnread(),
  sign: UNREAD,
  events: [
    GEvent.FRIEND_CHAT_REDPOINT_UPDATE,
    GEvent.FRIEND_CHAT_UPDATE,
    GEvent.FRIEND_LIST_UPDATE,
    GEvent.FRIEND_STRANGE_LIST_UPDATE,
    GEvent.CHAT_FILTER_CHANGE,
  ],
} satisfies Door;
