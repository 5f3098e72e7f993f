import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { SkillInfo } from '#core/tables/StaticData';
import type { Direction } from '#widgets/figure/AvatarHelp';
import type { AvatarView } from '../AvatarView.ts';
import { SkillImpaleView } from './effects/SkillImpaleView.ts';
import { SkillParabolaView } from './effects/SkillParabolaView.ts';
import { SkillShootView } from './effects/SkillShootView.ts';
import { SkillView } from './effects/SkillView.ts';

/** Shots leave from the hand and hit the chest. */
const HAND = 50;

/** Plays the effects of skills on the map. Nothing waits for them. */
export class SkillAction {
  /** One effect at a point, for a facing; the target belongs to trails of shots. */
  static do(key: string, direction: Direction, x: number, y: number, _tx?: number, _ty?: number): void {
    if (!key || !App.scene.watched || SkillView.isCovered(key, x, y)) return;
    GObj.create(SkillView).play(key, direction, x, y);
  }

  /** Everything that a skill shows between the attacker and the target. */
  static action(skill: SkillInfo, attacker: AvatarView, target: AvatarView): void {
    if (!App.scene.watched) return;
    const { x, footy: y } = attacker;
    const { x: tx, footy: ty } = target;
    if (skill.attack) GObj.create(SkillView).play(skill.attack, attacker.direction8, x, y, attacker);
    if (skill.shoot) GObj.create(SkillShootView).shoot(skill.shoot, x, y - HAND, tx, ty - HAND);
    if (skill.parabola)
      GObj.create(SkillParabolaView).shoot(skill.parabola, x, y - HAND, tx, ty - HAND, skill.trail);
    if (skill.impale) GObj.create(SkillImpaleView).shoot(skill.impale, x, y, tx, ty);
  }
}
