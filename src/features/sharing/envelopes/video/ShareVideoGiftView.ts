/*
 * Lists the gifts of the video event. One collection stays bound to the list and is refilled by
 * `initData`, which also runs when the event's data change.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { ShareVideoGiftItem } from './ShareVideoGiftItem.ts';

/** Gifts that can be bought. */
export class ShareVideoGiftView extends BaseUI {
  declare giftList: List;
  readonly isShort = true;
  private readonly gifts = new ArrayCollection<FunnyBagData>();

  override initView(): void {
    this.giftList.itemRenderer = ShareVideoGiftItem;
    this.giftList.dataProvider = this.gifts;
  }

  override initEvent(): void {
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.initData);
  }

  override initData(): void {
    // With no event on record the list becomes empty.
    this.gifts.replaceAll(App.funny.shareVideoInviteVo?.bagList ?? []);
  }
}
