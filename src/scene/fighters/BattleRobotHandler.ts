/*
 * Keeps a fighter striking without anybody steering it. Setting a foe starts the first blow, and
 * each time an action ends with the robot alive and idle, it strikes the same foe again. For each
 * blow the skill AI picks an attack from the robot's attributes, the figure takes its pose, and
 * the foe's `bruise` receives the hit.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import type { SkillInfo } from '#core/tables/StaticData';
import type { AttackVO } from '../battle/AttackVO.ts';
import { AvatarType } from '../battle/AvatarType.ts';
import { DamageFlag } from '../battle/DamageFlag.ts';
import type { DamageVO } from '../battle/DamageVO.ts';
import { rolls } from '../battle/rolls.ts';
import { SkillAI } from '../battle/skills/SkillAI.ts';
import { SkillAction } from '../presentation/SkillAction.ts';
import type { BattleAvatarHandler } from './BattleAvatarHandler.ts';
import { showWord } from './hitNumbers.ts';
import type { RobotVO } from './RobotVO.ts';
import { RoleHandler } from './RoleHandler.ts';

/** From this share of its life on a robot that has to lose dodges more and more, yet never every blow: it has to fall. */
const TROUBLED = 0.5;
const DODGES = 0.6;

/** Fights for somebody who isn't there: strikes its foe again and again, wherever the observer leads it. */
export class BattleRobotHandler extends RoleHandler {
  /**
   * Only narrows the type: an ordinary field could be set to undefined after `super()` and lose
   * the record.
   */
  declare protected _avo: RobotVO | null;
  protected _skillai!: SkillAI;

  constructor(record: RobotVO) {
    super(record);
    this._type = AvatarType.ROBOT;
  }

  protected override init(): void {
    super.init();
    this._skillai = GObj.create(SkillAI);
    this._skillai.skillUpdate(this._avo?.skillmap);
  }

  override get selectedFoe(): BattleAvatarHandler | null {
    return super.selectedFoe;
  }

  override set selectedFoe(foe: BattleAvatarHandler | null) {
    // Naming the same foe again must not start an extra blow, since the setter strikes at once.
    if (foe === this._selectedFoe) return;
    this._selectedFoe = foe;
    this.attack(foe);
  }

  override actionOver(): void {
    if (this._die) return;
    super.actionOver();
    if (this.isIdle) this.attack(this._selectedFoe);
  }

  override attack(foe: BattleAvatarHandler | null): AttackVO | null {
    const { _avo: record } = this;
    const attack = record && this._avatar && foe ? this._skillai.getSkillAttack(record.attr) : null;
    if (!attack || !foe || !record) return null;
    this._attackVo = attack;
    const look = attack.skillaction ?? {};
    const isPlain = this.strikesPlainly(record);
    // A plain blow drops the skill's own pose and effect, yet the attack itself still goes to the
    // foe.
    const pose = isPlain ? undefined : look.action;
    this.strike(foe, pose ?? AvatarConsts.ACTION_ATTACK, AvatarConsts.TIME_ATTACK);
    if (!isPlain) this.showEffect(look);
    // Has to be set before `bruise`, so that the foe gets the hit under the player's uid.
    attack.uid = App.playerVo.uid;
    foe.bruise(this.placeAttack(attack));
    this.fereAttack(foe);
    return attack;
  }

  /** Where the player has to win, the end comes slowly. */
  override bruise(attack: AttackVO, isSyn = false): DamageVO | null {
    const { _avo: record, _avatar: view } = this;
    if (!record || !view) return null;
    // A dodged blow never reaches the base method, and the caller gets null instead of a damage.
    if (!record.mustwin || !this.dodges(record.attr)) return super.bruise(attack, isSyn);
    showWord(DamageFlag.MISS, view);
    return null;
  }

  override dispose(): void {
    GObj.disposeObject(this._skillai);
    super.dispose();
  }

  protected strikesPlainly({ ver }: RobotVO): boolean {
    return ver === 1;
  }

  /** Players may not want to see what others cast. */
  protected showEffect({ attack }: SkillInfo): void {
    const view = this._avatar;
    const isHidden = App.setCache.setCacheVo.isShieldOthersSkills || App.scene.avatarHide;
    if (view && attack && !isHidden) SkillAction.do(attack, view.direction8, view.x, view.footy);
  }

  private dodges({ lefthp, maxhp }: { lefthp: number; maxhp: number }): boolean {
    // Without a maximum the life counts as full, which avoids dividing by zero and rules out a
    // dodge.
    const left = maxhp ? lefthp / maxhp : 1;
    // At half its life the chance is 100 * (0.6 - 0.5) = 10, at a quarter 35, and it nears 60 as
    // life runs out.
    return left <= TROUBLED && rolls.chance(100 * (DODGES - left));
  }
}
