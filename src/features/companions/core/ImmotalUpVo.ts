import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { heldCount } from '#core/goods/held';
import { PartRecord } from '#core/growth/partRecords';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';

/** Pills of their own, and so many for each grade as `p2` says. */
const PILLS: Readonly<Record<number, (() => number) | undefined>> = {
  [MasterType.FASHION]: () => StaticData.TID_FASHION_ID,
  [MasterType.MOUNT]: () => StaticData.TID_MOUNT,
};

/** A skin of a companion type: its grade, and what can be done with it. */
export class ImmotalUpVo extends PartRecord {
  /** The companion type. */
  declare maxType: number;
  /** Its group among the skins; 0 are the ordinary ones. */
  declare step: number;

  /** Nothing of it is known but its shadow. */
  get isArtifact(): boolean {
    return (this.temp.hide ?? 0) > 0 && this.count <= 0 && this.grade <= 0;
  }

  get isUpRed(): boolean {
    return this.isRed && this.grade !== 0;
  }

  /** It can eat one of the held pills. */
  get isAwallow(): boolean {
    const { temp, grade, subType, maxType, step } = this;
    const line = App.imm.getImmInfoByType(maxType);
    if (step > 0 || grade <= 0 || !line) return false;
    const own = PILLS[maxType];
    const pill = own?.() ?? Number(TemplateManager.upgradeTempCate?.getTempByParams(maxType, 1, 1)?.p1 ?? 0);
    const most = (Number(own ? temp.p2 : temp.p1) || 0) * grade;
    return heldCount(pill) > 0 && (line.snumDict[subType] ?? 0) < most;
  }

  get isAllRed(): boolean {
    return this.isRed || this.isAwallow;
  }
}
