import { parseNotation } from '../data/notation.ts';
import { templateOf } from './attributes.ts';
import { type Master, type MasterOptions, masterGrowth } from './masterGrowth.ts';
import { membersAbove, reached } from './membersAbove.ts';

interface PartGroupOptions<State extends object> extends Omit<MasterOptions<State>, 'reach' | 'field'> {
  /** How far a part is: its grade, or its stars. */
  level(state: State, part: number): number;
  /** The parts of a group, where the `p5` of its template doesn't list them. */
  members?(group: number): readonly number[];
  /** Each grade has its own template, which says in `p1` how many parts must be active. */
  counted?: true;
}

export interface PartGroups<State extends object = object> extends Master<State> {
  members(group: number): readonly number[];
}

/**
 * Groups of parts that rise together: a group goes to its next grade once all of its parts have reached that grade, or
 * what `asks` says.
 *
 *     export const bells = partGroups<Chimes>({
 *       master: 229,
 *       …
 *       grade: ({ groups }, group) => groups[group] ?? 0,
 *       level: ({ stars }, bell) => stars[bell] ?? 0,
 *     });
 */
export function partGroups<State extends object>({
  level,
  members = (group) => parseNotation(templateOf(row, group)?.p5, 'numbers'),
  counted,
  asks = counted ? undefined : (_group, grade) => grade,
  ...row
}: PartGroupOptions<State>): PartGroups<State> {
  const groups: Master<State> = masterGrowth<State>({
    ...row,
    asks,
    field: 'p1',
    reach(state, group, need) {
      const levels = members(group).map((part) => level(state, part));
      return counted ? reached(levels.filter((one) => one > 0).length, need) : membersAbove(levels, need);
    },
  });
  return Object.assign(groups, { members });
}
