import { SkillFamily } from '#scene/battle/SkillAttackVO';
import { CalledSkillBtn } from './CalledSkillBtn.ts';

/** Calls the gods into the fight. */
export class GodWillBtn extends CalledSkillBtn {
  protected override readonly kind = SkillFamily.GOD_WILL;
}
