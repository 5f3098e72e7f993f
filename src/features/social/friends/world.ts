/*
 * Keeps the friend lists, suggestions, blocks and talks of players on the server. A request
 * carries an operation number, ANSWERS picks the handler for it, and the handler changes the
 * player's friend book and then sends the changed lists back. The functions here share that book:
 * its friends, strangers, talks and suggested people. Somebody in the lists may be a real player,
 * found in game.players, or a sample person without a Player, for whom greet and answer stand in.
 * The world hooks at the end also fill the book for players who start far along.
 */
import { company } from '#core/chat/sample/people';
import { words } from '#core/chat/sample/words';
import { block, isBlocked, unblock } from '#core/chat/world';
import { seededRandom } from '#core/seededRandom';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { journey } from '#server/core/journey';
import { role } from '#server/core/records';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { pace } from '#server/pace';
import { BadRequest, text, whole } from '#server/values';
import { FriendKind, FriendOp, LONGEST_LINE } from './protocol.ts';
import {
  forget,
  friendBook,
  hear,
  knock,
  limitOf,
  personOf,
  tellFriends,
  tellList,
  tellStrangers,
  tellTalk,
} from './sample/book.ts';
import { answer, beginVisits, friendly, greet } from './sample/visitors.ts';

/** Suggestions at a time. */
const SUGGESTED = 6;
/** Of many new friends only the first ones say hello. */
const GREETERS = 2;
/** Ids in one request, as text. */
const LONGEST_LIST = 1000;
/** The friends of players at the end of the road. */
const MOST_FRIENDS = 16;

/**
 * Asked with the player and the clock's time; a refusal makes say throw. The pace for adding below
 * is asked once for each new friend, not once for each request.
 */
const maySpeak = pace<Player>(10, 30_000);
const mayAdd = pace<Player>(60, 60_000);

/**
 * The three values that follow the operation, still unchecked. Each handler has to pass what it
 * uses through whole, text or idsOf.
 */
type Answer = (player: Player, first: unknown, second: unknown, third: unknown) => void;

/**
 * Where the values stand depends on the operation: ADD, SUGGEST and BLOCK read their ids from the
 * third value and ignore the first two, while REMOVE, SAY, SWITCH_BLOCK and TALK take one id from
 * the first.
 */
const ANSWERS: Record<number, Answer> = {
  [FriendOp.ADD]: (player, _1, _2, uids) => add(player, idsOf(uids)),
  [FriendOp.PAGE]: (player, page, size) => tellFriends(player, whole(page, 1), whole(size, 1, 50)),
  [FriendOp.SUGGEST]: (player, _1, _2, uids) => suggest(player, idsOf(uids)),
  [FriendOp.REMOVE]: (player, uid) => {
    forget(player, whole(Number(uid), 1));
    tellFriends(player);
  },
  [FriendOp.BLOCK]: (player, _1, _2, uids) => {
    for (const uid of idsOf(uids)) {
      // A full list ends the loop, since the ids after it would not fit either. Those blocked
      // before it stay blocked, and the lists are sent in either case.
      if (!blockMore(player, uid)) break;
      forget(player, uid);
    }
    tellStrangers(player);
    tellFriends(player);
  },
  [FriendOp.SAY]: (player, uid, _, typed) => say(player, whole(Number(uid), 1), text(typed, LONGEST_LINE)),
  [FriendOp.SWITCH_BLOCK]: (player, sent) => {
    const uid = whole(Number(sent), 1);
    if (isBlocked(player, uid)) unblock(player, uid);
    else blockMore(player, uid);
  },
  [FriendOp.TALK]: (player, sent) => {
    const uid = whole(Number(sent), 1);
    const talk = friendBook(player).talks[uid];
    // The mark has to go before tellTalk, so that the book already counts the talk as read when it
    // is told. An id without a talk has nothing to mark.
    if (talk) talk.unread = false;
    tellTalk(player, uid);
  },
  [FriendOp.BEGIN]: (player) => {
    tellFriends(player);
    tellStrangers(player);
    suggest(player);
  },
};

