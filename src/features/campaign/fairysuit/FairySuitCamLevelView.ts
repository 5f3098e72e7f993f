/*
 * Draws one level on the road of the climb, hands a tap to its `choose` and offers the next level
 * to the guide.
 */
import { App } from '#core/App';
import { GuideConst } from '#core/tables/GuideConst';
import { Events } from '#engine';
import { RoadCell, type RoadStop } from '#widgets/bodies/RoadCell';

export interface FairyLevel extends RoadStop {
  choose: () => void;
}

/** A level of the climb. */
export class FairySuitCamLevelView extends RoadCell<FairyLevel> {
  override initEvent(): void {
    // Reads `data` at the tap, so a cell given another level chooses that one.
    this.addEventListener(Events.TOUCH_TAP, () => this.data?.choose());
  }

  override dataChanged(): void {
    super.dataChanged();
    if (this.initFinish && this.data?.state === 'next')
      App.guide.execute(GuideConst.FAIRY_SUIT, GuideConst.STEP_2, this);
  }
}
