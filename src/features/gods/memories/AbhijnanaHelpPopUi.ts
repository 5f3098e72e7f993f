import type { Image } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';

/** How memories wake, and what they are good for. */
export class AbhijnanaHelpPopUi extends PopUI {
  declare bgImg: Image;

  override initView(): void {
    this.bgImg.source = IconManager.getFlashIcon('abhijnana_help_bg');
  }
}
