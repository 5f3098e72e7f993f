import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';

/** Packs for the growth system, for some days after the player's first step in the order. */
export class AdvanceBuyView extends ActivityPage {
  declare leftTime: TimeLabel;

  protected override draw({ actData, p1, endTime }: FunnyVo): void {
    const opened = actData.p1 ?? 0;
    showPart(this.leftTime, opened > 0);
    // With the order its packs are gone, too.
    this.leftTime.countTo(Math.min(opened + Number(p1 ?? 0), endTime), {
      left: 'public050',
      over: 'public035',
    });
  }
}
