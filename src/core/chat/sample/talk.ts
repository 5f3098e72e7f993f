import type { MadeUpPlayer } from '#server/core/madeUpPlayers';
import { tellLine } from '#server/core/news';
import type { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { onceFor } from '../../onceFor.ts';
import type { ChatVO } from '../../player/ChatVO.ts';
import { seededRandom } from '../../seededRandom.ts';
import { Channel } from '../channels.ts';
import { hints, SAYINGS } from './news.ts';
import { company, speakerOf } from './people.ts';
import { replyTo, words } from './words.ts';

const HINT_EVERY = 300_000;
const WORD_EVERY = 45_000;
/** Milliseconds until somebody answers a player. */
const THINKS = 3000;
/** The last so many sayings aren't repeated. */
const REMEMBERED = 20;

/** Fills the chat: hints for all, and the talk of made-up players. */
export function beginTalk(game: GameServer): void {
  let next = 0;
  game.clock.everySeen(HINT_EVERY, () => {
    const hint = hints[next++ % hints.length];
    for (const realm of busyRealms(game)) tellLine(realm, hint);
  });
  game.clock.everySeen(WORD_EVERY, () => {
    for (const realm of busyRealms(game)) tellLine(realm, smallTalk(realm));
  });
}

function busyRealms(game: GameServer): Set<Realm> {
  return new Set(game.players.online().map(({ realm }) => realm));
}

/** One of these made-up players answers a player in the same channel. All of the realm hear it, unless told who. */
export function answer(
  { realm }: Player,
  op: number,
  said: string,
  people: readonly MadeUpPlayer[],
  hearers?: () => readonly Player[],
): void {
  if (!people.length) return;
  realm.game.clock.after(THINKS, () =>
    tellLine(realm, smallTalk(realm, op, words[replyTo(said)], people), hearers?.()),
  );
}

/** What was said last in a realm. */
const lastSaid = onceFor((_realm: Realm) => new Set<string>());

/** What one of these people says: something that nobody has said lately. */
export function smallTalk(
  realm: Realm,
  op: number = Channel.WORLD,
  sayings: readonly string[] = SAYINGS,
  people: readonly MadeUpPlayer[] = company(realm),
): Partial<ChatVO> {
  const rolls = seededRandom(realm.game.clock.second() + realm.id);
  const pick = <Item>(items: readonly Item[]): Item => items[rolls.index(items.length)];
  const last = lastSaid(realm);
  const fresh = sayings.filter((saying) => !last.has(saying));
  const text = fresh.length ? pick(fresh) : [...last].find((saying) => sayings.includes(saying))!;
  last.delete(text);
  last.add(text);
  for (const oldest of last) if (last.size > REMEMBERED) last.delete(oldest);
  return { ...speakerOf(pick(people)), op, text };
}
