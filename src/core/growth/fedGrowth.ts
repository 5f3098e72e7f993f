import type { Growth, Points, Raiser } from './Growth.ts';

interface FedOptions<State extends object>
  extends Omit<Growth<State>, 'cost' | 'points'>,
    Pick<Points<State>, 'have' | 'total'> {
  /** What a part is fed with, and the points that one of them brings. */
  goods(part: number): number;
  worth?: number;
}

/** Parts that gather points, of which one press brings as many as lead to the next grade. */
export function fedGrowth<State extends object>({
  goods,
  worth = 10,
  have,
  total,
  ...row
}: FedOptions<State>): Growth<State> {
  const missing = (part: number, grade: number, who: Raiser) =>
    Math.max(total(part, grade + 1) - have(who.stateOf(growth), part), 1);
  const growth: Growth<State> = {
    ...row,
    cost: (part, grade, who) => ({ tid: goods(part), count: Math.ceil(missing(part, grade, who) / worth) }),
    points: { have, total, gain: missing },
  };
  return growth;
}
