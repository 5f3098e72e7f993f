/*
 * Draws one bubble id against the player's state: its picture, and whether it is in use, dotted or
 * locked.
 */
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

  protected override draw(data: number): void {
    const { currBubble, chatBubble } = App.playerVo;
    this.bubbleImg.source = IconManager.getChatBubbleIcon(data);
    this.useImg.visible = data === currBubble;
    this.redPointImg.visible = RedPointUtils.checkBubbleRp(data);
    // Reads the dot set just above, so it has to come after it: a bubble not yet owned but dotted
    // shows no lock.
    this.lockedImg.visible = !chatBubble[data] && !this.redPointImg.visible;
  }
}
