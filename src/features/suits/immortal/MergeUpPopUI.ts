/*
 * Sets the shared part popup to merging and, after the base class has added its listeners, offers
 * the upgrade button to the guide's third step.
 */
import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { immortalMerge } from './growth.ts';
import { PartUpPopUI } from './PartUpPopUI.ts';

/** Merges one part. */
export class MergeUpPopUI extends PartUpPopUI {
  protected override readonly row = immortalMerge;
  protected override readonly deed = 'immortal_merge';

  override initEvent(): void {
    super.initEvent();
    App.guide.execute(GuideConst.STORE_IMM_SUIT, GuideConst.STEP_3, this.upgradeBtn);
  }
}
