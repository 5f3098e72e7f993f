/*
 * Fills the popup with the configured pictures, in a scroller at most 600 high, and sets a
 * background where one is configured.
 */
import { ConfigConst } from '#core/tables/ConfigConst';
import { NewsPopUI } from './NewsPopUI.ts';

const HEIGHT = 600;

/** What comes next. */
export class AnnouncePrePopui extends NewsPopUI {
  override initView(): void {
    this.showPictures(ConfigConst.ANNOUNCE_PRE_PIC, HEIGHT);
    this.showBackground(ConfigConst.ANNOUNCE_PRE_BG);
  }
}
