import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** The goods of one award, which come by mail. */
export class AwardFrame extends PopUI {
  declare titleLab: Label;
  declare descLab: Label;
  declare goodsList: List;
  declare alertLab: Label;

  override initView(): void {
    this.titleLab.text = Language.getString('107');
    this.alertLab.text = Language.getString('funny39');
  }

  /** The place or number of the award counts from 1. */
  override show(goods: GoodsInfo[] = [], place = 1): void {
    this.goodsList.dataProvider = new ArrayCollection(goods);
    this.descLab.text = Language.getString('box2', place);
    super.show();
  }
}
