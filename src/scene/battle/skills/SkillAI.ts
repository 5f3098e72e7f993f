import { GObj } from '#core/GObj';
import { StaticData } from '#core/tables/StaticData';
import { AttackVO } from '../AttackVO.ts';
import type { BattleAttr } from '../BattleAttr.ts';
import { rolls } from '../rolls.ts';
import type { SkillAttackVO } from '../SkillAttackVO.ts';

/** Chooses what a fighter does next: a skill that was asked for, one that is ready, or a common attack. */
export class SkillAI {
  /** Ordinary skills are cast by themselves. */
  auto = true;
  protected _skillDict: Record<number, SkillAttackVO> = {};
  protected _preAtk: AttackVO | null = null;
  /** Common attacks since the last skill. */
  protected _ackCount = 0;
  protected _atkIndex = -1;

  get skillDict(): Record<number, SkillAttackVO> {
    return this._skillDict;
  }

  /** What the next attack will be. It stays the same until it is made, so that its reach can be asked before. */
  getPreSkill(): AttackVO {
    this._preAtk ??= this.formatAttackVO(null, GObj.create(AttackVO));
    return this._preAtk;
  }

  getSkillAttack(attr: BattleAttr | null): AttackVO | null {
    if (!attr) return null;
    const attack = this.getPreSkill();
    this._preAtk = null;
    attack.atkAttr = attr;
    return attack;
  }

  /** Takes the ordinary skills by id, with their grades. */
  skillUpdate(_grades: Record<number, number> | null): void {}

  dispose(): void {
    this._skillDict = {};
    this._preAtk = null;
  }

  protected formatAttackVO(skill: SkillAttackVO | null, attack: AttackVO): AttackVO {
    attack.skill = skill;
    attack.skillaction = skill && StaticData.SKILL_INFO[skill.id];
    if (!attack.skillaction) {
      const count = StaticData.SKILL_INFO_COMMON_LENGTH;
      const index = rolls.index(count);
      this._atkIndex = index === this._atkIndex ? (index + 1) % count : index;
      this._ackCount++;
      attack.skill = null;
      attack.skillaction = StaticData.SKILL_INFO_COMMON[this._atkIndex] ?? null;
    }
    attack.atkIndex = this._atkIndex;
    return attack;
  }
}
