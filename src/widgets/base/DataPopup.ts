import { PopUI } from './PopUI.ts';

/** A popup that shows what it was opened with: `draw` runs once both are there, and whenever `redraw` is called. */
export abstract class DataPopup<Data extends unknown[]> extends PopUI {
  private shown: Data | undefined;

  protected abstract draw(...data: Data): void;

  override preData(...data: Data): void {
    this.shown = data;
    this.redraw();
  }

  override initData(): void {
    this.redraw();
  }

  protected redraw(): void {
    if (this.initFinish && this.shown) this.draw(...this.shown);
  }
}
