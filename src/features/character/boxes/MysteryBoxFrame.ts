/*
 * Offers the contents of a mystery box as a list with one choice, and uses the box with the place
 * that was picked. The drawing fills the list, Picks calls back to switch the button, and a tap on
 * the button sends the box, the count and the place before it closes the popup. The box and the
 * count are kept from the drawing for that later message.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { GObj } from '#core/GObj';
import { grownGoods } from '#core/goods/grownGoods';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { PickCell } from '#widgets/goods/PickCell';
import { Picks } from '#widgets/goods/Picks';
import { GoodsMsgProxy } from '../goods/GoodsMsgProxy.ts';

/** One of the things that may be in a mystery box. */
class MysteryBoxItem extends PickCell {}

/** Lets the player take one thing out of a mystery box, or the same out of several. */
export class MysteryBoxFrame extends PopUI {
  declare choiceList: List;
  declare useBtn: Button;
  private boxInfo: GoodsInfo | null = null;
  private count = 1;
  private picks!: Picks;

  protected override draw(box: GoodsInfo, count = 1): void {
    this.boxInfo = box;
    this.count = count;
    if (!this.boxInfo) return;
    const offered = goodsList(grownGoods(this.boxInfo.templateInfo?.p7, App.playerVo.chapter));
    // A stack of 5 reads 15 for three boxes. The goods are changed in place, so a second pass over
    // the same objects would multiply them again.
    for (const goods of offered) goods.count *= count;
    this.picks.show(offered);
  }

  override initView(): void {
    this.choiceList.itemRenderer = MysteryBoxItem;
    this.picks = new Picks(this.choiceList, { most: 1, changed: () => this.showButton() });
    this.showButton();
  }

  override initEvent(): void {
    this.useBtn.addEventListener(Events.TOUCH_TAP, this.__useHandler, this);
    this.listen(GEvent.GOODS_UPDATE, this.__goodsUpdateHandler);
  }

  /** There is nothing to take before something is chosen. */
  private showButton(): void {
    const isChosen = this.picks.picked.length > 0;
    this.useBtn.enabled = isChosen;
    this.useBtn.label = Language.getString(isChosen ? '104' : 'public095');
  }

  private __useHandler(): void {
    const [chosen] = this.picks.picked;
    // The first cell has place 0, so the test has to be for undefined and not for a falsy value.
    if (chosen === undefined || !this.boxInfo) return;
    GoodsMsgProxy.useGoods(this.boxInfo.id, this.count, chosen);
    GObj.disposeObject(this);
  }

  /** The box was opened elsewhere. */
  private __goodsUpdateHandler(): void {
    if (this.boxInfo && !App.goods.getGoodsInfoByGoodsId(this.boxInfo.id)) GObj.disposeObject(this);
  }
}
