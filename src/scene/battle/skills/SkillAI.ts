import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GObj } from '#core/GObj';
import { MasterType } from '#core/tables/MasterType';
import { type SkillInfo, StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { now } from '#engine';
import { isDue } from '../../isDue.ts';
import { AttackVO } from '../AttackVO.ts';
import type { BattleAttr } from '../BattleAttr.ts';
import { cooldown } from '../damage/inner.ts';
import { rolls } from '../rolls.ts';
import { SkillAttackVO } from '../SkillAttackVO.ts';

type Skills = Record<number, SkillAttackVO>;

/** Chooses what a fighter does next: a skill that was asked for, one that is ready, or a common attack. */
export class SkillAI {
  /** Ordinary skills are cast by themselves. */
  auto = true;
  protected readonly _skillDict: Skills = {};
  /** Ids of the skills that are cast as soon as they are ready. */
  protected readonly _skillGodDict: Record<number, boolean> = {};
  /** Ids that were asked for, first come, first served. */
  protected readonly _skillList: number[] = [];
  /** The attack made last. */
  protected _attackVo: AttackVO | null = null;
  protected _preAtk: AttackVO | null = null;
  /** Common attacks since the last skill. */
  protected _ackCount = 0;
  protected _atkIndex = -1;

  get skillDict(): Skills {
    return this._skillDict;
  }

  get skillList(): readonly number[] {
    return this._skillList;
  }

  /** The next attack takes it. */
  addSkill(id: number): void {
    this._skillList.push(id);
  }

  /** What the next attack will be. It stays the same until it is made, so that its reach can be asked before. */
  getPreSkill(): AttackVO {
    this._preAtk ??= this.formatAttackVO(this.choose(), GObj.create(AttackVO));
    return this._preAtk;
  }

  /** Makes the next attack; its skill has to cool down. */
  getSkillAttack(attr: BattleAttr | null): AttackVO | null {
    if (!attr) return null;
    const attack = this.getPreSkill();
    this._preAtk = null;
    if (attack.skill) this.cast(attack.skill, attr);
    attack.atkAttr = attr;
    this._attackVo = attack;
    return attack;
  }

  /** Takes the ordinary skills by id, with their grades, in place of those that were there. */
  skillUpdate(grades: Readonly<Record<number, number>> | null | undefined): void {
    if (!grades) return;
    for (const skill of Object.values(this._skillDict)) {
      if (!(skill.id in grades) && isOrdinary(skill)) delete this._skillDict[skill.id];
    }
    for (const [id, grade] of Object.entries(grades)) {
      const template = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.ACTIVE_SKILL, id, 1);
      if (!template) continue;
      const skill = this._skillDict[Number(id)] ?? GObj.create(SkillAttackVO);
      this._skillDict[Number(id)] = this.temp2svo(template, skill);
      skill.grade = grade || 1;
    }
  }

  /** What a skill's template says of it. */
  temp2svo({ tid, p1, p2, p3, p4 }: UpgradeTemp, skill: SkillAttackVO): SkillAttackVO {
    const id = UpgradeTemplate.getSubTypeByTid(tid);
    return Object.assign(skill, {
      id,
      tid,
      p1: Number(p1 ?? 0),
      p2: Number(p2 ?? 0),
      p3: Number(p3 ?? 0),
      cd: Number(p4 ?? 0),
    });
  }

  dispose(): void {
    for (const id of Object.keys(this._skillDict)) delete this._skillDict[Number(id)];
    this._skillList.length = 0;
    this._preAtk = this._attackVo = null;
  }

  /** A skill starts to cool down, ordinary ones by what their caster makes of it. */
  protected cast(skill: SkillAttackVO, { cdrate }: BattleAttr): void {
    this._ackCount = 0;
    skill.wait = false;
    const { isMapSkill, isWarShipSkill, isGodWillSkill, specialSkillType, disabled } = skill;
    if (!(isMapSkill || isWarShipSkill || isGodWillSkill || specialSkillType || disabled))
      skill.atkcd = cooldown(skill.cd, cdrate);
    skill.atkTime = now() + skill.atkcd;
  }

  /** Skills that somebody would have to call by a button, cast by themselves. */
  protected calledSkill(): number | undefined {
    return undefined;
  }

  /** The looks of the common attacks. The sparks of fire strikes have some of their own. */
  protected commonLook(index: number): SkillInfo | undefined {
    const isFire = (this._attackVo?.atkAttr?.firestrike ?? 0) > 0;
    return (isFire ? StaticData.SKILL_INFO_COMMON_VFX : StaticData.SKILL_INFO_COMMON)[index];
  }

  /** Completes an attack with its look. A skill without a look is none, and a common attack is made. */
  protected formatAttackVO(skill: SkillAttackVO | null, attack: AttackVO): AttackVO {
    attack.skill = skill;
    attack.skillaction = (skill && StaticData.SKILL_INFO[skill.id]) ?? null;
    if (!attack.skillaction) {
      const count = StaticData.SKILL_INFO_COMMON_LENGTH;
      const index = rolls.index(count);
      this._atkIndex = index === this._atkIndex ? (index + 1) % count : index;
      this._ackCount++;
      attack.skill = null;
      attack.skillaction = this.commonLook(this._atkIndex) ?? null;
    }
    attack.atkIndex = this._atkIndex;
    attack.pasAttr = attack.skill?.pasAttr ?? null;
    return attack;
  }

  private choose(): SkillAttackVO | null {
    const id = this._skillList.shift() ?? this.readyAtOnce() ?? this.calledSkill() ?? this.ordinary();
    return (id !== undefined && this._skillDict[id]) || null;
  }

  private readyAtOnce(): number | undefined {
    return Object.keys(this._skillGodDict)
      .map(Number)
      .find((id) => isReady(this._skillDict[id]));
  }

  /** After some common attacks, one of the ordinary skills that are ready. */
  private ordinary(): number | undefined {
    if (!this.auto || this._ackCount < StaticData.ATTACK_COMMON_CONT) return undefined;
    const ready = Object.values(this._skillDict).filter((skill) => isReady(skill) && isOrdinary(skill));
    if (!ready.length) return undefined;
    const first = ready.findLast(({ id }) => this._skillGodDict[id]);
    return (first ?? ready[rolls.index(100) % ready.length]).id;
  }
}

function isReady(skill: SkillAttackVO | undefined): boolean {
  return !!skill && !skill.disabled && isDue(skill.atkTime);
}

function isOrdinary(skill: SkillAttackVO): boolean {
  const { isMapSkill, isGodSkill, isWarShipSkill, isGodWillSkill, specialSkillType } = skill;
  return !(isMapSkill || isGodSkill || isWarShipSkill || isGodWillSkill || specialSkillType);
}
