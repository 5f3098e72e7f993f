/*
 * Offers the paid line of a track for sale and adds up its rewards. Subclasses say which bags are
 * paid, which one carries the price and whether it is bought; draw turns that into two sums of
 * goods and a price. The record kept by draw is what the button and both listeners work on, so
 * they do nothing before it is set.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { amountsOf } from '#core/goods/enough';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type Button, type DisplayObject, Events, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { showPrice } from './BagRow.ts';
import { buyBag, isOnSale, priceOf } from './bags.ts';
import type { FunnyBagData } from './FunnyBagData.ts';
import type { FunnyVo } from './FunnyVo.ts';
import { BagStatus } from './records.ts';

/** The goods of several bags, each kind once. */
export function sumOf(bags: readonly FunnyBagData[]): GoodsInfo[] {
  const amounts = bags.flatMap(({ rewardList }) =>
    rewardList.map(({ tempId, count }) => ({ tid: tempId, count: count ?? 0 })),
  );
  const sums = amountsOf(amounts).sort((a, b) => a.tid - b.tid);
  // Two kinds become a string such as "101,2|205,1", in order of their template ids whatever the
  // order of the bags.
  return goodsList(sums.map(({ tid, count }) => `${tid},${count}`).join('|'));
}

/** Sells the paid line of a track: what it brings at once, for the levels that were reached, and up to the last one. */
export abstract class PaidTrackPopup extends PopUI {
  declare nowGroup: DisplayObject;
  declare itemList1: List;
  declare itemList2: List;
  declare costLine: CostLine;
  declare sureBtn: Button;
  private record: FunnyVo | null = null;

  /** The bags of the paid line. */
  protected abstract paidBags(record: FunnyVo): readonly FunnyBagData[];
  /** The bag whose price opens it. */
  protected abstract offerOf(record: FunnyVo): FunnyBagData | undefined;
  protected abstract isBought(record: FunnyVo): boolean;

  /** Whether a bag of the paid line would come at once. */
  protected isReached(_record: FunnyVo, { status }: FunnyBagData): boolean {
    // Subclasses that need more than the status can override this; the record is passed for them.
    return status === BagStatus.CLAIMABLE;
  }

  protected override draw(record: FunnyVo): void {
    this.record = record;

    if (!record) return;
    const paid = this.paidBags(record);
    // A subset of the paid bags, so its goods are counted in the second list as well.
    const now = paid.filter((bag) => this.isReached(record, bag));
    showPart(this.nowGroup, now.length > 0);
    this.itemList1.dataProvider = new ArrayCollection(sumOf(now));
    this.itemList2.dataProvider = new ArrayCollection(sumOf(paid));
    const offer = this.offerOf(record);
    const price = offer && priceOf(offer);
    const goods = price && 'goods' in price ? price.goods : undefined;
    showPart(this.costLine, !!goods);
    // A price in goods goes on the cost line, any other on the button itself.
    if (goods) this.costLine.price = goods;
    else if (price) showPrice(this.sureBtn, price);
    showPart(this.sureBtn, !!offer && isOnSale(offer));
  }

  override initEvent(): void {
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.buy, this);
    // FunnyManager copies the changes onto its records before it dispatches this, so isBought
    // already sees the purchase.
    this.listen(GEvent.FUNNY_USER_UPDATE, () => {
      if (this.record && this.isBought(this.record)) this.__closeHandler();
    });
    this.listen(GEvent.FUNNY_TEMP_UPDATE, () => {
      const { record } = this;
      // An activity that the new delivery lacks is not found; the popup then stays with the record
      // it has.
      if (record) this.draw(App.funny.findFunnyVoById(record.id) ?? record);
    });
  }

  private buy(): void {
    const offer = this.record && this.offerOf(this.record);
    if (offer) buyBag(this, offer);
  }
}
