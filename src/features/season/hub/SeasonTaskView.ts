/*
 * Splits the bags of one record into tabs by kind and lists those of the chosen tab. kindsOf gives
 * the order for both the tabs and the lookup in bagsOf, so an index means the same kind in either.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { ArrayCollection, Events, type List } from '#engine';
import { kindsOf, progressOf, type TaskProgress } from '../core/tasks.ts';

/** A kind of task, and how far the player is with it. */
export interface TaskTab {
  type: number;
  finishData: TaskProgress;
}

/** The tasks of a season, kind by kind. */
export class SeasonTaskView extends ActivityPage {
  declare kindList: List;
  private readonly kinds = new ArrayCollection<TaskTab>();

  override initView(): void {
    super.initView();
    this.kindList.dataProvider = this.kinds;
  }

  override initEvent(): void {
    super.initEvent();
    this.kindList.addEventListener(Events.CHANGE, () => {
      // The record stays the same when the choice changes; assigning it again has its bags picked
      // anew.
      this.funnyData = this.record;
    });
  }

  protected override bagsOf(record: FunnyVo): readonly FunnyBagData[] {
    // A negative index, as before any choice, counts as the first kind.
    const kind = kindsOf(record)[Math.max(0, this.kindList.selectedIndex)];
    return record.bagList.filter(({ conditionList: [first] }) => first?.p1 === kind);
  }

  protected override draw(record: FunnyVo): void {
    const tabs = kindsOf(record).map((type): TaskTab => ({ type, finishData: progressOf(record, type) }));
    this.kinds.replaceAll(tabs);
  }
}