export default defineWorld({
  requests: {
    [Outgoing.FriendSysMsgProxy.sendFriendListReq]: (player, op, ...values) => {
      // An operation that has no entry finds undefined here and is refused before a handler runs.
      const known = ANSWERS[whole(op)];
      if (!known) throw new BadRequest('friends can do no such thing');
      known(player, values[0], values[1], values[2]);
    },
  },

  /** Those who know him see it in their lists. */
  newFace: ({ id, game, realm }) => {
    // Goes through the players online in the same realm and sends each just the list that holds
    // the changed face, or both if both do.
    for (const one of game.players.online(realm.id)) {
      const { friends, strangers } = friendBook.seen(one);
      if (friends.includes(id)) tellFriends(one);
      if (strangers.includes(id)) tellStrangers(one);
    }
  },

  setup: beginVisits,

  /** Whoever has come far knows people, and some of them have written. */
  grown: (player) => {
    if (role(player).chapter < StaticData.FRIEND_CH) return;
    // Grows from 2 friends to MOST_FRIENDS with the journey: at 0.5 it is 2 + round(14 × 0.5) = 9.
    meet(player, 2 + Math.round((MOST_FRIENDS - 2) * journey(player)));
  },

  /** `friends:24` */
  starts: { friends: (player, count) => meet(player, whole(Number(count), 0, limitOf(player))) },
});

/** Ids as text, or a single one. */
function idsOf(value: unknown): number[] {
  // A lone number becomes text first, so 12 and "12" both give [12]. Missing values give an empty
  // list, and "12,,7" gives [12, 7]: the empty piece is dropped before Number would turn it into
  // 0, which is below the least id of 1.
  const ids = typeof value === 'number' ? String(value) : text(value ?? '', LONGEST_LIST);
  return ids
    .split(',')
    .filter(Boolean)
    .map((id) => whole(Number(id), 1));
}

// Friends

function add(player: Player, uids: readonly number[]): void {
  // Ids are taken in order until the list is full; what was added up to then stays, and the player
  // is told of it after the loop.
  const own = friendBook(player);
  const added: string[] = [];
  for (const uid of uids) {
    const person = personOf(player, uid);
    // Skipped ids come before the question of pace and the limit, so unknown people, the player
    // himself and friends he already has cost nothing. This also covers an id named twice, as the
    // first round has put it among the friends.
    if (!person || uid === player.id || own.friends.includes(uid)) continue;
    if (!mayAdd(player, player.game.clock.now())) throw new BadRequest('nobody makes friends that fast');
    if (own.friends.length >= limitOf(player)) {
      player.notice('friend_sys_14');
      break;
    }
    // Somebody is either a friend or a stranger, so he leaves the one list as he enters the other.
    // New friends go to the front.
    own.strangers = own.strangers.filter((one) => one !== uid);
    own.friends.unshift(uid);
    // He was only waiting for that.
    if (!own.talks[uid]?.lines.length) delete own.talks[uid];
    if (isBlocked(player, uid)) unblock(player, uid);
    added.push(person.name ?? '');
    // The place counts from 0 among those added by this request, not among those asked for: if the
    // first of three ids is skipped, the second has place 0.
    meetBack(player, uid, added.length - 1);
  }
  tellFriends(player);
  tellStrangers(player);
  if (!added.length) return;
  if (added.length === 1) player.notice('friend_added', added[0]);
  else player.notice('friend_added_all', added.length);
  // What is left of the last suggestions is shown again without the new friends. New ones are
  // drawn when none are left.
  own.suggested = own.suggested.filter((uid) => !own.friends.includes(uid));
  if (own.suggested.length) tellList(player, FriendKind.SUGGESTED, own.suggested);
  else suggest(player);
}

/** The other side hears of it. */
function meetBack(player: Player, uid: number, place: number): void {
  // Without a Player it is a sample person, who says hello if his place is below GREETERS, that is
  // 0 or 1. A real player gets a knock instead, unless he has the newcomer as a friend already or
  // has blocked him.
  const other = player.game.players.get(uid);
  if (!other) {
    if (place < GREETERS) greet(player, uid, place);
  } else if (!friendBook(other).friends.includes(player.id) && !isBlocked(other, player.id)) {
    if (knock(other, player.id)) other.notice('friend_came', player.name);
  }
}

