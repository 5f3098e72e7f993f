/*
 * Gives LookView what is particular to themes: the list, a single page holding the whole kind, the
 * red dot rule and the preview picture. The sub type is the key for both dot and picture.
 */
import type { List } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { type LookPage, LookView } from './LookView.ts';
import { THEME } from './lookKinds.ts';
import { looksOf } from './looksOf.ts';

/** The colours of the game's bars. */
export class ThemeView extends LookView {
  /**
   * With declare, the class emits no field of its own that could overwrite what is set under the
   * skin's ids.
   */
  declare previewImg: ImageIcon;
  declare itemList: List;
  protected readonly kind = THEME;

  protected get lookList(): List {
    return this.itemList;
  }

  protected findPages(): LookPage[] {
    return [{ looks: looksOf(THEME) }];
  }

  protected isRed(subType: number): boolean {
    return RedPointUtils.checkThemeUp(subType);
  }

  protected showPreview(subType: number): void {
    this.previewImg.source = IconManager.getThemeItem(subType);
  }
}
