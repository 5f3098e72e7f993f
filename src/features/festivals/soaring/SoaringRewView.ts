/*
 * Shows the current stage of a race in a popup and lets the player claim it. Each update of the
 * player's records runs `update`, which works the stage out afresh, so after a claim the next
 * reward takes its place without reopening. Subclasses differ only in the `race` field.
 */
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { cloudRace, type Race, stageOf } from './races.ts';
import { claimStage, showProgress } from './stageParts.ts';

/** The next reward along the way of a race. */
export class SoaringRewView extends PopUI {
  declare descTxt: Label;
  declare itemList: List;
  declare getBtn: Button;
  declare getedImg: DisplayObject;
  protected readonly race: Race = cloudRace;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, () => {
      // Taken at the tap, so the claim goes to the stage that is current then.
      const stage = stageOf(this.race);
      if (stage) claimStage(this, this.race, stage);
    });
    this.listen(GEvent.FUNNY_USER_UPDATE, this.update);
    // Another race may have begun behind it.
    this.listen(GEvent.FUNNY_TEMP_UPDATE, () => !this.race.record() && this.dispose());
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    // Before the parts exist this is false, and without bags undefined; both leave the popup
    // untouched.
    const stage = this.initFinish && stageOf(this.race);
    if (!stage) return;
    showProgress(this.descTxt, stage);
    this.itemList.dataProvider = new ArrayCollection(stage.bag.getGoods());
    showDot(this.getBtn, stage.isReached);
    showPart(this.getBtn, !stage.isTaken);
    showPart(this.getedImg, stage.isTaken);
  }
}
