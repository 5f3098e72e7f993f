import { App } from '#core/App';
import type { DisplayObject } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';

/** A chat bubble to choose, by its id. */
export class ChatBubbleItem extends BaseItemRenderer<number> {
  declare bubbleImg: ImageIcon;
  declare useImg: DisplayObject;
  declare lockedImg: DisplayObject;
  declare redPointImg: DisplayObject;

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    const { currBubble, chatBubble } = App.playerVo;
    this.bubbleImg.source = IconManager.getChatBubbleIcon(this.data);
    this.useImg.visible = this.data === currBubble;
    this.lockedImg.visible = !chatBubble[this.data];
    this.redPointImg.visible = RedPointUtils.checkBubbleRp(this.data);
  }
}
