import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import { DisplayObject, motion } from '#engine';
import type { AttackVO } from '../battle/AttackVO.ts';
import { AvatarType } from '../battle/AvatarType.ts';
import type { DamageVO } from '../battle/DamageVO.ts';
import type { BossNodeRecord } from '../battle/records.ts';
import { HitFlash } from '../presentation/HitFlash.ts';
import { SkillAction } from '../presentation/SkillAction.ts';
import { BattleAvatarHandler } from './BattleAvatarHandler.ts';

/** How far it leaps at whom it strikes, and what is seen there once the blow lands. */
const LEAP = { by: 34, ms: 420 };
const BLOW = { after: 200, look: 'hit_red_1' };
/** How far a great blow throws it back. */
const FLINCH = { by: 20, ms: 300 };
/** Nothing less than that part of its life makes it flinch, or it never stood still. */
const GREAT = 0.02;

/** A boss or a tower that the server runs: it says when the node attacks, and when it falls. */
export class MonsterNodeHandler extends BattleAvatarHandler<BossNodeRecord> {
  constructor(record: BossNodeRecord) {
    super(record);
    this._type = AvatarType.BOSS_NODE;
  }

  /** The record as the server sent it; its place there is not where the view stands. */
  override get data(): BossNodeRecord | null {
    return this._avo;
  }

  get index(): number | undefined {
    return this._avo?.index;
  }

  override get selectedFoe(): BattleAvatarHandler | null {
    return null;
  }

  /** The server chooses. */
  override set selectedFoe(_foe: BattleAvatarHandler | null) {}

  /** Plays the attack; what it does comes from the server. */
  override attack(foe: BattleAvatarHandler | null): AttackVO | null {
    const { _avo: record } = this;
    if (!record || !this._avatar || !foe || App.clock.serverTime < record.attr.kssz) return null;
    this.strike(foe, AvatarConsts.ACTION_ATTACK, AvatarConsts.TIME_ATTACK_NPC);
    this.leap(foe, LEAP);
    App.scene.later(BLOW.after, () => this.hurt(foe));
    return Object.assign(this.attackVo, { atkAttr: record.attr });
  }

  override bruise(attack: AttackVO, isSyn = false): DamageVO | null {
    const damage = super.bruise(attack, isSyn);
    if (damage?.v) DispatcherManager.dispatch(GEvent.MAP_BOSS_DAMAGE, damage.v);
    return damage;
  }

  /** Great blows are seen in its bearing. */
  override $bruise(): void {
    super.$bruise();
    const { _avo: record, _avatar: view, _damageVo: damage } = this;
    if (!record || !view || !damage?.atkvo || damage.v < GREAT * record.attr.maxhp) return;
    if (!this._waitEndTime) this.hold(AvatarConsts.ACTION_HIT, FLINCH.ms);
    this.leap({ x: damage.atkvo.atkx, y: damage.atkvo.atky }, { ...FLINCH, by: -FLINCH.by });
  }

  /** Towards somebody and back, for the eye alone. */
  private leap({ x, y }: { x: number; y: number }, { by, ms }: typeof LEAP): void {
    const view = this._avatar;
    if (!(view instanceof DisplayObject) || !App.scene.watched) return;
    const way = Math.hypot(x - view.x, y - view.y) || 1;
    motion.pulse(view, { x: (by * (x - view.x)) / way, y: (by * (y - view.y)) / way }, { ms });
  }

  private hurt({ avatar: victim, isHidden }: BattleAvatarHandler): void {
    if (!victim || isHidden || !this._avatar || !App.scene.watched) return;
    SkillAction.do(BLOW.look, this._avatar.direction8, victim.x, victim.footy);
    HitFlash.do(victim);
  }

  /** Only the server lets it fall. */
  override die(): void {}

  toDie(): void {
    this._die = true;
    this.dispose();
  }
}
