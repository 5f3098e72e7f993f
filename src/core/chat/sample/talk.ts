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
/** Seconds in which nobody hears again what he has heard. */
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
    const told = hearers?.();
    const lastHeard = hearingOf(realm, told);
    // Whoever talks much hears again what he heard the longest ago.
    const oldest = Math.min(...replies.map(lastHeard));
    const fresh = replies.filter((reply) => lastHeard(reply) === oldest);
    say(realm, op, fresh, people, told);
  });
}

/** What somebody has heard of made-up players, and when. What is said to all is kept with the realm. */
const heardBy = onceFor((_hearer: Realm | Player) => new Map<string, number>());

/** Tells of a saying at which second one of these has heard it last; 0 if none of them has. */
function hearingOf(realm: Realm, hearers: readonly Player[] = realm.game.players.online(realm.id)) {
  const known = [realm, ...hearers].map((hearer) => heardBy(hearer));
  return (saying: string): number => known.reduce((last, heard) => Math.max(last, heard.get(saying) ?? 0), 0);
}

/** One of these people says something that none of the hearers has heard lately, or else nothing. */
export function smallTalk(
  realm: Realm,
  op: number = Channel.WORLD,
  sayings: readonly string[] = SAYINGS,
  people: readonly MadeUpPlayer[] = company(realm),
  hearers?: readonly Player[],
): void {
  const now = realm.game.clock.second();
  const lastHeard = hearingOf(realm, hearers);
  const fresh = sayings.filter((saying) => lastHeard(saying) <= now - REMEMBERED);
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
  // Several families talk in the same second, and not with one voice.
  const rolls = seededRandom(now + realm.id + people[0].id);
  const text = sayings[rolls.index(sayings.length)];
  for (const hearer of hearers ?? [realm]) heardBy(hearer).set(text, now);
  tellLine(realm, { ...speakerOf(people[rolls.index(people.length)]), op, text }, hearers);
}
