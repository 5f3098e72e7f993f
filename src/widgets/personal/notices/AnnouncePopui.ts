import { TemplateManager } from '#core/data/TemplateManager';
import { int } from '#core/globals';
import { ConfigConst } from '#core/tables/ConfigConst';
import { NewsPopUI } from './NewsPopUI.ts';

/** What the frame has room for. */
const HEIGHT = 558;

/** What is new. */
export class AnnouncePopui extends NewsPopUI {
  override initView(): void {
    const height = TemplateManager.getConfigValue(ConfigConst.ANNOUNCE_HEIGHT);
    this.showPictures(ConfigConst.ANNOUNCE_NAME, Math.min(int(height) || HEIGHT, HEIGHT));
    const offset = TemplateManager.getConfigValue(ConfigConst.ANNOUNCE_OFFSET);
    // The offset fits the background that it was made for.
    if (this.showBackground(ConfigConst.ANNOUNCE_BG) && offset) this.scroller.verticalCenter = int(offset);
  }
}
