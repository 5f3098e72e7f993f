/*
 * Draws one function in the list of the road ahead. Picture and texts are set once with the data,
 * while the marks for taken, waiting and closed are drawn again whenever the server's state, the
 * chapter or the level changes.
 */
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { PreviewVo } from './PreviewVo.ts';

/** A function on the road ahead: closed, open with its reward, or done. */
export class PreviewItemRender extends BaseItemRenderer<PreviewVo | undefined> {
  declare iconView: ImageIcon;
  declare previewTit: Label;
  declare previewTip: Label;
  declare getedImg: DisplayObject;
  declare redPointImg: DisplayObject;
  declare lockbg: DisplayObject;

  override initEvent(): void {
    this.listen([GEvent.FUN_OPEN_GET, GEvent.CHAPTER_CHANGE, GEvent.LEVEL_CHANGE], this.showMarks);
  }

  override dataChanged(): void {
    const { data, initFinish } = this;
    if (!initFinish || !data) return;
    this.iconView.source = IconManager.getPreviewIcon(data.rurl);
    this.previewTit.text = data.needText;
    this.previewTip.text = Language.getString('preview1');
    this.previewTip.textColor = Color.B;
    this.showMarks();
  }

  /**
   * Apart from `dataChanged`, because the row keeps the same `PreviewVo` while its flags change. A
   * closed function shows the lock, an open one the red point with its tip, and a taken one the
   * sign for that.
   */
  private showMarks(): void {
    const { data } = this;
    if (!data) return;
    this.getedImg.visible = data.status;
    this.redPointImg.visible = this.previewTip.visible = data.isRed;
    this.lockbg.visible = !data.isOpen;
  }
}
