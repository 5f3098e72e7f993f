import type { DayWindow, TimeWindow } from './Calendar.ts';
import type { Lapse } from './core/lapses.ts';
import type { GameServer } from './GameServer.ts';
import type { Keeper } from './Keeper.ts';
import type { Player } from './Player.ts';

/** What a player is told after the log-in, in this order. The end of the sequence (31001) follows by itself. */
export const LOGIN_PHASES = ['time', 'switches', 'player', 'bag', 'activities', 'counters', 'tasks'] as const;
export type LoginPhase = (typeof LOGIN_PHASES)[number];

/**
 * What a `world.ts` adds to the local game server. A room whose features share more than this declares its own field:
 *
 *     declare module '#server/defineWorld' {
 *       interface WorldFeature { ranks?: Record<string, (player: Player) => RankRow[]> }
 *     }
 *
 * and reads it with `game.contributions('ranks')`.
 */
export interface WorldFeature {
  /** Answers to requests, by message id. Values come from outside: read them with `whole`, `text` and their kin. */
  requests?: Record<number, (player: Player, ...values: unknown[]) => void>;
  /** Answers to requests of other features, as far as they are meant for things that this one keeps. */
  joins?: WorldFeature['requests'];
  /** Answers to the shared request for a screen's data (21), by its key text. */
  screenData?: Record<string, (player: Player) => void>;
  /** What this feature sends at log-in, and when. */
  login?: Partial<Record<LoginPhase, (player: Player) => void>>;
  /** Fields of `startAs` that this feature understands, with the text behind the colon. */
  starts?: Record<string, (player: Player, value: string) => void>;
  /** The same for what others feel, too, such as rights over them. A page's address may name it only with `masters`. */
  powers?: WorldFeature['starts'];
  /**
   * Gives a role that starts at a later chapter what players have there: grades, goods, finished tasks. Chapter, level,
   * day and VIP grade stand already, and what `startAs` names besides comes afterwards. `book.grown` raises a growth.
   */
  grown?: (player: Player) => void;
  /** Times of the day, or days, at which something runs here. `game.calendar` knows the next run of each. */
  windows?: (game: GameServer) => Record<string, TimeWindow | DayWindow>;
  /** Share of this feature in the player's attributes; `cap` is its share of the combat power. */
  attributes?: (player: Player) => Record<string, number>;
  /** What this feature adds to the sum of all these. */
  enlarges?: (player: Player, sum: Readonly<Record<string, number>>) => Record<string, number>;
  /** What players claim here, each by its name, and until when: what is left then comes by mail. */
  lapses?: Record<string, Lapse>;
  /**
   * Runs at midnight for all who were there on that day, also for those who have left: what hangs on others, such as a
   * place among them, is as it stands then.
   */
  midnight?: (player: Player) => void;
  /** Runs before `newDay`, while everything still stands as the player left it. */
  dayEnds?: (player: Player) => void;
  /**
   * Runs for each player who is there at midnight, and at the first log-in of a later day: so many `days` have begun since
   * the last time.
   */
  newDay?: (player: Player, days?: number) => void;
  /** Runs when a player's connection ends. */
  leave?: (player: Player) => void;
  /** Runs once when the world starts: timers, rooms. */
  setup?: (game: GameServer) => void;
}

export function defineWorld(feature: WorldFeature): WorldFeature {
  return feature;
}

/**
 * State of one feature, kept with a player or, for what all share, with a realm:
 *
 *     const bag = slice('bag', () => ({ goods: {} as Record<number, number>, size: 100 }));
 *     bag(player).size += 20;
 *
 * It must be plain data. A field that what was stored lacks gets its fresh value, so a new version of the feature
 * resets nothing; this goes one level deep, since an entry missing further down may have been used up. Whoever needs
 * another name says what it was `formerly`, and players keep what is stored there.
 */
export function slice<State extends object>(
  name: string,
  fresh: () => State,
  formerly?: string,
): Slice<State> {
  if (names.has(name)) throw new Error(`Two features keep their state as "${name}": one needs another name`);
  names.add(name);
  return Object.assign((keeper: Keeper) => keeper.slice(name, fresh, formerly), {
    seen: (keeper: Keeper) => keeper.look(name, fresh, formerly) as Seen<State>,
  });
}

export interface Slice<State extends object> {
  (keeper: Keeper): State;
  /** For timers that ring all day and mostly find nothing to do: what is only looked at need not be stored again. */
  seen(keeper: Keeper): Seen<State>;
}

const names = new Set<string>();

/** State that nobody may change. */
export type Seen<State> = State extends object
  ? { readonly [Field in keyof State]: Seen<State[Field]> }
  : State;

export interface Mirror<State extends object> extends Slice<State> {
  /** Changes fields here and at the client. */
  change(player: Player, fields: Partial<State>): void;
  /** Sends the whole record, as a log-in does. */
  tell(player: Player): void;
}

/** A slice of which the client holds a copy, filled by the fields of one message. */
export function mirror<State extends object>(
  name: string,
  message: number,
  fresh: () => State,
): Mirror<State> {
  const state = slice(name, fresh);
  return Object.assign((keeper: Keeper) => state(keeper), {
    seen: state.seen,
    change(player: Player, fields: Partial<State>) {
      Object.assign(state(player), fields);
      player.send(message, fields);
    },
    tell: (player: Player) => player.send(message, state.seen(player)),
  });
}
