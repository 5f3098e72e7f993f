import { ConfigConst } from '#core/tables/ConfigConst';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { NewsPopUI } from './NewsPopUI.ts';

const HEIGHT = 600;

/** What comes next. */
export class AnnouncePrePopui extends NewsPopUI {
  declare titleImg: ImageIcon;

  override initView(): void {
    this.showPictures(ConfigConst.ANNOUNCE_PRE_PIC, HEIGHT);
    this.titleImg.source = IconManager.getAnnouncePreImg('title');
    if (!this.showBackground(ConfigConst.ANNOUNCE_PRE_BG))
      this.backImg.source = IconManager.getAnnouncePreImg('bg');
  }
}
