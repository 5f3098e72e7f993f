/*
 * Counts down over the whole stage before the team leaves. After show has placed the view and
 * built its skin, count calls itself once a second with one less, and at zero it dispatches
 * SWORD_RAIDS_COUNT_FINISH and disposes of the view.
 */
import { DispatcherManager } from '#core/events/DispatcherManager';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { later } from '#core/time/later';
import { type DisplayObject, type Label, Tween } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

const SECONDS = 3;
const LARGE = 3;
const SHRINKS = 200;

/** Three, two, one: the team sets off. */
export class SwordRaidsWaitView extends PopUI {
  /** It shrinks around its middle. */
  declare numberGroup: DisplayObject;
  declare numberLab: Label;

  override show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.STAGE_TOP, LayerManager.BLCAK_BLOCKGOUND);
    // The skin has to be complete first, as count writes to its label at once.
    this.completeSkin();
    this.count(SECONDS);
  }

  private count(left: number): void {
    // With SECONDS at 3, the numbers 3, 2 and 1 appear after 0, 1 and 2 seconds, and the event
    // goes out after 3.
    if (left <= 0) {
      DispatcherManager.dispatch(GEvent.SWORD_RAIDS_COUNT_FINISH);
      this.dispose();
      return;
    }
    this.numberLab.text = String(left);
    this.numberGroup.scaleX = this.numberGroup.scaleY = LARGE;
    Tween.get(this.numberGroup).to({ scaleX: 1, scaleY: 1 }, SHRINKS);
    later(this, 1000, () => this.count(left - 1));
  }
}
