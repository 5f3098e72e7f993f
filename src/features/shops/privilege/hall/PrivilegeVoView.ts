import type { Image } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';

/** The sign of something that a card allows, by the key of its picture. */
export class PrivilegeVoView extends BaseItemRenderer<string> {
  declare descImg: Image;

  override dataChanged(): void {
    if (this.initFinish && this.data) this.descImg.source = IconManager.getPrivilegeIcon(this.data);
  }
}
