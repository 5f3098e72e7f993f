import type { MadeUpPlayer } from '#server/core/madeUpPlayers';
import { tellLine } from '#server/core/news';
import type { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { onceFor } from '../../onceFor.ts';
import { seededRandom } from '../../seededRandom.ts';
import { Channel } from '../channels.ts';
import { hints, SAYINGS } from './news.ts';
import { company, speakerOf } from './people.ts';
import { replyTo, words } from './words.ts';

const HINT_EVERY = 300_000;
const WORD_EVERY = 75_000;
/** Milliseconds until somebody answers a player. */
const THINKS = 3000;
/** Seconds in which nobody says again what somebody has said. */
const REMEMBERED = 3600;

/** Fills the chat: hints for all, and the talk of made-up players. */
export function beginTalk(game: GameServer): void {
  let next = 0;
  game.clock.everySeen(HINT_EVERY, () => {
    const hint = hints[next++ % hints.length];
    for (const realm of busyRealms(game)) tellLine(realm, hint);
  });
  game.clock.everySeen(WORD_EVERY, () => {
    for (const realm of busyRealms(game)) smallTalk(realm);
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
  realm.game.clock.after(THINKS, () => {
    const replies: readonly string[] = words[replyTo(said)];
    const last = lastSaid(realm);
    const unsaid = replies.filter((reply) => !last.has(reply));
    // Whoever talks much hears again what he heard the longest ago.
    const oldest = [...last.keys()].filter((text) => replies.includes(text)).slice(0, 1);
    say(realm, op, unsaid.length ? unsaid : oldest, people, hearers?.());
  });
}

/** What was said in a realm, and when; the latest at the end. */
const lastSaid = onceFor((_realm: Realm) => new Map<string, number>());

/** One of these people says something that nobody has said lately, or else nothing. */
export function smallTalk(
  realm: Realm,
  op: number = Channel.WORLD,
  sayings: readonly string[] = SAYINGS,
  people: readonly MadeUpPlayer[] = company(realm),
  hearers?: readonly Player[],
): void {
  const now = realm.game.clock.second();
  const last = lastSaid(realm);
  const fresh = sayings.filter((saying) => (last.get(saying) ?? 0) <= now - REMEMBERED);
  if (fresh.length && people.length) say(realm, op, fresh, people, hearers);
}

function say(
  realm: Realm,
  op: number,
  sayings: readonly string[],
  people: readonly MadeUpPlayer[],
  hearers?: readonly Player[],
): void {
  const now = realm.game.clock.second();
  const rolls = seededRandom(now + realm.id);
  const text = sayings[rolls.index(sayings.length)];
  const last = lastSaid(realm);
  last.delete(text);
  last.set(text, now);
  tellLine(realm, { ...speakerOf(people[rolls.index(people.length)]), op, text }, hearers);
}
