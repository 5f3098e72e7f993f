import { App } from '#core/App';
import type { SkillInfo } from '#core/tables/StaticData';
import type { Direction } from '#widgets/figure/AvatarHelp';
import type { AvatarView } from '../AvatarView.ts';

/** Plays the effects of skills on the map. Nothing waits for them. */
export class SkillAction {
  /** One effect at a point, for a facing; the target belongs to trails of shots. */
  static do(_key: string, _direction: Direction, _x: number, _y: number, _tx?: number, _ty?: number): void {
    if (!App.scene.watched) return;
  }

  /** Everything that a skill shows between the attacker and the target. */
  static action(_skill: SkillInfo, _attacker: AvatarView, _target: AvatarView): void {
    if (!App.scene.watched) return;
  }
}
