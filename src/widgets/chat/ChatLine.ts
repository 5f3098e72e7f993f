/*
 * Draws one chat entry as a head, a name and either markup words or an emoticon picture. The path
 * that App.chat finds for the entry decides between the two: a path shows the picture, none shows
 * the words.
 */
import { App } from '#core/App';
import type { ChatVO } from '#core/player/ChatVO';
import { ComConst } from '#core/tables/ComConst';
import { FileConst } from '#core/tables/FileConst';
import { PATH } from '#core/tables/PATH';
import { type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import type { HeadCell } from '../base/HeadCell.ts';
import type { ImageIcon } from '../base/ImageIcon.ts';
import { showPart } from '../dialogs/showPart.ts';

/** A line of a chat panel: who says it, and the words or the picture. */
export class ChatLine extends BaseItemRenderer<ChatVO> {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare textLab: Label;
  declare iconView: ImageIcon;

  protected override draw(data: ChatVO): void {
    const picture = App.chat.getEmoticonPathStr(data);
    this.headCell.setData(data.head || 1, data.hGrade, data.hfrm, data.hfGrade, data.sex || 1);
    this.nameLab.text = data.name;
    // With a picture the words are parsed from an empty string, so a renderer that is used again
    // keeps nothing of the line it showed before.
    this.textLab.textFlow = parseMarkup(picture ? '' : App.chat.getFormatBulletinString(data));
    showPart(this.textLab, !picture);
    showPart(this.iconView, !!picture);
    this.iconView.source = picture && `${ComConst.RES_URL}${PATH.emoticon}${picture}${FileConst.png}`;
  }
}
