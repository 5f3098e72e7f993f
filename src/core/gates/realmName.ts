import { TemplateManager } from '../data/TemplateManager.ts';
import { int } from '../globals.ts';
import { MasterType } from '../tables/MasterType.ts';

const STEPS = 4;

/** What a grade of the realm is called, for texts: players don't know its number. */
export function realmName(grade: number): string {
  const name = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.TURN_UP, 1, grade)?.name;
  return name || `${int(grade / STEPS)}-${grade % STEPS}`;
}
