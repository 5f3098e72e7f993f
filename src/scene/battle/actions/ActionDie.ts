/*
 * Plays a death by frame number: a slide towards the target, an effect in frame 36 while the slide
 * still runs, then a fade. `move` hands each frame to the script and ends the action once the
 * script reports that it is over.
 */
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { EffectData } from '#core/tables/EffectData';
import { ActionConst } from '../../ActionConst.ts';
import type { Movable } from '../../AvatarView.ts';
import { frameScript } from '../../frameScript.ts';
import { MoveAction } from '../../MoveAction.ts';
import { SkillAction } from '../../presentation/SkillAction.ts';
import { stepView } from '../../stepView.ts';

const EASING = 0.3;

/** The beaten slide out of the way and fade. Whoever takes the view next makes it whole again. */
export class ActionDie extends MoveAction {
  /**
   * Nine fades of 0.1 bring a full alpha down to about 0.1, not to 0, before the end in frame 50.
   */
  private static readonly play = frameScript<ActionDie>([
    [3, 40, (action) => action.slide()],
    [36, 36, (action) => action.burst()],
    [41, 49, (action) => action.fade()],
    [50, 50, () => {}],
  ]);

  override get type(): number {
    return ActionConst.DIE;
  }

  protected override move(_view: Movable): void {
    if (!ActionDie.play(this, this._enterFrame)) this.end();
  }

  private slide(): void {
    const view = this._view!;
    // Covers 0.3 of what is left: 90 pixels away, the steps are 27, then 18.9. After 38 of them
    // the rest is far below a pixel.
    stepView(view, EASING * (this._tx - view.x), EASING * (this._ty - view.y));
  }

  private burst(): void {
    const { x, y } = this._view!;
    SkillAction.do(EffectData.DIE_EFFECT, AvatarConsts.B_B, x, y);
  }

  private fade(): void {
    this._view!.alpha -= 0.1;
  }
}
