import { App } from '#core/App';
import { type Button, Events, List, type Scroller } from '#engine';
import { showDot } from './dots.ts';

export interface ArrowListOptions<Item> {
  scroller: Scroller;
  /** Leads to the beginning. */
  back: Button;
  /** Leads to the end. */
  on: Button;
  vertical?: boolean;
  /** Whether an item of the list, or a child of another group, carries a red dot. Its arrow shows one while the item is out of sight. */
  dot?: (item: Item) => boolean;
}

/** What lies beyond the first and the last item is only room for their dots. */
const MARGIN = 8;
const PIXELS_PER_FRAME = 10;
/** So far it goes for a short tap. */
const TAP_FRAMES = 14;

/**
 * Two arrows that scroll a list while they are held. Each hides where there is nothing more to see, and is lit when a
 * red dot waits out of sight. It ends with its scroller.
 */
export class ArrowList<Item = unknown> {
  private readonly scroller: Scroller;
  private readonly axis: 'scrollV' | 'scrollH';
  /** −1 or 1 while an arrow is held. */
  private way = 0;
  private frames = 0;
  private isHeld = false;

  constructor(private readonly options: ArrowListOptions<Item>) {
    this.scroller = options.scroller;
    this.axis = options.vertical ? 'scrollV' : 'scrollH';
    this.hold(options.back, -1);
    this.hold(options.on, 1);
    this.scroller.addEventListener(Events.CHANGE, this.update, this);
    this.scroller.viewport?.addEventListener(Events.LAYOUT_COMPLETE, this.update, this);
    this.scroller.addEventListener(Events.REMOVED_FROM_STAGE, this.release, this);
    this.update();
  }

  /** Looks again at what is out of sight. */
  update(): void {
    const { back, on } = this.options;
    const position = this.scroller[this.axis];
    back.visible = position > MARGIN;
    on.visible = position < this.end - MARGIN;
    const { before, after } = this.dotsOutOfSight();
    showDot(back, before);
    showDot(on, after);
  }

  dispose(): void {
    this.release();
    this.scroller.removeEventListener(Events.CHANGE, this.update, this);
    this.scroller.viewport?.removeEventListener(Events.LAYOUT_COMPLETE, this.update, this);
  }

  private get end(): number {
    return this.options.vertical ? this.scroller.maxScrollV : this.scroller.maxScrollH;
  }

  private hold(arrow: Button, way: number): void {
    arrow.addEventListener(Events.TOUCH_BEGIN, () => {
      this.way = way;
      this.frames = 0;
      this.isHeld = true;
      App.enterFrame.registeEnterFrame(this.move, this);
    });
    for (const type of [Events.TOUCH_END, Events.TOUCH_RELEASE_OUTSIDE, Events.TOUCH_CANCEL])
      arrow.addEventListener(type, () => {
        this.isHeld = false;
      });
  }

  private release(): void {
    App.enterFrame.unRegisteEnterFrame(this.move, this);
  }

  private move(): void {
    const { steps } = App.enterFrame;
    const next = this.scroller[this.axis] + this.way * PIXELS_PER_FRAME * steps;
    this.scroller[this.axis] = Math.min(Math.max(next, 0), this.end);
    this.frames += steps;
    const isDone = !this.isHeld && this.frames >= TAP_FRAMES;
    if (isDone || next <= 0 || next >= this.end) this.release();
  }

  /** All items of lists have the same size; other children are found where they stand. */
  private dotsOutOfSight(): { before: boolean; after: boolean } {
    const { dot, vertical } = this.options;
    const list = this.scroller.viewport;
    if (dot && list && !(list instanceof List)) {
      const from = this.scroller[this.axis];
      const to = from + (vertical ? this.scroller.height : this.scroller.width);
      const middles = [...list.children]
        .filter((child) => dot(child as Item))
        .map(({ x, y, width, height }) => (vertical ? y + height / 2 : x + width / 2));
      return { before: middles.some((at) => at < from), after: middles.some((at) => at > to) };
    }
    const items = list instanceof List ? ((list.dataProvider?.source ?? []) as Item[]) : [];
    if (!dot || !list || !items.length) return { before: false, after: false };
    const room = vertical ? this.scroller.height : this.scroller.width;
    const size = (this.end + room) / items.length;
    const first = Math.trunc(this.scroller[this.axis] / size);
    const last = Math.trunc((this.scroller[this.axis] + room) / size);
    return { before: items.slice(0, first).some(dot), after: items.slice(last).some(dot) };
  }
}
