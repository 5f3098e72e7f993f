/*
 * Turns the bags of the record into rows for `MouseBlessItem` and refills one bound collection
 * with them on each draw.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { ArrayCollection, type List } from '#engine';
import type { MouseBless } from './MouseBlessItem.ts';

/** The mouse fills its granary, and shares it with whoever recharges. */
export class MouseBlessView extends ActivityPage {
  declare itemList: List;
  private readonly rows = new ArrayCollection<MouseBless>();

  override initView(): void {
    super.initView();
    this.itemList.dataProvider = this.rows;
  }

  protected override draw({ bagList }: FunnyVo): void {
    // The row finds its bag again by this index, so it has to stay the position in `bagList`, even
    // if the rows were sorted or filtered.
    this.rows.replaceAll(
      bagList.map(({ id, status, totalFinish, haveFinish }, index) => ({
        id,
        index,
        states: status,
        needMoney: totalFinish,
        curMoney: haveFinish,
      })),
    );
  }
}
