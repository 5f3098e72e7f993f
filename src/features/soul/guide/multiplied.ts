import type { Attributes, Growth } from '#core/growth/Growth';
import { attackMean } from '#core/text/attributeLines';
import type { NowNextStyle } from '#widgets/growth/NowNext';
import type { SoulRecord } from '../core/SoulVo.ts';

/**
 * A growth that multiplies what is there already, for a `NowNext`: the comparison begins with level 0, at which that
 * gives what it gives anyway. It stands a grade higher there, which `multipliedStyle` takes off again.
 */
export const multiplied = (
  growth: Growth<SoulRecord>,
  gives: () => Attributes | undefined,
  factor: (part: number, level: number) => number,
): Growth<SoulRecord> => ({
  ...growth,
  grade: (state, part) => growth.grade(state, part) + 1,
  top: (part) => growth.top(part) + 1,
  attributes: (part, grade) => times(gives(), factor(part, grade - 1)),
});

export const multipliedStyle: NowNextStyle = { grade: (grade) => `+${grade - 1}`, attack: attackMean };

function times(attributes: Attributes | undefined, factor: number): Attributes | undefined {
  const entries = Object.entries(attributes ?? {}).map(([name, value]) => [
    name,
    typeof value === 'number' ? Math.round(value * factor) : value,
  ]);
  return attributes && Object.fromEntries(entries);
}
