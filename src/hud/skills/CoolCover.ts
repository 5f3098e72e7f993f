import type { DisplayObject, Label } from '#engine';

/** A smaller change can't be seen, and a smaller rest is none. */
const STEP = 0.01;

/** What a cooling skill shows: a shade over its icon that shrinks towards the top, and the seconds left. */
export class CoolCover {
  constructor(
    private readonly shade: DisplayObject,
    private readonly label: Label,
  ) {
    shade.visible = false;
    label.text = '';
  }

  /** The share of the icon under the shade, 0 to 1. */
  get progress(): number {
    return this.shade.visible ? this.shade.scaleY : 0;
  }

  set progress(share: number) {
    const isCooling = share >= STEP;
    if (isCooling && Math.abs(share - this.progress) >= STEP) this.shade.scaleY = Math.min(share, 1);
    this.shade.visible = isCooling;
  }

  /** Milliseconds left; at the end the label is empty. */
  showTime(left: number, color?: number): void {
    this.label.text = left > 0 ? String(Math.floor(left / 1000)) : '';
    if (color !== undefined) this.label.textColor = color;
  }
}
