import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';

/** The player's bag. Its pages show the goods by kind; others work with them. */
export class BagFrame extends TabFrame {
  declare titleLab: Label;

  override initView(): void {
    super.initView();
    this.titleLab.text = Language.getString('bag_title');
  }
}
