import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { UpgradeTemp } from '#core/tables/templates';
import { registerPart } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { RingCell } from '#widgets/bodies/RingCell';
import type { CellLook } from '#widgets/growth/GrowthCell';

export interface ArtData {
  /** The first template of the big skill. */
  temp: UpgradeTemp;
  /** Something can be done with it on this page. */
  dot: boolean;
}

/** Its picture, on the colour of its quality. */
export const lookOfArt = (temp: UpgradeTemp): CellLook => ({
  icon: IconManager.getSkillIconById(UpgradeTemplate.getIconIdByTid(temp.tid)),
  quality: temp.qua,
});

/** A big skill among the others. */
export class BigSkillSkinItem extends RingCell<ArtData> {
  get temp(): UpgradeTemp | undefined {
    return this.data?.temp;
  }

  protected override lookOf({ temp, dot }: ArtData): CellLook {
    const art = UpgradeTemplate.getSubTypeByTid(temp.tid);
    const status = App.skill.getStauasBySubType(art);
    return {
      ...lookOfArt(temp),
      locked: status === 0,
      worn: status === 2,
      grade: App.skill.bigSkillStarDic[art] || '',
      dot,
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    BigSkillSkinItem: BigSkillSkinItem;
  }
}

registerPart('BigSkillSkinItem', BigSkillSkinItem);
