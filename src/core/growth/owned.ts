import { partsOf } from './attributes.ts';
import type { Growth, Raiser } from './Growth.ts';
import { type Reached, reached } from './membersAbove.ts';
import { player } from './raiseState.ts';

/**
 * How many parts of a growth somebody has of those that something else asks for, such as a skill that comes with the
 * fourth mount:
 *
 *     gates: (who, _part, grade) => [gate(() => owned(mounts, needFor(grade + 1), who).all, 'mounts_lack')]
 */
export function owned<State extends object>(
  growth: Growth<State>,
  need: number,
  who: Raiser = player,
): Reached {
  const state = who.stateOf(growth);
  return reached(partsOf(growth).filter((part) => growth.grade(state, part) > 0).length, need);
}
