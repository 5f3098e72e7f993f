import { Language } from '#core/text/Language';
import type { Finalist, FinalsGroup } from '../protocol.ts';
import { choiceOf, pairsOf, supportAt } from '../rules.ts';

/** A fight of the finals, as its row shows it. */
export interface FinalsPair {
  /** The left one first. */
  players: readonly [Finalist, Finalist];
  /** The choices that support them; none where nobody can choose. */
  choices?: readonly [number, number];
  /** The choice that was made in this round. */
  chosen: number;
}

/** The fights of a round, each player as he came out of it. */
export function fightsOf({ o }: FinalsGroup, group: number, round: number, support: number): FinalsPair[] {
  const reached = o
    .filter(({ r }) => r >= round)
    .map((one) => ({ ...one, r: round, lost: one.r === round && !!one.lost }));
  const chosen = supportAt(support, round);
  return pairsOf(reached).map((players, index) => ({
    players,
    chosen,
    ...(index === 0 && { choices: [choiceOf(group, 0), choiceOf(group, 1)] as const }),
  }));
}

/** What a fight of a round is called. */
export const nameOfFight = (round: number, index: number): string =>
  Language.getString(`crossarena33_${round}`).split(',')[index] ?? '';
