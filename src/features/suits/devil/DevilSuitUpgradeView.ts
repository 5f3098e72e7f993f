/*
 * Shows the grades of the parts and the state of their master. The inherited panel raises a part
 * through devilGrades, and updateView then writes the three master labels from the suit record,
 * with the grade held at devilMasterTop.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { devilMasterTop } from '../core/devilMaster.ts';
import type { SuperSuitRecord } from '../core/SuperSuitRecord.ts';
import { RaisePanel } from '../RaisePanel.ts';
import { DEVIL_PARTS, devilGrades } from './growth.ts';
import { partCell } from './partCell.ts';

/** The grades of the parts, and the master whom all ten of them raise. */
export class DevilSuitUpgradeView extends RaisePanel<SuperSuitRecord> {
  declare masterLab: Label;
  declare bonusLab: Label;
  declare reachedLab: Label;
  protected override readonly row = devilGrades;

  protected override updateView(): void {
    super.updateView();
    const { superSuit } = App;
    const master = Math.min(superSuit.devilSuitMasterGrade, devilMasterTop());
    // The share is a fraction and the label wants whole percent: 0.125 becomes 12.5 and shows as
    // 13.
    const share = Math.round(100 * superSuit.devilMasterAddValByGrade(master));
    this.masterLab.text = Language.getString('ssuit28', master);
    this.bonusLab.text = Language.getString(
      'ssuit6',
      share,
      Math.trunc(superSuit.devilMasterFixDamage(master)),
    );
    // Looks one grade ahead. At master 3 the label speaks of grade 4, with this number out of all
    // the parts; at the top there is no next grade, so another text stands there.
    const have = superSuit.devilSuitProByGrade(master + 1);
    this.reachedLab.text =
      master < devilMasterTop()
        ? Language.getString('devil_master_next', master + 1, have, DEVIL_PARTS.length)
        : Language.getString('public014');
  }

  override partLook(part: number): CellLook {
    return {
      ...partCell(part),
      grade: devilGrades.grade(App.superSuit, part) || '',
      dot: this.canRaise(part),
    };
  }

  override get power(): number {
    return App.superSuit.devilGradeSuitCap;
  }
}
