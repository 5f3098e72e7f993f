import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import type { AttackVO } from '../battle/AttackVO.ts';
import { AvatarType } from '../battle/AvatarType.ts';
import type { DamageVO } from '../battle/DamageVO.ts';
import type { BossNodeRecord } from '../battle/records.ts';
import { BattleAvatarHandler } from './BattleAvatarHandler.ts';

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
    return Object.assign(this.attackVo, { atkAttr: record.attr });
  }

  override bruise(attack: AttackVO, isSyn = false): DamageVO | null {
    const damage = super.bruise(attack, isSyn);
    if (damage?.v) DispatcherManager.dispatch(GEvent.MAP_BOSS_DAMAGE, damage.v);
    return damage;
  }

  /** Only the server lets it fall. */
  override die(): void {}

  toDie(): void {
    this._die = true;
    this.dispose();
  }
}
