/*
 * Three list views that differ only in the kind of gift whose records they show. The list is bound
 * once to a collection that the view keeps, and each update replaces the content of that
 * collection, not the collection itself.
 */
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { GiftRecord, RowGiftKind } from './rowGifts.ts';
import { recordsOf } from './rules.ts';

/** Gifts one under the other. */
abstract class GiftListView extends BaseUI {
  declare itemList: List;
  readonly isShort = true;
  protected abstract readonly kind: RowGiftKind;
  private readonly records = new ArrayCollection<GiftRecord>();

  override initView(): void {
    this.itemList.dataProvider = this.records;
  }

  override initEvent(): void {
    // The rows redraw themselves on ROW_EVENTS; here the records are fetched anew.
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.BLUE_DIAMOND_INFO], this.updateList);
  }

  override initData(): void {
    this.updateList();
  }

  private updateList(): void {
    this.records.replaceAll(recordsOf(this.kind));
  }
}

export class GrowGiftView extends GiftListView {
  protected override readonly kind = 'grow';
}

export class GradeGiftView extends GiftListView {
  protected override readonly kind = 'grade';
}

export class DayGiftView extends GiftListView {
  protected override readonly kind = 'day';
}
