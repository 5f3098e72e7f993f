import { modelsOf } from '#core/companions/Companion';
import { TemplateManager } from '#core/data/TemplateManager';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import type { Subject } from '#widgets/figure/SubjectView';
import { evolutionAt } from '../core/spirits.ts';
import { skillNumber } from '../upgrade/SkillShow.ts';
import { fightSign, skillIcon } from '../upgrade/skillTexts.ts';
import { spiritOf } from './growth.ts';

/** What an evolution makes of its spirit at one of its levels. */
export interface Shape {
  temp: UpgradeTemp;
  /** The spirit's own template. */
  spirit: UpgradeTemp | undefined;
  /** How strong the spirit becomes, in percent of what it was. */
  growth: number;
  power: number;
  figure: Subject['figure'];
}

export function shapeAt(kind: number, level: number): Shape | undefined {
  const temp = evolutionAt(kind, level);
  if (!temp) return undefined;
  const spirit = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.SPIRIT_SKIN, spiritOf(kind), 1);
  const base = TemplateManager.getAttriTempsById((spirit?.attrid ?? 0) + 1)?.p1 ?? 0;
  const growth = ((Number(temp.p6) || 0) + 1000) / 10;
  return { temp, spirit, growth, power: Math.round((base * growth) / 100), figure: figureOf(temp.p5) };
}

/** The sign of what a spirit strikes with. */
export function strikeIcon(spirit: UpgradeTemp): string {
  const skill = skillNumber(spirit);
  return skill ? skillIcon(skill) : fightSign(MasterType.SPIRIT);
}

/** Spirits by themselves, and not at somebody's shoulder. */
export const figureOf = (model: UpgradeTemp['p5']): Subject['figure'] =>
  model ? { [AvatarConsts.PART_BODY]: model } : undefined;

/** The shape of a spirit that hasn't evolved. */
export const ownFigure = (spirit: UpgradeTemp | undefined): Subject['figure'] =>
  figureOf(spirit && modelsOf(spirit)[0]);
