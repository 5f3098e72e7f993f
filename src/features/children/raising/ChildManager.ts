import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GObj } from '#core/GObj';
import type { UpgradeTemp } from '#core/tables/templates';
import { StringUtil } from '#core/text/StringUtil';
import { IconManager } from '#widgets/base/IconManager';
import {
  getChildAloneBySonType,
  getChildAloneList,
  getChildAloneOpen,
  voSort,
} from '../../shops/privilege/places/rules.ts';
import { ChildInfo } from './ChildInfo.ts';
import { ChildVO } from './ChildVO.ts';

/** The record with the children themselves. */
class Children extends ChildInfo {
  private readonly known = new Map<number, ChildVO>();

  /** The player's children, in the order of their kinds. */
  get all(): ChildVO[] {
    return this.childList.map((told) => {
      const child = this.known.get(told.tid) ?? GObj.create(ChildVO);
      this.known.set(told.tid, child);
      return Object.assign(child, { name: undefined, cap: undefined, position: 0 }, told);
    });
  }

  /** The child of a kind, once it is activated. */
  getChildVo(kind: number): ChildVO | undefined {
    return this.all.find(({ subType }) => subType === kind);
  }
}

export class ChildManager {
  readonly childInfo = new Children();

  // Places in which children train alone
  readonly getChildAloneOpen = getChildAloneOpen;
  readonly getChildAloneList = getChildAloneList;
  readonly getChildAloneBySonType = getChildAloneBySonType;
  readonly voSort = voSort;

  childIsActivation(kind: number): boolean {
    return (this.childInfo.skinUpGradeInfo[kind] ?? 0) > 0;
  }

  /** The model that moves; empty for a child of whom there is only a picture. */
  childModel({ p5 = '' }: UpgradeTemp): string {
    return StringUtil.getByVSplit(String(p5))[0] ?? '';
  }

  childImg({ tid }: UpgradeTemp): string {
    return IconManager.getChildImg(UpgradeTemplate.getSubTypeByTid(tid));
  }

  childheadImg(child: UpgradeTemp): string {
    const model = this.childModel(child);
    return model ? IconManager.getGoodsIconURL(`childhead/${model}`) : this.childImg(child);
  }

  /** The name that the player gave to a child, or else its own. */
  nameOf(child: UpgradeTemp): string {
    const kind = UpgradeTemplate.getSubTypeByTid(child.tid);
    return this.childInfo.getChildVo(kind)?.childName ?? child.name ?? '';
  }
}
