import { ActivityPage } from '#activities/ActivityPage';
import { showPrice } from '#activities/BagRow';
import { buyBag, isOffered, priceOf } from '#activities/bags';
import { goodsOf } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { sumGoods } from '#core/goods/sumGoods';
import { type Button, type DisplayObject, Events } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { isPackBought } from './fightPurchase.ts';

/** What the pack brings at once, and all that follows. */
export class FightPurchaseView extends ActivityPage {
  declare nowList: PreviewList;
  declare laterList: PreviewList;
  declare buyBtn: Button;
  declare boughtImg: DisplayObject;

  override initEvent(): void {
    super.initEvent();
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => {
      const bag = this.record?.bagList[0];
      if (bag) buyBag(this, bag);
    });
  }

  override initData(): void {
    this.funnyData = App.funny.findFightPurchaseFunny();
  }

  protected override draw({ bagList: [bag] }: FunnyVo): void {
    if (!bag) return;
    const price = priceOf(bag);
    const gifts = App.funny.findFightPurchaseBagFunny()?.bagList ?? [];
    this.nowList.goods = bag.getGoods();
    this.laterList.goods = sumGoods(gifts.flatMap((gift) => gift.getGoods())).map(({ tid, count }) =>
      goodsOf(tid, count),
    );
    showPart(this.buyBtn, !isPackBought() && !!price && isOffered(price));
    showPart(this.boughtImg, isPackBought());
    if (price) showPrice(this.buyBtn, price);
  }
}
