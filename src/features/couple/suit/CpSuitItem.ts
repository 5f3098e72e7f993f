/*
 * Draws one piece of the suit from a SuitPiece that the popup has put together. Grade decides
 * between two faces: an owned piece shows its grade, another shows its source, its price and a box
 * to tick. The item changes nothing itself; a tap is handled by the popup, which then supplies new
 * data.
 */
import { goodsOf } from '#activities/FunnyBagData';
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { TemplateManager } from '#core/data/TemplateManager';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { type DisplayObject, type Label, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';

export interface SuitPiece {
  tid: number;
  /**
   * Counted in the points whose icon stands beside it.
   */
  price: number;
  /** 0 while it is not owned. */
  grade: number;
  /**
   * Set by the popup from its cart, not by the item.
   */
  isTicked: boolean;
}

/** A piece of the suit: owned with its grade, or to be chosen at its price. */
export class CpSuitItem extends BaseItemRenderer<SuitPiece> {
  declare item: GoodsItemView;
  declare nameLab: Label;
  declare descLab: Label;
  declare priceGroup: DisplayObject;
  declare priceImg: ImageIcon;
  declare priceLab: Label;
  declare tickRect: DisplayObject;
  declare chosenRect: DisplayObject;
  declare boxRect: DisplayObject;

  protected override draw(data: SuitPiece): void {
    const { tid, price, grade, isTicked } = data;
    // A piece without a template is still drawn, with an empty name.
    const { name = '', outsrc = '' } = TemplateManager.getGoodsTempsById(tid) ?? {};
    this.item.data = goodsOf(tid, 1);
    this.nameLab.text = name;
    // Grade 0 is falsy, so a piece not yet owned tells where it comes from instead.
    this.descLab.text = grade ? Language.getString('465', grade) : GoodsTemplate.sourceText(outsrc);
    this.priceImg.source = IconManager.getSmallIcon(StaticData.TID_POINT_ID);
    this.priceLab.text = NumberUtil.goodsCount(price);
    // Price and box belong to buying and go as soon as the piece has a grade.
    showPart(this.priceGroup, !grade);
    this.boxRect.visible = !grade;
    // The tick and the frame of a chosen piece show and hide together.
    this.tickRect.visible = this.chosenRect.visible = isTicked;
  }
}

registerPart('CpSuitItem', CpSuitItem);

declare module '#engine/ui/parts' {
  interface PartKinds {
    CpSuitItem: CpSuitItem;
  }
}
