import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';

/** What the peak privilege raises, by the numbers in `p5` of its grades. */
export const PeakPerk = { COINS: 1, ATTACK: 2, LIFE: 3 } as const;

export interface PeakPerkVo {
  kind: number;
  value: number;
  /** The value is in tenths of a percent. */
  isRate: boolean;
}

export const peakGrade = (grade: number) =>
  TemplateManager.upgradeTempCate?.getTempByParams(MasterType.PEAK_PRIVILEGE_GRADE, 1, grade);

export function peakPerks(grade: number): PeakPerkVo[] {
  return parseNotation(peakGrade(grade)?.p5, 'rows').map(([kind, value, rate]) => ({
    kind,
    value,
    isRate: rate === 1,
  }));
}
