import type { Image } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';

/** Something, and what it brings. */
export class ComposeNoticeItem extends BaseItemRenderer<number> {
  declare btnImg: Image;
  declare tipImg: Image;

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    this.btnImg.source = IconManager.getComposeFunnyPic(`${this.data}_1`);
    this.tipImg.source = IconManager.getComposeFunnyPic(`${this.data}_2`);
  }
}
