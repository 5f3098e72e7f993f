import { company } from '#core/chat/sample/people';
import { replyTo, words } from '#core/chat/sample/words';
import { isBlocked } from '#core/chat/world';
import { seededRandom } from '#core/seededRandom';
import { StaticData } from '#core/tables/StaticData';
import { role } from '#server/core/records';
import { inTongueOf } from '#server/core/tongue';
import type { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import { friendBook, hear } from './book.ts';

/** Milliseconds until somebody answers. */
const THINKS = 2500;
const VISIT_EVERY = 90_000;
/** The line that is answered, and what was said before it. */
const RECENT = 2;

/** Places among the made-up people of a realm: one who is kind, and one who is not. */
const KIND = 11;
const RUDE = 7;
/** Who writes to a new player by himself, one after the other. */
const VISITS = [
  [KIND, 'We met at the ford. Friends?'],
  [RUDE, words.rude[0]],
  [RUDE, words.rude[1]],
] as const;

function sayLater(player: Player, uid: number, kind: keyof typeof words, wait = THINKS): void {
  player.game.clock.after(wait, () => {
    if (isBlocked(player, uid)) return;
    // Nobody says the same thing again and again.
    const last = (friendBook(player).talks[uid]?.lines ?? []).slice(-RECENT).map(({ text }) => text);
    const fresh = words[kind].map((text) => inTongueOf(player, text)).filter((text) => !last.includes(text));
    const rolls = seededRandom(player.game.clock.second() + uid);
    hear(player, uid, uid, fresh[rolls.index(fresh.length)]);
  });
}

/** The others, as many as are asked for. */
export const friendly = ({ realm }: Player, count: number): number[] =>
  company(realm)
    .filter((_, place) => place !== KIND && place !== RUDE)
    .slice(0, count)
    .map(({ id }) => id);

const isRude = ({ realm }: Player, uid: number) => company(realm)[RUDE].id === uid;

/** A made-up player answers a line. */
export function answer(player: Player, uid: number, said: string): void {
  sayLater(player, uid, isRude(player, uid) ? 'rude' : replyTo(said));
}

/** He is glad of a new friend, each after the one before. */
export function greet(player: Player, uid: number, place: number): void {
  sayLater(player, uid, isRude(player, uid) ? 'rude' : 'greeting', THINKS * (place + 1));
}

/** Those who come by themselves do so once the player can answer them. */
export function beginVisits(game: GameServer): void {
  game.clock.every(VISIT_EVERY, () => {
    for (const player of game.players.online())
      if (role.seen(player).chapter >= StaticData.FRIEND_CH) visit(player);
  });
}

function visit(player: Player): void {
  const next = VISITS[friendBook.seen(player).visits];
  if (!next) return;
  const own = friendBook(player);
  own.visits++;
  const [place, text] = next;
  const { id } = company(player.realm)[place];
  if (!isBlocked(player, id) && !own.friends.includes(id)) hear(player, id, id, inTongueOf(player, text));
}
