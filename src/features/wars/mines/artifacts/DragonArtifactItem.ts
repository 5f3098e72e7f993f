/*
 * Draws one gallery cell for two kinds of template, choosing by the master type of its tid. Levels
 * come from App.dragon and not from the template, so the cell redraws itself on the artifact
 * events although its data stays the same.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { UpgradeTemp } from '#core/tables/templates';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { ARTIFACT_EVENTS } from '../redPoints.ts';
import { artifactItems } from './growth.ts';

/** An artifact, or one of its pieces. */
export class DragonArtifactItem extends GalleryCell<UpgradeTemp> {
  override initEvent(): void {
    this.listen(ARTIFACT_EVENTS, this.dataChanged);
  }

  protected override lookOf({ tid, name = '', qua, p6 }: UpgradeTemp): GalleryLook {
    const part = UpgradeTemplate.getSubTypeByTid(tid);
    const { _artifactsItemDict: levels, _artifactsInfoDict: all } = App.dragon;
    if (UpgradeTemplate.getMasterTypeByTid(tid) === artifactItems.master) {
      // A piece without an entry has level 0 and is locked.
      const grade = levels[part] ?? 0;
      const dot = RedPointUtils.checkArtifactsSmallRed(part);
      return { name, quality: qua, relic: `icons/dragonitem/${part}.png`, grade, locked: !grade, dot };
    }
    const { advan = 0, grade = 0 } = all[part] ?? {};
    const dot = RedPointUtils.checkArtifactsAdvanRed(part);
    // Here advan decides and not the grade: an artifact just made whole is open at grade 0.
    return { name, quality: qua, relic: String(p6), grade, locked: !advan, dot };
  }
}
