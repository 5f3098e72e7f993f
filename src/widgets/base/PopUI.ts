import type { GoodsInfo } from '#core/data/GoodsInfo';
import { LayerManager } from '#core/screens/LayerManager';
import { BaseUI } from './BaseUI.ts';

/** What no popup's own `preData` would answer: it has `draw` instead, which never runs too early. */
declare const DRAW_INSTEAD: unique symbol;

/**
 * A window over the frames, in the middle of the screen. It ends by its close button or a tap beside it; what else that
 * does stands in `__closeHandler`. `draw` shows what it was opened with, once the parts are there, too.
 */
export class PopUI extends BaseUI {
  private givenData: readonly unknown[] | undefined;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = 0;
    this.verticalCenter = 0;
  }

  /** Shows what the popup was opened with, maybe nothing. `redraw` shows it again. */
  protected draw(..._data: unknown[]): void {}

  protected redraw(): void {
    if (this.initFinish && !this.destory && this.givenData) this.draw(...this.givenData);
  }

  override preData(...data: unknown[]): typeof DRAW_INSTEAD {
    this.givenData = data;
    this.redraw();
    return undefined as never;
  }

  override init(): void {
    const isFirst = !this.initFinish;
    super.init();
    if (isFirst) this.redraw();
  }

  /** Where a popup shows what was won, what is won besides joins it instead of covering it. */
  joinGoods(_goods: readonly GoodsInfo[]): boolean {
    return false;
  }

  /** Puts it on its layer. */
  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP, LayerManager.BLCAK_BLOCKGOUND);
  }
}
