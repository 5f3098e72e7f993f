import type { PasinlayAttrTemplate } from '#core/data/PasinlayAttrTemplate';
import type { SkillInfo } from '#core/tables/StaticData';
import type { Direction } from '#widgets/figure/AvatarHelp';
import type { BattleAttr } from './BattleAttr.ts';
import type { SkillAttackVO } from './SkillAttackVO.ts';

/** One attack: the attacker fills it, every victim reads it. */
export class AttackVO {
  atkAttr: BattleAttr | null = null;
  /** None for a common attack. */
  skill: SkillAttackVO | null = null;
  /** How it looks, how far it reaches, and how many it hits. */
  skillaction: SkillInfo | null = null;
  /** The common attack made last. */
  atkIndex = 0;
  /** The side that attacks. */
  uid: number | string = 0;
  atkx = 0;
  atky = 0;
  direction8: Direction | undefined;
  skillPetId = 0;
  pasAttr: PasinlayAttrTemplate | null = null;

  /** As the server knows the attack: common ones count from 10000 on. */
  get skillId(): number {
    return this.skill?.id ?? COMMON + this.atkIndex;
  }

  recycle(): void {
    this.atkAttr = this.skill = this.skillaction = this.pasAttr = null;
    this.atkIndex = this.uid = this.atkx = this.atky = this.skillPetId = 0;
    this.direction8 = undefined;
  }
}

const COMMON = 10_000;
