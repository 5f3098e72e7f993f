import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { NumberUtil } from '#core/text/NumberUtil';

/** What a legend does, as its template tells it between commas. */
export interface LegendSkill {
  /** The number of its picture. */
  picture: string;
  name: string;
  effect: string;
  /** The active skill that it belongs to; without one it works by itself. */
  skill: UpgradeTemp | undefined;
}

const PASSIVE = '0';

export function legendSkill({ p5 = '' }: UpgradeTemp): LegendSkill {
  const [picture = '', kind = PASSIVE, name = '', words = '', subType = ''] = String(p5).split(',');
  // Between commas no number can have its own.
  const effect = words.replace(/\d{4,}/g, (number) => NumberUtil.grouped(Number(number)));
  const skill =
    kind === PASSIVE
      ? undefined
      : TemplateManager.upgradeTempCate?.getTempByParams(MasterType.ACTIVE_SKILL, subType, 1);
  return { picture, name, effect, skill };
}
