import { Incoming } from '#core/tables/messages';
import type { TextKey } from '#core/text/TextTable';
import { warOf } from '#server/core/rooms';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { isKin } from '../../../family/state/sample/families.ts';
import { friendBook } from '../../../social/friends/sample/book.ts';
import { Code, matchRules, SEATS } from '../rules.ts';

const Tell = Incoming.FairylandMsgProxy;

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** Matches that other features call, by their kinds. They have hours of their own, and none of the daily matches. */
    matchKinds?: Record<number, MatchKind>;
  }
}

export interface MatchKind {
  /** The key of what a player reads who may not join now. */
  refusal(player: Player): TextKey | undefined;
  /** The side that a player belongs to. Without it he joins the one with the fewest players. */
  sideOf?(player: Player): number | undefined;
  /** A match has ended for those who were still there, once for all of them: with so many points of each camp. */
  ended?(players: readonly Player[], points: readonly [red: number, blue: number]): void;
  /** He has fought until the end. */
  over?(player: Player, score: number, won: boolean): void;
}

export const guestKind = ({ game }: Player, kind: number): MatchKind | undefined =>
  game.contributions('matchKinds').find((kinds) => Object.hasOwn(kinds, kind))?.[kind];

/** A search for twenty players, and the match that follows. */
export interface Match {
  id: number;
  kind: number;
  found: number;
  players: Set<Player>;
  isReady: boolean;
}

/** As many come in a second, at most. */
const COME = 4;

const matches = new WeakMap<Player, Match>();
const searches = new WeakMap<Realm, Set<Match>>();

export const matchOf = (player: Player): Match | undefined => matches.get(player);

/** The player looks for a match of a kind. Those who look at the same time meet. */
export function search(player: Player, kind: number): void {
  const { game, realm } = player;
  const open = searches.get(realm) ?? new Set<Match>();
  searches.set(realm, open);
  let match = [...open].find((one) => one.kind === kind);
  if (!match) {
    match = { id: game.clock.now(), kind, found: 0, players: new Set(), isReady: false };
    open.add(match);
    gather(match, open, player);
  }
  match.players.add(player);
  match.found = Math.min(SEATS, match.found + 1);
  matches.set(player, match);
  const matchingTime = game.clock.second() + matchRules().search;
  player.send(Tell.fairylandCodeUpdate, { code: Code.SEARCHING, fairylandMn: match.found, matchingTime });
}

/** Friends and relatives stand side by side, while there is room. */
export function besideFriends(player: Player): number | undefined {
  const warriors = [...(warOf(player)?.warriors.values() ?? [])];
  const { friends } = friendBook.seen(player);
  const sides = warriors.flatMap(({ player: other, side }) =>
    other && (friends.includes(other.id) || isKin(player, other.id)) ? side : [],
  );
  return sides.find((side) => warriors.some((one) => one.side === side && !one.player));
}

/** He no longer wants to, or the match is over for him. */
export function forget(player: Player): void {
  matches.get(player)?.players.delete(player);
  matches.delete(player);
}

/** Others come from second to second, until all are there. */
function gather(match: Match, open: Set<Match>, { game }: Player): void {
  const stop = game.clock.every(1000, () => {
    if (!match.players.size) {
      open.delete(match);
      stop();
      return;
    }
    match.found = Math.min(SEATS, match.found + 1 + Math.floor(Math.random() * COME));
    for (const player of match.players) player.send(Tell.fairylandCodeUpdate, { fairylandMn: match.found });
    if (match.found < SEATS) return;
    match.isReady = true;
    open.delete(match);
    stop();
    for (const player of match.players) player.send(Tell.fairylandCodeUpdate, { code: Code.READY });
  });
}
