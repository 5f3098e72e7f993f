import type { Image } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';

const NIGHT = 0x6f63b8;

/** The dark suits: how they rise, and which of them fight. It is always night there. */
export class DarkSuitFrame extends TabFrame {
  declare landImg: Image;

  override initView(): void {
    super.initView();
    this.landImg.tint = NIGHT;
  }
}
