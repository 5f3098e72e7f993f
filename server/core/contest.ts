import { amountsOf, type Cost } from '#core/goods/enough';
import { type Ranking, rankPlayers, renewScore } from '#core/ranks/world';
import { DAY_SECONDS } from '#core/time/dayStart';
import { slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import type { ActivityBook, BagOffer } from './activityBook.ts';
import type { MadeUpPlayer } from './madeUpPlayers.ts';
import { sendMail } from './mailBook.ts';

interface ContestOptions {
  /** Names its state. */
  name: string;
  /** The activity for whose time it lasts. */
  book: Pick<ActivityBook, 'name' | 'isRunning'> & { options: Pick<ActivityBook['options'], 'runs'> };
  /**
   * What a made-up player has when a share of the time, from 0 to 1, has passed. None of them pays for anything: where
   * money or draws count, only players stand in the ranking.
   */
  rivals?: (rival: MadeUpPlayer, share: number, asker: Player) => number;
  places: number;
  /** Nothing counts in so many last seconds of the activity. */
  closes?: number;
  /** What a place asks for. Everybody holds the best one that is free and that he has enough for. */
  need?: (place: number) => number;
  /** What a place brings, with the score of its holder, when the time is over. It comes by mail. */
  prize?: (place: number, score: number) => Cost | undefined;
  /** The notices that the mail consists of; the place stands in `{0}`. */
  letter?: { title: number; text: number };
  /** Runs once after each run in which the player has earned anything. */
  settled?: (player: Player, run: Pick<Run, 'start' | 'end'>) => void;
}

/** A player's part in one run of the activity. */
interface Run {
  start: number;
  end: number;
  score: number;
  paid?: boolean;
}

export interface Contest {
  earn(player: Player, points: number): void;
  /** Lets everybody see at once what a player has just earned; otherwise that takes some seconds. */
  renew(player: Player): void;
  /** Pays for the place in a run that is over: at the log-in, and on every new day. */
  settle(player: Player): void;
  score(player: Player): number;
  /** The player's place while he is one of the first three, for the mark beside his name. */
  top(player: Player): number;
  /** Of the run that is on, or of another one that is still remembered. */
  ranking(player: Player, run?: Pick<Run, 'start' | 'end'>): Ranking;
  /** The same with all places and what each brings, also those that nobody holds yet. */
  board(player: Player): Ranking;
}

const TOP = 3;
/** A place that is worth a mark. */
export const topPlace = (place: number): number => (place <= TOP ? place : 0);

/** Gives everybody, the best first, the best place that is free and that he has enough for. */
export function seatBy<Entry extends { score: number }>(
  list: readonly Entry[],
  places: number,
  need: (place: number) => number,
): (Entry & { rank: number })[] {
  let last = 0;
  return list.flatMap((entry) => {
    do last++;
    while (last <= places && need(last) > entry.score);
    return last <= places ? { ...entry, rank: last } : [];
  });
}

/** What the places of a ranking bring, and ask for, as bags that nobody can claim: its page reads them. */
export const placeBags = (
  places: number,
  prize: (place: number) => Cost,
  need: (place: number) => number,
): BagOffer[] =>
  Array.from({ length: places }, (_, index) => ({
    goods: prize(index + 1),
    need: Number.MAX_SAFE_INTEGER,
    conditions: [{ value: index + 1, p1: need(index + 1) }],
  }));

/** So many runs are remembered: whoever comes back later is paid by the place that he had among all who took part. */
const KEPT = 8;

/**
 * A ranking by scores that begin anew with each run of an activity, against players who are there and, with `rivals`, some
 * who are made up. Its members go into the `defineWorld` of the feature:
 *
 *     const race = contest({ name: 'race', book, rivals: ({ strength }, share) => 900 * strength * share, places: 20, prize });
 *     export default defineWorld({
 *       login: { counters: race.settle },
 *       newDay: race.settle,
 *       rankings: { race: race.ranking },
 *     });
 */
export function contest({
  name,
  book,
  rivals,
  places,
  closes = 0,
  need = () => 1,
  prize,
  letter,
  settled,
}: ContestOptions): Contest {
  const state = slice(`contest_${name}`, () => ({ runs: [] as Run[] }));

  /** The days on which it is only on show count for nobody. */
  const runOf = (player: Player) => {
    const { start, end } = player.game.calendar.run(book.name, player.opened);
    return { start, end: end - (book.options.runs?.shown ?? 0) * DAY_SECONDS };
  };
  const rankingName = ({ end }: Pick<Run, 'end'>) => `${name}_${end}`;
  const scoreIn = (player: Player, end: number) =>
    state(player).runs.find((run) => run.end === end)?.score ?? 0;

  function rank(player: Player, { start, end }: Pick<Run, 'start' | 'end'>): Ranking {
    const passed = (player.game.clock.second() - start) / (end - closes - start);
    const share = Math.min(Math.max(passed, 0), 1);
    const { list, score, sum } = rankPlayers(
      player,
      rankingName({ end }),
      (one) => scoreIn(one, end),
      rivals && ((rival) => Math.floor(rivals(rival, share, player))),
    );
    const seated = seatBy(list, places, need);
    return { list: seated, score, sum, place: seated.find(({ uid }) => uid === player.id)?.rank ?? 0 };
  }

  function settle(player: Player): void {
    const now = player.game.clock.second();
    for (const run of state(player).runs) {
      if (run.paid || run.end >= now) continue;
      run.paid = true;
      settled?.(player, run);
      const { place, score } = rank(player, run);
      const goods = place ? prize?.(place, score) : undefined;
      if (!goods || !letter) continue;
      sendMail(player, { title: String(letter.title), text: String(letter.text), params: [place], goods });
    }
  }

  return {
    settle,
    renew: (player) => renewScore(player, rankingName(runOf(player))),
    score: (player) => scoreIn(player, runOf(player).end),
    top: (player) =>
      book.isRunning(player) && scoreIn(player, runOf(player).end)
        ? topPlace(rank(player, runOf(player)).place)
        : 0,
    ranking: (player, run = runOf(player)) => rank(player, run),
    board(player) {
      const { list, ...own } = rank(player, runOf(player));
      const seats = Array.from({ length: places }, (_, index) => {
        const holder = list.find((one) => one.rank === index + 1);
        const award = amountsOf(prize?.(index + 1, holder?.score ?? 0));
        if (!holder) return { uid: 0, name: '', score: 0, rank: index + 1, award };
        const { b, w, wing } = holder;
        return { ...holder, award, avatar: { b, w, wing, spirit: '' } };
      });
      return { ...own, list: seats };
    },
    earn(player, points) {
      if (!book.isRunning(player)) return;
      const own = state(player);
      const { start, end } = runOf(player);
      if (player.game.clock.second() > end - closes) return;
      if (own.runs.at(-1)?.end !== end) own.runs = [...own.runs, { start, end, score: 0 }].slice(-KEPT);
      own.runs[own.runs.length - 1].score += points;
    },
  };
}
