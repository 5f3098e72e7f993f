import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';

/** The code by which the players of one channel find red bags. */
export class RedBagVekPopUi extends PopUI {
  declare bgImg: ImageIcon;
  declare codeImg: ImageIcon;
  declare closeImg: ImageIcon;

  override initView(): void {
    this.bgImg.source = IconManager.getRedBagIcon('bg_kelb_vek');
    this.codeImg.source = IconManager.getRedBagIcon('code_kelb_vek');
    this.closeImg.source = IconManager.getRedBagIcon('btn_kelb_vek');
  }
}
