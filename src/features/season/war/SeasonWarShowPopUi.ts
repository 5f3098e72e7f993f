import { buyBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { amountsOf } from '#core/goods/enough';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type Button, type DisplayObject, Events, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { offerOf, priceOf } from '../core/prices.ts';
import { levelsOf } from './track.ts';

/** Goods of several boxes, each kind once. */
function sumOf(boxes: readonly FunnyBagData[]): GoodsInfo[] {
  const amounts = boxes.flatMap(({ rewardList }) =>
    rewardList.map(({ tempId, count }) => ({ tid: tempId, count })),
  );
  return goodsList(
    amountsOf(amounts)
      .map(({ tid, count }) => `${tid},${count}`)
      .join('|'),
  );
}

/** What the paid track brings: at once, for the levels that were reached, and on the way to the last one. */
export class SeasonWarShowPopUi extends PopUI {
  declare nowGroup: DisplayObject;
  declare itemList1: List;
  declare itemList2: List;
  declare costLine: CostLine;
  declare sureBtn: Button;
  private record: FunnyVo | null = null;

  override preData(record: FunnyVo): void {
    this.record = record;
    if (this.initFinish) this.initData();
  }

  override initEvent(): void {
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.buy, this);
    this.listen(GEvent.FUNNY_USER_UPDATE, () => {
      if (App.funny.seasonIsActive(Number(this.record?.p1))) this.__closeHandler();
    });
  }

  override initData(): void {
    const { record } = this;
    if (!record) return;
    const paid = levelsOf(Number(record.p1)).flatMap(({ s }) => s ?? []);
    const now = paid.filter(({ status }) => status === BagStatus.CLAIMABLE);
    showPart(this.nowGroup, now.length > 0);
    this.itemList1.dataProvider = new ArrayCollection(sumOf(now));
    this.itemList2.dataProvider = new ArrayCollection(sumOf(paid));
    const offer = offerOf(record);
    const price = offer && priceOf(offer);
    if (price && 'goods' in price) this.costLine.cost = price.goods;
  }

  private buy(): void {
    const offer = this.record && offerOf(this.record);
    if (offer) buyBag(this, offer);
  }
}
