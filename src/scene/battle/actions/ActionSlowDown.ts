/*
 * Moves a view by steps that shrink with the square root of the distance, each axis on its own,
 * and ends once both steps are small.
 */
import { ActionConst } from '../../ActionConst.ts';
import type { Movable } from '../../AvatarView.ts';
import { MoveAction } from '../../MoveAction.ts';
import { stepView } from '../../stepView.ts';

const EASING = 0.2;

/** Comes to rest near a point. */
export class ActionSlowDown extends MoveAction {
  override get type(): number {
    return ActionConst.SLOW_DOWN;
  }

  protected override move(view: Movable): void {
    const dx = stepOf(this._tx - view.x);
    const dy = stepOf(this._ty - view.y);
    stepView(view, dx, dy);
    // A step of 1 belongs to 25 pixels, so the view stops short: from 100 away it rests at about
    // 24.
    if (Math.abs(dx) <= 1 && Math.abs(dy) <= 1) this.end();
  }
}

/**
 * The sign is taken apart because the root of a negative way would be NaN.
 */
function stepOf(way: number): number {
  return Math.sign(way) * EASING * Math.sqrt(Math.abs(way));
}
