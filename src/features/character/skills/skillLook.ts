/*
 * Turns a skill's template and the player's record of it into what a cell displays.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { UpgradeTemp } from '#core/tables/templates';
import { IconManager } from '#widgets/base/IconManager';
import type { CellLook } from '#widgets/growth/GrowthCell';

/** An active skill in its cell. */
export function skillLook(skill: UpgradeTemp): CellLook {
  // A skill without a record counts as 0, which locks the cell and leaves its grade blank.
  const level = App.skill.getActSkillInfoBySonType(UpgradeTemplate.getSubTypeByTid(skill.tid))?.grade ?? 0;
  return {
    icon: IconManager.getSkillIconById(UpgradeTemplate.getIconIdByTid(skill.tid)),
    quality: skill.qua,
    locked: level <= 0,
    grade: level > 0 ? level : '',
  };
}
