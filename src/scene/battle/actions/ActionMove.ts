/*
 * Splits the way into equal steps once, at the start, then repeats that step each frame. The end
 * comes from counting down the length, not from looking at where the view is.
 */
import { GMath } from '#core/text/GMath';
import { ActionConst } from '../../ActionConst.ts';
import type { Movable } from '../../AvatarView.ts';
import { MoveAction } from '../../MoveAction.ts';
import { stepView } from '../../stepView.ts';

/** Goes straight to a point, `data` pixels a frame. The last step may lead past it. */
export class ActionMove extends MoveAction<number> {
  private left = 0;
  private dx = 0;
  private dy = 0;

  override get type(): number {
    return ActionConst.MOVE;
  }

  protected get speed(): number {
    return this.data || 1;
  }

  override start(...values: Parameters<MoveAction<number>['start']>): void {
    const [view, tx, ty] = values;
    this.left = view ? GMath.distance(view.x, view.y, tx, ty) : 0;
    // The speed is read here, so `data` must be set before `start`. A length of 0 would divide 0
    // by 0, hence the steps of 0; the first `move` then ends the action.
    this.dx = this.left && view ? ((tx - view.x) / this.left) * this.speed : 0;
    this.dy = this.left && view ? ((ty - view.y) / this.left) * this.speed : 0;
    super.start(...values);
  }

  protected override move(view: Movable): void {
    // With 12 pixels at speed 5 this leaves 7, 2, then -3: three steps, 15 pixels.
    this.left -= this.speed;
    stepView(view, this.dx, this.dy);
    if (this.left <= 0) this.end();
  }
}
