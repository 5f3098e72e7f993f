/*
 * Draws one group of tasks that folds open below its banner. A tap doesn't open the row directly
 * but sends an event with its index; all rows hear it, and each opens or closes by comparing that
 * index with its own. This keeps at most one group open. Progress updates redraw the row without
 * changing whether it is open.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type List,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { groupOf } from './activities.ts';

export const BANNER = 72;
export const TASK = 107;
/**
 * No row has this index, so sending it closes all of them.
 */
const CLOSED = -1;

/** A group of tasks: its banner, and the tasks below that while it is open. */
export class PrivilegeBuyTaskItem extends BaseItemRenderer<FunnyBagData[] | undefined> {
  declare bannerBtn: Button;
  declare bannerImg: Image;
  declare titleLab: Label;
  declare countLab: Label;
  declare redImg: DisplayObject;
  declare openGroup: DisplayObject;
  declare itemList: List;
  private readonly tasks = new ArrayCollection<FunnyBagData>();
  private isOpen = false;

  override initView(): void {
    this.itemList.dataProvider = this.tasks;
  }

  override initEvent(): void {
    this.bannerBtn.addEventListener(Events.TOUCH_TAP, () =>
      DispatcherManager.dispatch(GEvent.PRIVILEGE_BUY_TASK_LIST, this.isOpen ? CLOSED : this.itemIndex),
    );
    this.listen(GEvent.PRIVILEGE_BUY_TASK_LIST, (index: number) => this.open(index === this.itemIndex));
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.update);
  }

  protected override draw(data: FunnyBagData[]): void {
    // The tasks of a row share one group, so the first speaks for all.
    const group = groupOf(data[0]);
    this.bannerImg.source = IconManager.getPrivilegeBuyIcon(`privilegebuy_banner${group}`);
    this.titleLab.text = Language.getString(`pass_group_${group}` as 'pass_group_1');
    // A row that is drawn anew starts open only if the list has it selected.
    this.open(this.selected);
  }

  private open(isOpen: boolean): void {
    this.isOpen = isOpen;
    showPart(this.openGroup, isOpen);
    this.update();
  }

  private update(): void {
    // Updates can arrive before the row has data; it then counts as an empty group.
    const { data: group = [], isOpen } = this;
    const done = group.filter(({ status }) => status === BagStatus.DONE).length;
    this.countLab.text = Language.getString('public022', done, group.length);
    showDot(this.redImg, RedPointUtils.checkPrivilegeBuyTaskItemRedPoint(group));
    this.tasks.replaceAll(isOpen ? group : []);
    // The height must follow the tasks by hand: three open tasks make 72 + 3 * 107 = 393, a closed
    // group 72.
    this.height = BANNER + (isOpen ? TASK * group.length : 0);
  }
}
