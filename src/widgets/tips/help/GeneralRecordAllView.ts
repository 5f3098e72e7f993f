/*
 * Moves two equal copies of a list upward and puts each behind the other once it has left the box.
 * preData fills both, then places them by their measured height, and only then starts the frame
 * handler; clear stops the handler and empties them, before each new filling and on disposal.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { Color } from '#core/tables/Color';
import type { Group } from '#engine';
import { BaseUI } from '../../base/BaseUI.ts';
import { GeneralRecordView, type RecordLine } from '../../base/GeneralRecordView.ts';

/** Records behind the last one come into view this much before the first ones have gone. */
const SLACK = 5;

/** Records that scroll upward in a ring: two copies of them follow each other through a fixed box. */
export class GeneralRecordAllView extends BaseUI {
  declare recordGroup: Group;
  private readonly gwidth: number;
  private readonly gHeight: number;
  private views: GeneralRecordView[] = [];
  private palHeight = 0;

  constructor([width, height]: readonly [width: number, height: number] = [400, 89]) {
    super('GeneralRecordAllView');
    this.gwidth = width;
    this.gHeight = height;
  }

  override initView(): void {
    this.touchEnabled = this.touchChildren = false;
    this.recordGroup.width = this.gwidth;
    this.recordGroup.height = this.gHeight;
    this.views = [1, 2].map(() => this.recordGroup.addChild(new GeneralRecordView(this.gwidth)));
  }

  override preData(
    records: readonly RecordLine[] = [],
    gap = 8,
    lineSpacing = 1,
    textAlign: 1 | 2 | 3 = 1,
    color: number = Color.A,
  ): void {
    this.clear();
    // Without records the ring stays empty and at rest, as clear has just stopped it.
    if (!records.length) return;
    for (const view of this.views) view.setRecordData(records, gap, lineSpacing, textAlign, color);
    this.placeViews();
    App.enterFrame.registeEnterFrame2(this.__enterFrameHandler, this);
  }

  clear(): void {
    this.removeEvent();
    for (const view of this.views) view.clear();
  }

  override removeEvent(): void {
    App.enterFrame.unRegisteEnterFrame2(this.__enterFrameHandler, this);
  }

  override dispose(): void {
    if (this.destory) return;
    this.clear();
    super.dispose();
    for (const view of this.views) GObj.disposeObject(view);
  }

  private placeViews(): void {
    // Short lists keep a whole box between the copies: in a box of 89, records 40 high repeat
    // after 89, those 200 high after 200.
    this.palHeight = Math.max(this.gHeight, this.views[0].totalHeight);
    for (const [index, view] of this.views.entries()) view.y = index * this.palHeight;
  }

  private __enterFrameHandler(): void {
    for (const view of this.views) view.y -= App.enterFrame.steps;
    const [first, second] = this.views;
    // At a height of 200 the first copy returns once it is above -205. Its new place is reckoned
    // from the other copy, so the distance stays exact however far a frame has moved them.
    if (first.y < -first.totalHeight - SLACK) first.y = second.y + this.palHeight;
    if (second.y < -second.totalHeight - SLACK) second.y = first.y + this.palHeight;
  }
}
