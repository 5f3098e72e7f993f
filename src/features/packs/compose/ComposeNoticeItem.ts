/*
 * Turns one number into a pair of pictures: for 3 it asks for `3_1` and `3_2`, the names that the
 * feature's icon table knows.
 */
import type { Image } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';

/** Something, and what it brings. */
export class ComposeNoticeItem extends BaseItemRenderer<number> {
  declare btnImg: Image;
  declare tipImg: Image;

  protected override draw(data: number): void {
    this.btnImg.source = IconManager.getComposeFunnyPic(`${data}_1`);
    this.tipImg.source = IconManager.getComposeFunnyPic(`${data}_2`);
  }
}
