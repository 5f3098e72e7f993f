import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

/** The places of the ranking, and the points without which nobody has one. */
export const PLACES = 50;
export const LEAST_SCORE = 1000;

/** The preview with what a place brings. The first one brings more to who has a great score. */
export function prizeKey(place: number, bestScore: number): string {
  if (place === 1)
    return bestScore >= Number(TemplateManager.getConfigValue(ConfigConst.ELI_FIRST_ONCE))
      ? '193_1_1'
      : '193_1_2';
  // Each preview holds from its place to the next one that has another.
  for (let first = place; first > 2; first--)
    if (TemplateManager.getPreviewByKey(`193_${first}`)) return `193_${first}`;
  return '193_2';
}
