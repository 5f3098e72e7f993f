/*
 * Asks the server to make friends of some players, unless the friend list is full already. How
 * many of them still fit isn't counted here.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import type { Owner } from '#core/time/later';
import { FriendSysMsgProxy } from './FriendSysMsgProxy.ts';
import type { FriendSysVo } from './FriendSysVo.ts';
import { FriendOp } from './protocol.ts';

/**
 * The ids 3, 8 and 5 give '3,8,5'. Nobody gives an empty string, which callers test for.
 */
export const uidsOf = (people: readonly Pick<FriendSysVo, 'uid'>[]): string =>
  people.map(({ uid }) => uid).join(',');

/** Makes friends of people, as far as there is room. */
export function befriend(owner: Owner, people: readonly FriendSysVo[]): void {
  if (App.friendSys.isMax()) return;
  const add = () => FriendSysMsgProxy.sendFriendListReq(FriendOp.ADD, null, null, uidsOf(people));
  sendOnce(owner, add, GEvent.FRIEND_LIST_UPDATE);
}
