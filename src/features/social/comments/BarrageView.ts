import { App } from '#core/App';
import { type LayerKind, LayerManager } from '#core/screens/LayerManager';
import { KsEvent } from '#core/tables/KsEvent';
import { StageManager } from '#core/time/StageManager';
import { BaseUI } from '#widgets/base/BaseUI';
import { BarrageLabel } from './BarrageLabel.ts';
import type { BarrageRecord } from './protocol.ts';

const LANE = 34;
const TOP = 160;
/** Of the lanes that the screen has room for, so many are left out. */
const LEFT_OUT = 4;
/** So many are kept free for whatever stands at the top. */
const TOP_LANES = 5;
const GAP = 18;
/** Pixels in a sixtieth of a second. */
const PACE = 2;

/** The comments that pass over the map, from right to left, below frames. They take no touches. */
export class BarrageView extends BaseUI {
  isLimitTop = false;
  /** Where the next comment of each lane may begin. */
  private readonly rowPosition: number[];
  private readonly comments: BarrageLabel[] = [];

  constructor() {
    super('BarrageView');
    this.touchEnabled = this.touchChildren = false;
    this.resize();
    const lanes = Math.trunc(this.height / LANE) - LEFT_OUT;
    this.rowPosition = Array.from({ length: lanes }, () => this.width);
  }

  /** What hides the map, and has comments of its own, has them pass above itself. */
  show(layer: LayerKind = LayerManager.SCENE): void {
    LayerManager.instance.addToLayer(this, layer);
  }

  limitTopBarrage(isLimited: boolean): void {
    this.isLimitTop = isLimited;
  }

  clearAllBarrage(): void {
    for (const comment of this.comments.splice(0)) comment.dispose();
  }

  override initEvent(): void {
    this.listen(KsEvent.RESIZE, this.resize);
    App.enterFrame.registeEnterFrame(this.step, this);
  }

  override removeEvent(): void {
    App.enterFrame.unRegisteEnterFrame(this.step, this);
  }

  private resize(): void {
    this.width = StageManager.stageWidth;
    this.height = StageManager.stageHeight;
  }

  private step(): void {
    const { barrgageDict, curType, maxBarrage } = App.barrage;
    const room = Math.max(0, maxBarrage - this.comments.length);
    const batch = barrgageDict[curType]?.splice(0, room) ?? [];
    if (batch.length) this.measureLanes();
    for (const record of batch) this.place(record);
    for (const comment of [...this.comments]) {
      comment.x -= PACE * App.enterFrame.steps;
      if (comment.x > -comment.width) continue;
      this.comments.splice(this.comments.indexOf(comment), 1);
      comment.dispose();
    }
  }

  private measureLanes(): void {
    const { rowPosition, comments, width } = this;
    rowPosition.fill(width);
    for (const { row, x, width: length } of comments)
      rowPosition[row] = Math.max(rowPosition[row], x + length);
  }

  /** On the lane that is free first. */
  private place(record: BarrageRecord): void {
    const { rowPosition, isLimitTop } = this;
    const comment = this.addChild(new BarrageLabel());
    comment.text = App.barrage.getBarrageStr(record);
    App.barrage.format(comment, record);
    const open = rowPosition.slice(isLimitTop ? TOP_LANES : 0);
    const row = rowPosition.length - open.length + open.indexOf(Math.min(...open));
    const x = rowPosition[row];
    Object.assign(comment, { row, x, y: row * LANE + TOP });
    rowPosition[row] = x + comment.width + GAP;
    this.comments.push(comment);
  }
}
