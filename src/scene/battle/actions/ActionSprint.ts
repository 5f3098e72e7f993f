import { ActionConst } from '../../ActionConst.ts';
import { ActionRepel } from './ActionRepel.ts';

/** Slides somebody to a point, gently. */
export class ActionSprint extends ActionRepel {
  protected override readonly easing = 0.1;

  override get type(): number {
    return ActionConst.SPRINT;
  }
}
