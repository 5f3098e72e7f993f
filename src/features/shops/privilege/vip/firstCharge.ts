import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { StaticData } from '#core/tables/StaticData';

/** Its rewards are previews of this type, and boxes of the same number. */
export const FIRST_CHARGE = 154;
export const CHARGE_DAYS = [1, 2, 3];
export const keyOfDay = (day: number): string => `${FIRST_CHARGE}_${day}`;

/** Among the goods of the first day. */
export const Prize = { COMPANION: 0, GOD_SKILL: 1 } as const;

/** What the god skill strikes with. */
export const godSkillEffect = (): string | undefined => StaticData.SKILL_INFO[180]?.attack;

/** Who comes with the goods; without such a companion the goods speak for themselves. */
export function companionName({ name, templateInfo }: GoodsInfo): string {
  const utid = templateInfo?.utid ?? 0;
  const [master, sub] = [UpgradeTemplate.getMasterTypeByTid(utid), UpgradeTemplate.getSubTypeByTid(utid)];
  return TemplateManager.upgradeTempCate.getTempByParams(master, sub, 1)?.name ?? name;
}
