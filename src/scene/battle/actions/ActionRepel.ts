import { ActionConst } from '../../ActionConst.ts';
import type { Movable } from '../../AvatarView.ts';
import { MoveAction } from '../../MoveAction.ts';
import { stepView } from '../../stepView.ts';

const MOST_FRAMES = 40;

/** Throws somebody back: each frame covers a part of the way that is left. */
export class ActionRepel extends MoveAction {
  protected readonly easing: number = 0.3;

  override get type(): number {
    return ActionConst.REPEL;
  }

  protected override move(view: Movable): void {
    const dx = this.easing * (this._tx - view.x);
    const dy = this.easing * (this._ty - view.y);
    stepView(view, dx, dy);
    if (this._enterFrame >= MOST_FRAMES || (Math.abs(dx) <= 1 && Math.abs(dy) <= 1)) this.end();
  }
}
