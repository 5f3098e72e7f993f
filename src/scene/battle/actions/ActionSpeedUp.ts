import { ActionConst } from '../../ActionConst.ts';
import type { Movable } from '../../AvatarView.ts';
import { MoveAction } from '../../MoveAction.ts';
import { stepView } from '../../stepView.ts';

/** From here on it goes evenly, and slowly. */
const FAR = 1200;
const FAR_STEP = 2;
const NEAR = 16;

/** Gets faster all the way to a point. */
export class ActionSpeedUp extends MoveAction {
  override get type(): number {
    return ActionConst.SPEED_UP;
  }

  protected override move(view: Movable): void {
    stepView(view, stepOf(this._tx - view.x), stepOf(this._ty - view.y));
    if (Math.abs(this._tx - view.x) < NEAR && Math.abs(this._ty - view.y) < NEAR) this.end();
  }
}

/** Up to 8 pixels a frame right before the target. */
function stepOf(way: number): number {
  const distance = Math.abs(way);
  return Math.sign(way) * (distance >= FAR ? FAR_STEP : Math.sqrt(64 - (4 * distance) / 75));
}
