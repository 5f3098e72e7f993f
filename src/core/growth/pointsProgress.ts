import { type Amount, enough } from '../goods/enough.ts';
import type { Growth, Raiser } from './Growth.ts';
import { type LevelProgress, levelProgress } from './levelProgress.ts';
import { canRaise, costOf, player } from './raiseState.ts';

/** How far the points of a part lead from a grade to the next one; from its own grade, unless another is given. */
export function pointsProgress<State extends object>(
  growth: Growth<State>,
  part: number,
  grade?: number,
  who: Raiser = player,
): LevelProgress {
  const { points, top } = growth;
  const state = who.stateOf(growth);
  const from = grade ?? growth.grade(state, part);
  const total = (at: number) => points?.total(part, at) ?? 0;
  // An answer out of step may bring a grade before its points.
  const have = Math.max((points?.have(state, part) ?? 0) - total(from), 0);
  return levelProgress(have, from, top(part), total);
}

/** What a part still takes to its next grade; nothing at the top. */
export function costToNext<State extends object>(growth: Growth<State>, part: number): Amount[] {
  const { have, need } = pointsProgress(growth, part);
  const grade = growth.grade(growth.state(), part);
  const [least = 1] = [growth.points?.gain(part, grade, player)].flat();
  return need ? costOf(growth, part, grade, Math.ceil((need - have) / least)) : [];
}

/** Whether the goods lead as far as the next grade. One point more is no news. */
export const reachesNext = <State extends object>(growth: Growth<State>, part: number): boolean =>
  canRaise(growth, part) && enough(costToNext(growth, part));
