import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { FRAME } from './activities.ts';

/** The packet is still closed, or the server tells what was in it. */
const WON = 3;

/** A red packet for beans: the way to it, or what it held. */
export class GoldBeanRedPopUi extends PopUI {
  declare wordsLab: Label;
  declare goodsList: List;
  declare goBtn: Button;

  override initEvent(): void {
    this.onTap(this.goBtn, () => {
      GObj.disposeObject(this);
      App.ui.lead(FRAME);
    });
  }

  protected override draw(mode: number, goods: readonly { tid: number; count: number }[] = []): void {
    const isWon = mode === WON;
    this.wordsLab.text = Language.getString(isWon ? 'bean_packet_won' : 'bean_packet_there');
    const held = goods.map(({ tid, count }) => Object.assign(GObj.create(GoodsInfo), { tid, count }));
    this.goodsList.dataProvider = new ArrayCollection(held);
    showPart(this.goodsList, held.length > 0);
    showPart(this.goBtn, !isWon);
  }
}
