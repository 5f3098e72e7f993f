import { App } from '#core/App';
import { StageManager } from '#core/time/StageManager';
import { type DisplayObject, now, Rect, Shape } from '#engine';

/** Players look at the rest, too. */
const DARKNESS = 0.28;
const MARGIN = 4;
/** For so many milliseconds it draws the eye on the road. Then a fight can be seen there again. */
const GLANCE = 1200;

/** Darkens the stage around one object, wherever that goes. Taps pass through it. */
export class ArrowMask extends Shape {
  private readonly light = new Rect();
  /** The edges that it was last drawn with. */
  private edges: readonly number[] = [];
  private readonly begun = now();

  constructor(private readonly lit: DisplayObject | null) {
    super();
    this.touchEnabled = false;
    this.follow();
    App.enterFrame.registeEnterFrame2(this.follow, this);
  }

  override dispose(): void {
    App.enterFrame.unRegisteEnterFrame2(this.follow, this);
    super.dispose();
  }

  /** What has gone leaves nobody in the dark. */
  private follow(): void {
    const isWanted = App.ui.existUI || now() - this.begun < GLANCE;
    const edges = isWanted && this.lit?.stage ? this.edgesOf(this.lit) : [];
    if (edges.length === this.edges.length && edges.every((edge, i) => edge === this.edges[i])) return;
    this.edges = edges;
    this.clear();
    if (edges.length) this.draw(edges);
  }

  private edgesOf(lit: DisplayObject): number[] {
    const { stage } = StageManager;
    const { x, y, right, bottom } = lit.getBoundsIn(stage, this.light);
    const { stageWidth, stageHeight } = stage;
    const within = (edge: number, length: number) => Math.min(Math.max(edge, 0), length);
    return [
      within(x - MARGIN, stageWidth),
      within(y - MARGIN, stageHeight),
      within(right + MARGIN, stageWidth),
      within(bottom + MARGIN, stageHeight),
      stageWidth,
      stageHeight,
    ];
  }

  /** Above, below, and at both sides. */
  private draw([left, top, right, bottom, width, height]: readonly number[]): void {
    const shade = (x: number, y: number, toX: number, toY: number) => {
      if (toX > x && toY > y) this.fillRect(x, y, toX - x, toY - y, 0x000000, DARKNESS);
    };
    shade(0, 0, width, top);
    shade(0, bottom, width, height);
    shade(0, top, left, bottom);
    shade(right, top, width, bottom);
  }
}
