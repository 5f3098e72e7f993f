import { attackMean, attributeLines, shownValue } from '../text/attributeLines.ts';
import { attributesAt } from './attributes.ts';
import type { Growth } from './Growth.ts';

/** What a part gives at a grade, in lines. */
export function givenAt(growth: Growth, part: number, grade: number): string {
  const lines = attributeLines(attributesAt(growth, part, grade), { attack: attackMean });
  return lines.map((line) => `${line.name} +${shownValue(line)}`).join('\n');
}
