import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { instanceOf } from '#core/services';
import type { DisplayObject } from '#engine';
import { ArrowMask } from './ArrowMask.ts';
import type { NoviceArrowData } from './NoviceArrowData.ts';
import { NoviceArrowView } from './NoviceArrowView.ts';

/** The one arrow of the tutorial, and the shade around what it points at. */
export class NoviceArrowManager {
  /** Made with the first arrow, and kept when that goes. */
  arrowView: NoviceArrowView | null = null;
  /** The shade, which comes and goes with the arrow. */
  drawTarget: ArrowMask | null = null;
  /** Whether a wait that is over may tap the target. */
  isNotDo = true;

  static get instance(): NoviceArrowManager {
    return instanceOf(NoviceArrowManager);
  }

  /**
   * Points anew. A masked arrow leaves its target in the light, or what of it is given, and darkens the rest; taps go
   * through all the same, so that no lesson locks the player in.
   */
  showArrowView(data: NoviceArrowData, isMasked = false, lit?: DisplayObject): void {
    // A bar or frame that has ended may have taken the arrow along.
    if (!this.arrowView || this.arrowView.disposed) this.arrowView = GObj.create(NoviceArrowView);
    this.arrowView.arrowData = data;
    if (!isMasked) return;
    this.showMask(lit);
    this.arrowView.updatePosition();
  }

  /** Darkens everything but what the arrow points at, or the given part of it. */
  showMask(lit = this.arrowView?.target ?? null): void {
    this.hideMask();
    this.drawTarget = new ArrowMask(lit);
    App.layer.stageTopLayer.addChildAt(this.drawTarget, 0);
  }

  hideMask(): void {
    GObj.disposeObject(this.drawTarget);
    this.drawTarget = null;
  }

  /** Hides the arrow until it is shown again or points at something else. */
  visibleArrowView(isVisible: boolean): void {
    if (this.arrowView) this.arrowView.isWanted = isVisible;
  }

  /** Drops the arrow. The lesson may go on without one. */
  dispose(): void {
    if (!this.arrowView?.disposed) this.arrowView?.clear();
    this.hideMask();
  }
}
