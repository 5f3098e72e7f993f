import { AvatarConsts } from '#core/tables/AvatarConsts';
import { ActionConst } from '../ActionConst.ts';
import { approach } from '../approach.ts';
import { BattleAction } from '../BattleAction.ts';
import { AvatarType } from '../battle/AvatarType.ts';
import type { MonsterVO } from '../battle/MonsterVO.ts';
import { BattleAvatarHandler } from './BattleAvatarHandler.ts';

/** A foe that the client runs. */
export class MonsterHandler extends BattleAvatarHandler<MonsterVO> {
  constructor(record: MonsterVO) {
    super(record);
    this._type = record.type ?? AvatarType.MONSTER;
  }

  override update(): void {
    super.update();
    if (!this._die && this.isIdle && this._selectedFoe && !this._selectedFoe.isDie)
      this.fight(this._selectedFoe);
  }

  /** It slides away from the blow and is gone; whoever led it only forgets it. */
  override die(): void {
    if (this._die || !this._avatar) return;
    super.die();
    this.wait();
    BattleAction.do(ActionConst.DIE, this._avatar, this.x, this.y, this.dispose, this);
  }

  /** Is pushed out of somebody's way. */
  shove(_x: number, _y: number, _direction: number): void {}

  private fight(foe: BattleAvatarHandler): void {
    const point = approach(this, foe, this._avo!.atkdis);
    if (point) {
      this.paths = [point];
      return;
    }
    const attack = this.attack(foe);
    if (!attack) return;
    attack.atkAttr = this._avo!.attr;
    this.strike(foe, AvatarConsts.ACTION_ATTACK, AvatarConsts.TIME_ATTACK_NPC);
    foe.bruise(attack);
  }
}
