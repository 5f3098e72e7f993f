import { GuideConst } from '#core/tables/GuideConst';
import type { Button } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';
import { guide } from './guide.ts';

/** The skill book. Its pages are tabs of the features that own the skills. */
export class SealedBookFrame extends TabFrame {
  declare closeBtn: Button;
  /** The tab of the passive skills. */
  declare EncircleViewBtn: Button | undefined;

  override initData(): void {
    guide.execute(GuideConst.TYPE_SKILL_UP_FRAME_1, GuideConst.STEP_1, this.closeBtn);
    super.initData();
    guide.execute(GuideConst.TYPE_PSKILL_UP_FRAME, GuideConst.STEP_1, this.toggles, this.EncircleViewBtn);
  }

  override dispose(): void {
    if (this.destory) return;
    super.dispose();
    this.arrowAutoSkill();
  }

  /** The tutorial may go on to the switch for automatic skills. */
  private arrowAutoSkill(): void {
    guide.execute(GuideConst.TYPE_SKILL_FRAME, GuideConst.STEP_3);
  }
}
