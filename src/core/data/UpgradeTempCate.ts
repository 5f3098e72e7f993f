import { errorNull } from '../globals.ts';
import { MasterType } from '../tables/MasterType.ts';
import type { Table, UpgradeTemp } from '../tables/templates.ts';
import { inner } from './inner.ts';
import { compressedMasters, TempDecompress } from './TempDecompress.ts';
import { UpgradeTemplate } from './UpgradeTemplate.ts';

/** Grade to template. */
export type GradeTable = Record<string, UpgradeTemp>;
/** Sub type to the templates of its grades. */
export type SubTable = Record<string, GradeTable>;

const HIDDEN = 2;

/** The upgrade templates by master type, sub type and grade. Series that are stored short are built when asked for. */
export class UpgradeTempCate {
  private readonly _allTemps: Record<string, SubTable> = {};
  /** Master type to 1 while its series still has to be built. */
  private readonly compressConf: Record<number, number> = {};
  private headUpgrade?: Record<string, UpgradeTemp[]>;
  private headFrameUpgrade?: Record<string, UpgradeTemp[]>;

  constructor() {
    for (const master of compressedMasters) this.compressConf[master] = 1;
  }

  setup(table: Table<UpgradeTemp> | undefined): void {
    for (const tid in table) {
      const id = Number(tid);
      const subs = inner(this._allTemps, UpgradeTemplate.getMasterTypeByTid(id));
      const grades = inner(subs, UpgradeTemplate.getSubTypeByTid(id));
      const grade = UpgradeTemplate.getGradeByTid(id);
      if (grade in grades) errorNull(`UpgradeTempCate存在相同key, tid:${tid}`);
      grades[grade] = table[tid];
    }
  }

  getTempByParams(master: number, sub: number | string, grade: number | string): UpgradeTemp | undefined {
    return this.getSubTempByMasType(master)?.[sub]?.[grade];
  }

  /** The record under the id's master type, sub type and grade, whatever its group digits are. */
  getGradeTempByTId(tid: number): UpgradeTemp | undefined {
    return this.getTempByParams(
      UpgradeTemplate.getMasterTypeByTid(tid),
      UpgradeTemplate.getSubTypeByTid(tid),
      UpgradeTemplate.getGradeByTid(tid),
    );
  }

  getGradeTempByMasTypeAndSubType(master: number, sub: number | string): GradeTable | undefined {
    return this.getSubTempByMasType(master)?.[sub];
  }

  getSubTempByMasType(master: number): SubTable | undefined {
    if (this.compressConf[master]) {
      // Cleared first: building the series looks up its own base.
      this.compressConf[master] = 0;
      TempDecompress.unzipUpgradeTemp(master, this);
    }
    return this._allTemps[master];
  }

  /** The flash companion whose god is the given one, or 0. */
  get209SubType(value: number | string): number {
    const subs = this.getSubTempByMasType(MasterType.FLASH_COMPANION) ?? {};
    return Number(Object.keys(subs).find((sub) => String(subs[sub][1]?.p2) === String(value)) ?? 0);
  }

  getHeadTmpByType(group: number | string): UpgradeTemp[] {
    this.headUpgrade ??= this.groupByP3(MasterType.HEAD_IMAGE);
    return this.headUpgrade[group] ?? [];
  }

  getHeadFrame(group: number | string): UpgradeTemp[] {
    this.headFrameUpgrade ??= this.groupByP3(MasterType.HEAD_FRAME);
    return this.headFrameUpgrade[group] ?? [];
  }

  /** The series' template of the highest grade that the given one reaches; of its lowest grade below that. */
  getOptimumTempByParams(master: number, sub: number, grade: number): UpgradeTemp | undefined {
    const grades = this.getGradeTempByMasTypeAndSubType(master, sub) ?? {};
    const rising = Object.keys(grades).map(Number);
    return grades[rising.findLast((step) => step <= grade) ?? rising[0]];
  }

  /** Takes a part out of its system, as if the templates had never held it. */
  removeSubType(master: number, sub: number | string): void {
    delete this.getSubTempByMasType(master)?.[sub];
  }

  private groupByP3(master: number): Record<string, UpgradeTemp[]> {
    const groups: Record<string, UpgradeTemp[]> = {};
    for (const { 1: temp } of Object.values(this.getSubTempByMasType(master) ?? {})) {
      if (!temp || temp.hide === HIDDEN) continue;
      const group = String(temp.p3);
      groups[group] ??= [];
      groups[group].push(temp);
    }
    return groups;
  }
}
