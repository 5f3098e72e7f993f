/*
 * Gives a meridian's ring cell its look from the template and the level held in App.skill, with
 * the lock, the series number and the red dot worked out anew on each call.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { standing } from '#core/gates/standing';
import type { UpgradeTemp } from '#core/tables/templates';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { RingCell } from '#widgets/bodies/RingCell';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { seriesOf } from './tendons.ts';

/** A meridian with the number of its complete series. */
export class TendonsImage extends RingCell<UpgradeTemp> {
  protected override lookOf(template: UpgradeTemp): CellLook {
    const { tid, needgrade = 0, p5, qua } = template;
    const level = App.skill.tendonsGradeDict[UpgradeTemplate.getSubTypeByTid(tid)] ?? 0;
    // An unknown level counts as 0, and a series of 0 becomes an empty text, so no "0" stands on
    // the cell.
    return {
      icon: IconManager.getTendonsIconById(p5),
      quality: qua,
      locked: standing.rebirth() < needgrade,
      grade: seriesOf(level).series || '',
      dot: RedPointUtils.checkOneTendonsFramePoint(template),
    };
  }
}
