import { Shape } from '../display/index.ts';
import { Tween } from '../tween/index.ts';

const THICKNESS = 4;
const MARGIN = 2;
const SHORTEST = 24;
const COLOUR = 0xebe6d5;
const ALPHA = 0.45;

/** A thin line at the edge that shows how far a list has been scrolled, and fades when it rests. */
export class ScrollBar extends Shape {
  private length = 0;

  constructor(private readonly upright: boolean) {
    super();
    this.touchEnabled = false;
    this.includeInLayout = false;
    this.alpha = 0;
  }

  /** `position` of `max` has been scrolled in a window of the given size. */
  show(position: number, max: number, width: number, height: number): void {
    const [window, edge] = this.upright ? [height, width] : [width, height];
    const room = window - 2 * MARGIN;
    if (max <= 0 || room <= SHORTEST) return;
    this.draw(Math.max(Math.round((room * window) / (window + max)), SHORTEST));
    const along = MARGIN + (room - this.length) * Math.min(Math.max(position / max, 0), 1);
    const across = edge - THICKNESS - MARGIN;
    if (this.upright) this.setLayoutPosition(across, along);
    else this.setLayoutPosition(along, across);
    Tween.removeTweens(this);
    this.alpha = ALPHA;
    Tween.get(this).wait(700).to({ alpha: 0 }, 300);
  }

  override dispose(): void {
    Tween.removeTweens(this);
    super.dispose();
  }

  private draw(length: number): void {
    if (length === this.length) return;
    this.length = length;
    const [width, height] = this.upright ? [THICKNESS, length] : [length, THICKNESS];
    this.clear();
    this.fillRoundRect(0, 0, width, height, THICKNESS / 2, COLOUR);
  }
}
