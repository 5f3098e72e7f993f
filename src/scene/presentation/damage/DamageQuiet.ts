import { GObj } from '#core/GObj';
import { DamageView } from './DamageView.ts';

const RISE = 0.8;
const FADE = { from: 22, by: 0.12 };

/** The share of a helper: it rises a little and fades, while the player's own blow jumps out. */
export class DamageQuiet extends DamageView {
  override get isQuiet(): boolean {
    return true;
  }

  /** Under the loud ones. */
  override start(x: number, y: number, data?: unknown): void {
    super.start(x, y, data);
    this.parent?.setChildIndex(this, 0);
  }

  override update(): void {
    this._enterFrame++;
    this.y -= RISE;
    if (this._enterFrame > FADE.from) this.alpha -= FADE.by;
    if (this.alpha <= 0) GObj.disposeObject(this);
  }

  protected override initPos(): void {
    this.size = 1;
  }
}
