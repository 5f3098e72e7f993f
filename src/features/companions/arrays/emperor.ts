import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MasterType } from '#core/tables/MasterType';
import { IconManager } from '#widgets/base/IconManager';

const { FIRE_ARRAY } = MasterType;

/** What the emperor's flame does at a stage. A flame that hasn't grown yet is shown as at its first one. */
export interface EmperorSkill {
  name: string;
  /** Its number among the skills. */
  skill: number;
  icon: string;
}

export function emperorSkill(stage: number): EmperorSkill {
  const level = stage || 1;
  const setting = TemplateManager.getConfigValue(`${ConfigConst.FIREKING_SKILL}${level}` as never);
  const [name = '', skill] = String(setting ?? '').split('|');
  return { name, skill: Number(skill) || 0, icon: IconManager.getImmActiveSkillIcon(FIRE_ARRAY, level) };
}

/** How it looks. */
export function emperorModel(stage: number): string | undefined {
  const models = String(TemplateManager.upgradeTempCate?.getTempByParams(FIRE_ARRAY, 1, 1)?.p5 ?? '');
  return models.split(',')[Math.max(stage, 1) - 1] || undefined;
}
