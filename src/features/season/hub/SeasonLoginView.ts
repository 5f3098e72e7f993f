import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { ArrayCollection, type List } from '#engine';
import type { LoginDay } from './SeasonLoginItem.ts';

/** A gift for each of the first days with a log-in. */
export class SeasonLoginView extends ActivityPage {
  declare dayList: List;

  protected override draw({ actData, bagList }: FunnyVo): void {
    this.dayList.dataProvider = new ArrayCollection(
      bagList.map((bagData): LoginDay => ({ bagData, loginNum: actData.p1 ?? 0 })),
    );
  }
}
