import { App } from '#core/App';
import { RoleVO } from '#core/player/RoleVO';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import type { AttackVO } from '../battle/AttackVO.ts';
import { BattleAttr } from '../battle/BattleAttr.ts';
import type { DamageVO } from '../battle/DamageVO.ts';
import { takePlayer } from '../battle/playerAttr.ts';
import type { RoleRecord } from '../battle/records.ts';
import { PlayerSKillAI } from '../battle/skills/PlayerSKillAI.ts';
import { SkillAction } from '../presentation/SkillAction.ts';
import type { BattleAvatarHandler } from './BattleAvatarHandler.ts';
import { RoleHandler } from './RoleHandler.ts';

/** The player's own figure. It lives as long as the game and goes from map to map. */
export class PlayerHandler extends RoleHandler {
  /** The player's record as it is now, with attributes of its own. */
  static createRecord(): RoleRecord {
    const { uid, name, sex, b, w, wing } = App.playerVo;
    return Object.assign(new RoleVO(), { attr: new BattleAttr(), uid, name, sex, b, w, wing }) as RoleRecord;
  }

  /** Stands on a new map: alive, with full life, and nothing left of the last one. */
  enterMap(x: number, y: number): void {
    const { _avo: record, _avatar: view } = this;
    if (!record || !view) return;
    this._die = false;
    takePlayer(record.attr.init());
    this.initPos(x, y);
    view.show();
    this.updateModel();
    this.start();
  }

  /** What the next attack will be; observers ask how far it reaches. */
  getPreAttack(): AttackVO {
    return PlayerSKillAI.instance.getPreSkill();
  }

  override attack(foe: BattleAvatarHandler | null): AttackVO | null {
    const { _avo: record, _avatar: view } = this;
    if (!record || !view || !foe?.avatar || App.clock.serverTime < record.attr.kssz) return null;
    const attack = PlayerSKillAI.instance.getSkillAttack(record.attr);
    if (!attack) return null;
    const look = attack.skillaction;
    this.strike(foe, look?.action ?? AvatarConsts.ACTION_ATTACK, look?.time ?? AvatarConsts.TIME_ATTACK);
    if (look) SkillAction.action(look, view, foe.avatar);
    return Object.assign(attack, {
      uid: record.uid,
      atkx: this.x,
      atky: this.y,
      direction8: view.direction8,
    });
  }

  /** Life that a hit gives back. */
  suckHp(_isSyn: boolean, _damage: number, _attack: AttackVO, _combat: number, _hit: DamageVO | null): void {}

  /** Gathers what lies on the ground. */
  pickup(): void {}

  /** Leaves the map; the figure stays for the next one. */
  override dispose(): void {
    this.selectedFoe = null;
    this._waitEndTime = this._bruiseTime = 0;
    this.wait();
    this.nodeEnd();
    this._avatar?.hide();
    this.stop();
    this.disposeFollow();
    this._actionOverHandler = null;
  }
}
