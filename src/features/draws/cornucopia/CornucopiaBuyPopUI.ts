/*
 * Shows what each day of the bowl brings and sells all days in one purchase. The popup reads the
 * activity's record anew whenever it needs it; initData fills the list with its bags, and
 * showState sets the price and the button, then again on each update event. Each row hands its
 * bag's goods on to a nested list, together with the status of the bag.
 */
import { showPrice } from '#activities/BagRow';
import { buyBag, isOnSale, priceOf } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { words } from '#activities/words';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { cornucopia } from './activities.ts';

/** All days of the bowl, and its price. */
export class CornucopiaBuyPopUI extends PopUI {
  declare list_reward: List;
  declare buyBtn: Button;
  declare buyImg: DisplayObject;
  private readonly days = new ArrayCollection<FunnyBagData>();

  private get record(): FunnyVo | undefined {
    return App.funny.getFunnyDataByType(cornucopia.type);
  }

  override initView(): void {
    this.list_reward.dataProvider = this.days;
  }

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => {
      const [first] = this.record?.bagList ?? [];
      // This p1 belongs to the record and is the price; the p1 in actData tells of the purchase.
      // Without a price the tap does nothing.
      if (first && Number(this.record?.p1)) buyBag(this, first);
    });
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.showState);
  }

  override initData(): void {
    // A copy, because sort works in place and the page of the bowl picks its days from bagList by
    // position.
    const days = [...(this.record?.bagList ?? [])];
    this.days.replaceAll(days.sort((a, b) => a.conditionList[0].value - b.conditionList[0].value));
    this.showState();
  }

  /**
   * Before the record has come there is neither price nor purchase, so both the button and the
   * note are hidden.
   */
  private showState(): void {
    const { record, buyBtn, buyImg } = this;
    const first = record?.bagList[0];
    const price = first && priceOf(first);
    const isBought = (record?.actData.p1 ?? 0) > 0;
    if (price) showPrice(buyBtn, price);
    showPart(buyBtn, !!first && !isBought && isOnSale(first));
    showPart(buyImg, isBought);
    // The collection still holds the bags from initData; this only has their rows drawn again.
    this.days.refresh();
  }
}

/**
 * The goods carry no status of their own, so each is paired with that of its day.
 */
interface Reward {
  data: GoodsInfo;
  status: BagStatus;
}

/** One of the days. */
export class CornucopiaBuyItem extends BaseItemRenderer<FunnyBagData | null> {
  declare txt_day: Label;
  declare list_reward: List;
  private readonly rewards = new ArrayCollection<Reward>();

  override initView(): void {
    this.list_reward.dataProvider = this.rewards;
  }

  protected override draw(data: FunnyBagData): void {
    const { bagTitle, status } = data;
    this.txt_day.text = words(bagTitle);
    // The inner data is one of the goods and hides the bag of the same name.
    this.rewards.replaceAll(data.getGoods().map((data) => ({ data, status })));
  }
}

/** What it brings, and whether that was taken. */
export class CornucopiaBuyRwardItem extends BaseItemRenderer<Reward | null> {
  declare item: GoodsItemView;
  declare img_get: DisplayObject;

  protected override draw({ data, status }: Reward): void {
    this.item.data = data;
    this.item.alpha = status === BagStatus.DONE ? 0.4 : 1;
    this.img_get.visible = status === BagStatus.DONE;
  }
}
