import { TabFrame } from '#widgets/base/TabFrame';

/** What fairies have lost: for battle, to merge, or to melt. */
export class FairyFrame extends TabFrame {
  /** The second parameter is the place of a tab of the view. */
  override preData(_first?: unknown, tab?: number): void {
    super.preData(0, tab || 0);
  }
}
