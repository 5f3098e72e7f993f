import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { DisplayObject, Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { TaskTab } from './SeasonTaskView.ts';

/** A kind of task to choose, with a dot while one of them can be claimed. */
export class SeasonTaskLeftItem extends BaseItemRenderer<TaskTab | undefined> {
  declare titleTxt: Label;
  declare redImg: DisplayObject;

  override initEvent(): void {
    this.listen(GEvent.FUNNY_USER_UPDATE, this.dataChanged);
  }

  protected override draw({ type, finishData }: TaskTab): void {
    this.titleTxt.text = App.funny.getTitleBySeasonTaskType(type);
    this.redImg.visible = RedPointUtils.getSeasonTaskLeftRedByType(type, finishData);
  }
}
