import { SkillFamily } from '#scene/battle/SkillAttackVO';
import { CalledSkillBtn } from './CalledSkillBtn.ts';

/** The skill of a couple's token. */
export class CpTokenSkillBtn extends CalledSkillBtn {
  protected override readonly kind = SkillFamily.COUPLE;
}
