/*
 * Lays out one spoken entry, mirrored to the right when its uid is the player's own, and leaves
 * the markup of the words to subclasses. New data places the parts, fills head and name, then
 * sizes the bubble around the measured words. The bubble's picture is chosen last, and again by
 * itself when CHAT_BUBBLE_UPDATE arrives. An entry with an emoticon picture hides the bubble and
 * skips the measuring.
 */
import { App } from '#core/App';
import type { ChatVO } from '#core/player/ChatVO';
import { ComConst } from '#core/tables/ComConst';
import { FileConst } from '#core/tables/FileConst';
import { GEvent } from '#core/tables/GEvent';
import { PATH } from '#core/tables/PATH';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import type { HeadCell } from '../base/HeadCell.ts';
import { IconManager } from '../base/IconManager.ts';
import type { ImageIcon } from '../base/ImageIcon.ts';
import { showPart } from '../dialogs/showPart.ts';
import type { ChatBubble } from './ChatBubble.ts';

/** Room around the words of a bubble. The tail points to the speaker. */
const BUBBLE = { tail: 22, right: 16, top: 13, least: 70, height: 47 } as const;
/** Where name and words begin, beside the head. */
const NAME = 72;
const WORDS = 54;

/**
 * What somebody has said, to extend: words in the speaker's bubble, or an emoticon. A tap on head or name shows who that
 * is. Its skin is a `Talk`.
 */
export abstract class TalkLine extends BaseItemRenderer<ChatVO> {
  declare headCell: HeadCell;
  declare nameGroup: DisplayObject;
  declare nameLab: Label;
  declare vipLab: Label;
  declare wordsGroup: DisplayObject;
  declare bubbleGroup: DisplayObject;
  declare bubbleImg: ChatBubble;
  declare textLab: Label;
  declare emoticonImg: ImageIcon;

  override initView(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.nameLab);
  }

  override initEvent(): void {
    for (const part of [this.headCell, this.nameLab])
      part.addEventListener(Events.TOUCH_TAP, this.__lookHandler, this);
    this.listen(GEvent.CHAT_BUBBLE_UPDATE, this.updateBubble);
  }

  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameLab);
  }

  override dataChanged(): void {
    const { data: line } = this;
    // Parts are touched only once the view is initialised and has a line. A null line leaves the
    // last drawing as it is.
    if (!this.initFinish || !line) return;
    this.placeAt(this.isOwn);
    this.headCell.setData(line.head || 1, line.hGrade, line.hfrm, line.hfGrade, line.sex || 1);
    this.nameLab.text = line.name;
    this.vipLab.text = line.vip ? Language.getString('seat_vip', line.vip) : '';
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.nameLab, line);
    this.showWords(line);
    this.updateBubble();
  }

  protected get isOwn(): boolean {
    // Ids are compared as strings, so a uid of 7 and one of '7' are the same speaker.
    return !!this.data && String(this.data.uid) === String(App.playerVo.uid);
  }

  /** The words as markup. */
  protected abstract textOf(line: ChatVO): string;

  private showWords(line: ChatVO): void {
    const picture = App.chat.getEmoticonPathStr(line);
    showPart(this.bubbleGroup, !picture);
    showPart(this.emoticonImg, !!picture);
    this.emoticonImg.source = picture && `${ComConst.RES_URL}${PATH.emoticon}${picture}${FileConst.png}`;
    if (picture) return;
    const { textLab, bubbleImg, bubbleGroup } = this;
    // The words go in before the size is worked out, because textWidth and textHeight measure what
    // the label holds now.
    textLab.textFlow = parseMarkup(this.textOf(line));
    const { tail, right, top, least, height } = BUBBLE;
    // Words 100 wide and 20 high give 100 + 22 + 16 = 138 by 47, as 20 + 26 stays under the least
    // height. Words 10 wide come to 48 and are raised to 70.
    const size = {
      width: Math.max(textLab.textWidth + tail + right, least),
      height: Math.max(textLab.textHeight + 2 * top, height),
    };
    const isOwn = this.isOwn;
    Object.assign(bubbleGroup, size);
    bubbleImg.fit(size, isOwn);
    // The wider margin stays on the side of the tail: words begin at 22 for others and at 16 for
    // the player, whose bubble is mirrored. In a height of 47, words 20 high begin at 13.5.
    Object.assign(textLab, { x: isOwn ? right : tail, y: (size.height - textLab.textHeight) / 2 });
  }

  /** Whoever speaks himself does so from the right. */
  private placeAt(right: boolean): void {
    // The opposite side is cleared as well, since a renderer that is used again for another
    // speaker would otherwise have both sides set.
    const side = (distance: number) =>
      right ? { left: undefined, right: distance } : { left: distance, right: undefined };
    Object.assign(this.headCell, side(2));
    Object.assign(this.nameGroup, side(NAME));
    Object.assign(this.wordsGroup, side(WORDS));
  }

  private updateBubble(): void {
    if (!this.data || !this.initFinish) return;
    const { bubble, bubble_red } = this.data;
    // A bubble_red other than 0 wins. Otherwise the player's own lines, old ones too, follow the
    // bubble he has now, and those of others keep the number in their data. A missing number or 0
    // becomes 1.
    const number = bubble_red || (this.isOwn ? App.playerVo.currBubble : bubble);
    this.bubbleImg.source = IconManager.getChatBubbleIcon(Math.max(number || 0, 1));
  }

  private __lookHandler(): void {
    if (this.data?.uid) App.ui.popupByName(UIConst.CHAT, 'PlayerInfoAlert', this.data);
  }
}
