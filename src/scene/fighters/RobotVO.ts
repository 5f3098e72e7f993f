import { RoleVO } from '#core/player/RoleVO';
import { AvatarType } from '../battle/AvatarType.ts';
import { BattleAttr } from '../battle/BattleAttr.ts';

/** A fighter that the client plays in place of somebody else. */
export class RobotVO extends RoleVO {
  /** The kinds of fights, as `ret` names them. */
  static readonly martialart_head = 1;
  static readonly martialart_provoke = 2;
  static readonly arena = 3;
  static readonly dragon_robot = 4;

  override type: number = AvatarType.ROBOT;
  override head = 0;
  ret = 0;
  /** What it is by the server: 1 has one model for all and no weapon, 7 is a monster with a boss's bar. */
  ver = 0;
  /** The player shall win. */
  mustwin = false;
  /** Its skills by id, with their grades. */
  skillmap: Record<number, number> = {};
  attr = new BattleAttr();

  override get model(): string {
    // Only people's models end with their sex.
    return this.isPlain ? super.model.slice(0, -1) : super.model;
  }

  override set model(body: string | number) {
    super.model = body;
  }

  override get w(): string {
    return this.isPlain ? '' : super.w;
  }

  override set w(weapon: string | number) {
    super.w = weapon;
  }

  private get isPlain(): boolean {
    return this.ver === 1;
  }
}
