import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** The goods of one award, which come by mail. */
export class AwardFrame extends PopUI {
  declare descLab: Label;
  declare goodsList: List;

  /** The place or number of the award counts from 1. */
  override show(goods: GoodsInfo[] = [], place = 1): void {
    this.goodsList.dataProvider = new ArrayCollection(goods);
    this.descLab.text = Language.getString('box2', place);
    super.show();
  }
}
