/*
 * Ties the shared raising panel to merging and adds three lines about the merge master below it.
 * The master's grade is read from the shared record each time the view updates, after the base
 * class has drawn its own part.
 */
import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import type { CellLook } from '#widgets/growth/GrowthCell';
import type { SuperSuitRecord } from '../core/SuperSuitRecord.ts';
import { RaisePanel } from '../RaisePanel.ts';
import { IMMORTAL_PARTS, immortalMerge, mergeMasterTop } from './growth.ts';
import { partCell } from './partPiece.ts';

/** Merges the chosen part. All ten of them raise a master, who strikes along. */
export class ImmortalMergeView extends RaisePanel<SuperSuitRecord> {
  declare masterLab: Label;
  declare bonusLab: Label;
  declare reachedLab: Label;
  protected override readonly row = immortalMerge;

  override initData(): void {
    super.initData();
    // Hands the raise button to the guide as the target of its second step, once the base class
    // has set up its data.
    App.guide.execute(GuideConst.STORE_IMM_SUIT, GuideConst.STEP_2, this.raiseBtn);
  }

  protected override updateView(): void {
    super.updateView();
    const master = App.superSuit.immorMaster[1] ?? 0;
    this.masterLab.text = Language.getString('immortal_master', master);
    this.bonusLab.text = Language.getString('immortal_master_gives');
    // With the master at 2, the line names grade 3, then getMergeGrade(3) out of the 10 parts. At
    // the top grade a fixed text replaces it.
    this.reachedLab.text =
      master < mergeMasterTop()
        ? Language.getString(
            'immortal_master_next',
            master + 1,
            App.superSuit.getMergeGrade(master + 1),
            IMMORTAL_PARTS.length,
          )
        : Language.getString('public014');
  }

  override partLook(part: number): CellLook {
    return { ...partCell(part, immortalMerge.grade(App.superSuit, part)), dot: this.canRaise(part) };
  }

  override get power(): number {
    return App.superSuit.mergeCap;
  }
}
