import { TemplateManager } from '#core/data/TemplateManager';
import type { Scroller } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';
import type { PictureColumn } from './PictureColumn.ts';

/** News that come as pictures, named by the configuration. */
export abstract class NewsPopUI extends PopUI {
  declare backImg: ImageIcon;
  declare scroller: Scroller;
  declare column: PictureColumn;

  /** Shows pictures, the first one where none is named, in a window of at most this height. */
  protected showPictures(names: string, maxHeight: number): void {
    this.scroller.maxHeight = maxHeight;
    this.column.show(TemplateManager.getConfigValue(names) || '1');
  }

  /** Answers whether the configuration names a background. */
  protected showBackground(name: string): boolean {
    const picture = TemplateManager.getConfigValue(name);
    if (picture) this.backImg.source = IconManager.getAnnounceImg(picture);
    return picture !== '';
  }
}
