import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import type { UpgradeTemp } from '#core/tables/templates';

/** A skill that a companion learns with one of its stars. */
export interface StarSkill {
  /** The companion type, and the skin. */
  mainType: number;
  sonType: number;
  /** The star that brings it. */
  grade: number;
  /** The attribute template that describes it. */
  attrId: number;
}

/** In the order of the template. */
export function starSkillsOf(mainType: number, sonType: number, { p8 }: UpgradeTemp): StarSkill[] {
  return parseNotation(p8, 'rows').map(([grade, attrId]) => ({ mainType, sonType, grade, attrId }));
}

/** Its name and what it does, which may hold markup. */
export function wordsOf({ attrId }: StarSkill): { name: string; effect: string } {
  const [name = '', effect = ''] = String(TemplateManager.getAttriTempsById(attrId)?.desc ?? '').split('|');
  return { name, effect };
}
