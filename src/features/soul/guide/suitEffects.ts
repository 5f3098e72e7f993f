/*
 * Turns the `p6` notation of a suit's template into readable lines, one for each row whose
 * attribute record yields a line.
 */
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { templateOf } from '#core/growth/attributes';
import { attributeLines } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { guideSuits } from '../core/growth/guides.ts';

/** What a suit of guides brings besides its attributes, and how much more of it an evolution gives. */
export function suitEffects(suit: number, factor?: number): string[] {
  // A factor of 0.25 adds the text with 25. Only a missing factor adds nothing; 0 still shows.
  const more = factor === undefined ? '' : ` ${Language.getString('soul76', Math.round(100 * factor))}`;
  // The count matters to `souldam` alone: count 3 at value 20 reads 60. Other attributes show a
  // tenth of their value, so 150 reads 15.
  return parseNotation(templateOf(guideSuits, suit)?.p6, 'rows').flatMap(([id, count]) => {
    const [line] = attributeLines(TemplateManager.getAttriTempsById(id));
    if (!line) return [];
    const text =
      line.key === 'souldam'
        ? Language.getString('soul66', line.name, count * line.value)
        : Language.getString('soul67', line.name, line.value / 10);
    return text + more;
  });
}
