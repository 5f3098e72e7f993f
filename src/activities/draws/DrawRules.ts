import type { RankKey } from '#core/ranks/records';
import type { TextKey } from '#core/text/TextTable';
import type { Holding } from '../Activity.ts';
import type { DrawData } from './DrawData.ts';

/**
 * How an activity draws: a part of its row, read by client and sample server alike. Its bags are the prizes, by their
 * places on the machine, and the first of them is the one that a draw names.
 */
export interface DrawRules {
  /** The member of `App.funny` that holds its `DrawData`. */
  data: Holding<DrawData>;
  /** Raised with the kind of news, a `DrawNews`, and a refusal. */
  event: string;
  /** The goods that pay for a draw. */
  ticket?: number;
  /** Draws are earned by recharging instead. */
  earned?: {
    /** Currency units that bring one. */
    price: number;
    /** What was recharged counts for the rewards; without it each draw does. */
    saved?: boolean;
  };
  /**
   * Money that pays without them, by its template, for one draw; ten cost as much as nine. With `lack` the player who
   * has too little of it reads that text, else he sees where to get more.
   */
  money?: { tid: number; price: number; lack?: TextKey };
  /** The keys by which screens ask for the player's own prizes and for those of others. */
  records?: { own: string; others: string };
  /** Rewards for points, of which each draw brings one. */
  ladder?: {
    /** Its number among the stage boxes, and the configuration value with its needs. */
    kind: number;
    needs: string;
    /** The rewards in `previewtemp`: this key, and the need after an underline. */
    preview: number;
  };
  /** A ranking by points. */
  rank?: RankKey;
}

/** The kinds of news of a draw. */
export const DrawNews = { STATE: 1, OWN: 2, OTHERS: 3 } as const;

const DISCOUNT = 0.9;

/** What so many draws cost in money. */
export const moneyFor = (price: number, count: number): number =>
  Math.round(price * count * (count >= 10 ? DISCOUNT : 1));