/** Others than those named, as long as there are any, of about the player's level. */
function suggest(player: Player, except: readonly number[] = []): void {
  // Candidates are online players of the realm and its sample company, without the player, his
  // friends, his strangers and those he blocked. The twelve nearest in grade are kept, and up to
  // six of them are drawn.
  const own = friendBook(player);
  const known = new Set([player.id, ...own.friends, ...own.strangers]);
  const { grade } = role(player);
  // Somebody who can't be found counts as grade 0, so he is sorted by the player's own grade.
  const distance = (uid: number) => Math.abs((personOf(player, uid)?.grade ?? 0) - grade);
  const people = [...player.game.players.online(player.realm.id), ...company(player.realm)]
    .map(({ id }) => id)
    .filter((uid) => !known.has(uid) && !isBlocked(player, uid));
  const others = people.filter((uid) => !except.includes(uid));
  // The seed is the clock's second plus the player's id, so asking again within one second rolls
  // the same numbers.
  const rolls = seededRandom(player.game.clock.second() + player.id);
  // If the named ones were the last candidates, they are offered again rather than nobody. Sorting
  // in place does no harm, since both arrays were newly made by filter.
  const near = (others.length ? others : people)
    .sort((a, b) => distance(a) - distance(b))
    .slice(0, 2 * SUGGESTED);
  // Each splice takes its pick out of near, so nobody is drawn twice. The length is fixed before
  // the first draw: with 4 candidates it is min(6, 4) = 4, although near shrinks meanwhile.
  own.suggested = Array.from({ length: Math.min(SUGGESTED, near.length) }, () =>
    near.splice(rolls.index(near.length), 1),
  ).flat();
  tellList(player, FriendKind.SUGGESTED, own.suggested);
}

/** Blocks somebody, unless the list of the blocked is full. */
function blockMore(player: Player, uid: number): boolean {
  // Whether it worked is read from the list afterwards. An id that belongs to nobody counts as
  // done too, so it neither brings the notice of a full list nor stops the loop over several ids.
  block(player, uid);
  const isDone = isBlocked(player, uid) || !personOf(player, uid);
  if (!isDone) player.notice('chat_blocked_all', MaxLevel.BLACKLIST_LIMIT);
  return isDone;
}

// Talks

function say(player: Player, uid: number, said: string): void {
  const { players, clock } = player.game;
  // The pace is asked before the line is looked at, so blank lines have to keep to it as well.
  if (!maySpeak(player, clock.now())) throw new BadRequest('nobody types that fast');
  const person = personOf(player, uid);
  const partner = players.get(uid);
  if (!said.trim() || uid === player.id) return;
  // The first reason that fits is the one the player hears, and nothing is written down then.
  // Being silenced comes before the state of the other side.
  if (role(player).isforb) player.notice('chat_silenced');
  else if (!person) player.notice('friend_gone');
  else if (isBlocked(player, uid)) player.notice('friend_blocked');
  else if (partner && isBlocked(partner, player.id)) player.notice('friend_deaf', person.name ?? '');
  else {
    // The arguments are whose book it is, whom the talk is with, and who spoke. Both sides keep
    // their own copy under the other's id, with the same speaker. A sample person has no book, so
    // answer replies for him.
    hear(player, uid, player.id, said);
    if (partner) hear(partner, player.id, player.id, said);
    else answer(player, uid, said);
  }
}

/** Makes friends of so many, of whom the first has written. */
function meet(player: Player, count: number): void {
  // The count is a total, not an addition: the friends he had are forgotten before the new ones
  // are set.
  const own = friendBook(player);
  for (const uid of own.friends) forget(player, uid);
  own.friends = friendly(player, count);
  const [first] = own.friends;
  // With a count of 0 there is no first friend, and nobody writes.
  if (first) hear(player, first, first, words.greeting[1]);
}
