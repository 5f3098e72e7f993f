import { growthCurve } from '#core/data/growthCurve';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate, passes } from '#core/gates/passes';
import { membersAbove } from '#core/growth/membersAbove';
import { neighbour } from '#core/neighbours';
import { MasterType } from '#core/tables/MasterType';
import type { AttrTemp } from '#core/tables/templates';
import { devilMasterDamage, devilMasterShare } from './devilMaster.ts';
import { levelFor } from './levelFor.ts';
import { SuperSuitRecord } from './SuperSuitRecord.ts';

const campaign = neighbour('campaign', { fairyCamInfo: { level: 0 } });

const templateOf = (master: number, part: number) =>
  TemplateManager.upgradeTempCate?.getTempByParams(master, part, 1);

/** How many parts have a grade above 0 that is at least the given one. */
const partsAbove = (grades: Record<string, number>, grade: number) =>
  membersAbove(
    Object.values(grades).filter((own) => own > 0),
    grade,
  ).have;

/** The devil suit and the immortal suit. The god suit belongs to the forge. */
export class SuperSuitManager extends SuperSuitRecord {
  // The devil suit

  /** What its master adds to the attributes of each piece, as a share. */
  devilMasterAddVal(): number {
    return this.devilMasterAddValByGrade(this.devilSuitMasterGrade);
  }

  devilMasterAddValByGrade(grade: number): number {
    return devilMasterShare(grade);
  }

  /** What its master adds to each hit. */
  devilMasterFixDamage(grade: number): number {
    return devilMasterDamage(grade);
  }

  devilSuitProByGrade(grade: number): number {
    return partsAbove(this.devilGradeInfo, grade);
  }

  devilSuitTotalCap(): number {
    const sum = Object.entries(this.devilGradeInfo).reduce((total, [part, grade]) => {
      const { attrid = 0 } = templateOf(MasterType.DEVIL_SUIT_PART, Number(part)) ?? {};
      const record: AttrTemp | undefined = TemplateManager.getAttriTempsById(attrid);
      return total + growthCurve('attribute', grade, Number(record?.p1) || 0);
    }, 0);
    return Math.trunc(sum);
  }

  // The immortal suit

  getGradeInfoByMastype(master: number): Record<string, number> | undefined {
    if (master === MasterType.IMMORTAL_SUIT_MERGE) return this.immorGradeinfo;
    return master === MasterType.IMMORTAL_SUIT_STEP ? this.immorStepGradeInfo : undefined;
  }

  getMergeGrade(grade: number): number {
    return partsAbove(this.immorGradeinfo, grade);
  }

  getEvoluGrade(grade: number): number {
    return partsAbove(this.immorStepGradeInfo, grade);
  }

  /** Whether a part of its screen is open, by levels of the fairy suits' dungeon. If not, the player reads why. */
  checkModuleOpen(module = 0): boolean {
    return passes(gate(() => this.isModuleOpen(module), 'ssuit37', levelFor(module) ?? ''));
  }

  /** The same without a word. */
  isModuleOpen(module = 0): boolean {
    return !module || (campaign.fairyCamInfo.level || 0) >= (levelFor(module) ?? Infinity);
  }
}
