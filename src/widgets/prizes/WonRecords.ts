import { App } from '#core/App';
import { askIfOlder } from '#core/net/askIfOlder';
import { KsEvent } from '#core/tables/KsEvent';
import type { Group } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import { GeneralRecordView, type RecordLine } from '../base/GeneralRecordView.ts';

/** Where the news of prizes come from. */
export interface RecordSource {
  lines: () => readonly RecordLine[];
  /** Stands there while there is no news. */
  none: RecordLine;
  /** Raised when there are others. */
  event: string;
  /** Asks for others. Without it the server tells by itself. */
  ask?: () => void;
  /** `GApp.timer` when it was last asked for, 0 for never. */
  asked?: () => number;
  /** Milliseconds for which news are new. */
  age?: number;
  /** Lines that stand in the middle of the page, not at the left of a card. */
  isCentred?: true;
}

const WIDTH = 225;
const GAP = 5;
/** A line with some room, its words alone, and what lies between two in a high strip. */
const LINE = 22;
const TEXT = 20;
const LINE_GAP = 8;
/** In strips that are no higher the lines rest, all of them whole, for so many frames. */
const LOW = 70;
const REST = 100;

/**
 * Who has won what: lines that pass by from below, over and over. The server is asked again when they are old.
 *
 *     <Part is="WonRecords" id="records" width={225} height={90} />
 *     this.records.show(source);
 */
export class WonRecords extends BaseUI {
  declare recordGroup: Group;
  private source: RecordSource | null = null;
  private known = '';
  private views: GeneralRecordView[] = [];
  /** From one copy of the lines to the next. */
  private palHeight = 0;
  /** Frames until the line in view moves on. */
  private resting = 0;

  constructor(id = '') {
    super(id);
    this.touchEnabled = this.touchChildren = false;
  }

  /** Once for each view. */
  show(source: RecordSource): void {
    this.completeSkin();
    this.source = source;
    this.listen(source.event, this.fill);
    this.listen(KsEvent.HEARTBEAT, this.ask);
    this.ask();
    this.fill();
    App.enterFrame.registeEnterFrame2(this.roll, this);
  }

  /** Other lines are to be seen now, of which no event tells. */
  update(): void {
    this.fill();
  }

  override removeEvent(): void {
    App.enterFrame.unRegisteEnterFrame2(this.roll, this);
  }

  private ask(): void {
    const { source } = this;
    if (source?.ask) askIfOlder(source.asked?.() || undefined, source.ask, source.age);
  }

  private fill(): void {
    const { source, recordGroup } = this;
    if (!source) return;
    const lines = source.lines();
    // What is known already goes on where it is.
    const text = JSON.stringify(lines);
    if (text === this.known) return;
    this.known = text;
    if (!this.views.length)
      this.views = [0, 1].map(() => recordGroup.addChild(new GeneralRecordView(this.width || WIDTH)));
    this.layoutNow();
    const gap = gapIn(recordGroup.height);
    const alignment = source.isCentred ? 2 : 1;
    for (const view of this.views) {
      view.isLow = recordGroup.height < 2 * LINE;
      view.setRecordData(lines.length ? lines : [source.none], gap, undefined, alignment);
    }
    this.palHeight = Math.max(recordGroup.height, this.views[0].totalHeight + gap);
    for (const [index, view] of this.views.entries()) view.y = index * this.palHeight;
  }

  /** How far the lines move in so many frames: not past one that is to be read. */
  private way(frames: number): number {
    if (this.recordGroup.height > LOW) return frames;
    if (this.resting > 0) {
      this.resting -= frames;
      return 0;
    }
    const tops = this.views.flatMap(({ y, children }) => children.map((line) => y + line.y));
    const next = Math.min(...tops.filter((top) => top >= 1));
    if (next <= frames) this.resting = REST;
    return Math.min(next, frames);
  }

  private roll(): void {
    const [first, second] = this.views;
    if (this.destory || !first) return;
    const way = this.way(App.enterFrame.steps);
    for (const view of this.views) view.y -= way;
    for (const [view, other] of [
      [first, second],
      [second, first],
    ])
      if (view.y < -view.totalHeight - GAP) view.y = other.y + this.palHeight;
  }
}

/** No line is cut at the edge of a low strip. */
function gapIn(height: number): number {
  const lines = Math.floor(height / LINE);
  if (height > LOW) return LINE_GAP;
  return lines > 1 ? height / lines - TEXT : Math.max(height - LINE, LINE_GAP);
}
