import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';

/** Packs for the growth system, for some days after the player's first step in the order. */
export class AdvanceBuyView extends ActivityPage {
  declare leftTime: TimeLabel;

  protected override draw({ actData, p1 }: FunnyVo): void {
    const opened = actData.p1 ?? 0;
    showPart(this.leftTime, opened > 0);
    this.leftTime.countTo(opened + Number(p1 ?? 0), { left: 'public050', over: 'public035' });
  }
}
