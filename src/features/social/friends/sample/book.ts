import { speaker, speakerOf, townsfolk } from '#core/chat/sample/people';
import { Incoming } from '#core/tables/messages';
import { getFriendLimitNum } from '#scene/formulas/growth';
import { rebirth, turnup } from '#server/core/records';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { FriendSysVo } from '../FriendSysVo.ts';
import { FriendKind, type FriendList, PAGE, type PrivateTalk } from '../protocol.ts';

const { FriendSysMsgProxy: Tell } = Incoming;

interface Words {
  from: number;
  text: string;
  time: number;
}

interface Talk {
  lines: Words[];
  /** The partner has spoken last, and the player has not looked. */
  unread: boolean;
}

const MOST_STRANGERS = 20;
const MOST_LINES = 40;

/** Whom a player knows, whoever spoke last first, and what was said with each of them. */
export const friendBook = slice('friends', () => ({
  friends: [] as number[],
  strangers: [] as number[],
  suggested: [] as number[],
  talks: {} as Record<number, Talk>,
  /** How many of those who come by themselves were here. */
  visits: 0,
}));

export const limitOf = (player: Player) => getFriendLimitNum(rebirth(player)[1]);

/** Somebody as his card shows him. Nobody once the role is gone. */
export function personOf(player: Player, uid: number): Partial<FriendSysVo> | undefined {
  const played = player.game.players.get(uid);
  if (played) return { ...speaker(played), rgrade: turnup(played)[1] };
  const madeUp = townsfolk(player.realm).find(({ id }) => id === uid);
  return madeUp && speakerOf(madeUp);
}

// Telling

export function tellFriends(player: Player, page = 1, size = PAGE): void {
  const own = friendBook(player);
  // Whose role is gone is nobody's friend.
  own.friends = own.friends.filter((uid) => personOf(player, uid));
  const uids = own.friends;
  const first = (page - 1) * size;
  tellList(player, FriendKind.FRIEND, uids.slice(first, first + size), {
    page,
    number: uids.length,
    ...(page === 1 && { uids }),
  });
}

export function tellStrangers(player: Player): void {
  tellList(player, FriendKind.STRANGER, friendBook(player).strangers);
}

export function tellList(
  player: Player,
  kind: FriendKind,
  uids: readonly number[],
  more?: Omit<FriendList, 'kind' | 'list'>,
): void {
  const { talks } = friendBook(player);
  const list = uids.flatMap((uid) => {
    const person = personOf(player, uid);
    return person ? { ...person, unread: Number(talks[uid]?.unread ?? false) } : [];
  });
  player.send(Tell.friendListUpdate, { kind, list, ...more });
}

/** The talk with somebody, under the names of today. */
export function tellTalk(player: Player, uid: number): void {
  const other = personOf(player, uid);
  const own = personOf(player, player.id);
  const lines = friendBook(player).talks[uid]?.lines ?? [];
  const list = lines.map(({ from, text, time }) => ({
    ...(from === player.id ? own : (other ?? { uid })),
    text,
    rtime: time,
  }));
  player.send(Tell.friendChatUpdate, { uid, list, player: other } satisfies PrivateTalk);
}

// Changing

/** Removes somebody who leaves a list. */
export function forget(player: Player, uid: number): void {
  const own = friendBook(player);
  own.friends = own.friends.filter((one) => one !== uid);
  own.strangers = own.strangers.filter((one) => one !== uid);
  delete own.talks[uid];
}

/** Puts somebody at the top of his list. Whoever is no friend is a stranger. */
export function lift(player: Player, uid: number): void {
  const own = friendBook(player);
  const isFriend = own.friends.includes(uid);
  const list = isFriend ? 'friends' : 'strangers';
  own[list] = [uid, ...own[list].filter((one) => one !== uid)];
  for (const last of own.strangers.splice(MOST_STRANGERS)) delete own.talks[last];
  if (isFriend) tellFriends(player);
  else tellStrangers(player);
}

/** Somebody has made friends with the player, who has yet to look at him. Answers whether he is new at the gate. */
export function knock(player: Player, uid: number): boolean {
  const { talks, strangers } = friendBook(player);
  const isNew = !strangers.includes(uid);
  if (isNew) talks[uid] = { lines: talks[uid]?.lines ?? [], unread: true };
  lift(player, uid);
  return isNew;
}

/** Writes a line of a talk into a player's book, and shows it to him. */
export function hear(player: Player, partner: number, from: number, text: string): void {
  const own = friendBook(player);
  own.talks[partner] ??= { lines: [], unread: false };
  const talk = own.talks[partner];
  talk.lines.push({ from, text, time: player.game.clock.second() });
  talk.lines.splice(0, talk.lines.length - MOST_LINES);
  const isNews = from === partner && !talk.unread;
  if (from === partner) talk.unread = true;
  const isOnTop = [own.friends[0], own.strangers[0]].includes(partner);
  if (isNews || !isOnTop) lift(player, partner);
  if (from === partner) player.send(Tell.friendChatUpdate, { uid: partner } satisfies PrivateTalk);
  else tellTalk(player, partner);
}
