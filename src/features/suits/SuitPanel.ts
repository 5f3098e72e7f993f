import { BaseUI } from '#widgets/base/BaseUI';
import type { CellLook } from '#widgets/growth/GrowthCell';

/** One way to raise a suit, for the part that is chosen in the ring above. */
export abstract class SuitPanel extends BaseUI {
  private chosen = 0;

  constructor() {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0 });
  }

  get part(): number {
    return this.chosen;
  }

  set part(part: number) {
    this.chosen = part;
    this.redraw();
  }

  override initData(): void {
    this.redraw();
  }

  /** After whatever may have changed. */
  redraw(): void {
    if (this.initFinish && this.chosen) this.updateView();
  }

  protected abstract updateView(): void;

  /** How a part stands in the ring while this way is on show. */
  abstract partLook(part: number): CellLook;

  /** The fighting power that this way adds. */
  abstract get power(): number;
}
