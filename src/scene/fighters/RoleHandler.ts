import { AvatarConsts } from '#core/tables/AvatarConsts';
import { createView } from '../AvatarView.ts';
import { RoleView } from '../avatar/RoleView.ts';
import type { AttackVO } from '../battle/AttackVO.ts';
import { AvatarType } from '../battle/AvatarType.ts';
import type { DamageVO } from '../battle/DamageVO.ts';
import type { RoleRecord } from '../battle/records.ts';
import { BattleAvatarHandler } from './BattleAvatarHandler.ts';

/** What the server tells of another player's attack. */
export interface RoleAttack {
  /** The skill. */
  s?: number;
  pas?: unknown[];
  d?: { fere?: number }[];
}

/** A player's figure on the map, with its followers. */
export class RoleHandler extends BattleAvatarHandler<RoleRecord, RoleView> {
  /** Other players show their own skills, not common ones. */
  showSkill = false;

  constructor(record: RoleRecord) {
    super(record);
    this._type = AvatarType.ROLE;
  }

  protected override init(): void {
    const record = this._avo!;
    this.speed = record.speed;
    const view = createView(RoleView);
    this._avatar = view;
    this.initPos(record.x, record.y);
    this.updateModel();
    view.setAction(AvatarConsts.ACTION_STAND);
    view.direction8 = AvatarConsts.R_B;
    view.show();
    this.start();
  }

  /** Looks and followers follow the record. */
  updateModel(): void {
    const record = this._avo;
    const view = this._avatar;
    if (!record || !view) return;
    view.updateData(record);
    view.updatePart(record.model);
    view.updatePart(record.w, AvatarConsts.PART_WEAPON);
    view.updatePart(record.wing, AvatarConsts.PART_WING);
  }

  /** An attack that the server reports. */
  skillShow(_message: RoleAttack, _target: BattleAvatarHandler | null): void {}

  /** After the player's hits: the followers attack, too. */
  toBruiseList(_hits: readonly DamageVO[], _foe: BattleAvatarHandler | null): void {}

  /** Life that the role has now, by the server. */
  updateHp(hp: number): void {
    if (this._avo) this._avo.attr.lefthp = hp;
    this._avatar?.updateHp();
  }

  updateFollow(_show: boolean): void {}
  showFollow(): void {}
  hideFollow(): void {}
  disposeFollow(): void {}

  /** Where only some of many roles are drawn. */
  shield(): void {
    this._avatar?.hide();
  }

  unshield(): void {
    this._avatar?.show();
  }

  showAvatar(): void {
    this.unshield();
  }

  hideAvatar(): void {
    this.shield();
  }

  override bruise(attack: AttackVO, isSyn = false): DamageVO | null {
    return super.bruise(attack, isSyn);
  }
}
