import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { ArrayCollection, type Button, type List, type Scroller } from '#engine';
import { ArrowList } from '#widgets/base/ArrowList';
import { taskGroups } from './activities.ts';
import { PassPage } from './PassPage.ts';

/** Tasks in groups, of which one is open. */
export class PrivilegeBuyTaskView extends PassPage {
  declare itemScroller: Scroller;
  declare itemList: List;
  declare upBtn: Button;
  declare downBtn: Button;
  private readonly groups = new ArrayCollection<FunnyBagData[]>();
  /** What the groups were made of. */
  private shown: readonly FunnyBagData[] | undefined;

  override initView(): void {
    super.initView();
    this.itemList.dataProvider = this.groups;
    this.itemList.selectedIndex = 0;
    new ArrowList({ scroller: this.itemScroller, back: this.upBtn, on: this.downBtn, vertical: true });
  }

  /** The rows follow the progress by themselves, and stay open meanwhile. */
  protected override draw(record: FunnyVo): void {
    super.draw(record);
    if (this.shown !== record.bagList) this.groups.replaceAll(taskGroups(record));
    this.shown = record.bagList;
  }
}
