import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';

export const TEN_GRADES = 5;

/** What a grade brings, by the key of a preview: every day (1), and once with the grade (2). */
export const tenPreview = (grade: number, list: 1 | 2) => `1227_${grade}_${list}`;

/** Its `p2` is the grade as the player reads it, its `p3` how much a day has of each goods. */
export const tenTemplate = (grade: number) =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.TEN_PRIVILEGE_CARD, 1, grade || 1);
