/*
 * Shows a card's picture, its name and how many the player holds, and opens the goods details on a
 * tap. preData keeps the id and calls initData, which draws only when initFinish is set and an id
 * is known, so an id that comes early is kept without touching the parts.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { heldCount } from '#core/goods/held';
import { type DisplayObject, Events, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';

/** A blessing, with how many cards of it the player has. */
export class FiveBlessCard extends BaseUI {
  declare bgImg: ImageIcon;
  declare nameLab: Label;
  declare countLab: Label;
  declare bottomBg: DisplayObject;
  /** Lies over a card that the player lacks. */
  declare maskImg: DisplayObject;
  declare selectImg: DisplayObject;
  protected cardId = 0;

  override preData(cardId?: number, ..._more: unknown[]): void {
    // An id of 0 or undefined changes nothing: the card keeps its earlier id and picture.
    if (!cardId) return;
    this.cardId = cardId;
    this.initData();
  }

  override initView(): void {
    this.selectImg.visible = false;
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  override initData(): void {
    const { cardId } = this;
    if (!this.initFinish || !cardId) return;
    const count = heldCount(cardId);
    this.showPicture();
    this.countLab.text = String(count);
    this.maskImg.visible = count <= 0;
  }

  /**
   * Kept apart from the count and the mask because FiveHelpBlessCard draws this part alone.
   */
  protected showPicture(): void {
    this.bgImg.source = IconManager.getGoodsBigIconURL(this.cardId);
    this.nameLab.text = TemplateManager.getGoodsTempsById(this.cardId)?.name ?? '';
  }

  protected __tapHandler(): void {
    if (this.cardId) App.goods.showGoodsDetailsTid(this.cardId);
  }
}
