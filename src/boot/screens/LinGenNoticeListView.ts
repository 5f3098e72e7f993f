import { clock, type Label, parseMarkup, Rect } from '#engine';
import { LoadingBaseUI } from '../base/LoadingBaseUI.ts';
import { label } from '../base/look.ts';
import { framesIn } from './spinSpeed.ts';

const LINES = 6;
const LINE_HEIGHT = 22;
const HEIGHT = 100;
const STEP = 0.5;
/** How far a line is beyond an edge when it is gone. */
const SOFT = 12;
/** A line above this has left the view. */
const GONE = -18;

interface Line {
  readonly label: Label;
  y: number;
}

const within = (share: number) => Math.min(1, Math.max(0, share));

/** Lines of text that roll by from below, for ever. */
export class LinGenNoticeListView extends LoadingBaseUI {
  /** From top to bottom. */
  private readonly lines: Line[] = Array.from({ length: LINES }, (_, i) => ({
    label: label('', { size: 18, horizontalCenter: 0, y: i * LINE_HEIGHT }),
    y: i * LINE_HEIGHT,
  }));
  private texts: string[] = [];
  /** How many texts have been shown; after the last one the first comes again. */
  private shown = 0;

  constructor() {
    super('LinGenNoticeListView');
    this.width = 500;
    this.height = HEIGHT;
    this.mask = new Rect(0, 0, 500, HEIGHT);
    this.touchEnabled = this.touchChildren = false;
  }

  override initView(): void {
    for (const line of this.lines) this.addChild(line.label);
    clock.onFrame(this.roll, this);
  }

  /** Fewer texts than lines stand still. */
  set contents(texts: string[]) {
    this.texts = texts;
    this.shown = Math.min(texts.length, LINES);
    for (let i = 0; i < this.shown; i++) this.lines[i].label.textFlow = parseMarkup(texts[i]);
  }

  override dispose(): void {
    clock.offFrame(this.roll, this);
    super.dispose();
  }

  private roll(milliseconds: number): void {
    if (this.shown < LINES) return;
    for (let frames = framesIn(milliseconds); frames > 0; frames--) this.rollOnce();
    // They come and go softly, where the edge of the view would cut them.
    for (const { label, y } of this.lines)
      Object.assign(label, { y, alpha: within((Math.min(y, HEIGHT - LINE_HEIGHT - y) + SOFT) / SOFT) });
  }

  private rollOnce(): void {
    for (const line of this.lines) line.y -= STEP;
    if (this.lines[0].y < GONE) {
      const line = this.lines.shift()!;
      line.label.textFlow = parseMarkup(this.texts[this.shown++ % this.texts.length]);
      line.y = this.lines.at(-1)!.y + LINE_HEIGHT;
      this.lines.push(line);
    }
  }
}
