/*
 * Merges the bags of the existing records of one type into one list, while the page itself stands
 * on the last record of that type and takes it anew on activity updates.
 */
import { ActivityPage, PageTime } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';

/** The packs of all activities of a kind in one list, until the last of these ends. */
export class PacksBagView extends ActivityPage {
  protected override readonly time = PageTime.PACK;

  override initEvent(): void {
    super.initEvent();
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.takeLast);
  }

  override initData(): void {
    super.initData();
    this.takeLast();
  }

  protected override bagsOf({ type }: FunnyVo): readonly FunnyBagData[] {
    return App.funny
      .getFunnyListType(type)
      .filter(({ isExist }) => isExist)
      .flatMap(({ bagList }) => bagList);
  }

  /**
   * Leaves the present record in place when the type has none to offer.
   */
  private takeLast(): void {
    const last = this.record && App.funny.getFunnyListType(this.record.type).at(-1);
    if (last) this.funnyData = last;
  }
}
