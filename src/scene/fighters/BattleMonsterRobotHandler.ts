import type { SkillInfo } from '#core/tables/StaticData';
import type { AttackVO } from '../battle/AttackVO.ts';
import type { DamageVO } from '../battle/DamageVO.ts';
import { MonsterVO } from '../battle/MonsterVO.ts';
import { NpcHpView } from '../presentation/bars/NpcHpView.ts';
import { SkillAction } from '../presentation/SkillAction.ts';
import type { BattleAvatarHandler } from './BattleAvatarHandler.ts';
import { BattleRobotHandler } from './BattleRobotHandler.ts';
import type { RobotVO } from './RobotVO.ts';

/** A robot of the kind that has a boss's bar. */
const BOSS = 7;

/** A robot whose life the player reads on the bar of monsters and bosses. @protocol */
export class BattleMonsterRobotHandler extends BattleRobotHandler {
  /** Stands for the robot on that bar, and shares its attributes. */
  private monsterVo: MonsterVO | null = null;

  override attack(foe: BattleAvatarHandler | null): AttackVO | null {
    const attack = super.attack(foe);
    if (attack && this._avo?.ver === BOSS) this.updateRobotHp();
    return attack;
  }

  override bruise(attack: AttackVO, isSyn = false): DamageVO | null {
    const damage = super.bruise(attack, isSyn);
    if (this.monsterVo) NpcHpView.instance.progress(this.monsterVo);
    return damage;
  }

  updateRobotHp(): void {
    const { _avo: record } = this;
    if (!record) return;
    this.monsterVo ??= new MonsterVO();
    Object.assign(this.monsterVo, { isboss: true, attr: record.attr, name: record.name });
    NpcHpView.instance.show(this.monsterVo);
  }

  override dispose(): void {
    if (this.monsterVo) NpcHpView.instance.hide();
    this.monsterVo = null;
    super.dispose();
  }

  protected override strikesPlainly(record: RobotVO): boolean {
    return record.ver === BOSS || super.strikesPlainly(record);
  }

  /** It is the only foe there, so its skills are always seen. */
  protected override showEffect({ attack }: SkillInfo): void {
    const view = this._avatar;
    if (view && attack) SkillAction.do(attack, view.direction8, view.x, view.footy);
  }
}
