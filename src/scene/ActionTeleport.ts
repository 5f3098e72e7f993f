import { GMath } from '#core/text/GMath';
import { now } from '#engine';
import { ActionConst } from './ActionConst.ts';
import type { Movable } from './AvatarView.ts';
import { isDue } from './isDue.ts';
import { MoveAction } from './MoveAction.ts';
import { stepView } from './stepView.ts';

export interface Teleport {
  /** How far towards the target the view gets. */
  teleport?: number;
  /** Milliseconds that it is out of sight. */
  vanishTime?: number;
}

const EASING = 0.3;

/** Takes a view out of sight and lets it appear again on its way to the target. */
export class ActionTeleport extends MoveAction<Teleport> {
  private vanishTime = 0;
  private goal = { x: 0, y: 0 };

  override get type(): number {
    return ActionConst.ACTION_TELEPORT;
  }

  override start(...values: Parameters<MoveAction<Teleport>['start']>): void {
    super.start(...values);
    const [view, tx, ty] = values;
    this.vanishTime = 0;
    if (!view) return;
    const { teleport, vanishTime } = this.data ?? {};
    this.goal = teleport ? GMath.towardSource(view.x, view.y, tx, ty, teleport) : { x: view.x, y: view.y };
    if (!vanishTime) return;
    this.vanishTime = now() + vanishTime;
    view.visible = false;
  }

  override recycle(): void {
    if (this._view) this._view.visible = true;
    super.recycle();
  }

  protected override move(view: Movable): void {
    if (!this.vanishTime) {
      this.end();
      return;
    }
    if (isDue(this.vanishTime)) {
      view.visible = true;
      this.vanishTime = 0;
    }
    stepView(view, EASING * (this.goal.x - view.x), EASING * (this.goal.y - view.y));
  }
}
