import { GMath } from '#core/text/GMath';
import { ActionConst } from '../../ActionConst.ts';
import type { AvatarView, Movable } from '../../AvatarView.ts';
import { MoveAction } from '../../MoveAction.ts';
import { stepView } from '../../stepView.ts';

/** Roles leave their mounts behind in the air. */
type Jumper = Movable & Partial<Pick<AvatarView, 'hideMount' | 'showMount'>>;

/** How far the highest point lies over the higher end, and how fast a fall grows faster. */
const HEIGHT = 30;
const GRAVITY = 0.4;
/** The share of the way that lies behind at the highest point, when the jump leads down, and else. */
const RISE_DOWN = 0.4;
const RISE_UP = 0.2;

/** Jumps to a point in an arc. */
export class ActionJump extends MoveAction<unknown, Jumper> {
  /** Frames up, and frames in all. */
  private rise = 0;
  private flight = 0;
  /** Pixels a frame: sideways up and down, and upwards. */
  private riseSpeed = 0;
  private fallSpeed = 0;
  private lift = 0;

  override get type(): number {
    return ActionConst.JUMP;
  }

  override start(...values: Parameters<MoveAction<unknown, Jumper>['start']>): void {
    const [view, tx, ty] = values;
    if (view) this.aim(view, tx, ty);
    super.start(...values);
  }

  /** Also when the map ends in the middle of it. */
  override recycle(): void {
    this._view?.showMount?.();
    super.recycle();
  }

  protected override move(view: Jumper): void {
    this.lift -= GRAVITY;
    stepView(view, this._enterFrame > this.rise ? this.fallSpeed : this.riseSpeed, -this.lift);
    if (this._enterFrame > this.flight) this.end();
  }

  private aim(view: Jumper, tx: number, ty: number): void {
    view.hideMount?.();
    const side = view.x < tx ? 1 : -1;
    const way = (tx - view.x) * side;
    const share = view.y < ty ? RISE_DOWN : RISE_UP;
    const top = Math.min(view.y, ty) - HEIGHT;
    this.rise = Math.sqrt((2 * (view.y - top)) / GRAVITY);
    const fall = Math.sqrt((2 * (ty - top)) / GRAVITY);
    this.flight = this.rise + fall;
    this.lift = GMath.toFixed((2 * (view.y - top)) / this.rise, 1);
    this.riseSpeed = side * GMath.toFixed((share * way) / this.rise, 1);
    this.fallSpeed = (side * (1 - share) * way) / fall;
  }
}
