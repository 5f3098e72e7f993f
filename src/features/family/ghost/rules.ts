import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';

const wholeOf = (value: string | undefined): number => Number.parseInt(value ?? '', 10) || 0;

/** A field of a configuration value. */
export function configNum(key: string, index: number): number {
  return wholeOf(String(TemplateManager.getConfigValue(key) ?? '').split(',')[index]);
}

/** Call points that a boss takes. */
export const callPrice = (): number => configNum(ConfigConst.FAMILYBOSS_CALL_POINT, 0);

/** What everybody strikes harder by while so many take part, in thousandths. The last step that is reached counts. */
export function crowdBonus(players: number): number {
  const steps = String(TemplateManager.getConfigValue(ConfigConst.FAMILY_BOSS_ADDATK) ?? '').split('|');
  return steps
    .filter(Boolean)
    .map((step) => step.split(','))
    .reduce((bonus, [least, more]) => (wholeOf(least) <= players ? wholeOf(more) : bonus), 0);
}

export function qualityOf(boss: number | undefined): number {
  const qualities = TemplateManager.getConfigValue3<Record<string, number>>(ConfigConst.FAMILYBOSS_QUALITY);
  return Number(qualities?.[boss ?? 0]) || 0;
}
